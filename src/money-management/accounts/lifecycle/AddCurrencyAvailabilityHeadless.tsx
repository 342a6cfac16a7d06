/*
 * Decides whether a currency can be added to an account and passes the decision to a render
 * function. One hook loads the account and the supported currencies; the checks then run in a
 * fixed order, and the first that applies gives the reason. Only an account that passes them all
 * gets a list of currencies, which is never empty.
 */
import type { ReactNode } from 'react'
import { getAddableCurrencies, isDdaCurrencyLocked } from './currencyRules'
import { type AddCurrencyTarget, useAccountAndSupportedCurrencies } from './useAccountAndSupportedCurrencies'

type Reason =
  | 'account-pending'
  | 'account-closed'
  | 'account-not-storage'
  | 'dda-currency-locked'
  | 'no-addable-currencies'

export type AddCurrencyAvailability = {
  isLoading: boolean
  error: Error | null
  /**
   * Null while loading and after an error; a refusal is data with a reason, not an error.
   */
  data:
    | { available: true; financialAccountId: string; addableCurrencies: string[] }
    | { available: false; reason: Reason }
    | null
}

type Props = AddCurrencyTarget & { children: (result: AddCurrencyAvailability) => ReactNode }

const unavailable = (reason: Reason): AddCurrencyAvailability => ({
  isLoading: false,
  error: null,
  data: { available: false, reason },
})

/** Whether a currency can be added to an account, and which ones. */
export function AddCurrencyAvailabilityHeadless({ children, ...target }: Props) {
  const { isLoading, error, account, heldCurrencies, supportedCurrencies, bypassDdaLock } =
    useAccountAndSupportedCurrencies(target, {
      fetchPolicy: 'cache-first',
      component: 'AddCurrencyAvailabilityHeadless',
    })

  function decide(): AddCurrencyAvailability {
    if (isLoading) return { isLoading, error: null, data: null }
    // A missing account without an error still gets one, so null data that is not loading comes
    // with an error to show.
    if (error || !account) {
      return {
        isLoading,
        error: error ?? new Error('Add currency availability data is unavailable'),
        data: null,
      }
    }
    // The status is checked before the type, so a closed credit account is reported as closed and
    // not as the wrong type.
    if (account.status === 'pending') return unavailable('account-pending')
    if (account.status === 'closed') return unavailable('account-closed')
    if (account.type !== 'storage') return unavailable('account-not-storage')
    if (isDdaCurrencyLocked(account.storage?.fundsHoldingStructure, bypassDdaLock))
      return unavailable('dda-currency-locked')
    const addableCurrencies = getAddableCurrencies(supportedCurrencies, heldCurrencies)
    if (addableCurrencies.length === 0) return unavailable('no-addable-currencies')
    const { financialAccountId } = target
    return { isLoading, error: null, data: { available: true, financialAccountId, addableCurrencies } }
  }
  return children(decide())
}
