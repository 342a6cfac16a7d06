/*
 * Lets the user tick any number of options and reports the whole selection after each tap. A tap
 * runs through toggleOption, and the result goes both to local state, which draws the marks, and
 * to the parent, which decides when to apply it.
 */
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { FilterOption } from '@/money-management/core/filters/ListFilter'
import { ChoiceList } from './ChoiceList'
import { ChoiceRow } from './ChoiceRow'
import { toggleOption } from './toggleOption'

type MultiChoiceSheetProps = {
  options: readonly FilterOption[]
  /** The initial selection; the list keeps its own state afterwards. */
  selectedOptions: readonly FilterOption[]
  onPendingSelectionsChange: (selection: readonly FilterOption[]) => void
  style?: StyleProp<ViewStyle>
}

export default function MultiChoiceSheet({
  options,
  selectedOptions,
  onPendingSelectionsChange,
  style,
}: MultiChoiceSheetProps) {
  // Read on mount only: a later selectedOptions prop has no effect unless the parent remounts the
  // list with a new key.
  const [selection, setSelection] = useState(selectedOptions)
  return (
    <ChoiceList style={style}>
      {options.map((option, index) => (
        <ChoiceRow
          key={option.id}
          role="checkbox"
          label={option.label}
          isSelected={selection.some(({ id }) => id === option.id)}
          markTestID={`checkbox-selected-${option.id}`}
          hasDivider={index < options.length - 1}
          onPress={() => {
            // Computed once, so that the marks and the reported selection cannot differ.
            const next = toggleOption(selection, option)
            setSelection(next)
            onPendingSelectionsChange(next)
          }}
        />
      ))}
    </ChoiceList>
  )
}
