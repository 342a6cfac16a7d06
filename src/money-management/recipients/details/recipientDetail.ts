/*
 * Turns server data into the plain shapes that the recipient details show. One mapper reshapes an
 * account into nested identity and configuration, and the other filters payout methods down to
 * bank accounts and flattens them. Missing identity values become null, while a missing default
 * destination id and missing bank texts become empty strings.
 */
import type { V2AccountFragment } from '../documents/accountFragments.generated'
import type { OutboundDestination } from '../OutboundDestination'

/**
 * Derived from the mapper's return value, so a field added there appears here without a second
 * edit.
 */
export type RecipientDetail = ReturnType<typeof mapAccountToRecipientDetail>

export function mapAccountToRecipientDetail(account: V2AccountFragment | null | undefined) {
  // The signature accepts null, but a missing account throws; callers that can lack one check
  // before calling.
  if (!account) throw new Error('Account is required to map to recipient detail')
  const entity = account.legal_entity_data
  // Undefined when there is no legal entity or it has no representative; each field of
  // `individual` then falls back to null.
  const person = entity?.representative
  return {
    id: account.id,
    display_name: account.name,
    contact_email: account.email,
    created: account.created,
    identity: {
      country: entity?.country ?? null,
      business_type: entity?.business_type ?? null,
      business_details: {
        registered_name: entity?.name ?? null,
        phone: entity?.phone ?? null,
        address: entity?.address ?? null,
      },
      individual: {
        given_name: person?.given_name ?? null,
        surname: person?.surname ?? null,
        phone: person?.phone ?? null,
        address: person?.address ?? null,
      },
    },
    configuration: {
      recipient: {
        default_outbound_destination: {
          /** Empty when the recipient has no default. */
          id: account.configuration?.recipient_data?.default_outbound_destination?.id ?? '',
          type: 'us_bank_account',
        },
      },
    },
  }
}

export type PayoutMethodBankAccount = {
  id: string
  created: string
  /**
   * False or null in mapped results, because the mapper drops archived methods.
   */
  archived: boolean | null
  country: string
  /**
   * Empty when the server gives none, as are the country, bank name and routing number.
   */
  last4: string
  supportedCurrencies: string[]
  bankName: string
  routingNumber: string
}

type PayoutMethod = OutboundDestination & { created: string }

/** The bank accounts among the payout methods that are still in use. */
export const mapPayoutMethodsToPayoutMethodBankAccounts = (
  payoutMethods: readonly PayoutMethod[] | null | undefined,
): PayoutMethodBankAccount[] =>
  (payoutMethods ?? []).flatMap(({ id, created, type, archived, bankAccount }) =>
    type === 'bank_account' && bankAccount && !archived
      ? {
          id,
          created,
          archived: archived ?? null,
          country: bankAccount.country ?? '',
          last4: bankAccount.last4 ?? '',
          supportedCurrencies: [...(bankAccount.supportedCurrencies ?? [])],
          bankName: bankAccount.bankName ?? '',
          routingNumber: bankAccount.routingNumber ?? '',
        }
      : [],
  )
