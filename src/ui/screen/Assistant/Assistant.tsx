import createScreenOptions from '@/navigation/createScreenOptions'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function Assistant() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={createScreenOptions({ headerShown: false })} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
