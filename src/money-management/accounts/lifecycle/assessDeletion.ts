/*
 * Decides from an account's data whether a currency can be taken off it, and whether that means a
 * removal or a closure. The checks run in a fixed order and the first that applies gives the
 * result.
 */
import { isDdaCurrencyLocked } from './currencyRules'
import type { RetrieveFinancialAccountCurrencyForDeletionQuery } from './operations/useRetrieveFinancialAccountCurrencyForDeletionQuery.generated'

export type AccountForDeletion = NonNullable<
  RetrieveFinancialAccountCurrencyForDeletionQuery['v2RetrieveFinancialAccount']
>

export type BlockingReason =
  'unsupported_financial_account' | 'currency_not_held' | 'primary_currency' | 'dda_currency_locked'

export type ConfirmationStep = 'remove_currency_confirmation' | 'close_financial_account_confirmation'

export type DeletionFlow = 'remove_currency' | 'close_financial_account'

export type DeletionAssessment =
  | { type: 'unavailable'; flow: DeletionFlow | 'unresolved'; reason: BlockingReason }
  | { type: 'transfer_required'; flow: DeletionFlow }
  | { type: ConfirmationStep; flow: DeletionFlow }

type Options = { currency: string; primaryCurrency?: string; bypassDdaLock: boolean }

/** What removing a currency takes. Removing an account's only currency closes the account. */
export function assessDeletion(
  { type, storage, balance }: AccountForDeletion,
  { currency, primaryCurrency, bypassDdaLock }: Options,
): DeletionAssessment {
  if (type !== 'storage')
    return { type: 'unavailable', flow: 'unresolved', reason: 'unsupported_financial_account' }
  // Missing storage or a missing list counts as not held. The spelling has to match exactly.
  if (!storage?.holdsCurrencies?.includes(currency))
    return { type: 'unavailable', flow: 'unresolved', reason: 'currency_not_held' }

  const flow = storage.holdsCurrencies.length === 1 ? 'close_financial_account' : 'remove_currency'
  // These two blocks do not apply to a closure: an account that holds nothing but its primary,
  // locked `usd` can still be closed.
  if (flow === 'remove_currency') {
    if (currency === primaryCurrency) return { type: 'unavailable', flow, reason: 'primary_currency' }
    if (isDdaCurrencyLocked(storage.fundsHoldingStructure, bypassDdaLock))
      return { type: 'unavailable', flow, reason: 'dda_currency_locked' }
  }
  // Any amount other than zero counts, so a balance of -100 blocks as well as 5 inbound pending.
  // Missing lists count as empty.
  const hasMoney = [balance?.available, balance?.inboundPending, balance?.outboundPending].some((entries) =>
    entries?.some(({ value }) => value.currency === currency && value.value !== 0),
  )
  // The step name is built from the flow name, so the two unions have to be renamed together.
  return hasMoney ? { type: 'transfer_required', flow } : { type: `${flow}_confirmation`, flow }
}
