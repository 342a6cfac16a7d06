/*
 * Renders the checkout sessions of a payment link as rows with one footer below them. The caller
 * passes in the paginated result, and CheckoutSessions derives from it whether to show a spinner,
 * the empty text, an error, or a button that either retries or loads more. Each row decides for
 * itself whether it is marked as not paid and whether it opens a payment. The rows are mapped into
 * a plain view, so further pages come by the button and not by scrolling.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { openDetail } from '@/navigation/openDetail'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import type { Session, useCheckoutSessionsData } from './useCheckoutSessionsQuery'

/**
 * The sessions type follows the return type of the data hook, so a change there shows up here as a
 * type error.
 */
export type CheckoutSessionsProps = {
  sessions: ReturnType<typeof useCheckoutSessionsData>
  isSubscription: boolean
}

/** Who has paid through the link, and who has only opened it. */
export function CheckoutSessions({ sessions, isSubscription }: CheckoutSessionsProps) {
  const intl = useIntl()
  // The empty default lets the mapping and the length test work before the first page has arrived.
  const { data = [], loading, error, emptyState, fetchingMore, refetch } = sessions
  // When loadMore is missing, the button goes away unless a page is being fetched or the load has
  // failed. Testing fetchingMore as well keeps the button in place with its loading state.
  const { onEndReached: loadMore, failureFooter } = useNextPage(sessions)
  // An old error can still be set while a retry runs, so it counts only when nothing is loading. A
  // failure takes precedence over loadMore: the button then refetches instead of asking for the
  // next page.
  const hasFailed = Boolean(error) && !loading
  return (
    <View>
      {data.map((session) => (
        <CheckoutSession key={session.id} payment={session} isSubscription={isSubscription} />
      ))}
      {loading && data.length === 0 && <LumoSpinner size="small" />}
      {emptyState && (
        <LumoText typography="body.small" color="color.text.subdued">
          {intl.formatMessage(messages.noVisits)}
        </LumoText>
      )}
      {hasFailed && <InlineErrorMessage text={intl.formatMessage(messages.visitsFailed)} />}
      {hasFailed || loadMore || fetchingMore ? (
        <LumoButton
          type="secondary"
          size="small"
          label={intl.formatMessage(hasFailed ? tryAgain : messages.moreVisits)}
          isLoading={fetchingMore}
          onPress={hasFailed ? () => void refetch() : loadMore}
          style={styles.more}
        />
      ) : (
        failureFooter
      )}
    </View>
  )
}

/**
 * The amount and the e-mail are left out when absent, but the creation time is shown in each row.
 * It is multiplied by 1000 because created is in seconds and the formatter gets milliseconds: 60
 * becomes 60000.
 */
function CheckoutSession({ payment, isSubscription }: { payment: Session; isSubscription: boolean }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // The total is compared with null and 0, not tested for truth. A total of 0 is therefore still
  // printed if there is a currency, while a null total prints no amount but can carry the badge.
  const { amountTotal, currency, customerDetails, created, paymentIntent } = payment
  // A subscription is paid through its invoices, and a total of 0 needs no payment: there a missing one says nothing.
  const isUnpaid = !paymentIntent && !isSubscription && amountTotal !== 0
  // Falsy without a payment. The role, the disabled state, the press handler and the chevron all
  // depend on this one value, so they cannot disagree. The amount and currency handed over are the
  // payment's own, not the session's.
  const open =
    paymentIntent &&
    (() =>
      openDetail('payment', {
        paymentId: paymentIntent.id,
        amount: paymentIntent.amount,
        currency: paymentIntent.currency,
      }))
  return (
    <Pressable
      accessibilityRole={open ? 'button' : undefined}
      disabled={!open}
      onPress={open ?? undefined}
      style={({ pressed }) => [
        styles.session,
        { borderBottomColor: wispColor('color.border', isDark) },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.texts}>
        {amountTotal !== null && currency ? (
          <LumoText typography="body.small.emphasized" color="color.text" style={tabularFigures}>
            {intl.formatCurrency(amountTotal, { currency })}
          </LumoText>
        ) : null}
        {customerDetails?.email ? (
          <LumoText typography="body.small" color="color.text">
            {customerDetails.email}
          </LumoText>
        ) : null}
        <LumoText typography="body.small" color="color.text.subdued">
          {intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day-time' })}
        </LumoText>
      </View>
      {isUnpaid && <LumoBadge type="neutral" label={intl.formatMessage(messages.notPaid)} />}
      {open && <ChevronRightIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />}
    </Pressable>
  )
}

/**
 * The texts take all the free width, which pushes the badge and the chevron to the row's end.
 */
const styles = StyleSheet.create({
  session: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(1),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.7 },
  more: { marginTop: spacing(1.5), alignSelf: 'flex-start' },
})
