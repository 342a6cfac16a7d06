/*
 * Prices, creates, reads and cancels payments to recipients. Creating one resolves the account and
 * the payout method, works out both sides of the amount and the fee, runs the checks on limits,
 * funds and step-up, and only then books a ledger entry. Replies are not built from that entry
 * directly: its id is looked up among the ledger's flows, so a payment looks the same after
 * creating, reading and canceling. Fees are estimated per feature, without touching the ledger.
 */
import type { Mutation, V2OutboundPayment } from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import type { Feature } from '../api/endpoints'
import { ApiError, invalidParameter, refusal } from '../api/errors'
import { requireStepUp } from '../api/stepUp'
import { currentTime } from '../calendar'
import { accountBalancesOf, balanceOf } from '../ledger/balances'
import { bankPayments, cardPayments, type Entry, financialAccount, type OwnSide } from '../ledger/entries'
import { exchangeAt, toMajorUnits } from '../ledger/exchangeRates'
import type { FinancialAccount } from '../ledger/financialAccounts'
import { flowsOf } from '../ledger/flows'
import { book, entriesOf, type Ledger } from '../ledger/ledger'
import {
  arrivalOf,
  canCancelPayment,
  cardLimit,
  networkOf,
  paymentFeeOf,
  priceOf,
} from '../ledger/outboundPayments'
import { findRecipient, payoutMethodsOf, recipientSide } from '../ledger/recipients'
import { conversionCostOf } from '../ledger/conversions'
import { moneyText } from '../pages/page'
import { currentRateOf } from './exchangeRates'
import { findAccount } from './financialAccounts'
import { flowRecords } from './flowRecords'

type PaymentInput = Parameters<Mutation<Caller>['v2CreateOutboundPayment']>[0]

/** In major units. */
const stepUpFrom = 1000

/** Payments to recipients, and what they cost. */
export const outboundPayments: Feature = {
  query: {
    v2EstimateFees: (input, caller) => {
      const { product_features: features, product_features_with_attributes: details } = input
      const { value, currency } = input.amount
      const country = String(input.country)
      // The currency conversion feature has its own cost, which may include tax; other features
      // are priced from the amount and the countries, with zero tax. A feature without a price is
      // left out of the list, while a fee of zero stays in.
      return {
        __typename: 'V2FeeReportingEstimateFeesResponse',
        product_feature_fees: features.flatMap((feature) => {
          const attributes = details?.product_features.find(
            ({ product_feature_name: name }) => name === feature,
          )?.product_feature_attributes
          const destinationCountry = attributes?.find(({ key }) => key === 'destination_country')?.value
          const cost = feature.endsWith('BALANCE_CURRENCY_CONVERSION')
            ? conversionCostOf(caller.business, value)
            : { fee: priceOf(feature, { country, amount: value, currency, destinationCountry }), tax: 0 }
          return cost.fee === undefined ? [] : [feeRecord(feature, currency, cost.fee, cost.tax)]
        }),
      }
    },
    v2RetrieveOutboundPayment: ({ id }, caller) => paymentRecord(caller, findPayment(caller.ledger, id)),
  },
  mutation: {
    v2CreateOutboundPayment: (input, caller) => paymentRecord(caller, createPayment(caller, input)),
    // Canceling can be repeated: a payment already canceled skips the time check and is returned
    // as it is, even when the period for canceling has passed.
    v2CancelOutboundPayment: ({ id }, caller) => {
      const payment = findPayment(caller.ledger, id)
      if (payment.status !== 'canceled' && !canCancelPayment(payment, currentTime())) {
        throw refusal(
          'outbound_payment_not_cancelable',
          'This payout is on its way and can no longer be canceled.',
        )
      }
      // Changes the ledger's entry in place. No opposite entry is booked, so balances must take
      // the status into account.
      payment.status = 'canceled'
      return paymentRecord(caller, payment)
    },
  },
}

/**
 * The fee stays in minor units, but the tax is text in major units: a dollar tax of 150 becomes
 * "1.5". A zero tax gives an empty list, not an entry of zero.
 */
const feeRecord = (product_feature: string, currency: string, fee: number, tax: number) => ({
  __typename: 'V2FeeReportingProductFeatureFee' as const,
  product_feature,
  fee: { __typename: 'V2Amount' as const, value: fee, currency },
  taxes: tax
    ? [
        {
          __typename: 'V2FeeReportingTax' as const,
          tax_amount: String(toMajorUnits(tax, currency)),
          tax_currency: currency,
        },
      ]
    : [],
  calculated_inclusive_tax: false,
})

function findPayment(ledger: Ledger, wanted: string): Entry<'outbound_payment'> {
  const payment = entriesOf(ledger, 'outbound_payment').find(({ id }) => id === wanted)
  if (!payment) throw new ApiError(404, { code: 'not_found', message: 'No such payout' })
  return payment
}

/**
 * Uses just the id of the entry and reads the rest through the flows as of now. Null means that no
 * flow, or no payment record, was found for it.
 */
function paymentRecord(caller: Caller, { id }: Entry): V2OutboundPayment | null {
  const flows = flowsOf(caller.ledger, currentTime()).filter((flow) => flow.id === id)
  const payment = flowRecords(flows, caller)[0]?.outbound_payment
  return (payment as V2OutboundPayment | undefined) ?? null
}

/**
 * Every check comes before the booking, so a refusal leaves no entry behind. The order also
 * decides which error a caller sees when several apply.
 */
function createPayment(caller: Caller, input: PaymentInput): Entry {
  const { business, ledger } = caller
  const now = currentTime()
  const { from, to } = input
  const account = findAccount(caller, from.financial_account)
  const balance = accountBalancesOf(ledger, account, now).find(({ currency }) => currency === from.currency)
  if (account.status !== 'open' || !balance) {
    throw invalidParameter(`This account cannot send ${from.currency.toUpperCase()}.`)
  }

  const recipient = findRecipient(ledger, to.recipient)
  const methods = recipient ? payoutMethodsOf(recipient) : []
  // Without a requested method, the first in the list is taken, even if it is closed; the next
  // check then refuses the payment instead of trying another method.
  const method = methods.find(({ id }) => !to.payout_method || id === to.payout_method)
  if (!recipient || !method || method.isClosed || recipient.due.length > 0) {
    throw refusal('outbound_payment_invalid_to_destination', 'This recipient cannot be paid there.')
  }
  const network = networkOf(method, input.delivery_options?.bank_account)
  // The money may arrive in the sending currency or in the method's own currency; a third one is
  // refused. If none is named, it arrives as it was sent.
  const toCurrency = to.currency ?? from.currency
  if (
    (method.kind === 'bank_account' && network !== 'automatic' && !method.schemes.includes(network)) ||
    ![from.currency, method.currency].includes(toCurrency)
  ) {
    throw refusal('outbound_payment_invalid_to_destination', 'This account cannot be paid that way.')
  }

  const { amount, arriving } = amountsOf(caller, input, toCurrency)
  // The fee is worked out on the sending side's amount, after conversion, and is added to it, not
  // deducted from what arrives.
  const fee = paymentFeeOf({ country: business.country, amount, currency: from.currency, recipient, network })
  if (network === 'card' && amount > cardLimit) {
    const most = moneyText(cardLimit, from.currency)
    throw refusal('amount_too_large_for_payout_method', `A card can be sent at most ${most} at once.`)
  }
  // Funds must cover the fee as well: with 100.00 available, a payment of 100.00 with a fee of
  // 1.50 needs 101.50 and is refused.
  if (amount + fee > balance.available) {
    const [needed, held] = [amount + fee, balance.available].map((sum) => moneyText(sum, from.currency))
    throw refusal(
      'outbound_payment_insufficient_funds',
      `This payout takes ${needed} with its fees, and the account has ${held}.`,
    )
  }
  // Comes last so that nobody is asked to confirm a payment that would be refused anyway. The fee
  // doesn't count: 999.99 passes without a challenge, 1,000.00 doesn't.
  if (toMajorUnits(amount, from.currency) >= stepUpFrom) {
    requireStepUp('outbound_payment_create', input.challenge_secret)
  }
  return book(ledger, {
    type: 'outbound_payment',
    from: sideOf(ledger, account, amount + fee, from.currency, now),
    to: recipientSide(recipient, method),
    amount,
    currency: from.currency,
    converted: toCurrency === from.currency ? null : { amount: arriving, currency: toCurrency },
    fee,
    availableOn: arrivalOf(network, now),
    description: input.description,
  })
}

/** The person typed one side; the other follows from the rate. */
function amountsOf({ business }: Caller, { from, amount: typed }: PaymentInput, toCurrency: string) {
  // Rejects zero, negatives, fractions and integers too large to be exact, before any of them can
  // reach the conversion.
  if (!Number.isSafeInteger(typed.value) || typed.value <= 0)
    throw invalidParameter('The amount is not valid.')
  if (toCurrency === from.currency && typed.currency === from.currency) {
    return { amount: typed.value, arriving: typed.value }
  }
  // Reached when two currencies are involved, and also when the typed currency is foreign to a
  // payment in one currency; the last check below deals with a typed currency that matches neither
  // side.
  const rate = currentRateOf(business, from.currency, toCurrency)
  if (!rate)
    throw new ApiError(503, { code: 'api_error', message: 'There is no exchange rate at the moment.' })
  if (typed.currency === from.currency) {
    return { amount: typed.value, arriving: exchangeAt(typed.value, from.currency, toCurrency, rate) }
  }
  if (typed.currency !== toCurrency) throw invalidParameter('The amount is in neither of the two currencies.')
  // Rates run from the sending to the receiving currency, so the way back uses the inverse. At
  // 0.9, typing 77.77 euros takes 86.41 dollars, while the euros arrive exactly as typed.
  return { amount: exchangeAt(typed.value, toCurrency, from.currency, 1 / rate), arriving: typed.value }
}

/** The payments balance keeps two sources apart: a payment takes the first that covers it. */
function sideOf(
  ledger: Ledger,
  { id, kind }: FinancialAccount,
  total: number,
  currency: string,
  now: number,
): OwnSide {
  if (kind !== 'payments') return financialAccount(id)
  const sources = [cardPayments, bankPayments]
  // The total includes the fee, and one source has to carry it whole; a payment is not split. If
  // neither covers it alone, the card source is used.
  return sources.find((source) => balanceOf(ledger, source, currency, now).available >= total) ?? cardPayments
}
