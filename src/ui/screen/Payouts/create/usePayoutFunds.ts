import { useState } from 'react'
import { findInstantCurrency, findStandardCurrency } from '@/money-management/payouts/create/payoutRules'
import useBalanceQuery from '@/money-management/payouts/create/useBalanceQuery'
import useBankAccountsQuery from '@/money-management/payouts/create/useBankAccountsQuery'
import { useInstantPayoutsMerchantData } from '@/money-management/payouts/create/useInstantPayoutsMerchantData'
import { useEnablement } from '@/session/access/enablements'
import { useLatest } from '@/utils/useLatest'

export const payoutQueryOptions = { component: 'createPayout', notifyOnNetworkStatusChange: true }

/**
 * What can be paid out, by the rules of `useCanCreatePayout`. That hook is content with the cache, which may offer money
 * that is gone or a fee that has changed; this one waits for the server.
 */
export function usePayoutFunds(currency?: string) {
  const canPayOut = useEnablement('CreatePayout').isEnabled
  const canPayOutInstantly = useEnablement('CreateInstantPayout').isEnabled && canPayOut
  const balance = useBalanceQuery({ ...payoutQueryOptions, fetchPolicy: 'network-only' })
  const bankAccounts = useBankAccountsQuery(payoutQueryOptions)
  // Asked only once: a refusal would be refetched on each return, and the form would show as loading.
  const [isInstantRefused, setIsInstantRefused] = useState(false)
  const merchant = useInstantPayoutsMerchantData({
    ...payoutQueryOptions,
    fetchPolicy: 'network-only',
    ...(currency && { variables: { input: { currency } } }),
    skip: isInstantRefused,
  })
  if (merchant.instantPayoutsNotEnabled && !isInstantRefused) setIsInstantRefused(true)
  return {
    loads: [balance, bankAccounts, merchant],
    balance: balance.data,
    merchant: merchant.data,
    instantPayoutsNotEnabled: isInstantRefused,
    instantCurrency: canPayOutInstantly ? findInstantCurrency(balance.data, currency) : null,
    standardCurrency: canPayOut ? findStandardCurrency(balance.data, bankAccounts.data, currency) : null,
  }
}

type Renewal = {
  currency: string
  /** The form is loading, or its input is being sent. */
  isLocked: boolean
  /** False for a business that cannot make instant payouts. */
  hasFee: boolean
}

/**
 * Reads the balance and the fee again when the user returns to the form. Its own queries take the answers from the
 * cache; if they were refetched, a failure would replace the form.
 */
export function usePayoutFundsRenewal({ currency, isLocked, hasFee }: Renewal): void {
  const locked = useLatest(isLocked)
  const options = {
    component: 'createPayout',
    // The payout may be on its way by now. An empty answer counts as a failure.
    mergeRenewed: <Data extends object>(shown: Data, fresh: Data) => ({
      data: locked.current || Object.values(fresh).includes(null) ? shown : fresh,
    }),
  }
  useBalanceQuery({ ...options, skip: isLocked })
  useInstantPayoutsMerchantData({
    ...options,
    variables: { input: { currency } },
    skip: isLocked || !hasFee,
  })
}
