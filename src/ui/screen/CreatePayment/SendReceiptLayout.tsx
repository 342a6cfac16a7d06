import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { useFlow } from '@/navigation/useFlow'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import IOSHeaderCloseButton from '@/ui/flow/IOSHeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { sendReceiptMessages as messages } from './sendReceiptMessages'

/** Sends the receipt of a payment that was made earlier. */
export function SendReceiptLayout() {
  const intl = useIntl()
  const flow = useFlow()
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          options={{
            ...createScreenOptions({ title: intl.formatMessage(messages.title) }),
            headerRight: () => <HeaderCloseButton />,
          }}
        />
        <LumoStack.Screen
          name="receiptSent"
          options={{
            // Not a modal: a browser draws none without a screen beneath it, as after a reload.
            ...createScreenOptions({
              title: intl.formatMessage(messages.successTitle),
              gestureEnabled: false,
            }),
            headerBackVisible: false,
            // The browser's header knows only this one.
            headerLeft: () => null,
            headerRight: () => <IOSHeaderCloseButton onPress={flow.close} />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
