import { lookUp } from '@/utils/lookUp'
import { isStablecoinCurrency } from './stablecoins'

// The names of the capabilities end in the currency that they let an account hold.

export const STORER_HOLDS_CURRENCIES_CAPABILITIES: readonly string[] = [
  'storer_holds_currencies_eur',
  'storer_holds_currencies_gbp',
  'storer_holds_currencies_usd',
  'storer_holds_currencies_usdc',
]

export const MONEY_MANAGER_HOLDS_CURRENCIES_CAPABILITIES: readonly string[] = [
  'money_manager_business_storage_inbound_eur',
  'money_manager_business_storage_outbound_eur',
  'money_manager_business_storage_inbound_gbp',
  'money_manager_business_storage_outbound_gbp',
  'money_manager_business_storage_inbound_usd',
  'money_manager_business_storage_outbound_usd',
  'money_manager_business_storage_inbound_usdc',
  'money_manager_business_storage_outbound_usdc',
  'money_manager_business_storage_inbound_ousd',
  'money_manager_business_storage_outbound_ousd',
]

export const FUND_AND_SEND_CAPABILITY = 'fund_and_send'

/** OUSD can be held as soon as it can come in. */
const withoutCurrency = 'money_manager_business_storage_outbound_ousd'

const heldCurrencies = Object.fromEntries(
  [...STORER_HOLDS_CURRENCIES_CAPABILITIES, ...MONEY_MANAGER_HOLDS_CURRENCIES_CAPABILITIES]
    .filter((capability) => capability !== withoutCurrency)
    .map((capability) => [capability, capability.slice(capability.lastIndexOf('_') + 1)]),
)

const isForStablecoin = (capability: string) => isStablecoinCurrency(lookUp(heldCurrencies, capability) ?? '')

/** The capabilities to ask for. Split ones tell money that comes in from money that goes out. */
export const stablecoinCapabilities = {
  joint: [
    ...STORER_HOLDS_CURRENCIES_CAPABILITIES.filter(isForStablecoin),
    'money_manager_business_storage_inbound_ousd',
    FUND_AND_SEND_CAPABILITY,
  ],
  split: [...MONEY_MANAGER_HOLDS_CURRENCIES_CAPABILITIES.filter(isForStablecoin), FUND_AND_SEND_CAPABILITY],
}

/** The lower, the stricter. */
const statusRanks: Record<string, number> = {
  unrequested: 0,
  pending: 1,
  active: 2,
  inactive: 3,
  disabled: 3,
}
const rankOf = (status: string) => lookUp(statusRanks, status) ?? 99

export type PendingCurrency = { currency: string; capabilityStatus: 'pending' | 'unrequested' }

/** The stablecoins that the account holds but cannot use yet. `heldCodes` are in lower case. */
export function getPendingCurrencies(
  capabilities: readonly { id: string; status: string }[],
  heldCodes: readonly string[],
): PendingCurrency[] {
  const statuses = new Map<string, string>()
  for (const { id, status } of capabilities) {
    const currency = lookUp(heldCurrencies, id)
    const known = currency && statuses.get(currency)
    if (currency && (known === undefined || rankOf(status) < rankOf(known))) statuses.set(currency, status)
  }
  const canFundAndSend = capabilities.some(
    ({ id, status }) => id === FUND_AND_SEND_CAPABILITY && status !== 'unrequested',
  )
  return [...new Set(heldCodes)].filter(isStablecoinCurrency).flatMap((currency) => {
    const fallback = currency === 'usdc' && canFundAndSend ? undefined : 'unrequested'
    const capabilityStatus = statuses.get(currency) ?? fallback
    return capabilityStatus === 'pending' || capabilityStatus === 'unrequested'
      ? [{ currency, capabilityStatus }]
      : []
  })
}
