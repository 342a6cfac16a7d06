/*
 * Describes the accounts that a business is paid out to, in several shapes for different callers.
 * externalAccountsOf decides which accounts exist, and the routes either page its records or
 * convert them to the internal shape. The queries build their answers from the same payoutAccount
 * constant, and payoutMethodsOf switches to the recipient's methods when the caller acts inside a
 * recipient's account. Nothing here changes the ledger.
 */
import type {
  OpenapiBankAccountKelmor,
  OpenapiExternalAccountBankAccount,
  OpenapiExternalAccountCard,
} from '@contracts/v1.generated'
import type {
  V2PaymentMethodsUsBankAccountsUsBankAccount,
  V2PayoutMethodsPayoutMethod,
} from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { toIsoTime } from '../calendar'
import { findRecipient, payoutMethodsOf as recipientMethodsOf } from '../ledger/recipients'
import { canPayOutInstantly, payoutAccount } from '../ledger/payouts'
import { payoutMethodRecord } from './recipientRecords'
import { bankAccountRecord, cardRecord } from './payoutRecords'

/** Where and how often the business is paid out. */
export const externalAccounts: Feature = {
  rest: [
    get('/v1/account', (_input, { business }) => ({
      __typename: 'OpenapiAccount',
      id: business.id,
      default_account_holder_name: business.name,
      settings: {
        __typename: 'OpenapiAccountSettings',
        payouts: {
          __typename: 'OpenapiAccountPayoutSettings',
          schedule: {
            __typename: 'OpenapiTransferSchedule',
            interval: business.paidOutManually ? 'manual' : 'daily',
            monthly_anchor: null,
            weekly_anchor: null,
          },
        },
      },
    })),
    get('/v1/accounts/:account/external_accounts', (input, caller) => {
      // Only the caller's own business can be asked about; any other id is answered as missing.
      if (input.account !== caller.business.id) throw missing('account')
      // Without an object in the input, bank accounts and cards are both kept.
      const found = externalAccountsOf(caller).filter(
        ({ object }) => !input.object || object === input.object,
      )
      const { page, has_more } = pageAfter(found, input)
      return { __typename: 'OpenapiGetV1AccountsAccountExternalAccounts', data: page, has_more }
    }),
    get('/ajax/external_accounts', ({ currency }, caller) => ({
      __typename: 'OpenapiPayoutsPlatformExternalAccounts',
      external_accounts: externalAccountsOf(caller, currency).map(internalAccountRecord),
    })),
    get('/ajax/external_accounts/bank_accounts', ({ currency }, caller) => ({
      __typename: 'OpenapiPayoutsPlatformExternalBankAccounts',
      external_bank_accounts: externalAccountsOf(caller, currency)
        .filter((account) => account.__typename === 'OpenapiExternalAccountBankAccount')
        .map(internalBankAccountRecord),
    })),
  ],
  query: {
    // An absent or null limit gives at most 10 methods, while a limit of 0 is kept by ?? and gives
    // none.
    v2ListPayoutMethods: ({ limit }, caller) => ({
      __typename: 'V2PayoutMethodsListPayoutMethodsResponse',
      data: payoutMethodsOf(caller).slice(0, limit ?? 10),
      next_page: null,
    }),
    // The list holds one account at most, and none until the business is activated.
    v2ListUsBankAccounts: (_input, caller) => ({
      __typename: 'V2PaymentMethodsUsBankAccountsListResponse',
      data: caller.business.activated ? [usBankAccountRecord(caller)] : [],
    }),
    v2RetrievePayoutMethod: ({ id }, caller) => {
      // Searches the same methods as the list, so which ids are found depends on whether the
      // caller acts for the business or for a recipient.
      const method = payoutMethodsOf(caller).find((known) => known.id === id)
      if (!method) throw missing('payout method')
      return method
    },
  },
}

type ExternalAccount = OpenapiExternalAccountBankAccount | OpenapiExternalAccountCard

/** The bank account comes first. A business that is not activated has none yet. */
export function externalAccountsOf(caller: Caller, currency?: string | null): ExternalAccount[] {
  // Without a currency all accounts are returned. A given one is lowercased before the comparison,
  // so "USD" matches a business in "usd"; any other currency gives an empty list. The card is
  // added only if the business can be paid out instantly.
  const { business } = caller
  if (!business.activated || (currency && currency.toLowerCase() !== business.currency)) return []
  return [bankAccountRecord(caller), ...(canPayOutInstantly(business) ? [cardRecord(caller)] : [])]
}

/**
 * Converts either kind of account to its internal shape. The check on __typename also narrows the
 * type, so what follows it deals with cards only.
 */
export function internalAccountRecord(account: ExternalAccount) {
  if (account.__typename === 'OpenapiExternalAccountBankAccount') return internalBankAccountRecord(account)
  const { id, object, brand, last4, available_payout_methods, currency } = account
  // Without as const the type would widen to string and no longer tell the card's record from
  // others by its name.
  const __typename = 'OpenapiExternalAccountCardKelmor' as const
  return {
    __typename,
    id,
    object,
    brand,
    last4,
    available_payout_methods,
    currency,
    default_for_currency: false,
  }
}

/**
 * Renames and masks the fields of a bank account: last4 "6789" becomes "******6789", and the
 * status is reduced to a boolean that is true only for "verified". The routes above may refer to
 * this constant because their handlers run after the module has loaded.
 */
const internalBankAccountRecord = (account: OpenapiExternalAccountBankAccount): OpenapiBankAccountKelmor => ({
  __typename: 'OpenapiBankAccountKelmor',
  id: account.id,
  object: account.object,
  bank_name: account.bank_name,
  bank_country: account.country,
  verified: account.status === 'verified',
  microdeposit_state: null,
  account_number: `******${account.last4}`,
  currency: account.currency,
  default_for_currency: account.default_for_currency,
  available_payout_methods: account.available_payout_methods,
})

/**
 * Takes the bank's details from payoutAccount, and only the time of creation from the business.
 * Its id is the one payoutMethodsOf gives to the business's method, so both queries name the same
 * account.
 */
const usBankAccountRecord = ({ business }: Caller): V2PaymentMethodsUsBankAccountsUsBankAccount => ({
  __typename: 'V2PaymentMethodsUsBankAccountsUsBankAccount',
  id: payoutAccount.payoutMethodId,
  bank_name: payoutAccount.bank_name,
  last4: payoutAccount.last4,
  routing_number: payoutAccount.routing_number,
  fedwire_routing_number: payoutAccount.routing_number,
  bank_account_type: 'checking',
  created: toIsoTime(business.created),
  verification: { __typename: 'V2PaymentMethodsUsBankAccountsVerification', status: 'verified' },
})

/** Of the business or, inside a recipient's account, of the recipient. */
function payoutMethodsOf({ business, ledger, recipientId }: Caller): V2PayoutMethodsPayoutMethod[] {
  // The recipient is looked up first, so a recipient's methods are listed whether or not the
  // business is activated.
  const recipient = findRecipient(ledger, recipientId)
  if (recipient) return recipientMethodsOf(recipient).map(payoutMethodRecord)
  if (!business.activated) return []
  const { payoutMethodId, bank_name, last4, routing_number, country } = payoutAccount
  // Puts the business's bank account into the form that payoutMethodRecord takes, so that it is
  // rendered like a recipient's method.
  const method = payoutMethodRecord({
    id: payoutMethodId,
    created: business.created,
    kind: 'bank_account',
    bank: bank_name,
    last4,
    routingNumber: routing_number,
    country,
    currency: business.currency,
    schemes: ['local'],
  })
  // The method goes by payoutMethodId, and this reference adds the account's other id,
  // payoutAccount.id. Recipients' methods get no such reference here.
  const alternative_reference = {
    __typename: 'V2PayoutMethodsAlternativeReference',
    id: payoutAccount.id,
    type: 'bank_account',
  } as const
  return [{ ...method, alternative_reference }]
}
