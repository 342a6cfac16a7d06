import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { createPayoutMessages as messages } from './create/createPayoutMessages'

const renderClose = () => <HeaderCloseButton />

export function CreatePayoutLayout() {
  const title = useIntl().formatMessage(messages.title)
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          options={{ ...createScreenOptions({ title }), headerRight: renderClose }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
