import { useEnablement } from '@/session/access/enablements'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { availableFundSourcesFor } from './create/payoutRules'
import useBalanceQuery from './create/useBalanceQuery'
import useBankAccountsQuery from './create/useBankAccountsQuery'

// Each hook returns the currency in which a payout is possible now, or null: also while loading and after a failure.
// With `currency` it considers that one only.

export function useCanCreateInstantPayout(currency?: string): string | null {
  const canPayOut = useEnablement('CreatePayout').isEnabled
  const isEnabled = useEnablement('CreateInstantPayout').isEnabled && canPayOut
  const { data, loading, error } = useBalanceQuery({ skip: !isEnabled, component: 'model' })
  useToastOnError(loading, error)
  if (!isEnabled) return null
  return availableFundSourcesFor(data, 'instant', currency)?.[0]?.currency ?? null
}

/** A standard payout also needs a bank account in the currency. The first such account decides. */
export function useCanCreateStandardPayout(currency?: string): string | null {
  const { isEnabled } = useEnablement('CreatePayout')
  const balance = useBalanceQuery({ skip: !isEnabled, component: 'model' })
  const bankAccounts = useBankAccountsQuery({ skip: !isEnabled, component: 'model' })
  if (!isEnabled) return null
  const funded = availableFundSourcesFor(balance.data, 'standard', currency)?.map((source) =>
    source.currency.toLowerCase(),
  )
  return (
    bankAccounts.data?.ajaxExternalAccountsBankAccounts?.externalBankAccounts
      ?.map((account) => account.currency?.toLowerCase())
      .find((code) => code && funded?.includes(code)) ?? null
  )
}

export function useCanCreatePayout(currency?: string): string | null {
  const instant = useCanCreateInstantPayout(currency)
  const standard = useCanCreateStandardPayout(currency)
  return instant ?? standard
}
