/*
 * Wraps the customer assignment route in a modal stack of its own with a single index screen,
 * whose title is formatted here and passed in through the stack options.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { pickerMessages } from './pickerMessages'

export function CustomerAssignmentLayout() {
  const title = useIntl().formatMessage(pickerMessages.assignmentTitle)
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={createScreenOptions({ title })} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
