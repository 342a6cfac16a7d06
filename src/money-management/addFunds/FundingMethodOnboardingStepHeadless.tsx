/*
 * Works out which ways of funding a new account can be offered. The currencies held decide between
 * bank transfer and manual funding, while the revenue splitting settings decide whether payouts
 * may be kept or changed. Those two answers also control the payout queries, which are skipped
 * when neither option is possible. The destinations found there then have the last word on keeping
 * the existing payouts.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isFirstLoad } from '../core/isFirstLoad'
import type { RevenueSplittingInput } from '../payouts/settings/revenueSplitting'
import useExternalAccountsQuery from '../payouts/settings/useExternalAccountsQuery'
import useListPayoutMethodsQuery from '../payouts/settings/useListPayoutMethodsQuery'
import usePayoutSettingsQuery from '../payouts/settings/usePayoutSettingsQuery'
import { getAvailableMethods } from './addFundsRecords'

export type FundingMethodOnboardingStep = {
  isInboundTransferAvailable: boolean
  manualFundingAvailable: boolean
  isLoading: boolean
  payoutInterval: string | undefined
  hasExternalPayoutDestination: boolean
  showKeepExistingPayoutsOption: boolean
  showChangePayoutSettingsOption: boolean
}

type Props = {
  token: CapabilityToken
  /** The new account's. */
  heldCurrencies: readonly string[]
  isCardPaymentsActive: boolean
  hasInboundTransferPermissions: boolean
  revenueSplittingInput: RevenueSplittingInput
  /** Without it the payout settings cannot be changed. */
  onUpdateRevenueSplitting?: (...update: never[]) => unknown
  children: (result: FundingMethodOnboardingStep) => ReactNode
}

const component = 'FundingMethodOnboardingStepHeadless'
/**
 * Given to a query hook in place of real options, so that the hook is still called on each render
 * but sends nothing.
 */
const skipped = { skip: true, component } as const

/** The ways to fund a new financial account: from a bank, or from the business's own card payments. */
export function FundingMethodOnboardingStepHeadless({
  token,
  heldCurrencies,
  isCardPaymentsActive,
  hasInboundTransferPermissions,
  revenueSplittingInput: split,
  onUpdateRevenueSplitting,
  children,
}: Props) {
  // The methods of the held currencies are pooled, so one currency that supports a method is
  // enough to offer it. Duplicates do no harm, as the list is only searched.
  const methods = heldCurrencies.flatMap(getAvailableMethods)
  // Undefined while the settings load, after they fail, or when card payments are not active. Both
  // payout options are then off.
  const known = isCardPaymentsActive && split.status === 'success' ? split : undefined
  // Manual payouts can be changed whatever else is set. Otherwise neither a target balance nor a
  // percentage may be set, and any falsy value counts as not set.
  const canChangeSettings =
    known !== undefined &&
    onUpdateRevenueSplitting !== undefined &&
    (known.onManualPayouts || (!known.maximumTargetBalance && !known.sourceBalancePercentage))
  // Needs automatic payouts and both limits at exactly null, unlike the looser test above. With
  // manual payouts, changing can be offered but keeping cannot.
  const canKeepPayouts =
    known !== undefined &&
    !known.onManualPayouts &&
    known.maximumTargetBalance === null &&
    known.sourceBalancePercentage === null
  const payouts = usePayoutDestinations(token, canChangeSettings || canKeepPayouts)

  // Keeping payouts also needs a destination, so that option appears only once one has loaded.
  // Changing the settings does not depend on one.
  return children({
    isInboundTransferAvailable: hasInboundTransferPermissions && methods.includes('inboundTransfer'),
    manualFundingAvailable: methods.includes('externalFunding'),
    isLoading: split.status === 'loading' || payouts.isLoading,
    payoutInterval: payouts.interval,
    hasExternalPayoutDestination: payouts.hasDestination,
    showKeepExistingPayoutsOption: canKeepPayouts && payouts.hasDestination,
    showChangePayoutSettingsOption: canChangeSettings,
  })
}

/** How often the business is paid out, and whether it has a destination. What fails to load counts as missing. */
function usePayoutDestinations(token: CapabilityToken, isNeeded: boolean) {
  // The settings come first because they supply the account id that the external accounts query
  // needs; until then that query is skipped. The payout methods need no id and load alongside.
  const settings = usePayoutSettingsQuery({ component, skip: !isNeeded })
  const account = settings.data?.v1Account
  const methodsToken = checkPermissions(token, { Query_v2ListPayoutMethods: true })
  const methods = useListPayoutMethodsQuery(
    isNeeded && methodsToken ? { token: methodsToken, component } : skipped,
  )
  const externalToken = checkPermissions(token, { Query_v1AccountsAccountExternalAccounts: true })
  const external = useExternalAccountsQuery(
    isNeeded && externalToken && account
      ? { token: externalToken, variables: { input: { account: account.id, limit: 100 } }, component }
      : skipped,
  )
  // One payout method that is not archived, or one external account, is enough. A missing
  // permission skips its query, so the other source alone decides.
  return {
    isLoading: settings.loading || isFirstLoad(methods) || isFirstLoad(external),
    interval: account?.settings?.payouts?.schedule?.interval ?? undefined,
    hasDestination:
      Boolean(methods.data?.v2ListPayoutMethods?.data.some(({ archived }) => !archived)) ||
      Boolean(external.data?.v1AccountsAccountExternalAccounts?.data.length),
  }
}
