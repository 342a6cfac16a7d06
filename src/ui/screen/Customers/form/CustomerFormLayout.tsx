/*
 * Gives the customer form its own modal stack, which starts at the `index` route.
 */
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'

export function CustomerFormLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" />
    </LumoRootStackWrapper>
  )
}
