/*
 * Draws the icon component that `getCurrencyIcon` returns for a currency, or nothing if there is
 * none.
 */
import { createElement } from 'react'
import { getCurrencyIcon } from './getCurrencyIcon'

export type CurrencyIconProps = { currency: string; width?: number; height?: number }

export function CurrencyIcon({ currency, width = 20, height = 20 }: CurrencyIconProps) {
  const icon = getCurrencyIcon(currency)
  return icon ? createElement(icon, { width, height }) : null
}
