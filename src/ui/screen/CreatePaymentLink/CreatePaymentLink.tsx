/*
 * Hosts the modal stack of screens in which a payment link is made. Two checks come before the
 * stack: `CreatePaymentLink` must be enabled, or the user is redirected to the merchant home, and
 * the two stores behind the flow must have been emptied. The steps hand their data on through
 * those stores, so no screen may mount before the reset.
 */
import { useLayoutEffect, useState } from 'react'
import createScreenOptions from '@/navigation/createScreenOptions'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import LumoStack from '@/navigation/LumoStack'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { useEnablement } from '@/session/access/enablements'
import HeaderCloseButton from '@/ui/flow/HeaderCloseButton'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { resetPaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { useIntl } from '@wisp/intl'
import { flowMessages as messages } from './createPaymentLinkMessages'
import { linkOptionsStore } from './linkOptions'

/** The flow in which a payment link is created: pick products, review, share. */
export function CreatePaymentLink() {
  const { formatMessage } = useIntl()
  // Stays above the early returns, since React needs the same hooks in the same order on each
  // render. The stores are therefore emptied even when the user is then redirected.
  const isReset = useEmptySelection()
  if (!useEnablement('CreatePaymentLink').isEnabled) return <RedirectTo path={MERCHANT_HOME_PATH} />
  // Holds for the first render: the state set in the layout effect makes React render again before
  // it paints, so no blank frame shows.
  if (!isReset) return null

  const title = formatMessage(messages.indexTitle)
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
        <LumoStack.Screen name="createProduct" options={createScreenOptions({ title })} />
        <LumoStack.Screen
          name="chooseCurrency"
          options={createScreenOptions({ title: formatMessage(messages.currencyTitle) })}
        />
        <LumoStack.Screen
          name="chooseTaxCategory"
          options={createScreenOptions({ title: formatMessage(messages.taxCategoryTitle) })}
        />
        <LumoStack.Screen name="reviewPaymentLink" options={createScreenOptions({ title })} />
        <LumoStack.Screen
          name="paymentLinkCreated"
          options={{
            ...createScreenOptions({ title: formatMessage(messages.createPaymentLink) }),
            headerBackVisible: false,
            // Leaves the whole flow at once, where a back button would go one step back.
            headerLeft: () => <HeaderCloseButton onPress={() => router.dismissTo(MERCHANT_HOME_PATH)} />,
          }}
        />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}

/**
 * The flow can also be opened by a link, with the last run's products and options still there. They are cleared before
 * the first screen mounts, because a child's effects run before its parent's.
 */
function useEmptySelection(): boolean {
  const [isReset, setIsReset] = useState(false)
  // Runs once per mount, because of the empty dependency list. A reset on a later render would
  // wipe what the user has picked meanwhile.
  useLayoutEffect(() => {
    resetPaymentLinkCreateStore()
    linkOptionsStore.reset()
    // oxlint-disable-next-line react/set-state-in-effect
    setIsReset(true)
  }, [])
  return isReset
}
