/*
 * Maps a flow of kind `inbound_transfer` to a credit row, and gives null for other kinds. The
 * status comes from the latest entry of the transfer's history, and the sender from its payment
 * method. The hook's option decides whether Bacs debits are read as well.
 */
import { lookUp } from '@/utils/lookUp'
import type { FlowAccount } from '../FlowListRow'
import { simplifiedTypeMessages } from '../simplifiedTypeMessages'
import { accountOf, type MapFlow, type Member, memberOf, type StatusMap, useMapper } from './mapperParts'

type Transfer = Member<'inbound_transfer'>

const historyStatuses: StatusMap = {
  bank_debit_queued: 'processing',
  bank_debit_processing: 'processing',
  bank_debit_succeeded: 'succeeded',
  bank_debit_failed: 'failed',
  bank_debit_returned: 'failed',
}

/** The history is in no particular order. Of entries with the same time, the first counts. */
function statusOf({ transfer_history }: Transfer) {
  // An empty or absent history gives a row without a status.
  const [first, ...others] = transfer_history ?? []
  if (!first) return undefined
  const latest = others.reduce(
    (known, entry) => (Date.parse(entry.created) > Date.parse(known.created) ? entry : known),
    first,
  )
  return lookUp(historyStatuses, latest.type)
}

function sourceOf({ from }: Transfer, isBacsEnabled: boolean): FlowAccount {
  const { payment_method_details: details, bacs_debit: bacs } = from?.payment_method ?? {}
  // Bacs data is a fallback, used only if the ordinary details hold no bank account.
  const source = isBacsEnabled && !details?.bank_account ? bacs : details
  if (!source?.bank_account) return undefined
  const { bank_name: bankName, last4, routing_number } = source.bank_account
  // Only for ids starting with gbba_ is the routing number shown as a sort code.
  const isBritish = isBacsEnabled && source.id.startsWith('gbba_')
  return { type: 'bank-account', bankName, last4, ...(isBritish && { sortCode: routing_number }) }
}

const mapInboundTransfer: MapFlow = (flow, intl, isBacsEnabled) => {
  const transfer = memberOf(flow, 'inbound_transfer')
  if (!transfer) return null
  return {
    id: transfer.id,
    created: transfer.created,
    amount: transfer.amount,
    transactionType: 'credit',
    status: statusOf(transfer),
    // Being a function, this runs only when the sender is asked for.
    from: () => sourceOf(transfer, isBacsEnabled),
    to: accountOf(transfer.to?.financial_account),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.transfer),
  }
}

export const useInboundTransferFlow = (options: { bacsInboundTransfersEnabled?: boolean }) =>
  useMapper(mapInboundTransfer, options.bacsInboundTransfersEnabled)
