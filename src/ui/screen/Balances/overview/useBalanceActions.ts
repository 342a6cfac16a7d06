/*
 * Builds the list of money-movement buttons for the balances overview. On each render the hook
 * gathers payout currencies, roles, flags, permissions, conversion availability and whether a
 * financial account is open, then a local helper appends a button for each condition that holds.
 * The order of those checks is therefore the order of the returned list. An account state that is
 * still unknown holds back sending, transferring and converting, while the payout buttons do not
 * depend on it.
 */
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { ArrowUpDownIcon, BankIcon, ConvertIcon, PayoutIcon, SendIcon } from '@/design-system/icons/icons'
import {
  isCurrencyConversionAvailabilityActionable,
  useCurrencyConversionAvailability,
  useMoneyManagementAccountsSummaryQuery,
  useRetrieveAvailableBalancesForCurrencyConversion,
} from '@/money-management'
import { listFinancialAccounts } from '@/money-management/balances/listFinancialAccounts'
import {
  useCanCreateInstantPayout,
  useCanCreateStandardPayout,
} from '@/money-management/payouts/useCanCreatePayout'
import type { Href } from '@/navigation/href'
import { router } from '@/navigation/router'
import { surveys } from '@/platform/surveys'
import { useHasGate } from '@/session/access/Gates'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { supportedRolesForTransferringMoney } from '@/session/records/userRoles'
import { useHasAnyUserRole } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useConversionRights } from '@/ui/records/balance/useConversionRights'
import { checkPermissions } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { overviewMessages as messages } from './overviewMessages'

export type BalanceAction = { id: string; label: string; icon: IconComponent; onPress: () => void }

const buttons = {
  payout: { label: messages.payOut, icon: BankIcon },
  instant_payout: { label: messages.instantPayout, icon: PayoutIcon },
  send: { label: messages.send, icon: SendIcon },
  transfer: { label: messages.transfer, icon: ArrowUpDownIcon },
  convert: { label: messages.convert, icon: ConvertIcon },
}

const sendPermissions = {
  Query_v2SearchRecipientsInternal: true,
  Query_v2ListFinancialAccounts: true,
  Query_v2RetrieveRecipientConfigurationSupportableCapabilities: true,
  Mutation_v2CreateOutboundPayment: true,
} as const

/** The ways to move money that are open to this user and business now. */
export function useBalanceActions(token: CapabilityToken): BalanceAction[] {
  const intl = useIntl()
  const { track } = useAnalytics()
  const standardCurrency = useCanCreateStandardPayout()
  const instantCurrency = useCanCreateInstantPayout()
  const hasOpenAccount = useHasOpenFinancialAccount()
  const canMoveMoney = useHasAnyUserRole(supportedRolesForTransferringMoney)
  // The flag hook stands first in the chain so that it runs on every render. Placed after
  // `canMoveMoney` it would be skipped for some roles, and React needs the same hooks in the same
  // order each time.
  const canSend =
    useHasFeatureFlag('ivro_mobile_holdra_send_enabled') &&
    canMoveMoney &&
    checkPermissions(token, sendPermissions)
  // Read into its own constant because a hook to the right of `||` would not run while the gate is
  // on.
  const hasTransferFlag = useHasFeatureFlag('ivro_mobile_transfer_convert_enabled')
  const hasTransferFlow = useHasGate('ivro_mobile_transfer_convert_cohort') || hasTransferFlag
  const conversion = useCurrencyConversionAvailability({
    // Fetched for every business: the transfer flow opens with it too.
    availableBalancesResult: useRetrieveAvailableBalancesForCurrencyConversion(),
    ...useConversionRights(token),
  })

  const actions: BalanceAction[] = []
  // Ids are limited to the keys of `buttons`, so a new action needs its label and icon there
  // first. The same id is sent to analytics.
  function offer(id: keyof typeof buttons, href: Href) {
    const onPress = () => {
      // The promise is dropped on purpose: navigation below does not wait for the event to be
      // sent.
      void track('balances.action.tapped', { action: id })
      // Both kinds of payout report the same survey action; the other buttons trigger no survey
      // event.
      if (id === 'payout' || id === 'instant_payout')
        surveys.track(SprigEvent.UNIVERSAL_ACTION_CLICKED, { action: 'create_payout' })
      router.push(href)
    }
    actions.push({ id, label: intl.formatMessage(buttons[id].label), icon: buttons[id].icon, onPress })
  }
  if (standardCurrency)
    offer('payout', {
      pathname: '/createPayout',
      params: { currency: standardCurrency, payoutType: 'standard', source: 'balances' },
    })
  if (instantCurrency)
    offer('instant_payout', {
      pathname: '/createPayout',
      params: { currency: instantCurrency, payoutType: 'instant', source: 'balances' },
    })
  if (canSend && hasOpenAccount) offer('send', '/sendMoneyFlow/selectRecipient')
  // Transfer needs an open account and convert needs the lack of one, so the two never appear
  // together.
  if (hasTransferFlow && hasOpenAccount && canMoveMoney) offer('transfer', '/transferFlow/input')
  const canConvert = conversion.status === 'enabled' && isCurrencyConversionAvailabilityActionable(conversion)
  // Compared with `false`, not negated: `undefined` means the accounts are still unknown, and
  // `!undefined` would show convert briefly to someone who has an open account.
  if (hasTransferFlow && hasOpenAccount === false && canConvert) {
    offer('convert', { pathname: '/transferFlow/input', params: { flow: 'currency-conversion' } })
  }
  return actions
}

/** Undefined until the accounts are known. A refetch keeps the earlier answer, so the actions do not flicker. */
function useHasOpenFinancialAccount(): boolean | undefined {
  const { data } = useMoneyManagementAccountsSummaryQuery({ component: 'useBalanceActions' })
  const summary = data?.v1MoneyManagementBalanceSummary?.data
  // Not `false`, which would claim that there is no open account. A loaded summary whose account
  // list is null goes on as an empty list instead.
  if (!summary) return undefined
  // One open account is enough, in any letter case: `OPEN` and `open` both match.
  return listFinancialAccounts(summary.financialAccounts ?? []).some(
    ({ status }) => status.toLowerCase() === 'open',
  )
}
