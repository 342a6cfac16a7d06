import createScreenOptions from '@/navigation/createScreenOptions'
import HeaderCloseButton from '@/navigation/HeaderCloseButton'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'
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
