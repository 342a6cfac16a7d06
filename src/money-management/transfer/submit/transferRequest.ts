/*
 * Turns a reviewed transfer into the one request that moves its money. The flow kind picks the
 * operation, and the variables are built from the endpoints, amount and note without sending
 * anything. Small helpers check that an endpoint has the type its flow needs and throw otherwise,
 * so a mismatch stops before any request exists. Contexts and the challenge secret are left out of
 * the types, because whoever sends the request adds them.
 */
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { useTransferFlowContext } from '../state/useTransferFlowContext'
import type { CreateOutboundTransferMutationVariables } from './useCreateOutboundTransferMutation.generated'
import type { CreateV1PayoutMutationVariables } from './useCreateV1PayoutMutation.generated'
import type { CreateV2V1TopupMutationVariables } from './useCreateV2V1TopupMutation.generated'

/** What moves the money of a kind: the operation, and which of the review's tokens allows it. */
export type TransferRequest =
  | {
      operation: 'outbound-transfer'
      variables: Omit<CreateOutboundTransferMutationVariables, 'challengeSecret' | 'v2Context'>
    }
  | { operation: 'payout'; variables: Omit<CreateV1PayoutMutationVariables, 'v1Context'> }
  | { operation: 'topup'; variables: Omit<CreateV2V1TopupMutationVariables, 'v1Context'> }

export type ReviewedTransferFlow = ReturnType<typeof useTransferFlowContext<'review'>>

/**
 * The g flag makes replace drop every forbidden character, not just the first. The double
 * backslash permits a backslash, and the final hyphen is literal.
 */
const forbiddenCharacters = /[^a-zA-Z0-9 _?;.$@#\\-]/g

/** What bank statements show. They allow few characters. */
export function getFinancialAccountTransferDescription({
  direction,
  financialAccountDisplayName,
}: {
  direction: 'to' | 'from'
  financialAccountDisplayName: string | null | undefined
}): string {
  // Characters are removed, not replaced, and blanks stay: "Taxes & co" becomes "Taxes  co" with
  // two spaces.
  const name = financialAccountDisplayName?.replace(forbiddenCharacters, '')
  // Uses || so that a name left empty, such as one written wholly in Japanese, gets the fallback
  // just as null does.
  return `Transfer ${direction} ${name || 'Financial Account'}`
}

type ReportUnknownSource = (sourceType: string) => void

export function getTransferRequest(
  { activeFlow, source, destination, amount, internalNote }: ReviewedTransferFlow,
  reportUnknownSource: ReportUnknownSource,
): TransferRequest {
  const { value, currency } = amount
  const { flow } = activeFlow
  switch (flow) {
    case 'v2.financial-account-transfer':
      // An empty note falls back to a generated description. The description names the destination
      // while the statement descriptor names the source, so each side sees the other account.
      return {
        operation: 'outbound-transfer',
        variables: {
          from: { financial_account: accountOf(source).id, currency },
          to: { payout_method: accountOf(destination).id, currency },
          amount: { currency, value },
          description:
            internalNote ||
            getFinancialAccountTransferDescription({
              direction: 'to',
              financialAccountDisplayName: accountOf(destination).displayName,
            }),
          statementDescriptor: getFinancialAccountTransferDescription({
            direction: 'from',
            financialAccountDisplayName: accountOf(source).displayName,
          }),
        },
      }
    case 'v2.outbound-transfer':
      // Unlike the case above, the target is the bank account's payout method, with no currency
      // and no generated texts.
      return {
        operation: 'outbound-transfer',
        variables: {
          from: { financial_account: accountOf(source).id, currency },
          to: { payout_method: payoutMethodOf(destination).id },
          amount: { currency, value },
          description: internalNote,
        },
      }
    case 'v1v2.balance-transfer':
      // The destination currency is added only when it differs: from usd to usd the spread of
      // false adds no key.
      return {
        operation: 'payout',
        variables: {
          amount: value,
          currency,
          ...(destination.currency !== currency && { destinationCurrency: destination.currency }),
          sourceType: 'card',
          payoutMethod: accountOf(destination).id,
        },
      }
    case 'v2v1.balance-transfer':
      return {
        operation: 'topup',
        variables: { input: { amount: value, currency, financial_account_source: accountOf(source).id } },
      }
    case 'v1.payout':
      // A bank account that is not a v1 external account goes as payoutMethod; everything else
      // goes as destination. Exactly one of the two keys is set.
      return {
        operation: 'payout',
        variables: {
          amount: value,
          currency,
          sourceType: getPayoutSource(source, reportUnknownSource),
          ...(destination.type !== 'bank-account' || destination.isV1ExternalAccount
            ? { destination: destination.id }
            : { payoutMethod: destination.id }),
          description: internalNote,
        },
      }
    // These kinds are known but have no request here, so they fail with a different message from
    // an unknown kind.
    case 'none':
    case 'v2.inbound-transfer':
    case 'v2.recipient-payouts-destination':
    case 'v1.currency-conversion':
    case 'v2.currency-conversion':
      throw new Error(`[TransferReviewHeadless] Unsupported flow: ${flow}`)
    default:
      throw new Error(`[TransferReviewHeadless] Unknown flow: ${String(flow)}`)
  }
}

/** The endpoint's own id names one currency of the account, and the server does not know it. */
function accountOf(endpoint: TransferEndpoint) {
  // For an endpoint with id "fa_2-usd" this yields the account whose id is "fa_2".
  if (endpoint.type === 'financial-account') return endpoint.financialAccount
  throw new Error(`[TransferReviewHeadless] Not a financial account: ${endpoint.type}`)
}

function payoutMethodOf(endpoint: TransferEndpoint) {
  if (endpoint.type === 'bank-account' && endpoint.payoutMethod) return endpoint.payoutMethod
  throw new Error(`[TransferReviewHeadless] Not a payout method: ${endpoint.type}`)
}

function getPayoutSource({ type }: TransferEndpoint, reportUnknownSource: ReportUnknownSource) {
  if (type === 'v1.refunds-and-disputes') return 'refund_and_dispute_prefunding'
  // Reporting does not stop the payout: an unknown source type still goes out as card.
  if (type !== 'v1.payments') reportUnknownSource(type)
  return 'card'
}
