import LumoStack from '@/navigation/LumoStack'
import { ClassicMirrelScrollableHeader } from '../headers/ClassicMirrelScrollableHeader'
import { useRootTabStack } from './useRootTabStack'

export function MirrelLayout() {
  const { newUI, screenOptions, indexOptions } = useRootTabStack()
  const header = newUI ? indexOptions.header : () => <ClassicMirrelScrollableHeader />
  return (
    <LumoStack initialRouteName="index" screenOptions={screenOptions}>
      <LumoStack.Screen name="index" options={{ header }} />
    </LumoStack>
  )
}
