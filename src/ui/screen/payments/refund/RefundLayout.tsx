/*
 * Sets up the refund screens as a modal stack that starts at "index".
 */
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function RefundLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" />
    </LumoRootStackWrapper>
  )
}
