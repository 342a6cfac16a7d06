/*
 * Answers queries about a business's recipients and creates new ones, all against the recipients
 * of the caller's ledger. The search, its page tokens and the action counts share `matches`, so a
 * count agrees with the list that the same filter gives. Reads of one recipient go through
 * `readRecipient`, which also confines a caller who is inside a recipient's account. Creation
 * checks the input first, then the step-up, and adds to the ledger last, so a refusal at any point
 * leaves no half-made recipient.
 */
import type { Query, V2AccountsVTwoFeaturesParamInput } from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import type { Feature } from '../api/endpoints'
import { ApiError, invalidParameter } from '../api/errors'
import { requireStepUp } from '../api/stepUp'
import { currentTime, toIsoTime } from '../calendar'
import { newId } from '../ledger/ledger'
import { featuresIn, findRecipient, type Recipient, recipientsOf } from '../ledger/recipients'
import { recipientRecord, recipientStatusOf } from './recipientRecords'

type Search = Parameters<Query<Caller>['v2SearchRecipientsInternal']>[0]

const unknownRecipient = () => new ApiError(404, { code: 'not_found', message: 'No such recipient' })
const invalidFields = (message: string) => new ApiError(400, { code: 'invalid_fields', message })

/** The people and companies that a business pays. */
export const recipients: Feature = {
  query: {
    v2RetrieveAccount: ({ id }, caller) => recipientRecord(readRecipient(caller, id)),
    v2RoutingRetrieveAccount: ({ id }, caller) => recipientRecord(readRecipient(caller, id)),
    v2SearchRecipientsInternal: (search, { ledger }) => {
      // `filter` returns a new array, so the sort here does not reorder the ledger's own list.
      const found = recipientsOf(ledger)
        .filter((recipient) => matches(recipient, search))
        .sort(orders[search.sort_by ?? 'created_descending'])
      const limit = search.limit ?? 15
      // The page token is the id of the first recipient on the page. It is looked up among the
      // filtered recipients, so a token whose recipient no longer matches the filters gives -1 and
      // is refused.
      const start = search.page ? found.findIndex(({ id }) => id === search.page) : 0
      if (start < 0) throw invalidParameter('The page token is not valid.')
      return {
        __typename: 'V2GraphqlAccountsVTwoSearchRecipientsInternalResponse',
        recipients: found.slice(start, start + limit).map((recipient) => ({
          __typename: 'V2GraphqlAccountsVTwoRecipientInternal',
          id: recipient.id,
          name: recipient.name,
          email: recipient.email,
          created: toIsoTime(recipient.created),
          country: recipient.country,
          recipient_status: recipientStatusOf(recipient),
          network_business_profile_id: null,
        })),
        previous_page: (start > 0 && found[Math.max(0, start - limit)]?.id) || null,
        next_page: found[start + limit]?.id ?? null,
      }
    },
    v2SearchRecipientsInternalActionFilterCounts: (_input, { ledger }) => ({
      __typename: 'V2GraphqlAccountsVTwoSearchRecipientsInternalActionFilterCountsResponse',
      recipient_action_filter_counts: (['ready', 'information_needed'] as const).map((action_filter) => ({
        __typename: 'V2GraphqlAccountsVTwoRecipientActionFilterCount',
        action_filter,
        count: recipientsOf(ledger).filter((recipient) => matches(recipient, { action_filter })).length,
      })),
    }),
    v2RetrieveRecipientConfigurationSupportableCapabilities: ({ country }) => ({
      __typename: 'V2GraphqlAccountsSupportableCapabilitiesResponse',
      supportable_capabilities: {
        __typename: 'V2GraphqlAccountsSupportableCapabilities',
        recipient: featuresIn(String(country)),
      },
    }),
    v2RetrieveAccountCommunicationSettings: () => ({
      __typename: 'V2GraphqlAccountsVTwoRetrieveAccountCommunicationSettingsResponse',
      communication_settings: {
        __typename: 'V2GraphqlAccountsVTwoCommunicationSettings',
        zorvak_can_contact: true,
      },
    }),
  },
  mutation: {
    v2CreateAccount: ({ email, name, legal_entity_data, configuration, challenge_secret }, caller) => {
      const country = legal_entity_data?.country ?? caller.business.country
      const requested = requestedFeatures(configuration?.recipient_data?.features)
      if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
        throw invalidFields('Enter a valid e-mail address for the recipient.')
      }
      // One feature that the country offers is enough, and the others stay in `requested`. A
      // request without features fails too, because `some` is false for an empty list.
      if (!requested.some((feature) => featuresIn(country).includes(feature))) {
        throw invalidFields('A recipient in this country cannot be paid that way.')
      }
      requireStepUp('v2_create_account_submit', challenge_secret)
      // An empty name is stored as null. `due` starts with the details that creation does not ask
      // for, and `methods` starts empty.
      const recipient: Recipient = {
        id: newId('acct'),
        created: currentTime(),
        name: name || null,
        email,
        country,
        kind: 'individual',
        legalName: null,
        person: null,
        address: null,
        phone: null,
        requested,
        due: [
          'representative_given_name',
          'representative_surname',
          'representative_addresses_residential_line1',
          'representative_addresses_residential_city',
        ],
        methods: [],
      }
      recipientsOf(caller.ledger).push(recipient)
      return recipientRecord(recipient)
    },
  },
}

/** Inside a recipient's account there is no other. */
function readRecipient({ ledger, recipientId }: Caller, id: string): Recipient {
  // A caller with a `recipientId` gets the same 404 for another recipient as for an id that does
  // not exist.
  const recipient = findRecipient(ledger, id)
  if (!recipient || (recipientId && recipientId !== id)) throw unknownRecipient()
  return recipient
}

/**
 * A missing name counts as empty text, so it comes first in ascending order and last in descending
 * order.
 */
const byName = (one: Recipient, other: Recipient) => (one.name ?? '').localeCompare(other.name ?? '')

const orders = {
  created_ascending: (one: Recipient, other: Recipient) => one.created - other.created,
  created_descending: (one: Recipient, other: Recipient) => other.created - one.created,
  name_ascending: byName,
  name_descending: (one: Recipient, other: Recipient) => byName(other, one),
}

function matches(recipient: Recipient, search: Partial<Search>): boolean {
  const { name_filter, email_filter, id_filter, action_filter } = search
  const { name, email, id, created } = recipient
  const texts = [
    [name, name_filter],
    [email, email_filter],
    [id, id_filter],
  ] as const
  // A filter that is absent or empty gives no answer at all, rather than a false one. A filter of
  // spaces is trimmed to empty text, which every text includes, so it answers true.
  const answers = texts.flatMap(([text, wanted]) =>
    wanted ? [(text ?? '').toLowerCase().includes(wanted.trim().toLowerCase())] : [],
  )
  // With a name that fits and an e-mail address that does not, the answers are [true, false]:
  // enough for "or", too little otherwise. Without text filters the list is empty and must take
  // the second branch, since `includes(true)` would reject everyone.
  const hasText =
    search.text_filter_mode === 'or' && answers.length > 0 ? answers.includes(true) : !answers.includes(false)
  // `created` is in seconds while `Date.parse` gives milliseconds, hence the division. Both bounds
  // are inclusive, and a date that cannot be parsed becomes NaN, which no recipient satisfies.
  return (
    hasText &&
    (!action_filter || recipientStatusOf(recipient) === action_filter.toUpperCase()) &&
    (!search.created_starting_filter || created >= Date.parse(search.created_starting_filter) / 1000) &&
    (!search.created_ending_filter || created <= Date.parse(search.created_ending_filter) / 1000)
  )
}

/**
 * Flattens the nested choices into the names that are compared with `featuresIn`: local bank
 * accounts with `requested` set give ['bank_accounts_local']. Missing or null input gives an empty
 * list.
 */
function requestedFeatures(features: V2AccountsVTwoFeaturesParamInput | null | undefined): string[] {
  const { bank_accounts: banks, cards } = features ?? {}
  const choices = {
    bank_accounts_local: banks?.local,
    bank_accounts_wire: banks?.wire,
    bank_accounts_instant: banks?.instant,
    cards,
  }
  return Object.entries(choices).flatMap(([name, choice]) => (choice?.requested ? [name] : []))
}
