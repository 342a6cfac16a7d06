/*
 * Checks how flows of each kind become rows, by running the whole headless list on a page with a
 * single flow. The fixtures build small server objects, and the big table pairs each with the part
 * of the row that matters. Later tests cover refunded fees, flows that give no row fields, and the
 * rounding of tax. Since the list is run and not a mapper alone, the cases also cover which mapper
 * accepts a flow and how the options reach it.
 */
import { waitFor } from '@testing-library/react-native'
import { createTestLogic, tokenWith } from '../testing'
import { FlowsListHeadless, type FlowsListHeadlessProps } from './FlowsListHeadless'
import { sumFeeAndTax } from './mappers/mapperParts'
import { conversionLeg, flowOf, operatingAccount, pageOf, usd } from './testFlows'

/**
 * Waits for one row and returns its fields. A flow that no mapper accepts still makes a row, so
 * undefined means "not mapped" and not "still loading".
 */
async function map(flow: object, options?: Partial<FlowsListHeadlessProps>) {
  const logic = createTestLogic({ v2SearchFlows: pageOf([flow]) })
  const token = tokenWith('Query_v2SearchFlows')
  const { result } = await logic.run(FlowsListHeadless, { token, limit: 1, ...options })
  await waitFor(() => expect(result.current?.flows).toHaveLength(1))
  return result.current?.flows?.[0]?.fields
}

/**
 * The expected side for the operating account. It names only some properties, which is enough
 * because rows are compared with `toMatchObject`.
 */
const account = { type: 'financial-account', displayName: 'Operating account' }
const from = { financial_account: operatingAccount, debited: usd(1150) }
/**
 * The details of a sub-type sit beside `type` under a key of the same name, so `member` is spread
 * next to it.
 */
const credit = (type: string, member: object = {}) => flowOf('received_credit', { type, ...member })
const debit = (type: string, member: object = {}) => flowOf('received_debit', { type, ...member })
const bankCredit = (originating_bank_account: object) =>
  credit('bank_transfer', { bank_transfer: { originating_bank_account } })
/**
 * The same details are placed under US, IBAN, Bacs and UK keys, so differences in the expected
 * side come from the mapping and not from the data.
 */
const bank = { bank_name: 'Union Trust', last4: '0072', account_holder_name: 'City Power' }
const bankSide = { type: 'bank-account', bankName: 'Union Trust', last4: '0072' }
/**
 * Used by two cases that differ only in an option. The empty name makes the row fall back to the
 * email address. The fee of 250 and the tax of 0.5 dollars, which is 50 cents, add up to the
 * expected 300.
 */
const toNetwork = flowOf('outbound_payment', {
  status: 'returned',
  from,
  to: {
    payout_method: 'profwal_1',
    recipient: 'acct_1',
    recipient_details: {
      id: 'acct_1',
      name: '',
      email: 'a@dairy.test',
      related_network_object: { network_business_profile: 'profile_1' },
    },
  },
  fee_details: { fee: { fee: usd(250) }, tax: { tax_amount: '0.5', tax_currency: 'usd' } },
})
/**
 * Dates run backwards: entry 0 is dated the 9th and entry 1 the 8th. The fee case expects the id
 * `fee_0` with the date of the 8th, so id and date must come from different entries. Its amounts,
 * -100 and -50, add up to -150.
 */
const fees = (...values: number[]) => ({
  id: 'flow_fee',
  type: 'bankweave_fee',
  bankweave_fee_details: {
    data: values.map((value, index) => ({
      id: `fee_${index}`,
      created: `2024-03-0${9 - index}`,
      amount: usd(value),
    })),
  },
})
/**
 * The inbound case lists the hours 08, 10 and 09. The latest step is in the middle, so taking the
 * first or the last entry would fail.
 */
const step = (type: string, hour: string) => ({
  id: type,
  type: `bank_debit_${type}`,
  created: `2024-03-05T${hour}:00Z`,
})
/**
 * The value is a string here, while the row is expected to hold the number 100000000.
 */
const investment = { status: 'processing', amount: { value: '100000000', currency: 'usdc' } }

// Each entry holds a name, a flow, the expected part of the row and, if needed, options for the
// list. An expected undefined is checked too: `to: undefined` fails as soon as the row names a
// side. The direction is seen from the financial account, so an investment deposit is a debit
// labelled "Withdrawal" and its return a credit labelled "Deposit". Both conversion legs come from
// one fixture, and only the debit leg is expected to carry the fees.
test.each<[string, object, object, Partial<FlowsListHeadlessProps>?]>([
  [
    'an outbound payment',
    toNetwork,
    {
      amount: usd(1150),
      transactionType: 'debit',
      status: 'failed',
      from: account,
      to: 'a@dairy.test',
      fees: usd(300),
    },
  ],
  [
    'a payment to a network business',
    toNetwork,
    { to: { type: 'network-business-profile', accountId: 'acct_1', networkBusinessProfile: 'profile_1' } },
    { hasBizNetFaToFaTransfer: true },
  ],
  [
    'an outbound transfer',
    flowOf('outbound_transfer', {
      status: 'posted',
      from,
      to: { payment_method_details: { id: 'usba_1', bank_account: bank } },
    }),
    { status: 'succeeded', to: bankSide, simplifiedType: 'Transfer' },
  ],
  ['an expired link', flowOf('payout_link', { status: 'expired' }), { status: 'failed', to: undefined }],
  [
    'a payout that needs action',
    flowOf('payout_intent', { status: 'requires_action' }),
    { status: 'pending' },
  ],
  [
    'an inbound transfer, by its latest step',
    flowOf('inbound_transfer', {
      transfer_history: [step('queued', '08'), step('succeeded', '10'), step('processing', '09')],
    }),
    { transactionType: 'credit', status: 'succeeded', from: undefined },
  ],
  [
    'a Bacs transfer',
    flowOf('inbound_transfer', {
      from: {
        payment_method: { bacs_debit: { id: 'gbba_1', bank_account: { ...bank, routing_number: '108800' } } },
      },
    }),
    { status: undefined, from: { ...bankSide, sortCode: '108800' } },
    { variables: { bacsInboundTransfersEnabled: true } },
  ],
  ['a credit from a US bank', bankCredit({ aba: bank }), { from: bankSide, to: account }],
  ['the same, by name', bankCredit({ aba: bank }), { from: 'City Power' }, { preferAccountHolderName: true }],
  ['the same, without digits', bankCredit({ aba: { ...bank, last4: null } }), { from: 'City Power' }],
  ['a credit from an IBAN', bankCredit({ iban: { ...bank, iban: 'DE891234' } }), { from: 'City Power' }],
  ['the same, unnamed', bankCredit({ iban: { iban: 'DE891234' } }), { from: { last4: '1234' } }],
  [
    'pulled funds',
    credit('balance_transfer', { balance_transfer: { type: 'outbound_payment', from_account: 'acct_2' } }),
    { from: { type: 'pull-funds-source', accountId: 'acct_2' } },
  ],
  [
    'a balance transfer in',
    credit('balance_transfer', { status: 'pending', balance_transfer: { type: 'outbound_payment' } }),
    { status: 'pending', from: { type: 'payments' } },
  ],
  [
    'a stablecoin credit',
    credit('crypto_wallet_transfer', {
      amount: { value: 5, currency: 'usdc' },
      crypto_wallet_transfer: { crypto_wallet: { address: '0x1', network: 'base' } },
    }),
    { from: { type: 'crypto-wallet', address: '0x1' }, to: { currency: 'usdc' } },
    { variables: { cryptoEnabled: true } },
  ],
  [
    'a card refund',
    credit('card_spend', { status: 'pending', card_spend: { refund: { cardora_transaction_v1: 'ipi_1' } } }),
    {
      status: 'processing',
      from: { transactionId: 'ipi_1', field: 'merchant' },
      simplifiedType: 'Card spend',
    },
  ],
  ['a card credit without ids', credit('card_spend'), { from: undefined, simplifiedType: 'Card spend' }],
  [
    'an investor’s credit',
    credit('corvane_investment', {
      corvane_investment: { investor_fund_name: '', investor_individual_name: 'Ida' },
    }),
    { from: 'Ida' },
  ],
  ['a refunded balance payment', credit('zorvak_balance_payment'), { from: { type: 'refunds' } }],
  [
    'a scheduled bank debit',
    debit('bank_transfer', {
      status: 'scheduled',
      bank_transfer: { us_bank_account: { ...bank, account_holder_name: ' ' } },
    }),
    { transactionType: 'debit', status: 'scheduled', to: 'Union Trust' },
  ],
  [
    'card spending',
    debit('card_spend', { card_spend: { card_transactions: [{ cardora_transaction_v1: 'ipi_1' }] } }),
    { from: { transactionId: 'ipi_1', field: 'card' }, to: { transactionId: 'ipi_1', field: 'merchant' } },
  ],
  ['card spending without ids', debit('card_spend'), { from: account, to: undefined }],
  [
    'a balance transfer out',
    debit('balance_transfer', { status: 'pending' }),
    { status: 'processing', to: { type: 'payments' } },
  ],
  [
    'a balance payment',
    debit('zorvak_balance_payment', { zorvak_balance_payment: { debit_agreement: 'dag_1' } }),
    { to: { debitAgreementId: 'dag_1' }, simplifiedType: 'Payment' },
  ],
  [
    'a debit dispute',
    flowOf('debit_dispute', {
      status: 'submitted',
      received_debit: { id: 'rcvdb_1', bank_transfer: { gb_bank_account: bank } },
    }),
    { transactionType: 'credit', status: 'pending', from: 'City Power' },
  ],
  [
    'a declined authorization',
    { id: 'flow_1', type: 'cardora_authorization', cardora_authorization: 'iauth_1' },
    { id: 'iauth_1', status: 'failed', to: { authorizationId: 'iauth_1', field: 'merchant' } },
  ],
  [
    'an adjustment of 0',
    flowOf('adjustment', { amount: usd(0) }),
    { transactionType: 'debit', to: { type: 'zorvak' } },
  ],
  [
    'interest',
    flowOf('earned_credit'),
    { transactionType: 'credit', to: account, simplifiedType: 'Interest' },
  ],
  [
    'void tax',
    flowOf('tax_fund', { status: 'void', flow: { tax_fund: 'txf_1' } }),
    { id: 'txf_1', status: undefined, from: { type: 'payments' }, to: { displayName: 'Tax account' } },
  ],
  [
    'a conversion’s debit leg',
    conversionLeg('cnvrd_1'),
    {
      amount: usd(1000),
      transactionType: 'debit',
      fees: usd(120),
      from: { currency: 'usd' },
      to: { currency: 'eur' },
    },
  ],
  [
    'its credit leg',
    conversionLeg('cnvrc_1'),
    { amount: { value: 917 }, transactionType: 'credit', fees: undefined },
  ],
  [
    'a fee',
    fees(-100, -50),
    { id: 'fee_0', created: '2024-03-08', transactionType: 'debit', fees: usd(-150) },
  ],
  [
    'an investment',
    flowOf('crypto_investment_deposit', investment),
    {
      amount: { value: 100_000_000 },
      transactionType: 'debit',
      status: 'pending',
      simplifiedType: 'Withdrawal',
    },
  ],
  [
    'its return',
    flowOf('crypto_investment_withdrawal', investment),
    { transactionType: 'credit', from: 'Stablecoin earn account', simplifiedType: 'Deposit' },
  ],
])('maps %s', async (...[, flow, row, options]) => {
  // The arguments are taken as a rest parameter, which leaves the function's length at 0. With
  // four named parameters, Jest would pass its `done` callback as the options of an entry that has
  // none.
  expect(await map(flow, options)).toMatchObject(row)
})

test('a refunded fee is money in, not a fee', async () => {
  // The sign decides: a positive 500 is a credit with an amount, while the negative entries in the
  // table are a debit with fees.
  const row = await map(fees(500))
  expect(row).toMatchObject({ transactionType: 'credit', amount: usd(500) })
  expect(row?.fees).toBeUndefined()
})

// Each flow lacks something that its row is built from: a known sub-type, the object of its kind,
// any fee entry, or the tax fund's id.
test.each([
  ['of an unknown sub-type', credit('cheque')],
  ['without its member', { id: 'flow_1', type: 'outbound_payment' }],
  ['of fees without entries', fees()],
  ['of tax without its fund', flowOf('tax_fund')],
])('a flow %s has no fields', async (_, flow) => {
  expect(await map(flow)).toBeUndefined()
})

// Yen have no minor unit, so 1.25 rounds to 1. In binary, 1.005 times 100 is just below 100.5 and
// plain rounding would give 100, so the 101 checks for decimal rounding. Text that is not a number
// must give NaN and not 0.
test.each([
  ['1.25', 'jpy', 1],
  ['1.005', 'usd', 101],
  ['x', 'usd', NaN],
])('a tax of %s %s is %d minor units', (tax_amount, currency, value) => {
  // The fee is null, so the sum is the tax alone. `toEqual` treats NaN as equal to NaN, which the
  // last entry needs.
  expect(sumFeeAndTax(null, { tax_amount, tax_currency: currency })).toEqual({ value, currency })
})
