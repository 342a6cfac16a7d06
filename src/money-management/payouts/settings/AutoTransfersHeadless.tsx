/*
 * Combines the account's payout schedule, the host's revenue split and two optional names into one
 * description, handed to a render function. The schedule decides between manual and automatic, and
 * for automatic payouts the split then picks the mode. The receiving account's name and the
 * outside bank's name come from queries that run only if the token permits them. Results go out as
 * loading, error or settings, with loading taking precedence over errors.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import useRetrieveFinancialAccountDisplayNameQuery from '../../accounts/useRetrieveFinancialAccountDisplayNameQuery'
import { isFirstLoad } from '../../core/isFirstLoad'
import type { RevenueSplit, RevenueSplittingInput } from './revenueSplitting'
import useExternalAccountsQuery from './useExternalAccountsQuery'
import useListPayoutMethodsQuery from './useListPayoutMethodsQuery'
import usePayoutSettingsQuery from './usePayoutSettingsQuery'

type AutomaticMode = 'automatic-target-balance' | 'automatic-percentage' | 'automatic-neither'

export type AutoTransfersSettings =
  | { mode: 'manual' }
  | {
      mode: AutomaticMode
      /** The first outside bank that takes the currency. */
      externalBankName: string | null
      config: {
        currency: string
        source: undefined
        /** The name of the receiving financial account. */
        destination: string | undefined
        isFinancialAccountDestination: boolean
        interval: string
        /**
         * Either 100 or null. Any other share, such as 50, is not reported here.
         */
        percentage: number | null
        /**
         * Non-null only in the 'automatic-target-balance' mode, where it can be 0.
         */
        targetAmount: number | null
        monthlyAnchor: number | null
        weeklyAnchor: string | null
      }
    }

export type AutoTransfersResult = {
  isLoading: boolean
  error: Error | null
  settings: AutoTransfersSettings | null
}

export type AutoTransfersHeadlessProps = {
  revenueSplittingInput: RevenueSplittingInput
  currency: string
  token: CapabilityToken | null | undefined
  children: (result: AutoTransfersResult) => ReactNode
}

const component = 'AutoTransfersHeadless'
const skipped = { skip: true, component } as const
/**
 * Created once, so each render that fails this way passes the same error object.
 */
const noInterval = new Error('No interval found for automatic payout')

/** Describes how one currency is paid out. A name that cannot be loaded is left out, without an error. */
export function AutoTransfersHeadless({
  revenueSplittingInput: split,
  currency,
  token,
  children,
}: AutoTransfersHeadlessProps) {
  const account = usePayoutSettingsQuery({ component })
  // Without this permission the name query is skipped and `destination` stays undefined, but the
  // rest of the settings are still described.
  const nameToken = checkPermissions(token, { Query_v2RetrieveFinancialAccount: true })
  const id = split.status === 'success' ? split.payoutMethod : null
  const receiver = useRetrieveFinancialAccountDisplayNameQuery(
    nameToken && id ? { token: nameToken, variables: { id }, component } : skipped,
  )
  // The account id comes from the settings query, so the external accounts cannot be requested
  // until that has answered.
  const bank = useExternalBankName(token, account.data?.v1Account?.id, currency)
  const schedule = account.data?.v1Account?.settings?.payouts?.schedule

  const fail = (error: Error) => children({ isLoading: false, error, settings: null })
  const succeed = (settings: AutoTransfersSettings) => children({ isLoading: false, error: null, settings })
  // Waits for the names as well, so settings are not shown first without a name that is still on
  // its way. An error that is already known is also held back until then.
  if (split.status === 'loading' || isFirstLoad(account) || isFirstLoad(receiver) || bank.isLoading) {
    return children({ isLoading: true, error: null, settings: null })
  }
  if (account.error) return fail(account.error)
  if (split.status === 'error') return fail(split.error)
  // An empty interval counts as missing, just like an absent schedule.
  if (!schedule?.interval) return fail(noInterval)
  // Returns before the split is consulted, so a target balance of 100 on a manual schedule still
  // gives 'manual'.
  if (schedule.interval === 'manual') return succeed({ mode: 'manual' })

  const mode = getAutomaticMode(split)
  // A split of 50 percent without a target gives 'automatic-neither', so the financial account is
  // left out of the config even when `payoutMethod` is set.
  const isSplit = mode !== 'automatic-neither'
  return succeed({
    mode,
    externalBankName: bank.name,
    config: {
      currency,
      source: undefined,
      destination: (isSplit && receiver.data?.v2RetrieveFinancialAccount?.display_name) || undefined,
      isFinancialAccountDestination: isSplit && Boolean(split.payoutMethod),
      interval: schedule.interval,
      percentage: mode === 'automatic-percentage' ? 100 : null,
      targetAmount: split.maximumTargetBalance,
      monthlyAnchor: schedule.monthlyAnchor,
      weeklyAnchor: schedule.weeklyAnchor,
    },
  })
}

function getAutomaticMode({ maximumTargetBalance, sourceBalancePercentage }: RevenueSplit): AutomaticMode {
  // Compared with null because a target of 0 is valid. The target also wins over the percentage: 0
  // together with 100 percent gives 'automatic-target-balance'.
  if (maximumTargetBalance !== null) return 'automatic-target-balance'
  return sourceBalancePercentage === 100 ? 'automatic-percentage' : 'automatic-neither'
}

/** Looks at the gateway's payout methods first, then at the REST API's external accounts. */
function useExternalBankName(
  token: CapabilityToken | null | undefined,
  account: string | undefined,
  currency: string,
) {
  const methodsToken = checkPermissions(token, { Query_v2ListPayoutMethods: true })
  const methods = useListPayoutMethodsQuery(methodsToken ? { token: methodsToken, component } : skipped)
  const externalToken = checkPermissions(token, { Query_v1AccountsAccountExternalAccounts: true })
  // Needs both the permission and the account id. The limit means a bank account outside the first
  // 100 returned is not considered.
  const external = useExternalAccountsQuery(
    externalToken && account
      ? {
          token: externalToken,
          variables: { input: { account, object: 'bank_account', limit: 100 } },
          component,
        }
      : skipped,
  )
  // Brings both sources to one shape, a name with its currencies. A query without data adds
  // nothing, so either source can serve alone. External accounts that are not bank accounts are
  // dropped.
  const banks = [
    ...(methods.data?.v2ListPayoutMethods?.data ?? []).map(({ bankAccount }) => ({
      name: bankAccount?.bankName,
      currencies: bankAccount?.supportedCurrencies,
    })),
    ...(external.data?.v1AccountsAccountExternalAccounts?.data ?? []).flatMap((one) =>
      one.__typename === 'OpenapiExternalAccountBankAccount'
        ? [{ name: one.bankName, currencies: [one.currency ?? ''] }]
        : [],
    ),
  ]
  const wanted = currency.toLowerCase()
  // A match needs a name as well as the currency, so a nameless bank that takes euros is passed
  // over for the next one. Both sides are lowercased, which lets 'EUR' match 'eur'.
  const match = banks.find(
    ({ name, currencies }) => name && currencies?.some((code) => code.toLowerCase() === wanted),
  )
  return { name: match?.name ?? null, isLoading: isFirstLoad(methods) || isFirstLoad(external) }
}
