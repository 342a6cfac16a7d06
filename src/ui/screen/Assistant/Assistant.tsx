import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function Assistant() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" />
    </LumoRootStackWrapper>
  )
}
