import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { closeFlow } from '@/navigation/closeFlow'
import { ContentScrollView } from '@/navigation/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'

type Props = {
  title: string
  nextLabel: string
  nextEnabled: boolean
  onNext: () => void
  children: ReactNode
}

/** The frame of each input step. */
export function TransferStepLayout({ title, nextLabel, nextEnabled, onNext, children }: Props) {
  return (
    <ContentScrollView
      keyboardStickyFooter
      navigationOptions={{ title, onClose: closeFlow }}
      contentContainerStyle={styles.content}
      footer={
        <LumoButton type="primary" size="large" label={nextLabel} enabled={nextEnabled} onPress={onNext} />
      }
    >
      {children}
    </ContentScrollView>
  )
}

const styles = StyleSheet.create({ content: { padding: spacing(2), gap: spacing(3) } })
