import { useEnablement } from '@/session/access/enablements'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { findInstantCurrency, findStandardCurrency } from './create/payoutRules'
import useBalanceQuery from './create/useBalanceQuery'
import useBankAccountsQuery from './create/useBankAccountsQuery'

// Each hook returns the currency in which a payout is possible now, or null: also while loading and after a failure.
// With `currency` it considers that one only.

export function useCanCreateInstantPayout(currency?: string): string | null {
  const canPayOut = useEnablement('CreatePayout').isEnabled
  const isEnabled = useEnablement('CreateInstantPayout').isEnabled && canPayOut
  const { data, loading, error } = useBalanceQuery({ skip: !isEnabled, component: 'model' })
  useToastOnError(loading, error)
  return isEnabled ? findInstantCurrency(data, currency) : null
}

export function useCanCreateStandardPayout(currency?: string): string | null {
  const { isEnabled } = useEnablement('CreatePayout')
  const balance = useBalanceQuery({ skip: !isEnabled, component: 'model' })
  const bankAccounts = useBankAccountsQuery({ skip: !isEnabled, component: 'model' })
  return isEnabled ? findStandardCurrency(balance.data, bankAccounts.data, currency) : null
}

export function useCanCreatePayout(currency?: string): string | null {
  const instant = useCanCreateInstantPayout(currency)
  const standard = useCanCreateStandardPayout(currency)
  return instant ?? standard
}
