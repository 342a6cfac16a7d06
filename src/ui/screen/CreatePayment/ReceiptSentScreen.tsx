import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { Surface } from '@/design-system/classic/Surface'
import { onBackPress } from '@/platform/backButton'
import { SuccessScreen } from '@/ui/detail/SuccessScreen'
import { useLatest } from '@/utils/useLatest'
import { useIntl } from '@wisp/intl'
import { sendReceiptMessages as messages } from './sendReceiptMessages'

type ReceiptSentScreenProps = { email: string; onDone: () => void }

/** The phone's Back does what "Done" does: the receipt's form must not come back. */
export function ReceiptSentScreen({ email, onDone }: ReceiptSentScreenProps) {
  const intl = useIntl()
  const done = useLatest(onDone)
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          done.current()
          return true
        }),
      [done],
    ),
  )
  return (
    <Surface fill>
      <SuccessScreen
        title={intl.formatMessage(messages.successTitle)}
        subtitle={intl.formatMessage(messages.successSubtitle, { email })}
        actionText={intl.formatMessage(messages.doneButton)}
        onActionPressed={onDone}
      />
    </Surface>
  )
}
