/*
 * Lists the active prices of the product named in the route and passes the pressed one to
 * pickPrice. The query result goes through two filters, first recurring, then the constraints in
 * the selection of the subscription store, which also supply the text on currency and interval.
 * The screen shows loading, failure, an empty state or the list, in that order of precedence.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { ProductIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useRouteParams } from '@/navigation/useRouteParams'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { GenericRow } from '@/ui/kit/GenericRow'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoFlatList from '@/ui/kit/LumoFlatList'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import type { PriceFragment } from '@/ui/records/price/priceFragment.generated'
import { formattedPriceAmount } from '@/ui/records/price/priceTexts'
import usePricesForProductQuery from '@/ui/records/price/usePricesForProductQuery'
import { useIntl } from '@wisp/intl'
import { filterPricesByBillingConstraints } from './billingConstraints'
import { pricingPlanMessages as messages } from './createSubscriptionMessages'
import { useSubscriptionCreateStore } from './subscriptionCreateStore'
import { usePickPrice } from './usePickPrice'
import { useSubscribedCustomer } from './useSubscribedCustomer'

/** The recurring prices of one product, as far as they can join the subscription. */
export function ChoosePricingPlan() {
  const { formatMessage } = useIntl()
  const { productId = '', productName = '' } = useRouteParams('/createSubscription/choosePricingPlan')
  const pickPrice = usePickPrice(useSubscribedCustomer())
  // items is looked up by price id, and constraints may be absent, in which case no limits text is
  // shown.
  const { items, constraints } = useSubscriptionCreateStore().selection
  // One request of up to 100 prices; no further page is asked for here.
  const { data, loading, error, refetch } = usePricesForProductQuery({
    variables: { input: { product: productId, active: true, limit: 100 } },
    notifyOnNetworkStatusChange: true,
    component: 'ChoosePricingPlan',
  })

  // Loading is tested before the error, so while a retry loads, the loading screen replaces the
  // message.
  if (loading) return <LoadingScreen />
  // A rejected refetch is swallowed in the handler, which keeps it from becoming an unhandled
  // rejection.
  if (error) {
    return (
      <MessageScreen
        type="error"
        title={formatMessage(messages.errorTitle)}
        subtitle={formatMessage(messages.errorSubtitle)}
        onActionPressed={() => void refetch().catch(() => {})}
      />
    )
  }

  const recurring = data?.v1Prices?.data.filter((price) => price.recurring) ?? []
  const prices = filterPricesByBillingConstraints(recurring, constraints)
  // For usd, month and 1 the message receives USD, month and 1. It serves twice, as the footer of
  // the list and as the reason when no price is left; without constraints a general text takes the
  // second place.
  const limits =
    constraints &&
    formatMessage(messages.footerCurrencyAndInterval, {
      currency: constraints.currency.toUpperCase(),
      interval: constraints.interval,
      count: constraints.intervalCount,
    })
  return (
    <Surface fill>
      {prices.length === 0 ? (
        <EmptyComponent
          icon={ProductIcon}
          title={formatMessage(messages.emptyTitle)}
          subtitle={limits ?? formatMessage(messages.emptySubtitle)}
        />
      ) : (
        <LumoFlatList
          data={prices}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <PriceRow
              productName={productName}
              price={item}
              isAdded={Boolean(items[item.id])}
              onPress={() => pickPrice({ id: productId, name: productName }, item)}
            />
          )}
          ListFooterComponent={
            limits ? (
              <LumoText typography="body.small" color="color.text.subdued" style={styles.footer}>
                {limits}
              </LumoText>
            ) : null
          }
        />
      )}
    </Surface>
  )
}

type PriceRowProps = { productName: string; price: PriceFragment; isAdded: boolean; onPress: () => void }

function PriceRow({ productName, price, isAdded, onPress }: PriceRowProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const texts = { title: productName, subtitle1: formattedPriceAmount(intl, price) }
  // An added price gets no onPress, so the row cannot pick it a second time; it is dimmed and
  // labelled instead.
  if (!isAdded) return <GenericRow {...texts} onPress={onPress} />
  return (
    <View style={[styles.added, { backgroundColor: wispColor('color.background.form', isDark) }]}>
      <GenericRow {...texts} noAccessoryIcon detail={intl.formatMessage(messages.added)} />
    </View>
  )
}

const styles = StyleSheet.create({
  added: { opacity: 0.6 },
  footer: { padding: spacing(2) },
})
