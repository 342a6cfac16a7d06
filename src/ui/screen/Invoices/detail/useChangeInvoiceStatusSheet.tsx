/*
 * Lets the user pick paid, void or uncollectible for an invoice and sends the matching mutation.
 * `open` resets the sheet, the choice lives in `selected`, and `submit` sends it inside `run`,
 * with `isBusy` feeding the buttons. On success the event is tracked, the sheet is dismissed and
 * then `onSuccess` is called; on an error the choice is kept and `onError` gets it. `newUI`
 * decides which of two sheets is rendered, and both share the ref, the options and `submit`.
 */
import { type ReactElement, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { DSRadioCell } from '@/design-system/choice/DSRadioCell'
import { DSBottomSheet } from '@/design-system/sheet/DSBottomSheet'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useNewUI } from '@/session/access/useNewUI'
import SingleChoiceSheet from '@/ui/filters/choice/SingleChoiceSheet'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { useBusy } from '@/utils/useBusy'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { changeStatusMessages as messages } from './invoiceDetailMessages'
import useMarkUncollectibleMutation from './useMarkUncollectibleMutation'
import usePayInvoiceMutation from './usePayInvoiceMutation'
import useVoidInvoiceMutation from './useVoidInvoiceMutation'

/**
 * Also the base of the options of `useSendInvoiceEmailSheet`, which adds the recipient's address.
 * A change here reaches both sheets.
 */
export type InvoiceSheetOptions = {
  invoiceId: string
  onSuccess?: () => void
  /** The sheet stays open and shows nothing itself. */
  onError?: (error: unknown) => void
}

/** Mount `sheet` once; it renders nothing while closed. */
export type InvoiceSheet = { open: () => void; close: () => void; sheet: ReactElement }

/**
 * Serves as option id, as key into `change` and as the status in the tracked event. A new value
 * needs a mutation in `change` and a row in `options`; without the row it can't be picked.
 */
type StatusId = 'paid' | 'void' | 'uncollectible'

/** The sheet that marks an invoice as paid, void or uncollectible. */
export function useChangeInvoiceStatusSheet({
  invoiceId,
  onSuccess,
  onError,
}: InvoiceSheetOptions): InvoiceSheet {
  const intl = useIntl()
  const newUI = useNewUI()
  const { track } = useAnalytics()
  const { isBusy, run } = useBusy()
  const panel = useRef<LumoBottomSheetHandle>(null)
  const [selected, setSelected] = useState<StatusId | null>(null)
  // Each status has its own mutation with its own key to renew. The skipped middle element of the
  // tuple isn't needed, since `submit` reads the outcome from the awaited result.
  const [pay, , renewPayKey] = useIdempotentMutation(usePayInvoiceMutation)
  const [cancel, , renewVoidKey] = useIdempotentMutation(useVoidInvoiceMutation)
  const [giveUp, , renewUncollectibleKey] = useIdempotentMutation(useMarkUncollectibleMutation)

  const input = { invoice: invoiceId }
  // These are functions so that only the chosen mutation is sent. `paid` alone extends the shared
  // input, with the flag that records money received elsewhere.
  const change = {
    paid: () => pay({ variables: { input: { ...input, paid_out_of_band: true } } }),
    void: () => cancel({ variables: { input } }),
    uncollectible: () => giveUp({ variables: { input } }),
  }
  const options = [
    { id: 'paid', label: intl.formatMessage(messages.markAsPaid) },
    { id: 'void', label: intl.formatMessage(messages.voidInvoice) },
    { id: 'uncollectible', label: intl.formatMessage(messages.markUncollectible) },
  ] as const
  // The classic picker takes the whole option rather than its id, and null while nothing is
  // chosen. The other sheet compares ids itself.
  const selectedOption = options.find(({ id }) => id === selected) ?? null

  const open = () => {
    // All three keys are renewed because the choice isn't known yet. Doing it here and not in
    // `submit` means that a second try after an error, with the sheet still open, doesn't ask for
    // a new key.
    for (const renew of [renewPayKey, renewVoidKey, renewUncollectibleKey]) renew()
    // Without this, a choice left from an earlier opening would show again and leave the confirm
    // button enabled.
    setSelected(null)
    panel.current?.present()
  }
  const close = () => panel.current?.dismiss()
  const submit = () =>
    void run(async () => {
      // Ends the run without a request when nothing is chosen, and narrows `selected` so that it
      // can index `change`.
      if (!selected) return
      // Whole Unix seconds, taken before the request so that the event carries the time of
      // submitting, not of the answer. For example 1600000000999 ms becomes 1600000000.
      const date = Math.floor(Date.now() / 1000)
      const { error } = await change[selected]()
      if (error) {
        onError?.(error)
        return
      }
      // Tracked only once the result has no error, so a failed try isn't counted. `void` leaves
      // the event unawaited, and closing doesn't wait for it.
      void track('invoice.update_status.submitted', { object_id: invoiceId, status: selected, date })
      close()
      onSuccess?.()
    })

  const sheet = newUI ? (
    <DSBottomSheet
      ref={panel}
      title={intl.formatMessage(messages.title)}
      footerButton={{
        text: intl.formatMessage(messages.apply),
        action: submit,
        enabled: selected !== null && !isBusy,
        isLoading: isBusy,
      }}
      secondaryFooterButton={{
        text: intl.formatMessage(messages.clear),
        // Only unselects: the sheet stays open and the apply button goes disabled, since it needs
        // a selection.
        action: () => setSelected(null),
        enabled: !isBusy,
      }}
    >
      <View role="radiogroup" aria-label={intl.formatMessage(messages.title)} style={styles.options}>
        {options.map(({ id, label }, index) => (
          <DSRadioCell
            key={id}
            label={label}
            selected={id === selected}
            showDivider={index < options.length - 1}
            testID={`change-status-option-${id}`}
            onPress={() => setSelected(id)}
          />
        ))}
      </View>
    </DSBottomSheet>
  ) : (
    <LumoBottomSheet
      ref={panel}
      title={intl.formatMessage(messages.title)}
      footerButtons={[
        {
          text: intl.formatMessage(messages.cancel),
          type: 'secondary',
          action: close,
          enabled: !isBusy,
        },
        {
          text: intl.formatMessage(messages.confirm),
          type: 'primary',
          action: submit,
          enabled: selected !== null,
          isLoading: isBusy,
        },
      ]}
    >
      <SingleChoiceSheet
        options={options}
        selectedOption={selectedOption}
        onSelectionChange={({ id }) => setSelected(id)}
      />
    </LumoBottomSheet>
  )
  return { open, close, sheet }
}

const styles = StyleSheet.create({ options: { paddingHorizontal: dsSizes.padding.spacing5 } })
