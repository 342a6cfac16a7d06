import { wispColor } from '@/design-system/classic/wispColor'
import { BankIcon, CardIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { CurrencyIcon } from './CurrencyIcon'

export type AccountIconProps = { type: string; currency?: string | null; size?: number }

/** The icon for the type of a source or destination account. */
export function AccountIcon({ type, currency, size = 20 }: AccountIconProps) {
  const { isDark } = useTheme()
  if (type === 'financial-account' || type === 'v1.payments') {
    return currency ? <CurrencyIcon currency={currency} width={size} height={size} /> : null
  }
  const glyph = { width: size, height: size, fill: wispColor('color.icon', isDark) }
  // Two APIs spell this type differently.
  if (type === 'bank_account' || type === 'bank-account') return <BankIcon {...glyph} />
  return type === 'card' ? <CardIcon {...glyph} /> : null
}
