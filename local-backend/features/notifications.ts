/*
 * Serves the notification centre and the notification preferences through REST endpoints. Messages
 * are put together at request time: dispute tasks come from the ledger, the others from a fixed
 * list, and both go through one converter after being filtered by the types a slot supports.
 * Preferences combine fixed rows with a person's stored changes, which are laid over the defaults
 * when read. The post handler checks its whole batch before it stores anything, so a later read
 * sees all of a batch or none of it.
 */
import type { OpenapiModule } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter } from '../api/errors'
import { entriesOf, stateOf } from '../ledger/ledger'

type Message = {
  id: string
  type: 'task' | 'notice'
  /** Text is sent as it is, so that one message can be malformed. */
  content: string | { heading: string; body: string; cta_text?: string; cta_url?: string }
  /**
   * Display text such as "Mar 4", already formatted, not a timestamp.
   */
  dueDate?: string
  isRead?: boolean
}

/**
 * Derives tasks from the ledger's disputes instead of storing them, so a task is gone as soon as
 * its dispute leaves needs_response. The id prefix keeps these ids apart from the fixed messages.
 * No read flag is set, so these tasks are reported as unread.
 */
function getDisputeTasks({ ledger, business }: Caller): Message[] {
  const open = entriesOf(ledger, 'dispute').filter(({ disputeStatus }) => disputeStatus === 'needs_response')
  // The business's time zone decides which day is shown: a deadline at 02:00 UTC on March 5 reads
  // "Mar 4" in New York.
  const dates = new Intl.DateTimeFormat('en-US', {
    month: 'short',
    day: 'numeric',
    timeZone: business.timeZone,
  })
  // The deadline is in seconds and the formatter takes milliseconds, hence the factor of 1000
  // below.
  return open.map(({ id, respondBy }) => ({
    id: `dispute_${id}`,
    type: 'task',
    content: {
      heading: 'Respond to a dispute',
      body: 'A customer has disputed a payment. Submit evidence or accept the dispute.',
      cta_text: 'Review dispute',
      cta_url: `/disputes/${id}`,
    },
    dueDate: dates.format(respondBy * 1000),
  }))
}

const bakeryMessages: Message[] = [
  {
    id: 'tax_details',
    type: 'task',
    content: {
      heading: 'Confirm your tax details',
      body: 'Check your legal name and tax number in the web Tillbook before your yearly forms are issued.',
    },
  },
  {
    id: 'payout_holiday',
    type: 'notice',
    content: {
      heading: 'Payouts pause on bank holidays',
      body: 'A payout that is due on a bank holiday arrives on the next business day.',
      cta_text: 'View balances',
      cta_url: '/balances',
    },
  },
  { id: 'malformed', type: 'notice', content: '{"heading": ' },
  {
    id: 'receipts',
    type: 'notice',
    content: { heading: 'Receipts have a new design', body: 'Your customers now see your logo at the top.' },
    isRead: true,
  },
]

/**
 * The record carries content and meta_data as JSON text, so objects are serialized here while a
 * string passes through untouched. A missing due date is written as an explicit null, because
 * JSON.stringify would drop an undefined property.
 */
const moduleRecord = ({ id, type, content, dueDate, isRead }: Message): OpenapiModule => ({
  __typename: 'OpenapiModule',
  id,
  module_id: `mod_${id}`,
  copy_variant_id: null,
  related_object_ids: [],
  read_status: isRead ? 'read' : 'unread',
  state_struct: null,
  module_template: {
    __typename: 'OpenapiModuleTemplate',
    id: `tmpl_${id}`,
    type,
    content: typeof content === 'string' ? content : JSON.stringify(content),
    meta_data: JSON.stringify({ due_date: dueDate ?? null }),
    product: 'payments',
    purpose: null,
    subpurpose: null,
  },
})

/** `push` is the default; a row without it has no push channel. */
const preferenceRows = [
  { section: 'Payments', key: 'successful_payments', title: 'Successful payments', push: true },
  { section: 'Payments', key: 'failed_payments', title: 'Failed payments', push: false },
  { section: 'Payments', key: 'disputes', title: 'Disputes', push: true },
  { section: 'Customers', key: 'new_customers', title: 'New customers', push: false },
  { section: 'Balances', key: 'payouts', title: 'Payouts', push: true },
  { section: 'Balances', key: 'daily_summary', title: 'Daily summary', push: true },
  { section: 'Balances', key: 'monthly_statement', title: 'Monthly statement' },
].map((row) => ({ ...row, id: `pref_${row.key}` }))

/**
 * All three flags are required because a stored change replaces the previous one whole and is
 * spread over all three defaults when read.
 */
type Channels = { mobile_push_enabled: boolean; sms_enabled: boolean; email_enabled: boolean }

/** One person's changes in one business, by row id. They hold for both modes. */
const changesOf = ({ business, user }: Caller) =>
  stateOf(business.ledger(true), `preferences of ${user.id}`, () => new Map<string, Channels>())

/** The notification centre and the notification preferences. */
export const notifications: Feature = {
  rest: [
    get('/ajax/rank_dynamic_slots', (input, caller) => {
      const isBakery = caller.business.id.startsWith('acct_Bakery')
      // Disputes come first, and the filtering below keeps that order within a slot. Other
      // businesses get an empty list, but their slots are still returned.
      const messages = isBakery ? [...getDisputeTasks(caller), ...bakeryMessages] : []
      // Slots are filled independently, so a message appears in more than one slot if several
      // support its type.
      return {
        __typename: 'OpenapiDynamicSlots',
        id: input.id,
        slots: input.slots.map(({ id, supported_template_types: types }) => ({
          __typename: 'OpenapiDynamicSlot',
          id,
          module_data: messages.filter(({ type }) => types.includes(type)).map(moduleRecord),
          completed_module_data: [],
        })),
      }
    }),
    get('/ajax/communication_preferences_v2', (_input, caller) => ({
      __typename: 'OpenapiGetAjaxCommunicationPreferencesV2',
      data: [...new Set(preferenceRows.map(({ section }) => section))].map((name) => ({
        __typename: 'OpenapiUserMessagingCommunicationPreferencesParentSection',
        parent_section: name,
        rows: preferenceRows
          .filter(({ section }) => section === name)
          .map(({ id, key, title, push }) => ({
            __typename: 'OpenapiUserMessagingCommunicationPreferences',
            id,
            title,
            communication_preference_row: key,
            description: null,
            mobile_push_available: push !== undefined,
            sms_available: key === 'disputes',
            email_available: true,
            mobile_push_enabled: push ?? false,
            sms_enabled: false,
            email_enabled: true,
            ...changesOf(caller).get(id),
          })),
      })),
    })),
    post('/ajax/settings/emails_v2', ({ communication_preferences: changes }, caller) => {
      // A separate pass before any write: if the third change is refused, the first two must not
      // have been stored already.
      for (const { id, mobile_push_enabled } of changes) {
        const row = preferenceRows.find((each) => each.id === id)
        if (!row) throw invalidParameter(`No such preference: ${id}.`)
        // Tests for undefined, not for falsiness: a row with push false has the channel switched
        // off by default and may turn it on. Sending false for a row without the channel is
        // accepted.
        if (mobile_push_enabled && row.push === undefined)
          throw invalidParameter(`${row.title} has no push channel.`)
      }
      // If an id occurs twice in one batch, the later change wins.
      for (const { id, mobile_push_enabled, sms_enabled, email_enabled } of changes) {
        changesOf(caller).set(id, { mobile_push_enabled, sms_enabled, email_enabled })
      }
      return { __typename: 'OpenapiUserMailingSettings', editable_fields: ['communication_preferences'] }
    }),
  ],
}
