/*
 * Wraps a modal stack that starts on the `input` route in the root stack wrapper.
 */
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function TransferFlowLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="input" />
    </LumoRootStackWrapper>
  )
}
