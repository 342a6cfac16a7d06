/*
 * Turns ledger payouts, and the bank account and debit card they go to, into the API's record
 * shapes. payoutRecord reads the status at the current time, derives the trace and reconciliation
 * from the payout, and finally spreads in the fields that depend on the kind of destination. The
 * bank account and card records take their fixed details from the ledger's constants and their
 * currency from the caller's business.
 */
import type {
  OpenapiExternalAccountBankAccount,
  OpenapiExternalAccountCard,
  OpenapiPayout,
  OpenapiTransferBankAccount,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { currentTime } from '../calendar'
import { type Payout, payoutAmountOf, payoutStatusOf } from '../ledger/entries'
import { canPayOutInstantly, payoutAccount, payoutCard } from '../ledger/payouts'
import { seedOf } from '../seed/random'
import { balanceTransactionRecord } from './paymentRecords'

/**
 * Just these four fields are picked, so spreading bankDetails into a record cannot bring along the
 * account's id or payoutMethodId.
 */
const { bank_name, last4, country, routing_number } = payoutAccount
const bankDetails = { bank_name, last4, country, routing_number }

export function payoutRecord(caller: Caller, payout: Payout): OpenapiPayout {
  // The status depends on the clock, so one payout can read differently later. It is read once
  // here so that the status, the failure fields and the trace agree.
  const status = payoutStatusOf(payout, currentTime())
  const hasFailed = status === 'failed'
  return {
    __typename: 'OpenapiPayout',
    id: payout.id,
    object: 'payout',
    amount: payoutAmountOf(payout),
    currency: payout.currency,
    created: payout.created,
    arrival_date: payout.availableOn,
    automatic: payout.automatic,
    method: payout.method,
    status,
    description: payout.description ?? null,
    metadata: payout.metadata ?? {},
    sent_out_of_band: false,
    failure_code: hasFailed ? 'could_not_process' : null,
    failure_message: hasFailed ? 'The bank could not process this payout.' : null,
    trace_id: { __typename: 'OpenapiPayoutsTraceId', ...traceOf(payout, status) },
    reconciliation_status: reconciliationOf(payout),
    // A function, because the payout and its balance transaction can lead to each other: building
    // both at once would never end.
    balance_transaction: () => balanceTransactionRecord(payout, () => payoutRecord(caller, payout)),
    destination: () => payoutDestinationRecord(caller, payout),
    payout_method: null,
    payout_method_details: null,
    bank_account: null,
    card: null,
    blockchain_address: null,
    ...destinationFields(caller, payout),
  }
}

function traceOf({ id }: Payout, status: string) {
  // Takes the last seven digits of the seed: a seed of 1234567890 gives 021000024567890.
  if (status === 'paid') return { status: 'supported', value: `02100002${String(seedOf(id)).slice(-7)}` }
  return { status: status === 'failed' || status === 'canceled' ? 'unsupported' : 'pending', value: null }
}

function reconciliationOf({ automatic, isReconciling }: Payout): string {
  // A manual payout is not_applicable even when isReconciling is set.
  if (!automatic) return 'not_applicable'
  return isReconciling ? 'in_progress' : 'completed'
}

/**
 * Spread last in payoutRecord, so what it returns replaces the null defaults there, and it
 * supplies the type.
 */
function destinationFields(caller: Caller, { to }: Payout): Partial<OpenapiPayout> & { type: string } {
  if (to.kind === 'financial_account') return { type: 'financial_account_balance', payout_method: to.id }
  if (to.kind === 'outside' && to.party === 'card') return { type: 'card', card: cardRecord(caller) }
  // An outside bank account has two shapes, told apart by the id stored when the payout was
  // booked: the payoutMethodId leads to the payout_method shape below, another id to a plain
  // bank_account.
  if (to.kind !== 'outside' || to.id !== payoutAccount.payoutMethodId) {
    return { type: 'bank_account', bank_account: transferBankAccountRecord(caller) }
  }
  return {
    type: 'payout_method',
    payout_method: to.id,
    payout_method_details: {
      __typename: 'OpenapiPayoutPayoutMethodDetails',
      type: 'bank_account',
      bank_account: { __typename: 'OpenapiPayoutPayoutMethodDetailsResourceBankAccount', ...bankDetails },
      card: null,
    },
  }
}

export function payoutDestinationRecord(caller: Caller, { to }: Payout) {
  if (to.kind === 'financial_account') {
    const __typename = 'OpenapiExternalAccountFinancialAccountBalance' as const
    return { __typename, id: to.id, object: 'financial_account_balance' }
  }
  return to.kind === 'outside' && to.party === 'card' ? cardRecord(caller) : bankAccountRecord(caller)
}

/**
 * destinationOf matches on available_payout_methods, so a business that cannot pay out instantly
 * finds no bank account for an instant payout.
 */
export const bankAccountRecord = ({ business }: Caller): OpenapiExternalAccountBankAccount => ({
  __typename: 'OpenapiExternalAccountBankAccount',
  id: payoutAccount.id,
  object: 'bank_account',
  ...bankDetails,
  currency: business.currency,
  default_for_currency: true,
  available_payout_methods: canPayOutInstantly(business) ? ['standard', 'instant'] : ['standard'],
  status: 'verified',
})

const transferBankAccountRecord = ({ business }: Caller): OpenapiTransferBankAccount => ({
  __typename: 'OpenapiTransferBankAccount',
  id: payoutAccount.id,
  ...bankDetails,
  account_holder_name: business.name,
  banking_partner: null,
  created: business.created,
  currency: business.currency,
  status: 'verified',
  fingerprint: 'k7Qm2ZxVb9TfLw4c',
  account_type: 'checking',
})

export const cardRecord = ({ business }: Caller): OpenapiExternalAccountCard => ({
  __typename: 'OpenapiExternalAccountCard',
  object: 'card',
  ...payoutCard,
  dynamic_last4: null,
  funding: 'debit',
  cvc_check: 'pass',
  issuer: bank_name,
  fingerprint: 'Rd3Hn8YpE5sGu1Ja',
  available_payout_methods: ['standard', 'instant'],
  country,
  created: business.created,
  currency: business.currency,
  blocklisted: false,
  status: 'new',
})
