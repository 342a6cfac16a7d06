import createScreenOptions from '@/navigation/createScreenOptions'
import HeaderCloseButton from '@/navigation/HeaderCloseButton'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'
import { message, useIntl } from '@wisp/intl'

const navTitle = message({ id: 'tillbook_app.tapToPayAddress.navTitle', defaultMessage: 'Business address' })

export function TapToPayAddressLayout() {
  const title = useIntl().formatMessage(navTitle)
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          options={{
            ...createScreenOptions({ title }),
            headerRight: () => <HeaderCloseButton />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
