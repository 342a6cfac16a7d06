/*
 * Lists a filter's options as checkboxes, or as radio buttons below an "All" row. Each press
 * updates the list's own state and reports the complete new selection, so the caller doesn't have
 * to pass it back for the rows to change. To show a different selection, the caller must remount
 * the list, for example with a new `key`.
 */
import { useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { DSCheckboxCell } from '@/design-system/choice/DSCheckboxCell'
import { DSRadioCell } from '@/design-system/choice/DSRadioCell'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import type { FilterOption } from '@/money-management/core/filters/ListFilter'
import { message, useIntl } from '@wisp/intl'
import { toggleOption } from '../choice/toggleOption'

type ChoiceListProps<Option extends FilterOption> = {
  options: readonly Option[]
  style?: StyleProp<ViewStyle>
  testID?: string
}

type MultiChoiceProps<Option extends FilterOption> = ChoiceListProps<Option> & {
  selectedOptions: readonly Option[]
  onMultiChoiceChange: (selection: readonly Option[]) => void
}

type SingleChoiceProps<Option extends FilterOption> = ChoiceListProps<Option> & {
  selectedOption: Option | null
  /** Null is "All". */
  onSingleChoiceChange: (option: Option | null) => void
}

/**
 * `type` ties each kind of selection to its own callback, so a single selection can't be combined
 * with the multiple choice callback. Checking it also narrows the props for the spread below.
 */
export type DSFilterChoiceListProps<Option extends FilterOption> =
  | ({ type: 'multi_choice' } & MultiChoiceProps<Option>)
  | ({ type: 'single_choice' } & SingleChoiceProps<Option>)

const all = message({ id: 'tillbook_app.dsFilterChoiceList.all', defaultMessage: 'All' })

/** Uses the given selection as its initial state only. */
export function DSFilterChoiceList<Option extends FilterOption>(props: DSFilterChoiceListProps<Option>) {
  return props.type === 'multi_choice' ? <MultiChoice {...props} /> : <SingleChoice {...props} />
}

function MultiChoice<Option extends FilterOption>({
  options,
  selectedOptions,
  onMultiChoiceChange,
  style,
  testID,
}: MultiChoiceProps<Option>) {
  const [selection, setSelection] = useState(selectedOptions)
  // Options are matched by id and not by object identity, so a selection taken from a cloned
  // filter still marks its rows.
  return (
    <View style={style} testID={testID}>
      {options.map((option, index) => (
        <DSCheckboxCell
          key={option.id}
          {...describeOption(option, testID)}
          selected={selection.some(({ id }) => id === option.id)}
          showDivider={index < options.length - 1}
          onValueChange={() => {
            // Computed outside the state setter, so the caller is notified once for each press and
            // gets the same array that is stored.
            const next = toggleOption(selection, option)
            setSelection(next)
            onMultiChoiceChange(next)
          }}
        />
      ))}
    </View>
  )
}

function SingleChoice<Option extends FilterOption>({
  options,
  selectedOption,
  onSingleChoiceChange,
  style,
  testID,
}: SingleChoiceProps<Option>) {
  const intl = useIntl()
  const [selected, setSelected] = useState(selectedOption)
  const select = (option: Option | null) => {
    setSelected(option)
    onSingleChoiceChange(option)
  }
  // "All" is marked exactly when the state is null, so picking an option unmarks it without
  // further work. Its divider appears only if an option follows.
  return (
    <View style={style} testID={testID}>
      <DSRadioCell
        label={intl.formatMessage(all)}
        labelStyle={labelStyle}
        selected={selected === null}
        showDivider={options.length > 0}
        testID={testID && `${testID}-all`}
        onPress={() => select(null)}
      />
      {options.map((option, index) => (
        <DSRadioCell
          key={option.id}
          {...describeOption(option, testID)}
          selected={option.id === selected?.id}
          showDivider={index < options.length - 1}
          onPress={() => select(option)}
        />
      ))}
    </View>
  )
}

const labelStyle = TYPOGRAPHY.labelMediumEmphasized550

/**
 * An empty subtitle becomes undefined, so the cell gets no blank description. Rows get a test ID
 * only if the list has one: with "status-choices" and the id "paid" it is
 * "status-choices-option-paid".
 */
const describeOption = ({ id, label, subtitle }: FilterOption, testID: string | undefined) => ({
  label,
  labelStyle,
  description: subtitle || undefined,
  testID: testID && `${testID}-option-${id}`,
})
