import type { Payment } from '../ledger/entries'
import { type Ledger, stateOf } from '../ledger/ledger'
import { createRandom, seedOf } from './random'

/** A business that takes its payments through a platform's. */
export type ConnectedAccount = { id: string; created: number; nickname: string; email: string }

const trades = ['Cheese', 'Flowers', 'Honey', 'Olives', 'Pottery', 'Soap', 'Spices', 'Tea'] as const

/** The platform's share of each payment. */
const feeRate = 0.08

/** Newest first, with creation dates spread over the platform's history. */
export const connectedAccountsOf = (ledger: Ledger): ConnectedAccount[] =>
  stateOf(ledger, 'connectedAccounts', ({ customers }) =>
    customers
      .filter((_, index) => index % 10 === 0)
      .map(({ id, created, name }) => {
        const random = createRandom(seedOf(id))
        const nickname = `${name.split(' ')[0]}’s ${random.pick(trades)}`
        return { id: random.id('acct'), created, nickname, email: `${random.id('stall')}@example.com` }
      }),
  )

export const collectedFeeOf = (payment: Payment) => Math.round(payment.amount * feeRate)
