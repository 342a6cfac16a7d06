import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function CustomerFormLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" />
    </LumoRootStackWrapper>
  )
}
