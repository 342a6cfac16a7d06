/*
 * Renders the inputs that belong to the draft's mode: an amount with a unit, a single day, or a
 * start and an end day, followed by a note on the time zone. The draft is owned by the caller.
 * Each input sends an updater through onEdit and shows the result when the new draft comes back as
 * a prop, so nothing typed or picked is stored here.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ArrowUpDownIcon } from '@/design-system/icons/icons'
import { LumoPopoverMenu } from '@/design-system/menu/LumoPopoverMenu'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import {
  chooseDate,
  type DateField,
  type DateFilterDraft,
  dateFilterUnits,
  isRangeInOrder,
  readAmount,
} from './dateFilterDraft'
import { dateFilterMessages } from './dateFilterMessages'
import { LumoDatePickerButton } from './LumoDatePickerButton'
import { formatTimeZoneNote } from './timeZoneTexts'

type FieldsProps = {
  draft: DateFilterDraft
  /** Takes an updater: the date picker resolves later, so an edit must apply to the latest draft. */
  onEdit: (edit: (held: DateFilterDraft) => DateFilterDraft) => void
}

/** The input fields for the selected mode. */
export function AdvancedDateFilterFields(props: FieldsProps) {
  const intl = useIntl()
  return (
    <View style={styles.fields}>
      <ModeFields {...props} />
      <LumoText typography="body.small" color="color.text.subdued">
        {formatTimeZoneNote(props.draft.timeZone, intl)}
      </LumoText>
    </View>
  )
}

/**
 * Picks the inputs by mode. The three modes with one day share the field "date" and differ only in
 * how the value is used, so they get the same button.
 */
function ModeFields(props: FieldsProps) {
  const { draft } = props
  // Called before the switch although one branch needs it, because hooks must run in the same
  // order on every render.
  const intl = useIntl()
  switch (draft.mode) {
    case 'is_in_the_last':
      return <LastFields {...props} />
    case 'is_equal_to':
    case 'is_on_or_after':
    case 'is_on_or_before':
      return (
        <DayButton {...props} field="date" placeholder={intl.formatMessage(dateFilterMessages.selectDate)} />
      )
    case 'is_between':
      return <RangeFields {...props} />
    default:
      // Reached only by a mode that has no case above, so a newly added mode fails visibly instead
      // of showing no inputs.
      throw new Error(`Unhandled mode: ${draft.mode as string}`)
  }
}

/**
 * The amount is held as text. A stored "0" is shown as an empty input with the placeholder "0", so
 * the user can type 5 without first deleting a zero.
 */
function LastFields({ draft, onEdit }: FieldsProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  return (
    <View style={styles.row}>
      <LumoTextInput
        color="color.text"
        accessibilityLabel={intl.formatMessage(dateFilterMessages.amountInput)}
        keyboardType="number-pad"
        placeholder="0"
        selectTextOnFocus
        value={draft.amount === '0' ? '' : draft.amount}
        onChangeText={(text) => onEdit((held) => ({ ...held, amount: readAmount(text) }))}
        style={[styles.half, styles.field]}
      />
      <LumoPopoverMenu
        items={dateFilterUnits.map((unit) => ({
          id: unit,
          title: intl.formatMessage(dateFilterMessages.timeUnits[unit]),
          // Copies the latest draft and replaces the unit alone, so the amount typed beside it is
          // kept.
          onPress: () => onEdit((held) => ({ ...held, unit })),
        }))}
        triggerStyle={[styles.half, styles.field, { borderColor: wispColor('color.border', isDark) }]}
      >
        {() => (
          <View style={styles.unitContent}>
            <LumoText typography="body.medium" color="color.text" numberOfLines={1} style={styles.unitName}>
              {intl.formatMessage(dateFilterMessages.timeUnits[draft.unit])}
            </LumoText>
            <ArrowUpDownIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
          </View>
        )}
      </LumoPopoverMenu>
    </View>
  )
}

function RangeFields(props: FieldsProps) {
  const { draft } = props
  const intl = useIntl()
  // When rows are to be stacked, the two day buttons go below each other and the dash between them
  // is left out.
  const { stackAccessories: isStacked } = useRowStacking()
  // Waits until the user has chosen both days, so a half-filled range shows no error. A start on 7
  // March with an end on 5 March shows it; moving the end to 9 March removes it. The sheet uses
  // the same order check to block Apply.
  const isInverted = draft.chosen.startDate && draft.chosen.endDate && !isRangeInOrder(draft)
  return (
    <>
      <View style={isStacked ? styles.column : styles.row}>
        <DayButton
          {...props}
          field="startDate"
          placeholder={intl.formatMessage(dateFilterMessages.startDate)}
        />
        {!isStacked && (
          <LumoText typography="body.medium" color="color.text.subdued">
            -
          </LumoText>
        )}
        <DayButton {...props} field="endDate" placeholder={intl.formatMessage(dateFilterMessages.endDate)} />
      </View>
      {isInverted && (
        <InlineErrorMessage text={intl.formatMessage(dateFilterMessages.errors.startDateBeforeEndDate)} />
      )}
    </>
  )
}

/**
 * The field names the draft entry to edit, and also the entry in `chosen` that records whether the
 * user has picked it.
 */
type DayButtonProps = FieldsProps & { field: DateField; placeholder: string }

/**
 * The draft's date and its chosen flag are separate, so the button can be given a date and still
 * be told that none was picked. onSelectionChange reads held[field] inside its updater, so it sees
 * a date that an onChange queued just before it.
 */
function DayButton({ draft, onEdit, field, placeholder }: DayButtonProps) {
  // The latest day on offer. It is taken once per mount, so re-renders pass the same Date object;
  // switching the mode mounts new buttons and takes it again.
  const [today] = useState(() => new Date())
  return (
    <LumoDatePickerButton
      value={draft[field]}
      onChange={(date) => onEdit((held) => ({ ...held, [field]: date }))}
      maximumDate={today}
      timeZone={draft.timeZone}
      placeholder={placeholder}
      hasInitialValue={draft.chosen[field]}
      onSelectionChange={() => onEdit((held) => chooseDate(held, field, held[field]))}
      endAlignIcon
      style={styles.half}
    />
  )
}

/**
 * Has no border colour, because that depends on the theme and these styles are created once. The
 * unit menu adds its colour during rendering.
 */
const fieldFrame = { borderWidth: 1, borderRadius: dsSizes.borderRadius.medium, minHeight: 48 }

const styles = StyleSheet.create({
  fields: { gap: spacing(1), paddingBottom: spacing(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  column: { gap: spacing(1) },
  // `minWidth: 0` keeps the two halves equal, whatever their content.
  half: { flex: 1, minWidth: 0 },
  field: { ...fieldFrame, paddingHorizontal: spacing(1.5) },
  unitContent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  unitName: { flex: 1 },
})
