/*
 * Confirms which address a receipt went to, and passes both its button and the Back press to the
 * caller.
 */
import { Surface } from '@/design-system/classic/Surface'
import { useBackPress } from '@/navigation/useBackPress'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import { useIntl } from '@wisp/intl'
import { sendReceiptMessages as messages } from './sendReceiptMessages'

/**
 * `onDone` has to do the leaving itself, because nothing here navigates. `email` is only shown,
 * not checked.
 */
type ReceiptSentScreenProps = { email: string; onDone: () => void }

/** The phone's Back does what "Done" does: the receipt's form must not come back. */
export function ReceiptSentScreen({ email, onDone }: ReceiptSentScreenProps) {
  const intl = useIntl()
  useBackPress(onDone)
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
