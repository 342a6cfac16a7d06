/*
 * Shows the date picker as a dialog in the top window whenever a request is in the store, and
 * answers that request when the dialog closes. A request carries the options and the resolve
 * function of whoever waits for the date. Done answers with the date held by the dialog; the other
 * ways out answer null. The host has to be mounted for a request to be shown.
 */
import DateTimePicker from '@react-native-community/datetimepicker'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { useModalPresentationLease } from '@/design-system/modal/modalPresentation'
import { spacing } from '@/design-system/theme/spacing'
import { TopWindow } from '@/platform/topWindow'
import { createStore } from '@/storage/createStore'
import { DialogButtons } from '@/ui/kit/LumoConfirmDialog'
import { message, useIntl } from '@wisp/intl'
import type { DatePickerOptions } from './DatePickerOptions'

/**
 * Each request must be resolved, with null for no choice, or its caller waits forever.
 */
type Request = { options: DatePickerOptions; resolve: (date: Date | null) => void }

/**
 * Lives outside React, so code that is not a component can open the picker. It holds one request
 * at a time.
 */
export const datePickerRequest = createStore<Request | null>(null)

const doneLabel = message({ id: 'tillbook_app.datePicker.done', defaultMessage: 'Done' })

/** Shows the date picker of iOS. It is no modal, because iOS opens none beside the sheet that asks for a date. */
export function DatePickerHost() {
  const request = datePickerRequest.useSelector((current) => current)
  // Clearing the store removes the dialog. The request of this render is still at hand afterwards,
  // so its caller gets the answer.
  const close = (date: Date | null) => {
    datePickerRequest.set(null)
    request?.resolve(date)
  }
  // The lease is held while a request is open. If the modals are closed from elsewhere, such as by
  // a link, the caller receives null instead of being left waiting.
  useModalPresentationLease(request !== null, false, () => close(null))
  return (
    request && (
      <TopWindow>
        <DatePickerDialog options={request.options} onClose={close} />
      </TopWindow>
    )
  )
}

type DatePickerDialogProps = { options: DatePickerOptions; onClose: (date: Date | null) => void }

function DatePickerDialog({ options, onClose }: DatePickerDialogProps) {
  const intl = useIntl()
  const { initialDate, minimumDate, maximumDate, colorScheme } = options
  // Starts within the limits, so Done without a tap returns an allowed day: 1 March with a minimum
  // of 5 March gives 5 March. The state goes away with the dialog, so the next request starts
  // afresh.
  const [date, setDate] = useState(() => limitDate(initialDate ?? new Date(), minimumDate, maximumDate))
  // Used by the backdrop, the accessibility escape gesture and the cancel button. A day picked but
  // not confirmed is dropped.
  const dismiss = () => onClose(null)
  return (
    <View style={styles.overlay} accessibilityViewIsModal onAccessibilityEscape={dismiss}>
      <Pressable accessible={false} onPress={dismiss} style={styles.backdrop} />
      <Surface style={styles.dialog}>
        {/* Choosing a month changes the date as well, so a change does not close the dialog. */}
        <DateTimePicker
          testID="date-picker"
          mode="date"
          display="inline"
          value={date}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          themeVariant={colorScheme}
          accentColor={wispColor('color.text.action.primary', colorScheme === 'dark')}
          locale={intl.locale}
          onValueChange={(_event, next) => setDate(next)}
          style={styles.calendar}
        />
        <DialogButtons
          confirmText={intl.formatMessage(doneLabel)}
          onConfirm={() => onClose(date)}
          onDismiss={dismiss}
        />
      </Surface>
    </View>
  )
}

/** The calendar shows the nearest day allowed, without reporting it. */
function limitDate(date: Date, minimum: Date | undefined, maximum: Date | undefined): Date {
  // Dates compare by their full timestamp, so the time of day counts too: 13:00 on the last day is
  // cut back to a maximum of 12:00. A missing limit is skipped.
  if (minimum && date < minimum) return minimum
  return maximum && date > maximum ? maximum : date
}

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing(1) },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  // The calendar needs 280 points, also on the narrowest phone.
  dialog: { borderRadius: 12, padding: spacing(1.5), paddingBottom: spacing(3) },
  calendar: { alignSelf: 'center' },
})
