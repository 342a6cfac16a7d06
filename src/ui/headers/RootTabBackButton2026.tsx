/*
 * Renders the back button of the root tab headers and lets through one press per guard period. A
 * ref holds the running timer and doubles as the lock, so locking causes no re-render.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronLeftIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useTheme } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { useIntl } from '@wisp/intl'
import { ROOT_TAB_HEADER_CONTENT_HEIGHT } from './rootTabHeaderSizes'

/** Ignores further presses for this long: during the transition, a second one would pop another screen. */
const guardMs = 500

type RootTabBackButton2026Props = { onPress: () => void; testID?: string }

export function RootTabBackButton2026({
  onPress,
  testID = 'root-tab-header-back-button',
}: RootTabBackButton2026Props) {
  const { isDark } = useTheme()
  const intl = useIntl()
  const guard = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Must also empty the ref: a finished timer's id left there would block the button for good.
  const clearGuard = () => {
    clearTimeout(guard.current)
    guard.current = undefined
  }
  // Cancels a running timer on unmount. The function from the first render is good enough, as it
  // touches nothing but the ref.
  useEffect(() => clearGuard, [])

  const press = () => {
    // Ignored presses do not extend the lock: after a press at 0 ms, one at 300 ms is dropped and
    // one at 600 ms counts.
    if (guard.current) return
    guard.current = setTimeout(clearGuard, guardMs)
    onPress()
  }

  return (
    <LumoPressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={intl.formatMessage(rootTabMessages.back)}
      hitSlop={8}
      clipAndroidRipple
      onPress={press}
      style={styles.button}
    >
      <ChevronLeftIcon width={16} fill={wispColor('color.icon', isDark)} />
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: dsSizes.padding.spacing8,
    height: ROOT_TAB_HEADER_CONTENT_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: dsSizes.borderRadius.xsmall,
  },
})
