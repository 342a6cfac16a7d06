/*
 * Wraps the create-card screen in a modal stack whose header has the title and a close button. The
 * button is disabled while a leave guard holds, which the form asks for during a submission.
 */
import LumoStack from '@/navigation/LumoStack'
import { useIsLeaveGuardHolding } from '@/navigation/useLeaveGuard'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { createCardMessages as messages } from './createCardMessages'

export function CreateCardLayout() {
  const title = useIntl().formatMessage(messages.title)
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index" screenOptions={{ title, headerRight: renderClose }}>
        <LumoStack.Screen name="index" />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}

/**
 * Defined outside the component, so the header gets the same function on each render. It returns
 * an element because the hook needs a component of its own to run in.
 */
const renderClose = () => <CloseButton />

/** Part of the header, so that the modal can be closed whatever it shows. */
function CloseButton() {
  return <HeaderCloseButton disabled={useIsLeaveGuardHolding()} />
}
