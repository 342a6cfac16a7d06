/*
 * Builds the modal stack for the payment flow and decides who may see it. The two enablements feed
 * one open check, which either sends the user to the merchant home or lets the stack render, and
 * the same two pick the title that several steps share. Header options come in small pieces that
 * the screens spread together, and the close buttons among them lead to one close hook.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import LumoStack from '@/navigation/LumoStack'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useIsLeaveGuardHolding } from '@/navigation/useLeaveGuard'
import { useEnablement } from '@/session/access/enablements'
import { useIsFlowOpen } from '@/session/access/useIsFlowOpen'
import AndroidHeaderTextButton from '@/ui/flow/AndroidHeaderTextButton'
import IOSHeaderCloseButton from '@/ui/flow/IOSHeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { createPaymentMessages as messages } from './createPaymentMessages'
import { useCloseCreatePaymentFlow } from './useCloseCreatePaymentFlow'

export function CreatePaymentLayout() {
  const intl = useIntl()
  const canCreatePayment = useEnablement('CreatePayment').isEnabled
  const canCreateInvoice = useEnablement('CreateInvoice').isEnabled
  const closeCreatePaymentFlow = useCloseCreatePaymentFlow()
  // Disables the buttons that `closing` builds, so the header can't end the flow while the guard
  // holds.
  const isPaying = useIsLeaveGuardHolding()
  // One enablement is enough to enter. The hooks stay above the early return because React needs
  // them to run in the same order on every render.
  const isOpen = useIsFlowOpen(canCreatePayment || canCreateInvoice)
  if (!isOpen) return <RedirectTo path={MERCHANT_HOME_PATH} />

  const titled = (title: keyof typeof messages) =>
    createScreenOptions({ title: intl.formatMessage(messages[title]) })
  // Invoice wording appears only for a user who can create invoices but not payments. With both
  // enablements, or with neither, the title is `createPayment`.
  const flow = titled(canCreatePayment || !canCreateInvoice ? 'createPayment' : 'createInvoice')
  // `text` reaches the Android button only. The arrows around the close call keep the press event
  // from arriving as its options argument.
  const closing = (text: 'cancel' | 'done') => ({
    headerRight: () => (
      <>
        <IOSHeaderCloseButton disabled={isPaying} onPress={() => closeCreatePaymentFlow()} />
        <AndroidHeaderTextButton
          text={intl.formatMessage(messages[text])}
          disabled={isPaying}
          onPress={() => closeCreatePaymentFlow()}
        />
      </>
    ),
  })
  // The browser's header knows only `headerLeft`.
  const final = { headerBackVisible: false, headerLeft: () => null, gestureEnabled: false }

  // In each spread a later key wins, so a screen's own piece must come after `flow` if both set
  // the same option.
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen name="index" options={{ ...flow, ...closing('cancel') }} />
        <LumoStack.Screen name="chooseCurrency" options={titled('currencies')} />
        <LumoStack.Screen name="chooseMethod" options={{ ...flow, ...closing('cancel') }} />
        <LumoStack.Screen name="paymentSuccessful" options={{ ...flow, ...final, ...closing('done') }} />
        <LumoStack.Screen name="approvalConfirmation" options={{ title: '', headerBackVisible: false }} />
        <LumoStack.Screen name="paymentUnsuccessful" options={{ ...flow, ...closing('cancel') }} />
        <LumoStack.Screen name="chooseCustomer" options={titled('customers')} />
        <LumoStack.Screen
          name="sendReceipt"
          options={{ ...titled('sendReceiptTitle'), ...closing('cancel') }}
        />
        <LumoStack.Screen
          name="receiptSent"
          options={{
            ...titled('receiptSentTitle'),
            ...final,
            headerRight: () => <IOSHeaderCloseButton onPress={() => closeCreatePaymentFlow()} />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
