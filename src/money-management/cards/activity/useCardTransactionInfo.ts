/*
 * Builds what the row of a card's flow shows, from the flow and at most one looked-up record. The
 * flow's type and its merchant side pick that record: an authorization, a transaction, a dispute
 * or none. A declined purchase takes all its values except the status from the authorization.
 * Other flows have their amount and date at once and wait only for merchant and card, so a failed
 * lookup costs them just those two. Missing data becomes an error field, so the rest of the row
 * can still be shown.
 */
import { type IntlObject, UNKNOWN_VALUE, useIntl } from '@wisp/intl'
import type { FlowAccount, MappedFlow } from '../../flows/FlowListRow'
import {
  type CardTransactionField,
  type CardTransactionInfo,
  errorField,
  formatCardTransactionDate,
  formatDebitOrCreditAmount,
  loadingField,
  successField,
} from './cardTransactionFields'
import useAuthorizationDetailsQuery from './useAuthorizationDetailsQuery'
import type { AuthorizationDetailsQuery } from './useAuthorizationDetailsQuery.generated'
import useDisputeDetailsQuery from './useDisputeDetailsQuery'
import useTransactionDetailsQuery from './useTransactionDetailsQuery'

const component = 'useCardTransactionInfo'

export function useCardTransactionInfo(flow: MappedFlow, timeZone: string | undefined): CardTransactionInfo {
  const intl = useIntl()
  const { type, cardora_authorization: declinedId } = flow.flow
  // An authorization flow without an id does not count as one. It goes on as an ordinary flow and
  // ends with an 'Invalid flow type' error, or 'No fields', for merchant and card.
  const isAuthorization = type === 'cardora_authorization' && Boolean(declinedId)
  // Also resolved for a declined purchase, where the outcome goes unused: `idOf` then gives '' and
  // the return comes before `getSides`.
  const counterparty = resolveAccount(flow)
  // Gives the id if the merchant side is of this kind, else ''. The side has one kind, so at most
  // one call gives an id, and '' makes the matching query skip. All three hooks are still called
  // on every render, as React requires.
  const idOf = (kind: ResolvedAccount['kind']) =>
    !isAuthorization && counterparty.kind === kind && 'id' in counterparty ? counterparty.id : ''

  // At most one of these three runs.
  const authorizationId = isAuthorization ? (declinedId ?? '') : idOf('authorization')
  const authorization = useAuthorizationDetailsQuery({
    variables: { input: { authorization: authorizationId } },
    skip: !authorizationId,
    component,
  })
  const transaction = useTransactionDetailsQuery({
    variables: { input: { transaction: idOf('transaction') } },
    skip: !idOf('transaction'),
    component,
  })
  const dispute = useDisputeDetailsQuery({
    variables: { input: { dispute: idOf('dispute') } },
    skip: !idOf('dispute'),
    component,
  })

  const status = flow.fields?.status
  const paid = authorization.data?.v1CardoraAuthorizationsAuthorization
  if (isAuthorization) return { ...getAuthorizationFields(intl, authorization, paid, timeZone), status }
  // `getSides` is a hoisted declaration, so it can be called above its body. It reads the three
  // query results of this render.
  return { ...getFlowFields(intl, flow, timeZone), ...getSides(), status }

  function getSides(): Sides {
    switch (counterparty.kind) {
      case 'error':
        return bothSides(errorField(counterparty.error))
      case 'string':
        return {
          merchant: successField({ name: counterparty.value, logo: null }),
          card: errorField(new Error('No card data')),
        }
      case 'authorization':
        // `paid` is passed twice because an authorization holds both the purchase and the logo. A
        // transaction keeps its logo one level down, in its own authorization.
        return readSides(authorization, authorization.loading, paid, paid)
      case 'transaction': {
        const record = transaction.data?.v1CardoraTransactionsTransaction
        // Counts as loading only while there is no data, so a reload keeps the merchant and card
        // on screen.
        return readSides(transaction, transaction.loading && !transaction.data, record, record?.authorization)
      }
      // A dispute has no merchant or card of its own: both come from the transaction it is about.
      case 'dispute': {
        const record = dispute.data?.v1CardoraDisputesDispute?.transaction
        return readSides(dispute, dispute.loading && !dispute.data, record, record?.authorization)
      }
    }
  }
}

type ResolvedAccount =
  | { kind: 'string'; value: string }
  | { kind: 'authorization' | 'transaction' | 'dispute'; id: string }
  | { kind: 'error'; error: Error }

/** The merchant's side of a flow: whom a purchase paid, or what a refund or dispute gave back. */
function resolveAccount({ flow: { type }, fields }: MappedFlow): ResolvedAccount {
  const failed = (text: string): ResolvedAccount => ({ kind: 'error', error: new Error(text) })
  if (!fields) return failed('No fields')
  // Only these two types have a merchant side: money went `to` the merchant in a debit and came
  // `from` it in a credit. A type outside the table finds nothing and fails below, as does a known
  // type whose side is empty.
  const sides: Partial<Record<typeof type, FlowAccount>> = {
    received_debit: fields.to,
    received_credit: fields.from,
  }
  const account = sides[type]
  if (!account) return failed(`Invalid flow type: ${type}`)
  // Plain text is already the merchant's name, so nothing is looked up, and the card stays
  // unknown.
  if (typeof account === 'string') return { kind: 'string', value: account }
  switch (account.type) {
    case 'cardora-authorization':
      return { kind: 'authorization', id: account.authorizationId }
    case 'cardora-transaction':
      return { kind: 'transaction', id: account.transactionId }
    case 'cardora-dispute':
      return { kind: 'dispute', id: account.disputeId }
    default:
      return failed(`Invalid account type: ${account.type}`)
  }
}

type Sides = Pick<CardTransactionInfo, 'merchant' | 'card'>
type Authorization = NonNullable<AuthorizationDetailsQuery['v1CardoraAuthorizationsAuthorization']>
/**
 * The part that authorizations and transactions share, so `readSides` can take either.
 */
type Purchase = { merchantData: { name: string | null } | null; card: Authorization['card'] }
type Enriched = Pick<Authorization, 'enrichedMerchantData'>

const bothSides = (field: CardTransactionField<never>): Sides => ({ merchant: field, card: field })

const logoOf = (enriched: Enriched | null | undefined) =>
  enriched?.enrichedMerchantData?.merchant?.logo ?? null

/** The server can send the card as its bare id, which then has no holder. */
function getCardField(card: Partial<Purchase['card']> | undefined): Sides['card'] {
  // `||` also passes over an empty nickname. A card nicknamed 'Flour' shows 'Flour'; with a null
  // nickname it shows its holder, 'Ada Miller'.
  const name = card?.nickname || card?.cardholder?.name
  // Both a name and the last four digits are needed; with either missing the whole card is an
  // error.
  return name && card?.last4
    ? successField({ name, last4: card.last4 })
    : errorField(new Error('No card data'))
}

function readSides(
  { error }: { error?: Error },
  isLoading: boolean,
  purchase: Purchase | null | undefined,
  enriched: Enriched | null | undefined,
): Sides {
  // Loading is checked before the error, and the error before the data. Both sides share the first
  // two states, but once the record is there each can fail alone.
  if (isLoading) return bothSides(loadingField())
  if (error) return bothSides(errorField(error))
  const name = purchase?.merchantData?.name
  return {
    merchant: name
      ? successField({ name, logo: logoOf(enriched) })
      : errorField(new Error('No merchant name')),
    card: getCardField(purchase?.card),
  }
}

type Fields = Omit<CardTransactionInfo, 'status'>

/** A declined purchase: no money moved, so the flow itself has neither an amount nor a date. */
function getAuthorizationFields(
  intl: IntlObject,
  { loading, error }: { loading: boolean; error?: Error },
  authorization: Authorization | null | undefined,
  timeZone: string | undefined,
): Fields {
  // All four values come from the one authorization, so they load and fail together.
  const all = (field: CardTransactionField<never>): Fields => ({
    ...bothSides(field),
    amount: field,
    createdDate: field,
  })
  if (loading) return all(loadingField())
  if (error) return all(errorField(error))
  // Covers a query that has ended with neither an error nor a record.
  if (!authorization) return all(errorField(new Error('No authorization data available')))
  const { merchantData, card, currency, created } = authorization
  const amount = { value: authorization.amount, currency }
  // A missing name becomes the placeholder for unknown values here, not an error. The amount is
  // always formatted as a debit, whatever the flow says: 2500 in usd shows as -$25.00. `created`
  // is in seconds, so it is multiplied by 1000 for Date, and NaN gives '' because toISOString
  // would throw.
  return {
    merchant: successField({ name: merchantData?.name || UNKNOWN_VALUE, logo: logoOf(authorization) }),
    card: getCardField(card),
    amount: successField(formatDebitOrCreditAmount(intl, amount, 'debit')),
    createdDate: successField(formatCardTransactionDate(intl, created, timeZone)),
    declined: { amount, created: Number.isNaN(created) ? '' : new Date(created * 1000).toISOString() },
  }
}

function getFlowFields(
  intl: IntlObject,
  { fields }: MappedFlow,
  timeZone: string | undefined,
): Pick<Fields, 'amount' | 'createdDate'> {
  // Milliseconds, or NaN for missing or unreadable text. The formatter expects seconds, hence the
  // division by 1000 below.
  const time = Date.parse(fields?.created ?? '')
  // The amount's error tells a flow without fields from one without an amount; the date gives the
  // same error for both.
  return {
    amount: fields?.amount
      ? successField(formatDebitOrCreditAmount(intl, fields.amount, fields.transactionType))
      : errorField(new Error(fields ? 'No amount' : 'No fields')),
    createdDate: Number.isNaN(time)
      ? errorField(new Error('No created date'))
      : successField(formatCardTransactionDate(intl, time / 1000, timeZone)),
  }
}
