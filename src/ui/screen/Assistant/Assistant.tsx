/*
 * Wraps a modal navigation stack that starts on its index route, and hides the navigator's own
 * header for that route.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'

export function Assistant() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={createScreenOptions({ headerShown: false })} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
