/*
 * Prepares the amount field for moving money into the payments balance. It compares the source
 * currency with that of the merchant's country, derives a cap from the two balances, and hands the
 * resulting rules and limits to the children function together with the amount from the flow
 * context.
 */
import { type ReactNode, useMemo } from 'react'
import { countryDataByCode } from '../../countries'
import { BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY } from '../../sendMoney/rules/amountLimits'
import { max, when } from '../../validation/validators'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import type { AmountRules } from '../validation/useAmountFieldValidation'
import { getEndpointBalance } from './selectorChoices'
import type { TransferAmountFieldResult } from './TransferAmountFieldHeadless'

export type V2V1BalanceTransferInputResult = TransferAmountFieldResult & { customValidators: AmountRules }

type Props = { merchantCountry: string; children: (result: V2V1BalanceTransferInputResult) => ReactNode }

/**
 * Money from an account into the payments balance. In another currency than the country's own it may only clear a
 * negative balance.
 */
export function V2V1BalanceTransferInputHeadless({ merchantCountry, children }: Props) {
  const { amount, setAmountValue, source, destination } = useTransferFlowContext('input')
  const sourceCurrency = source?.currency
  // An unknown country gives an empty string, so any source currency then counts as foreign.
  const localCurrency = countryDataByCode[merchantCountry.toUpperCase()]?.currency ?? ''
  const isForeign = Boolean(sourceCurrency) && sourceCurrency !== localCurrency
  const sourceBalance = (source && getEndpointBalance(source)) ?? 0
  const destinationBalance = (destination && getEndpointBalance(destination)) ?? 0
  // With 500 in the source and -300 in the destination the cap is 300. A destination at 200 gives
  // -200, which is raised to 0, so nothing can be cleared.
  const cap = Math.max(0, Math.min(sourceBalance, -destinationBalance))

  // Both memoized: a new list or map checks the amount again.
  const customValidators = useMemo(
    (): AmountRules => [['non_default_currency_transfer_amount_too_high', when(isForeign, max(cap))]],
    [isForeign, cap],
  )
  // The source currency's entry is replaced as a whole, so a maximum from the shared table no
  // longer applies to it.
  const minMaxMapByCurrency = useMemo(
    () => ({
      ...BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY,
      ...(sourceCurrency && { [sourceCurrency]: { min: 1 } }),
    }),
    [sourceCurrency],
  )
  return children({
    amount,
    onChange: ({ value }) => setAmountValue(value),
    source,
    minMaxMapByCurrency,
    customValidators,
  })
}
