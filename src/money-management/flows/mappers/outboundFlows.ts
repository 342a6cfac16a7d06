/*
 * Maps the four kinds of outgoing money, which are payments, transfers, payout links and payout
 * intents, to debit rows. Each mapper gives null for a flow of another kind, so a caller can tell
 * which one applies. They share a base of statuses and the way a recipient is named, and the hooks
 * at the end bind them to the user's language.
 */
import { lookUp } from '@/utils/lookUp'
import type { FlowAccount } from '../FlowListRow'
import { simplifiedTypeMessages } from '../simplifiedTypeMessages'
import {
  accountOf,
  feeTotalOf,
  type MapFlow,
  type Member,
  memberOf,
  plainFinancialAccount,
  stablecoinOf,
  type StatusMap,
  useMapper,
} from './mapperParts'

/**
 * The statuses that all three maps below have in common. A kind's extra statuses belong in its own
 * map, since one that is not listed leaves the row without a status.
 */
const sharedStatuses: StatusMap = {
  canceled: 'canceled',
  failed: 'failed',
  posted: 'succeeded',
  processing: 'processing',
}
const outboundStatuses: StatusMap = { ...sharedStatuses, returned: 'failed' }
/**
 * An intent that requires action is shown as pending, because a row has no status of its own for
 * it.
 */
const intentStatuses: StatusMap = { ...sharedStatuses, pending: 'pending', requires_action: 'pending' }
const linkStatuses: StatusMap = { ...sharedStatuses, pending: 'pending', expired: 'failed' }

/**
 * `||` rather than `??`, so that an empty name also gives way to the email, and an empty email to
 * undefined.
 */
const recipientOf = (to: Member<'payout_link'>['to']) =>
  to?.recipient_details?.name || to?.recipient_details?.email || undefined

/** Whether the payment went to another business's wallet on the business network. */
export function isBusinessNetworkOutboundPayment({
  hasBiznetFaToFaTransferFlag,
  outboundPaymentTo: to,
}: {
  hasBiznetFaToFaTransferFlag: boolean | undefined
  outboundPaymentTo: Member<'outbound_payment'>['to'] | undefined
}): boolean {
  // All three conditions must hold. The chain ends in the profile itself, which `Boolean` turns
  // into a plain yes or no.
  return Boolean(
    hasBiznetFaToFaTransferFlag &&
    to?.payout_method?.startsWith('profwal_') &&
    to.recipient_details?.related_network_object?.network_business_profile,
  )
}

/**
 * The amount is what was debited from the account, with the fees listed separately. On the
 * business network the recipient is given as a profile to be displayed, otherwise as a name or
 * email.
 */
const mapOutboundPayment: MapFlow = (flow, intl, hasBiznetFaToFaTransferFlag) => {
  const payment = memberOf(flow, 'outbound_payment')
  if (!payment) return null
  const { id, created, from, to } = payment
  return {
    id,
    created,
    amount: from?.debited,
    transactionType: 'debit',
    status: lookUp(outboundStatuses, payment.status),
    from: accountOf(from?.financial_account),
    to: isBusinessNetworkOutboundPayment({ hasBiznetFaToFaTransferFlag, outboundPaymentTo: to })
      ? {
          type: 'network-business-profile',
          accountId: to?.recipient,
          networkBusinessProfile: to?.recipient_details?.related_network_object?.network_business_profile,
        }
      : recipientOf(to),
    fees: feeTotalOf(payment.fee_details),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.payout),
  }
}

const mapOutboundTransfer: MapFlow = (flow, intl) => {
  const transfer = memberOf(flow, 'outbound_transfer')
  if (!transfer) return null
  const { id, created, from, to } = transfer
  // The sending account gets a currency only if the debited amount is in a stablecoin.
  return {
    id,
    created,
    amount: from?.debited,
    transactionType: 'debit',
    status: lookUp(outboundStatuses, transfer.status),
    from: accountOf(from?.financial_account, stablecoinOf(from?.debited)),
    // A bank account takes precedence over a wallet. With neither, the recipient stays undefined.
    to: (): FlowAccount => {
      const { bank_account: bank, crypto_wallet: wallet } = to?.payment_method_details ?? {}
      if (bank) return { type: 'bank-account', bankName: bank.bank_name, last4: bank.last4 }
      return wallet ? { type: 'crypto-wallet', address: wallet.address, network: wallet.network } : undefined
    },
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.transfer),
  }
}

/**
 * The sender is a plain financial account without a name. The fees come from the details of the
 * link's outbound payment and stay undefined if there is neither a fee nor a tax.
 */
const mapPayoutLink: MapFlow = (flow, intl) => {
  const link = memberOf(flow, 'payout_link')
  if (!link) return null
  return {
    id: link.id,
    created: link.created,
    amount: link.amount,
    transactionType: 'debit',
    status: lookUp(linkStatuses, link.status),
    from: plainFinancialAccount,
    to: recipientOf(link.to),
    fees: feeTotalOf(link.outbound_payment_details?.fee_details),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.payout),
  }
}

const mapPayoutIntent: MapFlow = (flow, intl) => {
  const intent = memberOf(flow, 'payout_intent')
  if (!intent) return null
  return {
    id: intent.id,
    created: intent.created,
    amount: intent.amount,
    transactionType: 'debit',
    status: lookUp(intentStatuses, intent.status),
    from: accountOf(intent.from?.financial_account),
    to: recipientOf(intent.to),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.payout),
  }
}

/**
 * An option left undefined counts as false, so recipients are then shown by name or email.
 */
export const useOutboundPaymentFlow = (options: { hasBizNetFaToFaTransfer?: boolean }) =>
  useMapper(mapOutboundPayment, options.hasBizNetFaToFaTransfer)
export const useOutboundTransferFlow = () => useMapper(mapOutboundTransfer)
export const usePayoutLinkFlow = () => useMapper(mapPayoutLink)
export const usePayoutIntentFlow = () => useMapper(mapPayoutIntent)
