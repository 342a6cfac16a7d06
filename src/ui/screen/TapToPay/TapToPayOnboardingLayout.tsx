/*
 * Puts the introduction, the instructions and the completion page into one modal stack that starts
 * at the introduction. The header is hidden because the pages draw their own close button.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'

const page = createScreenOptions({ headerShown: false })

export function TapToPayOnboardingLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={page} />
        <LumoStack.Screen name="instructions" options={page} />
        <LumoStack.Screen name="complete" options={page} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
