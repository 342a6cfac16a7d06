import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function CreatePaymentLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" />
    </LumoRootStackWrapper>
  )
}
