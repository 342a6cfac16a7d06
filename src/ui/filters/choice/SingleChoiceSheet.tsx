/*
 * Shows options as radio rows, of which the one whose id matches the current selection is marked.
 * The selection comes from the parent or, if the parent passes none, from the last tap kept here.
 */
import { useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { FilterOption } from '@/money-management/core/filters/ListFilter'
import { ChoiceList } from './ChoiceList'
import { ChoiceRow } from './ChoiceRow'

type SingleChoiceSheetProps<Option extends FilterOption> = {
  options: readonly Option[]
  /** When set, even to null, the list is controlled; otherwise it keeps its own state. */
  selectedOption?: FilterOption | null
  initialSelection?: FilterOption | null
  /** Called on every tap, even on the selected option. */
  onSelectionChange: (option: Option) => void
  style?: StyleProp<ViewStyle>
}

export default function SingleChoiceSheet<Option extends FilterOption>({
  options,
  selectedOption,
  initialSelection,
  onSelectionChange,
  style,
}: SingleChoiceSheetProps<Option>) {
  const [remembered, setRemembered] = useState(initialSelection)
  // Only undefined falls back to the remembered option. A null selectedOption means that the
  // parent wants no row marked, so `??` would be wrong here.
  const shown = selectedOption === undefined ? remembered : selectedOption
  return (
    <ChoiceList style={style}>
      {options.map((option, index) => (
        <ChoiceRow
          key={option.id}
          role="radio"
          label={option.label}
          subtitle={option.subtitle}
          isSelected={option.id === shown?.id}
          markTestID={`radio-inner-${option.id}`}
          hasDivider={index < options.length - 1}
          onPress={() => {
            // Recorded in controlled use too, where it does not show as long as selectedOption is
            // set.
            setRemembered(option)
            onSelectionChange(option)
          }}
        />
      ))}
    </ChoiceList>
  )
}
