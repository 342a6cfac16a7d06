import type { ComponentType } from 'react'
import { wispColor } from '@/design-system/classic/wispColor'
import { getCountryIcon } from '@/design-system/country/getCountryIcon'
import { CryptoIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'

type CurrencyIconComponent = ComponentType<{ width: number; height: number }>

const crypto = new Set(['btc', 'eurc', 'open_usd', 'ousd', 'usdc', 'usdsui', 'usdt', 'xbt'])

export const isCoin = (currency: string) => crypto.has(currency.toLowerCase())

/** Returns undefined for a currency without a flag or coin icon. Case-insensitive. */
export function getCurrencyIcon(currency: string): CurrencyIconComponent | undefined {
  if (isCoin(currency)) return Coin
  // A currency code starts with its country's code.
  return getCountryIcon(currency.slice(0, 2).toUpperCase())
}

function Coin({ width, height }: { width: number; height: number }) {
  const { isDark } = useTheme()
  return <CryptoIcon width={width} height={height} fill={wispColor('color.icon', isDark)} />
}
