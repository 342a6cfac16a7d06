/*
 * Lets the user pick a first and a last day in a bottom sheet and hands them to the parent as
 * numeric bounds. A non-null `initialRange` presents the sheet; picked days are kept here as
 * overrides on top of that range until the sheet is applied or dismissed. Each `DayField` opens a
 * date picker and reports the picked day back, and each field's limits come from the other field's
 * day. Dismissing drops the picks first and then tells the parent, which has to set `initialRange`
 * back to null before the sheet can be presented again.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { StoredRange } from '@/charts/preferences/ChartsFilterAndUnits'
import type { DateRange } from '@/charts/time/chartTime'
import { DSDatePicker } from '@/design-system/field/DSDatePicker'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { AppLogger } from '@/observability/AppLogger'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import { dateFilterMessages } from '@/ui/filters/date/dateFilterMessages'
import { formatTimeZoneNote } from '@/ui/filters/date/timeZoneTexts'
import { useAnchoredDatePicker } from '@/ui/filters/date/useAnchoredDatePicker'
import { DSFilterSheet, type DSFilterSheetHandle } from '@/ui/filters/look2026/DSFilterSheet'
import { endOfDay, startOfDay, useIntl, ZonedDate } from '@wisp/intl'
import { limitRange } from './rangeRules'
import { timeControlMessages } from './timeControlMessages'

type Props = {
  title: string
  /** Setting a range opens the sheet, which then manages its own visibility until it calls `onDismiss`. */
  initialRange: DateRange | null
  /**
   * Bounds the start picker, and its time zone is the one named in the note under the fields.
   */
  earliestDate: ZonedDate
  latestDate: ZonedDate
  /** Resolving to true closes the sheet. */
  onApply: (range: StoredRange) => Promise<boolean>
  onDismiss: () => void
}

/** A sheet for picking a start and an end day, both inclusive. */
export function CustomRangeSheet({
  title,
  initialRange,
  earliestDate,
  latestDate,
  onApply,
  onDismiss,
}: Props) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const isNative = useDSNativeBottomSheet()
  // Holds only the days picked since the sheet opened, so an untouched field keeps following the
  // initial range.
  const [chosen, setChosen] = useState<Partial<DateRange>>({})
  // Null while the sheet is closed. Picks win over the limited initial range: with 1 to 20 March
  // and a picked start of 5 March, the result is 5 to 20 March.
  const range = initialRange && { ...limitRange(initialRange, earliestDate, latestDate), ...chosen }
  const { timeZone } = earliestDate
  const sheet = useRef<DSFilterSheetHandle>(null)
  const isOpen = initialRange !== null
  // Depends on the open state rather than on the range, because a parent may pass a new range
  // object on each render and that must not present the sheet again.
  useEffect(() => {
    if (isOpen) sheet.current?.present()
  }, [isOpen])

  const apply = async () => {
    if (!range) return false
    try {
      // Widening to the start and end of the days makes both inclusive, so picking the same day
      // twice still covers that whole day. The `await` matters: without it a rejected promise
      // would skip the catch below.
      return await onApply({ from: Number(startOfDay(range.start)), to: Number(endOfDay(range.end)) })
    } catch (error) {
      AppLogger.error('[Charts] Failed to store the time controls', error)
      // The charts are already updated; the range just will not survive a restart.
      return true
    }
  }

  return (
    <DSFilterSheet
      ref={sheet}
      title={title}
      clearLabel={intl.formatMessage(timeControlMessages.cancel)}
      applyLabel={intl.formatMessage(dateFilterMessages.apply)}
      onClear={() => undefined}
      onApply={apply}
      onDismiss={() => {
        // The component stays mounted between openings, so picks left here would override the next
        // initial range.
        setChosen({})
        onDismiss()
      }}
      nativeSheetEnabled={isNative}
      withContentTopPadding
    >
      {range && (
        <View style={styles.fields}>
          <DayField
            label={intl.formatMessage(dateFilterMessages.startDate)}
            day={range.start}
            minimumDate={earliestDate}
            maximumDate={range.end}
            onChange={(start) => setChosen((held) => ({ ...held, start }))}
            isOverNativeSheet={isNative}
            testID="custom-range-start"
          />
          <DayField
            label={intl.formatMessage(dateFilterMessages.endDate)}
            day={range.end}
            minimumDate={range.start}
            maximumDate={latestDate}
            onChange={(end) => setChosen((held) => ({ ...held, end }))}
            isOverNativeSheet={isNative}
            testID="custom-range-end"
          />
          <Text style={[TYPOGRAPHY.bodySmall, { color: text.secondary }]}>
            {formatTimeZoneNote(timeZone, intl)}
          </Text>
        </View>
      )}
    </DSFilterSheet>
  )
}

type DayFieldProps = {
  label: string
  day: ZonedDate
  /**
   * Together with the maximum this keeps start and end in order: the start field ends at the
   * chosen end, and the end field begins at the chosen start.
   */
  minimumDate: Date
  maximumDate: Date
  onChange: (day: ZonedDate) => void
  isOverNativeSheet: boolean
  testID: string
}

function DayField({ label, day, onChange, isOverNativeSheet, testID, ...limits }: DayFieldProps) {
  const intl = useIntl()
  const { timeZone } = day
  const { anchor, pickDate } = useAnchoredDatePicker(timeZone, isOverNativeSheet)
  const [isPicking, setPicking] = useState(false)

  const press = async () => {
    setPicking(true)
    const picked = await pickDate({ initialDate: day, ...limits })
    setPicking(false)
    // Without a picked date the day stays as it was. A picked one is wrapped in the time zone of
    // the day it replaces, so that later day boundaries are computed in that zone.
    if (picked) onChange(new ZonedDate(picked, timeZone))
  }
  return (
    <View ref={anchor} collapsable={false}>
      <DSDatePicker
        label={label}
        value={intl.formatDateTime(day, { style: 'medium-year?-month-day', timeZone })}
        active={isPicking}
        onPress={() => void press()}
        testID={testID}
      />
    </View>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({ fields: { gap: padding.spacing4, paddingBottom: padding.spacing5 } })
