/*
 * Puts the address screen in a modal stack of its own, with a translated title and a close button
 * in the header.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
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
            // Comes after the spread so that it wins over a headerRight among the options created
            // above.
            headerRight: () => <HeaderCloseButton />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
