/*
 * Builds a checkbox row in which a press anywhere reports the opposite of `selected`. The box
 * inside gets no handler, so it only mirrors the state.
 */
import { ChoiceCell, type ChoiceCellProps } from './ChoiceCell'
import { DSCheckbox } from './DSCheckbox'

export type DSCheckboxCellProps = ChoiceCellProps & { onValueChange?: (selected: boolean) => void }

export function DSCheckboxCell({
  onValueChange,
  testID = 'ds-checkbox-cell',
  ...props
}: DSCheckboxCellProps) {
  const { selected = false, disabled } = props
  return (
    <ChoiceCell
      {...props}
      testID={testID}
      role="checkbox"
      onPress={onValueChange && (() => onValueChange(!selected))}
      mark={<DSCheckbox selected={selected} disabled={disabled} />}
    />
  )
}
