import createScreenOptions from '@/navigation/createScreenOptions'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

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
