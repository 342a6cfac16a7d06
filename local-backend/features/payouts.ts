/*
 * Serves the payout endpoints: lists and reads the payouts in the caller's ledger, books manual
 * ones, and reports incoming funds and the terms of instant payouts. A new payout passes through
 * createPayout, which checks the right, the method, the destination, the amount and the funds
 * before it books anything, and payoutRecord then shapes the entry for the answer. Refusals are
 * thrown, so a failed check ends the request with the ledger unbooked.
 */
import type { OpenapiPostV1PayoutsInput } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import { balanceOf } from '../ledger/balances'
import {
  financialAccount,
  outside,
  type OwnSide,
  type Payout,
  prefunding,
  type Side,
} from '../ledger/entries'
import { book, entriesOf } from '../ledger/ledger'
import { arrivalAt, flightTimeDays } from '../ledger/moves'
import {
  canPayOutInstantly,
  instantFeeOf,
  instantFeeTerms,
  instantFundsOf,
  payoutAccount,
  standardFundsOf,
} from '../ledger/payouts'
import { externalAccountsOf, internalAccountRecord } from './externalAccounts'
import { cardRecord, payoutRecord } from './payoutRecords'

export const payouts: Feature = {
  rest: [
    get('/v1/payouts', (input, caller) => {
      // Filtering comes before paging, so the page size and has_more count only payouts in the
      // wanted currency.
      const found = entriesOf(caller.ledger, 'payout').filter(
        ({ currency }) => !input.currency || input.currency === currency,
      )
      const { page, has_more } = pageAfter(found, input)
      const data = page.map((payout) => payoutRecord(caller, payout))
      return { __typename: 'OpenapiGetV1Payouts', data, has_more }
    }),
    get('/v1/payouts/:payout', (input, caller) => {
      // The search stays within the caller's ledger, so another business's payout is as missing as
      // an unknown id.
      const payout = entriesOf(caller.ledger, 'payout').find(({ id }) => id === input.payout)
      if (!payout) throw missing('payout')
      return payoutRecord(caller, payout)
    }),
    post('/v1/payouts', (input, caller) => payoutRecord(caller, createPayout(caller, input))),
    get('/v1/money_management/future_payouts', (_input, { ledger }) => {
      const { currency, incoming, incomingByDay } = balanceOf(
        ledger,
        { kind: 'payments' },
        ledger.currency,
        currentTime(),
      )
      // The count is the number of distinct dates, not of payments: two amounts that arrive on one
      // date make one entry. The entries are sorted because a map keeps the order of insertion.
      return {
        __typename: 'OpenapiMoneyManagementResourceFuturePayouts',
        count: incomingByDay.size,
        total: incoming,
        target_currency: currency,
        data: [...incomingByDay]
          .sort(([one], [other]) => one - other)
          .map(([date, amount]) => ({
            __typename: 'OpenapiMoneyManagementResourceFuturePayoutEntry',
            currency,
            date,
            amount,
          })),
      }
    }),
    get('/ajax/payouts/manual_payout_flight_time', () => ({
      __typename: 'OpenapiPayoutsPlatformManualPayoutFlightTime',
      flight_time_days: flightTimeDays,
    })),
    get('/ajax/instant_payouts/merchant_data', (_input, caller) => {
      requireInstantPayouts(caller)
      return {
        __typename: 'OpenapiInstantPayoutsMerchantData',
        debit_card_supported: true,
        external_account: internalAccountRecord(cardRecord(caller)),
        fee_definition: {
          __typename: 'OpenapiInstantPayoutsFeeDefinition',
          minimum: instantFeeTerms.minimum,
          maximum: null,
          fixed_monetary_amount: 0,
          variable_rate_bps: instantFeeTerms.basisPoints,
        },
        has_coupon: false,
        fee_plan_permyriad: instantFeeTerms.basisPoints,
      }
    }),
  ],
}

function requireInstantPayouts({ business }: Caller): void {
  if (canPayOutInstantly(business)) return
  throw refusal('instant_payouts_not_enabled', 'Instant Payouts are not enabled for this account.')
}

/** One of the business's external accounts, payout methods or financial accounts. */
function destinationOf(
  caller: Caller,
  { destination, payout_method }: OpenapiPostV1PayoutsInput,
  { currency, method }: { currency: string; method: string },
): Side | undefined {
  // A financial account is tried first. If the id names one that cannot receive this payout, the
  // result is undefined and no other destination is tried.
  const account = caller.ledger.financialAccounts.find(({ id }) => id === payout_method)
  if (account) {
    const canReceive =
      account.kind === 'storage' &&
      account.status === 'open' &&
      account.currencies.includes(currency) &&
      method === 'standard'
    return canReceive ? financialAccount(account.id) : undefined
  }
  // The bank account can be named by its payout method id as well as its own, so the former is
  // translated before the ids are compared.
  const wanted = payout_method === payoutAccount.payoutMethodId ? payoutAccount.id : payout_method
  // payout_method wins over destination. With neither given, each id is compared with itself, so
  // the first account that offers the method is taken.
  const found = externalAccountsOf(caller, currency).find(
    ({ id, available_payout_methods: methods }) =>
      id === (wanted ?? destination ?? id) && methods?.includes(method),
  )
  // Keeps the payout method id that the caller used, since destinationFields chooses the record's
  // shape by it.
  return found && outside(found.object === 'card' ? 'card' : 'bank_account', payout_method ?? found.id)
}

function createPayout(caller: Caller, input: OpenapiPostV1PayoutsInput): Payout {
  requireRight(caller, 'payout_write')
  const { business, ledger } = caller
  const { amount, description } = input
  const currency = input.currency.toLowerCase()
  const method = input.method ?? 'standard'
  const sourceType = input.source_type ?? 'card'
  if (method !== 'standard' && method !== 'instant') throw invalidParameter(`Invalid method: ${method}`)
  const isInstant = method === 'instant'
  // Comes before the search for a destination, so that a business without instant payouts gets
  // this more exact refusal rather than payouts_not_allowed.
  if (isInstant) requireInstantPayouts(caller)
  const to = destinationOf(caller, input, { currency, method })
  // Nothing is converted: a destination currency that differs from the payout's is refused.
  if (!to || (input.destination_currency ?? currency) !== currency) {
    throw refusal(
      'payouts_not_allowed',
      `This account cannot receive ${method} payouts in ${currency.toUpperCase()}.`,
    )
  }
  // So 99 is enough in dollars, or for a financial account, but too little for a bank account in
  // euros.
  const minimum = to.kind === 'financial_account' || currency === 'usd' ? 1 : 100
  // The integer check also turns away fractions, NaN and a missing amount, which a plain
  // comparison with the minimum could let through.
  if (!Number.isSafeInteger(amount) || amount < minimum) {
    throw refusal('amount_too_small', `The amount must be at least ${minimum} minor units.`)
  }
  const now = currentTime()
  const from: OwnSide =
    sourceType === 'refund_and_dispute_prefunding' ? prefunding : { kind: 'payments', sourceType }
  const funds = isInstant
    ? instantFundsOf(business, ledger, currency, now)
    : standardFundsOf(ledger, currency, now)
  // Prefunding has a balance of its own; the other sources are looked up by type in the funds for
  // the chosen method.
  const available =
    from.kind === 'payments' ? funds[from.sourceType] : balanceOf(ledger, from, currency, now).available
  // The fee is not added here, so the instant funds must already leave room for it.
  if (amount > available) {
    throw refusal('balance_insufficient', 'Your balance is too low for this payout.')
  }
  return book(ledger, {
    type: 'payout',
    from,
    to,
    amount,
    currency,
    fee: isInstant ? instantFeeOf(amount) : 0,
    availableOn: isInstant ? now + 600 : arrivalAt(to, now),
    automatic: false,
    method,
    description,
  })
}
