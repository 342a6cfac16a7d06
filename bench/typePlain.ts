import { fireEvent, screen } from '@testing-library/react-native'
import { time } from './report'

let typed = 0

/** Types into the plain form, which is rendered beside what is measured: only the last `render` gets events. */
export function typePlain(): number {
  const field = screen.getByLabelText('Plain field')
  return time(() => fireEvent.changeText(field, String(typed++)))
}
