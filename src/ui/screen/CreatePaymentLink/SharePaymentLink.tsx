import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function SharePaymentLink() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" />
    </LumoRootStackWrapper>
  )
}
