/*
 * Turns the names of payout networks into what a row shows: title, subtitle and icon. The hook for
 * one network wraps the hook for a list, which sorts the names and asks the money-management
 * helpers for label and icon. Subtitles are chosen here, from the network's name and the optional
 * fee and countries.
 */
import type { ReactElement } from 'react'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import {
  BalanceIcon,
  BankIcon,
  BankLightningIcon,
  CardIcon,
  LightningIcon,
  MailIcon,
  PixIcon,
} from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import {
  comparePayoutMethodOrder,
  getPayoutMethodPresentation,
  getWireArrivalBusinessDays,
  type PayoutMethodIcon,
} from '@/money-management'
import { type IntlObject, useIntl } from '@wisp/intl'
import { methodMessages as messages } from './methodMessages'

export type MethodDetails = { title: string; subtitle: string; icon: ReactElement }

export type MethodDetailsOptions = {
  formattedFeeAmount?: string | undefined
  merchantCountry?: string | undefined
  recipientCountry?: string | undefined
  iconSize?: number
}

/**
 * Typed by the full set of icon names, so a name added there fails to compile until it has an icon
 * here.
 */
const icons: Record<PayoutMethodIcon, IconComponent> = {
  bank: BankIcon,
  bankLightning: BankLightningIcon,
  card: CardIcon,
  email: MailIcon,
  lightningBolt: LightningIcon,
  pix: PixIcon,
  wallet: BalanceIcon,
}

/** How a payout network is shown. Null without a network. */
export function useMethodDetails(
  network: string | null | undefined,
  options: MethodDetailsOptions = {},
): MethodDetails | null {
  // The list hook runs even without a network, on an empty list, since hooks must not be called
  // conditionally.
  return useMethodDetailsList(network ? [network] : [], options)[0] ?? null
}

/** In the order in which networks are offered. */
export function useMethodDetailsList(
  networks: readonly string[],
  options: MethodDetailsOptions = {},
): (MethodDetails & { network: string })[] {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { iconSize = spacing(2) } = options
  // Copied first, because sort reorders in place and the caller's array is read-only.
  return [...networks].sort(comparePayoutMethodOrder).map((network) => {
    const presentation = getPayoutMethodPresentation(network)
    // A network without a presentation gets the bank icon and, below, the generic title.
    const Icon = presentation ? icons[presentation.icon] : BankIcon
    return {
      network,
      title: intl.formatMessage(presentation?.label ?? messages.genericTitle),
      subtitle: getSubtitle(intl, network, options),
      icon: <Icon width={iconSize} height={iconSize} fill={wispColor('color.icon', isDark)} />,
    }
  })
}

function getSubtitle(
  { formatMessage }: IntlObject,
  network: string,
  { formattedFeeAmount, merchantCountry, recipientCountry }: MethodDetailsOptions,
): string {
  switch (network) {
    case 'card':
      return formatMessage(messages.cardSubtitle, { formattedFeeAmount })
    case 'local':
      return formatMessage(messages.bankSubtitle)
    case 'wire': {
      // The estimate needs both countries; if either is missing or empty, it falls back to 1 day.
      const areCountriesKnown = merchantCountry && recipientCountry
      const businessDays = areCountriesKnown
        ? getWireArrivalBusinessDays(merchantCountry, recipientCountry)
        : 1
      return formatMessage(messages.wireSubtitle, { businessDays })
    }
    default:
      return formatMessage(messages.genericSubtitle)
  }
}
