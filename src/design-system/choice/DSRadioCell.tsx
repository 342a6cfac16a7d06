/*
 * Builds a radio row that hands each press to the caller, even if the row is already selected. The
 * radio inside gets no handler and only shows the state.
 */
import type { ReactNode } from 'react'
import type { PressableProps } from 'react-native'
import { ChoiceCell, type ChoiceCellProps } from './ChoiceCell'
import { DSRadio } from './DSRadio'

export type DSRadioCellProps = ChoiceCellProps & { onPress?: PressableProps['onPress']; leading?: ReactNode }

export function DSRadioCell({ onPress, testID = 'ds-radio-cell', ...props }: DSRadioCellProps) {
  const { selected, disabled } = props
  return (
    <ChoiceCell
      {...props}
      testID={testID}
      role="radio"
      onPress={onPress}
      mark={<DSRadio selected={selected} disabled={disabled} />}
    />
  )
}
