/*
 * Shows one payout, chosen by the route's parameters. The title is made from those parameters
 * alone, so it needs no request. The sections are mounted under a loading provider and revealed
 * once those listed in PAYOUT_DETAIL_SECTION_IDS are ready. The token for the account section
 * travels through state: a reporter inside the token gate passes it up, and the section beside the
 * gate receives the checked token as a prop.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { z } from 'zod'
import { spacing } from '@/design-system/theme/spacing'
import { amountParam } from '@/navigation/amountParam'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { RevealWhenReady } from '@/ui/sections/sectionReadiness'
import { checkPermissions } from '@wisp/data'
import { type IntlObject, useIntl } from '@wisp/intl'
import { PayoutDetailAccountDetails } from '../accountDetails/PayoutDetailAccountDetails'
import { payoutMessages } from '../payoutMessages'
import { PayoutDetailBalanceTransactions } from '../transactions/PayoutDetailBalanceTransactions'
import { PayoutDetailDetails } from './PayoutDetailDetails'
import { PayoutDetailHeader } from './PayoutDetailHeader'
import { payoutDetailMessages as messages } from './payoutDetailMessages'
import { PayoutDetailMetadata } from './PayoutDetailMetadata'
import {
  PAYOUT_DETAIL_SECTION_IDS,
  PayoutDetailLoadingProvider,
  ReloadPayoutDetailContext,
  usePayoutDetailAllReady,
} from './payoutDetailSections'
import { PayoutDetailTimeline } from './PayoutDetailTimeline'

/**
 * An amount such as "-12.5", "NaN" or an empty string matches the pattern, while "1e3" and ".5" do
 * not.
 */
const paramsSchema = z.object({
  payoutId: z.string().min(1),
  // A row whose amount is unknown sends "NaN", and must still open.
  amount: z
    .string()
    .regex(/^(-?\d+(\.\d+)?|NaN|)$/)
    .transform((text) => amountParam.parse(text))
    .optional(),
  currency: z.string().optional(),
  formattedAmount: z.string().optional(),
})

/** Six sections that each load their own data, and appear together. */
export function PayoutDetail() {
  const navigation = useNavigation()
  const params = useParsedRouteParams('*/payout/[payoutId]', paramsSchema)
  // This and the effect below stand before the redirect, since hooks must run in the same order on
  // each render. That is why getTitle accepts missing params.
  const title = getTitle(useIntl(), params)
  // Part of the provider's key: a reload turns "po_1 0" into "po_1 1", so React discards the
  // provider with the sections below it and mounts new ones. A change of payout id does the same.
  const [attempt, setAttempt] = useState(0)
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
  if (!params) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return (
    <ReloadPayoutDetailContext value={() => setAttempt(attempt + 1)}>
      <PayoutDetailLoadingProvider key={`${params.payoutId} ${attempt}`}>
        <PayoutDetailContent payoutId={params.payoutId} />
      </PayoutDetailLoadingProvider>
    </ReloadPayoutDetailContext>
  )
}

/**
 * The text passed in the route wins; otherwise the amount is formatted without its sign, so -25
 * reads as 25. The general title is used when that needs a currency or amount that is missing, or
 * when the passed text is empty.
 */
function getTitle(intl: IntlObject, params: z.output<typeof paramsSchema> | undefined): string {
  const { amount = NaN, currency, formattedAmount } = params ?? {}
  const text =
    formattedAmount ??
    (currency && !Number.isNaN(amount) && intl.formatCurrency(Math.abs(amount), { currency }))
  return text
    ? intl.formatMessage(payoutMessages.title, { amount: text })
    : intl.formatMessage(messages.navTitle)
}

type Props = { payoutId: string }

function PayoutDetailContent({ payoutId }: Props) {
  const isReady = usePayoutDetailAllReady(Object.values(PAYOUT_DETAIL_SECTION_IDS))
  return (
    <RevealWhenReady isReady={isReady} loadingTestID="payout-detail-loading">
      <PayoutDetailSections payoutId={payoutId} />
    </RevealWhenReady>
  )
}

/** All six must be in the first commit: a section that has not reported yet counts as ready. */
function PayoutDetailSections({ payoutId }: Props) {
  const paddingBottom = useFloatingTabBarInset() + spacing(2)
  return (
    <ScrollView
      {...scrollRegionProps}
      testID="payout-detail-scroll-view"
      contentContainerStyle={[styles.column, { paddingBottom }]}
    >
      <PayoutDetailHeader payoutId={payoutId} />
      <PayoutDetailAccountDetailsWithToken payoutId={payoutId} />
      <PayoutDetailDetails payoutId={payoutId} />
      <PayoutDetailMetadata payoutId={payoutId} />
      <PayoutDetailTimeline payoutId={payoutId} />
      <PayoutDetailBalanceTransactions payoutId={payoutId} limit={5} />
    </ScrollView>
  )
}

/** The section stands beside `WithMobileToken`: inside it, it would be remounted when the token arrives. */
function PayoutDetailAccountDetailsWithToken({ payoutId }: Props) {
  // Undefined until the gate resolves, and again when the reporter unmounts. The section is
  // rendered either way.
  const [token, setToken] = useState<CapabilityToken>()
  return (
    <>
      <WithMobileToken loadingComponent={Nothing} errorComponent={Nothing}>
        {(resolved) => <TokenReport token={resolved} onToken={setToken} />}
      </WithMobileToken>
      <PayoutDetailAccountDetails
        payoutId={payoutId}
        token={checkPermissions(token, { Query_v2RetrievePayoutMethod: true })}
      />
    </>
  )
}

/**
 * Defined at module level so that its identity stays the same between renders; a component created
 * inline would be remounted each time.
 */
const Nothing = () => null

function TokenReport({
  token,
  onToken,
}: {
  token: CapabilityToken
  onToken: (token?: CapabilityToken) => void
}) {
  // The state setter passed as onToken keeps its identity, so this runs again only for a new
  // token. The cleanup withdraws the token when the gate stops rendering its child.
  useLayoutEffect(() => {
    onToken(token)
    return () => onToken(undefined)
  }, [token, onToken])
  return null
}

const styles = StyleSheet.create({ column: { gap: spacing(2), paddingHorizontal: spacing(2) } })
