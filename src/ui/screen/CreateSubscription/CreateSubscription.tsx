/*
 * Sets up the modal stack in which a subscription is put together: each step gets a screen name, a
 * translated title and its choice of header buttons. The first render also resets the shared
 * selection store, through a state initializer, which does not run again on re-renders. So the
 * steps inside begin with no items, no constraints and a new flow id, and keep what is picked
 * while the user moves between them.
 */
import { useState } from 'react'
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { flowMessages as messages } from './createSubscriptionMessages'
import { resetSubscriptionCreateStore } from './subscriptionCreateStore'

/**
 * Passed as `headerRight` where a step should have no close button there. Defined outside the
 * component, so both functions stay the same across renders.
 */
const drawNothing = () => null
const drawCloseButton = () => <HeaderCloseButton />

export function CreateSubscription() {
  const { formatMessage } = useIntl()
  // Before the first step mounts, which reports the start of this run. The layout's effects would come after the step's.
  useState(resetSubscriptionCreateStore)
  // Accepts only keys of `flowMessages`, so a mistyped title fails type checking.
  const titled = (title: keyof typeof messages) =>
    createScreenOptions({ title: formatMessage(messages[title]) })
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          // Later it opens on top of the review, and has a back button.
          options={({ navigation }) => ({
            ...titled('indexTitle'),
            headerRight: navigation.getState().index === 0 ? drawCloseButton : drawNothing,
          })}
        />
        <LumoStack.Screen name="createProduct" options={titled('indexTitle')} />
        <LumoStack.Screen name="chooseCurrency" options={titled('currencyTitle')} />
        <LumoStack.Screen name="chooseTaxCategory" options={titled('taxCategoryTitle')} />
        <LumoStack.Screen
          name="choosePricingPlan"
          options={{ ...titled('choosePricingPlanTitle'), headerRight: drawNothing }}
        />
        <LumoStack.Screen
          name="reviewSubscription"
          options={{ ...titled('reviewTitle'), headerBackVisible: false }}
        />
        <LumoStack.Screen
          name="approvalConfirmation"
          options={{ ...createScreenOptions({ title: '' }), headerBackVisible: false }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
