/*
 * Moves money between the business's own balances and tells which account capabilities it has. A
 * top-up and an outbound transfer follow one path: find the source account, check its funds,
 * settle where the money goes, then book it with `move` in the caller's ledger. The checks throw,
 * so they have to stay ahead of `move`, or a refused request would leave an entry behind. Balances
 * are not stored here: `requireFunds` reads them from the ledger on each request.
 */
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { requireStepUp } from '../api/stepUp'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import { accountBalancesOf, balanceOf } from '../ledger/balances'
import { cardPayments, hasArrived, type OutsideSide, outside, type OwnSide } from '../ledger/entries'
import { exchange } from '../ledger/exchangeRates'
import type { FinancialAccount } from '../ledger/financialAccounts'
import { move, sideOf } from '../ledger/moves'
import { payoutAccount } from '../ledger/payouts'
import { accountRecord, findAccount } from './financialAccounts'
import { outboundTransfer } from './flowRecords'

/** A transfer to a bank needs a step-up from this amount in dollars. */
const stepUpFrom = 1_000_00

/** Money that stays with the business: between its accounts, its payments balance and its bank. */
export const transfers: Feature = {
  rest: [
    post('/v1/topups', (input, caller) => {
      requireRight(caller, 'generic_account_admin')
      const { ledger } = caller
      const { amount, currency, financial_account_source } = input ?? {}
      const account = findAccount(caller, financial_account_source)
      requireFunds(caller, account, amount, currency)
      const now = currentTime()
      // A debt is a negative `available`, so the sign is turned: -2,500 gives 2,500 owed, while
      // 4,000 gives 0. The filter has no `sourceType`, so card and bank money count together.
      const owed = Math.max(0, -balanceOf(ledger, { kind: 'payments' }, currency, now).available)
      // With nothing owed, every amount in a foreign currency is refused, as `requireFunds` has
      // already ruled out amounts below 1. With 2,500 owed, 2,500 passes and 2,501 does not.
      if (currency !== ledger.currency && amount > owed) {
        const name = currency.toUpperCase()
        throw refusal('amount_too_large', `Transfers in ${name} are limited to clearing a negative balance.`)
      }
      const { id } = move(ledger, { from: sideOf(account), to: cardPayments, amount, currency }, now)
      return { __typename: 'OpenapiTopup', id, amount, currency, destination_balance: 'payments' }
    }),
    get('/v1/accounts/:account/capabilities', ({ account, types }, { business, ledger }) => {
      if (account !== business.id) throw missing('account')
      // `requested` and `status` come from the same test, so they cannot disagree. An empty
      // `types` gives an empty list; only a missing one falls back to `accountCapabilities`.
      return {
        __typename: 'OpenapiGetV1AccountsAccountCapabilities',
        data: (types ?? accountCapabilities).map((id) => ({
          __typename: 'OpenapiAccountCapability',
          id,
          requested: canHold(ledger.financialAccounts, id),
          status: canHold(ledger.financialAccounts, id) ? 'active' : 'unrequested',
          requirements: null,
        })),
      }
    }),
  ],
  mutation: {
    v2CreateOutboundTransfer: ({ from, to, amount, description, challenge_secret }, caller) => {
      const account = findAccount(caller, from.financial_account)
      const { value, currency } = amount
      requireFunds(caller, account, value, currency)
      const destination = destinationOf(caller, account, to.payout_method, currency)
      // `to.currency` may be left out and then counts as the currency of the amount;
      // `from.currency` has to match it.
      if (from.currency !== currency || (to.currency ?? currency) !== currency) {
        throw invalidParameter('A transfer cannot change the currency.')
      }
      // The amount is compared in US cents, so 100,000 (1,000 dollars) already needs the step-up
      // and 99,999 does not. Transfers between the business's own accounts are exempt at any size.
      if (destination.kind === 'outside' && exchange(value, currency, 'usd') >= stepUpFrom) {
        requireStepUp('outbound_transfer_create', challenge_secret)
      }
      // One reading of the clock serves both the booking and `hasArrived`, so the status is judged
      // at the moment of the booking.
      const now = currentTime()
      const sides = { from: sideOf(account), to: destination }
      const entry = move(caller.ledger, { ...sides, amount: value, currency, description }, now)
      return outboundTransfer(
        {
          id: entry.id,
          entry,
          direction: 'debit',
          status: hasArrived(entry, now) ? 'succeeded' : 'processing',
          otherSide: destination,
        },
        accountRecord(caller, account),
      )
    },
  },
}

function requireFunds({ ledger }: Caller, account: FinancialAccount, amount: number, currency: string): void {
  // Also turns away fractions, NaN, strings and a missing amount, which the type cannot stop in
  // request data.
  if (!Number.isSafeInteger(amount) || amount < 1) {
    throw refusal('amount_too_small', 'The amount must be at least 1 minor unit.')
  }
  if (account.status !== 'open' || account.kind === 'savings') {
    throw refusal('financial_account_not_open', 'No money can be moved out of this account.')
  }
  // `available` already lacks money on its way out and does not yet include money on its way in,
  // so neither can be spent.
  const held = accountBalancesOf(ledger, account, currentTime()).find(
    (balance) => balance.currency === currency,
  )
  // A currency that the account does not list is refused like a low balance. Moving the whole
  // balance is allowed.
  if (!held || amount > held.available) {
    throw refusal('balance_insufficient', 'The balance is too low for this transfer.')
  }
}

/** By the id of a financial account or of a payout method. */
function destinationOf(
  caller: Caller,
  source: FinancialAccount,
  wanted: string,
  currency: string,
): OwnSide | OutsideSide {
  // Until the business is activated, the payout method's id gets no special treatment and is
  // looked up as an account id.
  if (wanted === payoutAccount.payoutMethodId && caller.business.activated) {
    if (currency === caller.business.currency) return outside('bank_account', wanted)
    throw refusal('currency_not_supported', `Your bank account cannot receive ${currency.toUpperCase()}.`)
  }
  const account = findAccount(caller, wanted)
  // Compares objects, not ids, so it relies on `findAccount` returning the same object for the
  // same account.
  if (account === source) throw invalidParameter('Choose two different accounts.')
  const canReceive =
    account.status === 'open' && (account.kind === 'payments' || account.currencies.includes(currency))
  if (canReceive) return sideOf(account)
  throw refusal('currency_not_supported', `This account cannot receive ${currency.toUpperCase()}.`)
}

/**
 * The endings matter to `canHold`, which looks for an underscore and the currency: an account with
 * only `usd` matches `storer_holds_currencies_usd` but not `storer_holds_currencies_usdc`.
 */
const accountCapabilities = [
  'fund_and_send',
  'storer_holds_currencies_usd',
  'storer_holds_currencies_eur',
  'storer_holds_currencies_gbp',
  'storer_holds_currencies_usdc',
]

/** The name of a capability to hold a currency ends in it. */
const canHold = (accounts: FinancialAccount[], capability: string) =>
  accounts.some(
    ({ kind, currencies }) =>
      kind === 'storage' &&
      (capability === 'fund_and_send' || currencies.some((currency) => capability.endsWith(`_${currency}`))),
  )
