/*
 * Builds a stack with a single screen, whose header is the shared one in the new UI and a classic
 * scrollable one otherwise.
 */
import LumoStack from '@/navigation/LumoStack'
import { ClassicMirrelScrollableHeader } from '@/ui/screen/Mirrel/ClassicMirrelScrollableHeader'
import { useRootTabStack } from './useRootTabStack'

export function MirrelLayout() {
  const { newUI, screenOptions, indexOptions } = useRootTabStack()
  // Only `header` is taken from the index options; their other fields do not reach this screen.
  const header = newUI ? indexOptions.header : () => <ClassicMirrelScrollableHeader />
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ header }} />
    </LumoStack>
  )
}
