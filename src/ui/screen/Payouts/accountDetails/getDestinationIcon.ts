import { type IconComponent, lineIcon } from '@/design-system/icons/createIcon'
import { BankIcon, CardIcon, CryptoIcon } from '@/design-system/icons/icons'
import type { PayoutAccountDestination } from '@/money-management/payouts/detail/accountDestination'
import { lookUp } from '@/utils/lookUp'

// Logos by bank name and by card brand. The app ships none yet, so every destination has the icon of its kind.
const bankIcons: Record<string, IconComponent> = {}
const cardIcons: Record<string, IconComponent> = {}

const ZorvakMark = lineIcon('M7.5 7H16.5L7.5 17H16.5')

export function getDestinationIcon(destination: PayoutAccountDestination): IconComponent {
  switch (destination.type) {
    case 'bank_account':
      return lookUp(bankIcons, destination.bankName) ?? BankIcon
    case 'card':
      return (
        lookUp(cardIcons, destination.brand) ?? lookUp(cardIcons, destination.brand.toLowerCase()) ?? CardIcon
      )
    case 'blockchain_address':
      return CryptoIcon
    case 'financial_account':
      return ZorvakMark
  }
}
