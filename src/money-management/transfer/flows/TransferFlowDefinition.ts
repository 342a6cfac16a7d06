import type { MessageDescriptor } from '@wisp/intl'
import type { MinMaxAmountByCurrency } from '../../sendMoney/rules/amountLimits'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'

export type TransferFlowKind =
  | 'v2.financial-account-transfer'
  | 'v2.outbound-transfer'
  | 'v1v2.balance-transfer'
  | 'v2v1.balance-transfer'
  | 'v1.payout'
  | 'v1.currency-conversion'
  | 'v2.currency-conversion'
  | 'none'
  | 'v2.inbound-transfer'
  | 'v2.recipient-payouts-destination'

export type TransferValidationMessage = { target: 'source' | 'destination'; message: string }

/** The message can come with a valid choice too: it is information then. */
export type TransferVerdict = { isValid: boolean; validationMessage?: TransferValidationMessage }

/** A way to move money that is open to this user: which endpoints it connects, and its limits. */
export type TransferFlowDefinition = {
  flow: TransferFlowKind
  /** By the amount's currency. */
  minMaxAmountByCurrency?: MinMaxAmountByCurrency
  /** The titles of the input and of the review. */
  flowSteps?: readonly { title: MessageDescriptor; subtitle: MessageDescriptor }[]
  isSourceRequired: boolean
  isValidSource: (choice: { source: TransferEndpoint }) => TransferVerdict
  isValidDestination: (choice: { destination: TransferEndpoint }) => TransferVerdict
  isValidFlow: (choice: { source: TransferEndpoint; destination: TransferEndpoint }) => TransferVerdict
}
