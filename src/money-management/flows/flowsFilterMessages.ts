/*
 * Holds the wording of the flow list's filters: the choices for status and type, and a label and a
 * title for the status, type, created and currency filters. Nothing is translated at this point.
 * Each entry is a message descriptor with an id and an English default, and it becomes text once
 * it is given to a formatter such as `intl.formatMessage`.
 */
import { message } from '@wisp/intl'

/**
 * A choice can stand for several values of the search. Choosing processing also looks for pending
 * and queued flows, and failed also finds returned ones, so these texts name groups rather than
 * single API statuses. Keep an id when only its English wording changes, because translations are
 * looked up by id.
 */
export const flowsFilterMessages = {
  statusProcessing: message({
    id: 'money_management_common.flows.filter.status.processing',
    defaultMessage: 'Processing',
  }),
  statusSucceeded: message({
    id: 'money_management_common.flows.filter.status.succeeded',
    defaultMessage: 'Succeeded',
  }),
  statusFailed: message({
    id: 'money_management_common.flows.filter.status.failed',
    defaultMessage: 'Failed',
  }),
  statusCanceled: message({
    id: 'money_management_common.flows.filter.status.canceled',
    defaultMessage: 'Canceled',
  }),
  typeTransfer: message({
    id: 'money_management_common.flows.filter.type.transfer',
    defaultMessage: 'Transfer',
  }),
  typePayout: message({ id: 'money_management_common.flows.filter.type.payout', defaultMessage: 'Payout' }),
  typeCardSpend: message({
    id: 'money_management_common.flows.filter.type.cardSpend',
    defaultMessage: 'Card spend',
  }),
  typeConversion: message({
    id: 'money_management_common.flows.filter.type.conversion',
    defaultMessage: 'Conversion',
  }),
  typeAdjustment: message({
    id: 'money_management_common.flows.filter.type.adjustment',
    defaultMessage: 'Adjustment',
  }),
  statusFilterLabel: message({
    id: 'money_management_common.flows.filter.statusLabel',
    defaultMessage: 'Status',
  }),
  statusFilterTitle: message({
    id: 'money_management_common.flows.filter.statusTitle',
    defaultMessage: 'Filter by status',
  }),
  typeFilterLabel: message({ id: 'money_management_common.flows.filter.typeLabel', defaultMessage: 'Type' }),
  typeFilterTitle: message({
    id: 'money_management_common.flows.filter.typeTitle',
    defaultMessage: 'Filter by type',
  }),
  createdFilterLabel: message({
    id: 'money_management_common.flows.filter.createdLabel',
    defaultMessage: 'Created',
  }),
  createdFilterTitle: message({
    id: 'money_management_common.flows.filter.createdTitle',
    defaultMessage: 'Filter by date',
  }),
  currencyFilterLabel: message({
    id: 'money_management_common.flows.filter.currencyLabel',
    defaultMessage: 'Currency',
  }),
  currencyFilterTitle: message({
    id: 'money_management_common.flows.filter.currencyTitle',
    defaultMessage: 'Filter by currency',
  }),
}
