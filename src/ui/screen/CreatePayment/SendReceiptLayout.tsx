import createScreenOptions from '@/navigation/createScreenOptions'
import { dismissOrGoHome } from '@/navigation/dismissOrGoHome'
import IOSHeaderCloseButton from '@/navigation/IOSHeaderCloseButton'
import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'
import { useIntl } from '@wisp/intl'
import { sendReceiptMessages as messages } from './sendReceiptMessages'

/** Sends the receipt of a payment that was made earlier. */
export function SendReceiptLayout() {
  const intl = useIntl()
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          options={createScreenOptions({ title: intl.formatMessage(messages.title) })}
        />
        <LumoStack.Screen
          name="receiptSent"
          options={{
            ...createScreenOptions({
              kind: 'modal',
              title: intl.formatMessage(messages.successTitle),
              headerShown: true,
              gestureEnabled: false,
            }),
            headerBackVisible: false,
            // The browser's header knows only this one.
            headerLeft: () => null,
            headerRight: () => <IOSHeaderCloseButton onPress={dismissOrGoHome} />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
