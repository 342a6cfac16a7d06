/*
 * Sets up a modal stack with a single index screen, titled from shareMessages.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { shareMessages } from './shareMessages'

/** The modal with a payment link's QR code. */
export function SharePaymentLink() {
  const title = useIntl().formatMessage(shareMessages.indexTitle)
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          options={{
            ...createScreenOptions({ title }),
            // Comes after the spread, so it wins over a headerRight that createScreenOptions might
            // return. It is a function because the header calls it to render the button.
            headerRight: () => <HeaderCloseButton />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
