/*
 * Keeps the chosen currency in local state, starting from 'eur', for the currency picker.
 */
import { useState } from 'react'
import { ChooseCurrency } from '@/ui/money/ChooseCurrency'

export function KitCurrencies() {
  const [currency, setCurrency] = useState('eur')
  return <ChooseCurrency selectedCurrency={currency} onSelect={setCurrency} />
}
