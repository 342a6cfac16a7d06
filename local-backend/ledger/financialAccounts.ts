import { createRandom, seedOf } from '../seed/random'

/** Holds no amounts: see `accountBalancesOf`. */
export type FinancialAccount = {
  id: string
  created: number
  name: string | null
  /** The `payments` account is a view of the payments balance; book to that balance, not to this id. */
  kind: 'storage' | 'savings' | 'payments'
  status: 'open' | 'pending' | 'closed'
  currencies: string[]
  addresses: FinancialAddress[]
}

/** Where an account receives money of one currency. */
export type FinancialAddress = {
  id: string
  /** The currency that payers send, and the one that is credited to the account. */
  currency: string
  settlement: string
  network: string | null
  number: string
  /** When it stops being pending, in milliseconds. */
  opens: number
  fails: boolean
}

type AddressOptions = { currency: string; settlement?: string; network?: string | null }

/** So that every state can be seen, a CAD address fails after three seconds and an AUD address stays pending. */
export function openAddress(account: FinancialAccount, options: AddressOptions): FinancialAddress {
  const { currency, settlement = currency, network = null } = options
  const random = createRandom(seedOf(`${account.id}${currency}${account.addresses.length}`))
  const address: FinancialAddress = {
    id: random.id('finaddr'),
    currency,
    settlement,
    network,
    number: network
      ? `0x${Array.from({ length: 40 }, () => random.integer(0, 15).toString(16)).join('')}`
      : String(random.integer(100_000_000, 999_999_999)),
    opens: currency === 'aud' ? Infinity : Date.now() + 3000,
    fails: currency === 'cad',
  }
  account.addresses.push(address)
  return address
}
