import { type ReactNode, useEffect, useState } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { type Edges, SafeAreaView } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import LumoModal from '@/design-system/modal/LumoModal'
import { ScreenAboveModals } from '@/design-system/modal/useStepAside'
import { useTheme } from '@/design-system/theme/useTheme'

type ReauthWindowProps = { onBack: () => void; edges?: Edges; children: ReactNode }

/**
 * The refused request may come from a sheet, which is above every screen. So the reauthentication opens in a modal of
 * its own, above the sheet. iOS cannot show a modal over another: there, the open ones step aside.
 */
export function ReauthWindow({ onBack, edges, children }: ReauthWindowProps) {
  const { isDark } = useTheme()
  const [isOpen, setIsOpen] = useState(Platform.OS !== 'web')
  // In a browser, the route's own dialog hides from screen readers all that is on the page when it opens.
  useEffect(() => {
    const frame = requestAnimationFrame(() => setIsOpen(true))
    return () => cancelAnimationFrame(frame)
  }, [])

  const backgroundColor = wispColor('color.hue.gray.25', isDark)
  const content = (
    <SafeAreaView edges={edges} style={[styles.fill, { backgroundColor }]}>
      {children}
    </SafeAreaView>
  )
  if (Platform.OS === 'ios') return <ScreenAboveModals value={false}>{content}</ScreenAboveModals>
  return (
    <LumoModal
      visible={isOpen}
      staysOpen
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onBack}
    >
      {content}
    </LumoModal>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
