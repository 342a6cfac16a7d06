/*
 * Shows whom a reminder will go to and sends it on confirmation. It returns the same `open`,
 * `close` and `sheet` as the status sheet, so a screen can handle both alike. `open` renews the
 * idempotency key, and `submit` sends inside `run`, with `isBusy` feeding the buttons. An error
 * goes to `onError` and leaves the sheet open; success tracks the event, dismisses the sheet and
 * then calls `onSuccess`.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { useBusy } from '@/utils/useBusy'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { sendReminderMessages as messages } from './invoiceDetailMessages'
import type { InvoiceSheet, InvoiceSheetOptions } from './useChangeInvoiceStatusSheet'
import useSendInvoiceMutation from './useSendInvoiceMutation'

type SendInvoiceEmailSheetOptions = InvoiceSheetOptions & { email: string | null | undefined }

/**
 * The sheet that mails a reminder of an invoice. It shows the customer's address and does not let it be changed: the
 * server mails no other.
 */
export function useSendInvoiceEmailSheet({
  invoiceId,
  email,
  onSuccess,
  onError,
}: SendInvoiceEmailSheetOptions): InvoiceSheet {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { isBusy, run } = useBusy()
  const panel = useRef<LumoBottomSheetHandle>(null)
  const [send, , renewKey] = useIdempotentMutation(useSendInvoiceMutation)
  // False for null, undefined, an empty string and blanks such as '  '. It disables sending and
  // swaps the address for the subdued "no email" text.
  const hasAddress = Boolean(email?.trim())

  const open = () => {
    // A new key for each opening, so that mailing another reminder later counts as a new request.
    // A retry after an error in the same opening doesn't renew it.
    renewKey()
    panel.current?.present()
  }
  const close = () => panel.current?.dismiss()
  const submit = () =>
    void run(async () => {
      // Repeats the condition of the send button, so no request leaves without an address even if
      // `submit` is called another way.
      if (!hasAddress) return
      // The address isn't part of the input; only the invoice's id is sent. `email` is there for
      // display and for the check above.
      const { error } = await send({ variables: { input: { invoice: invoiceId } } })
      if (error) {
        onError?.(error)
        return
      }
      // The counts are constant because the sheet has a single recipient and no field for copies.
      void track('invoice.send_reminder.submitted', { object_id: invoiceId, number_emails: 1, number_cc: 0 })
      close()
      onSuccess?.()
    })

  const sheet = (
    <LumoBottomSheet
      ref={panel}
      title={intl.formatMessage(messages.title)}
      footerButtons={[
        { text: intl.formatMessage(messages.cancel), type: 'secondary', action: close, enabled: !isBusy },
        {
          text: intl.formatMessage(messages.send),
          type: 'primary',
          action: submit,
          enabled: hasAddress,
          isLoading: isBusy,
        },
      ]}
    >
      <View style={styles.recipient}>
        <LumoText typography="body.small" color="color.text.subdued">
          {intl.formatMessage(messages.emailLabel)}
        </LumoText>
        <LumoText typography="body.medium" color={hasAddress ? 'color.text' : 'color.text.subdued'}>
          {hasAddress ? email : intl.formatMessage(messages.noEmail)}
        </LumoText>
      </View>
    </LumoBottomSheet>
  )
  return { open, close, sheet }
}

const styles = StyleSheet.create({
  recipient: { paddingHorizontal: spacing(2), paddingVertical: spacing(1), gap: spacing(0.5) },
})
