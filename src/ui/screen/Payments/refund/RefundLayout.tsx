/*
 * Sets up the modal stack for refunds, with its entry, success and approval confirmation screens.
 * Without the enablement, the user is redirected to the merchant home instead. The entry screen's
 * title is worked out from the route params alone, so it doesn't wait for payment data.
 */
import { amountParam } from '@/navigation/amountParam'
import createScreenOptions from '@/navigation/createScreenOptions'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import LumoStack from '@/navigation/LumoStack'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useEnablement } from '@/session/access/enablements'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { type IntlObject, useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'

/**
 * The amount arrives as text, so it has to be parsed before it can be formatted.
 */
type RouteParams = { amount?: string; currency?: string; source?: string }

export function RefundLayout() {
  const intl = useIntl()
  if (!useEnablement('ComposeRefundScreen').isEnabled) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        <LumoStack.Screen
          name="index"
          options={({ route }) => createScreenOptions({ title: getTitle(intl, route.params) })}
        />
        <LumoStack.Screen
          name="success"
          options={createScreenOptions({
            title: intl.formatMessage(messages.successTitle),
            headerShown: false,
          })}
        />
        <LumoStack.Screen name="approvalConfirmation" options={{ title: '', headerBackVisible: false }} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}

/** Empty when opened from the banner, which passes the refund's amount instead of the payment's. */
function getTitle(intl: IntlObject, { amount, currency, source }: RouteParams = {}): string {
  if (source) return ''
  // `safeParse` doesn't throw, so an amount that fails to parse reaches `formatCurrency` as
  // undefined. A missing or empty currency falls back to `usd`.
  const money = intl.formatCurrency(amountParam.safeParse(amount).data, { currency: currency || 'usd' })
  return intl.formatMessage(messages.title, { amount: money })
}
