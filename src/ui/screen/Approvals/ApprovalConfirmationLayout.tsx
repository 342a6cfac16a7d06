/*
 * Wraps the approval confirmation in a modal stack of its own, which starts at `index` and shows
 * an empty title.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function ApprovalConfirmationLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={createScreenOptions({ title: '' })} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
