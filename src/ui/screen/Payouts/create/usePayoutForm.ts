/*
 * Gathers the balance, bank accounts, fee data and payout destinations for one currency, and
 * derives from them and the user's entries what the payout form shows. The choice is stored as a
 * type and ids and looked up in the latest data on each render, so a source that has vanished
 * becomes undefined and makes the form invalid. A default choice follows the data until loading
 * succeeds, and is then fixed.
 */
import { useState } from 'react'
import { combineLoads } from '@/money-management/core/combineLoads'
import {
  availableFundSourcesFor,
  type FundSource,
  getAllPayoutDestinations,
  getFee,
  getPayoutDestination,
  isValidPayoutAmount,
  type PayoutType,
} from '@/money-management/payouts/create/payoutRules'
import useExternalAccountsQuery from '@/money-management/payouts/create/useExternalAccountsQuery'
import useManualPayoutFlightTimeQuery from '@/money-management/payouts/create/useManualPayoutFlightTimeQuery'
import { payoutQueryOptions, usePayoutFunds } from './usePayoutFunds'

export type PayoutFormOptions = { currency: string; initialPayoutType?: PayoutType; instantOnly: boolean }

/** Kept by type and id, and never changed by new data: money must not leave from or to a place that nobody chose. */
type Selection = { payoutType: PayoutType; sourceType?: FundSource['sourceType']; destinationId?: string }

/**
 * Derived from the hook's return value, so the submission hook sees any change made there.
 */
export type PayoutForm = ReturnType<typeof usePayoutForm>

/** The data of the payout form, what has been entered, and whether it may be sent. */
export function usePayoutForm({ currency, initialPayoutType, instantOnly }: PayoutFormOptions) {
  const funds = usePayoutFunds(currency)
  const inCurrency = { ...payoutQueryOptions, variables: { input: { currency } } }
  const accounts = useExternalAccountsQuery({ ...inCurrency, fetchPolicy: 'network-only' })
  const flightTime = useManualPayoutFlightTimeQuery(inCurrency)
  // The flight time is left out, so the form neither waits for it nor fails with it; the number of
  // days is simply undefined.
  const load = combineLoads([...funds.loads, accounts])

  const [amount, setAmount] = useState(0)
  /** Undefined until the note's field is opened. */
  const [note, setNote] = useState<string>()
  const [selection, setSelection] = useState<Selection>()

  const isAvailable = {
    standard: !instantOnly && funds.standardCurrency !== null,
    instant: funds.instantCurrency !== null && !funds.instantPayoutsNotEnabled,
  }
  const sourcesOf = (type: PayoutType) => availableFundSourcesFor(funds.balance, type, currency) ?? []
  // Picks the first source whose whole amount would be a valid payout. With none, the source stays
  // undefined and the form can't be sent.
  const withType = (payoutType: PayoutType) => ({
    payoutType,
    sourceType: sourcesOf(payoutType).find((entry) => isValidPayoutAmount(entry, entry.amount))?.sourceType,
  })
  const current = selection ?? {
    ...withType(initialPayoutType ?? (isAvailable.standard ? 'standard' : 'instant')),
    destinationId: getPayoutDestination(accounts.data)?.id,
  }
  // Setting state during render makes React render again at once, and the check for an empty
  // selection stops this from looping. After a failed load nothing is fixed, so a later answer can
  // still supply the default.
  if (!selection && !load.isLoading && !load.hasFailed) setSelection(current)

  const { payoutType } = current
  const isInstant = payoutType === 'instant'
  const sources = isAvailable[payoutType] ? sourcesOf(payoutType) : []
  const source = sources.find(({ sourceType }) => sourceType === current.sourceType)
  const destinations = getAllPayoutDestinations(accounts.data)
  const destination = destinations.find(({ id }) => id === current.destinationId)
  // A NaN fee survives the rounding and is caught by isValid below, so a payout with an unknown
  // fee is not offered.
  const fee = isInstant ? Math.round(getFee(funds.merchant, amount)) : 0
  const isValid =
    isAvailable[payoutType] &&
    source !== undefined &&
    isValidPayoutAmount(source, amount) &&
    (!isInstant || destination !== undefined) &&
    !Number.isNaN(fee)

  return {
    load,
    currency,
    merchant: funds.merchant?.ajaxInstantPayoutsMerchantData,
    flightTimeDays: flightTime.data?.ajaxPayoutsManualPayoutFlightTime?.flightTimeDays,
    isAvailable,
    payoutType,
    sources,
    source,
    destinations,
    destination,
    amount,
    note,
    fee,
    isValid,
    setAmount,
    setNote,
    // A change of type picks the source anew but keeps the destination. Choosing the current type
    // again does nothing, which preserves a source picked by hand.
    selectType: (type: PayoutType) => type !== payoutType && setSelection({ ...current, ...withType(type) }),
    selectSource: (sourceType: FundSource['sourceType']) => setSelection({ ...current, sourceType }),
    selectDestination: (destinationId: string) => setSelection({ ...current, destinationId }),
  }
}
