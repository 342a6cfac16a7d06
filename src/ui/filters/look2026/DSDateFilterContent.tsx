/*
 * Edits a date filter: a menu chooses the mode, and below it come the fields for that mode and a
 * note on the time zone. The top component holds one `DateFilterDraft` for all of them. A field
 * passes `onEdit` a function that makes the next draft from the held one; `edit` runs it, stores
 * the result and reports the whole value to the parent. The `value` prop is read only on mount, so
 * showing another value takes a remount.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DSDatePicker } from '@/design-system/field/DSDatePicker'
import { DSInputField } from '@/design-system/field/DSInputField'
import { DSSelectField } from '@/design-system/field/DSSelectField'
import { CheckIcon } from '@/design-system/icons/icons'
import { DSMenu } from '@/design-system/menu/DSMenu'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { useLatest } from '@/utils/useLatest'
import { useIntl, useIntlConfig } from '@wisp/intl'
import {
  chooseDate,
  chooseMode,
  createDateFilterDraft,
  type DateField,
  dateFilterChoices,
  type DateFilterDraft,
  dateFilterUnits,
  keepRangeInOrder,
  readAmount,
  toDateFilterValue,
} from '../date/dateFilterDraft'
import { dateFilterMessages } from '../date/dateFilterMessages'
import { formatTimeZoneNote } from '../date/timeZoneTexts'
import { useAnchoredDatePicker } from '../date/useAnchoredDatePicker'

type DSDateFilterContentProps = {
  /** Null is "At any time". */
  value: DateFilterValue | null
  /** Called on each edit with the complete value. */
  onChange: (value: DateFilterValue | null) => void
  testID: string
}

type FieldsProps = {
  draft: DateFilterDraft
  /**
   * Takes a function and not a finished draft, because a picked day can arrive well after the
   * render that asked for it, when other fields may have changed.
   */
  onEdit: (edit: (held: DateFilterDraft) => DateFilterDraft) => void
  testID: string
}

export function DSDateFilterContent({ value, onChange, testID }: DSDateFilterContentProps) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const { timeZone } = useIntlConfig()
  const [draft, setDraft] = useState(() => createDateFilterDraft(value, timeZone))
  // The date picker resolves later, so an edit must apply to the latest draft.
  const latestDraft = useLatest(draft)

  const edit: FieldsProps['onEdit'] = (change) => {
    // `next` is computed once, so the stored draft and the value sent to the parent can't differ.
    // Every edit goes through `keepRangeInOrder`, whichever field it came from.
    const next = keepRangeInOrder(change(latestDraft.current))
    setDraft(next)
    onChange(toDateFilterValue(next))
  }
  const choices = dateFilterChoices.map(({ choice, name }) => ({
    id: choice,
    title: intl.formatMessage(name),
  }))

  // "At any time" is a flag on the draft and not one of its modes. While it is set, the menu shows
  // that choice whatever `mode` holds, and the fields and the zone note are hidden.
  return (
    <View testID={testID} style={styles.fields}>
      <SelectMenu
        items={choices}
        selectedId={draft.isAnyTime ? 'any_time' : draft.mode}
        onSelect={(choice) => edit((held) => chooseMode(held, choice))}
        testID={`${testID}-mode`}
      />
      {!draft.isAnyTime && (
        <>
          <ModeFields draft={draft} onEdit={edit} testID={testID} />
          <Text style={[TYPOGRAPHY.bodySmall, { color: text.secondary }]}>
            {formatTimeZoneNote(draft.timeZone, intl)}
          </Text>
        </>
      )}
    </View>
  )
}

/**
 * The end date can't be picked before the start date, which is its minimum. The start field has no
 * matching limit, so a start after the current end can be picked, and `edit` then passes the draft
 * to `keepRangeInOrder`.
 */
function ModeFields(props: FieldsProps) {
  const { draft } = props
  const intl = useIntl()
  switch (draft.mode) {
    case 'is_in_the_last':
      return <LastFields {...props} />
    case 'is_between':
      return (
        <>
          <DayField {...props} field="startDate" label={intl.formatMessage(dateFilterMessages.startDate)} />
          <DayField
            {...props}
            field="endDate"
            label={intl.formatMessage(dateFilterMessages.endDate)}
            minimumDate={draft.startDate}
          />
        </>
      )
    // The remaining modes need a single day, kept in the draft's `date`, apart from the two ends
    // of a range.
    default:
      return <DayField {...props} field="date" />
  }
}

/**
 * The amount field is controlled: after a keystroke it shows what `readAmount` made of the text,
 * not the text as typed. Amount and unit are edited separately, and each edit keeps the rest of
 * the held draft.
 */
function LastFields({ draft, onEdit, testID }: FieldsProps) {
  const intl = useIntl()
  const units = dateFilterUnits.map((id) => ({
    id,
    title: intl.formatMessage(dateFilterMessages.timeUnits[id]),
  }))
  return (
    <View style={styles.row}>
      <DSInputField
        value={draft.amount}
        onChangeText={(text) => onEdit((held) => ({ ...held, amount: readAmount(text) }))}
        keyboardType="number-pad"
        placeholder={intl.formatMessage(dateFilterMessages.amountInput)}
        style={styles.half}
        testID={`${testID}-amount`}
      />
      <View style={styles.half}>
        <SelectMenu
          items={units}
          selectedId={draft.unit}
          onSelect={(unit) => onEdit((held) => ({ ...held, unit }))}
          testID={`${testID}-unit`}
        />
      </View>
    </View>
  )
}

type DayFieldProps = FieldsProps & { field: DateField; label?: string; minimumDate?: Date }

function DayField({ draft, onEdit, testID, field, label, minimumDate }: DayFieldProps) {
  const intl = useIntl()
  // The picker and the label both take the zone from the draft, so the day that was picked is also
  // the day shown.
  const { timeZone } = draft
  const { anchor, pickDate } = useAnchoredDatePicker(timeZone)

  const press = async () => {
    // The current time is read on each press, so the last day on offer is still today when the
    // editor has stayed open past midnight.
    const date = await pickDate({ initialDate: draft[field], minimumDate, maximumDate: new Date() })
    // Null means that the picker was dismissed or failed, and the draft then stays as it was.
    if (date) onEdit((held) => chooseDate(held, field, date))
  }

  // `collapsable={false}` keeps Android from flattening this wrapper out of the native view tree.
  // The picker measures it through `anchor` to find its position.
  return (
    <View ref={anchor} collapsable={false}>
      <DSDatePicker
        label={label}
        value={intl.formatDateTime(draft[field], { style: 'medium-year?-month-day', timeZone })}
        onPress={() => void press()}
        testID={`${testID}-${field}`}
      />
    </View>
  )
}

type SelectMenuProps<Id extends string> = {
  items: readonly { id: Id; title: string }[]
  selectedId: Id
  onSelect: (id: Id) => void
  testID: string
}

/**
 * `Id` is inferred from the items, so `onSelect` receives the exact union of their ids and callers
 * need no cast. If no item has `selectedId`, the field gets no title and no item is marked.
 */
function SelectMenu<Id extends string>({ items, selectedId, onSelect, testID }: SelectMenuProps<Id>) {
  const selected = items.find(({ id }) => id === selectedId)
  return (
    <DSMenu
      accessibilityLabel={selected?.title}
      testID={testID}
      items={items.map(({ id, title }) => ({
        id,
        title,
        icon: id === selectedId ? CheckIcon : undefined,
        sfSymbol: id === selectedId ? 'checkmark' : undefined,
        onPress: () => onSelect(id),
      }))}
    >
      {(isOpen) => <DSSelectField value={selected?.title} active={isOpen} />}
    </DSMenu>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  fields: { gap: padding.spacing4, paddingBottom: padding.spacing5 },
  row: { flexDirection: 'row', gap: padding.spacing3 },
  // Keeps the two halves equal, whatever their content.
  half: { flex: 1, width: 'auto', minWidth: 0 },
})
