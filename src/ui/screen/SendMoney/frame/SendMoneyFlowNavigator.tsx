import { useNavigation, useSegments } from 'expo-router'
import type { NavigationAction } from 'expo-router/react-navigation'
import { useEffect, useRef, useState } from 'react'
import LumoStack from '@/navigation/LumoStack'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { useIntl } from '@wisp/intl'
import { sendMoneyFrameMessages as messages } from './sendMoneyFrameMessages'
import { closeSendMoneyFlow, hasNoAnimation } from './sendMoneyRoutes'

/** The steps on which leaving the flow would lose something. */
const guardedSteps: readonly (string | undefined)[] = ['createRecipient', 'payoutDetails', 'review']

export function SendMoneyFlowNavigator() {
  return (
    <>
      <LumoStack isModal initialRouteName="selectRecipient" screenOptions={{ headerRight: renderClose }}>
        <LumoStack.Screen name="selectRecipient" />
        <LumoStack.Screen
          name="createRecipient"
          options={({ route }) => ({ animation: hasNoAnimation(route.params) ? 'none' : 'default' })}
        />
        <LumoStack.Screen name="payoutDetails" />
        <LumoStack.Screen name="review" />
        <LumoStack.Screen name="result" />
        <LumoStack.Screen name="cancelPayout" />
      </LumoStack>
      <DiscardGuard />
    </>
  )
}

/** Part of every header, so that the flow can also be closed while a step loads or after it has failed. */
const renderClose = () => <HeaderCloseButton onPress={closeSendMoneyFlow} />

function DiscardGuard() {
  const segments: readonly string[] = useSegments()
  const isConfirmationOff = useHasFeatureFlag('ivro_mobile_disable_send_money_close_confirmation')
  return !isConfirmationOff && guardedSteps.includes(segments.at(-1)) && <DiscardDialog />
}

/** Asks before the flow is closed half-way. Unmounted on other steps, or an unanswered question would come back. */
function DiscardDialog() {
  const { formatMessage } = useIntl()
  const navigation = useNavigation()
  const [pendingAction, setPendingAction] = useState<NavigationAction | null>(null)
  const [isDiscarded, setIsDiscarded] = useState(false)
  const isDispatched = useRef(false)

  useLeaveGuard(!isDiscarded, ({ action, isHeldBack }) => {
    if (isHeldBack) setPendingAction((earlier) => earlier ?? action)
  })
  // Only after the render that released this guard, which would hold the action back once more. `leaveAnyway` would also
  // pass the review's own guard, while the money is being sent.
  useEffect(() => {
    if (!isDiscarded || !pendingAction || isDispatched.current) return
    isDispatched.current = true
    navigation.dispatch(pendingAction)
  }, [isDiscarded, pendingAction, navigation])

  return (
    <LumoConfirmDialog
      isVisible={pendingAction !== null && !isDiscarded}
      title={formatMessage(messages.discardTitle)}
      message={formatMessage(messages.discardText)}
      confirmText={formatMessage(messages.discard)}
      confirmActionStyle="destructive"
      onConfirm={() => setIsDiscarded(true)}
      dismissText={formatMessage(messages.continueSending)}
      onDismiss={() => setPendingAction(null)}
    />
  )
}
