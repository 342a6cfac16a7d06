/*
 * Wraps the send-money steps in a modal stack that starts at `selectRecipient`.
 */
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function SendMoneyFlowLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="selectRecipient" />
    </LumoRootStackWrapper>
  )
}
