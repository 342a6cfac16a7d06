/*
 * Gives the input steps a common frame: a scrolling column of fields with a footer button that
 * stays above the keyboard. The step decides when the button is enabled and what it does, while
 * closing comes from the surrounding flow.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { useFlow } from '@/navigation/useFlow'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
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
  // `useFlow` is a hook, so its call must stay unconditional here.
  return (
    <ContentScrollView
      keyboardStickyFooter
      navigationOptions={{ title, onClose: useFlow().close }}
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
