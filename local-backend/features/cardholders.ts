/*
 * Manages the people and companies that can hold cards, and supplies the programs, accounts and
 * persons that are needed to set up a card. Every route turns card holders away, and those that
 * post also ask for the right to write cards first. Changes are made directly on the objects in
 * the ledger's card book, so a later read sees them without a separate step to store them. Input
 * is checked before those objects are touched where a check can fail.
 */
import type {
  OpenapiCardoraAddressInput as AddressInput,
  OpenapiCardoraIndividualInput as IndividualInput,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import { accountBalancesOf } from '../ledger/balances'
import { cardBookOf, type Cardholder, noControls } from '../ledger/cards'
import { newId } from '../ledger/ledger'
import { changeControls } from './cardControls'
import { cardholderRecord, refuseCardHolders } from './cardRecords'

/** Who can hold a card, and what a new card needs. */
export const cardholders: Feature = {
  rest: [
    get('/v1/cardora/cardholders', (input, caller) => {
      refuseCardHolders(caller)
      // An empty filter counts as no filter, and when both are given, both must match exactly.
      const found = cardBookOf(caller.ledger).cardholders.filter(
        ({ email, phone }) =>
          (!input?.email || email === input.email) && (!input?.phone_number || phone === input.phone_number),
      )
      const { page, has_more } = pageAfter(found, input ?? {})
      return {
        __typename: 'OpenapiGetV1CardoraCardholders',
        data: page.map((cardholder) => cardholderRecord(caller, cardholder)),
        has_more,
      }
    }),
    get('/v1/cardora/cardholders/:cardholder', (input, caller) => {
      refuseCardHolders(caller)
      return cardholderRecord(caller, findCardholder(caller, input?.cardholder))
    }),
    post('/v1/cardora/cardholders', (input, caller) => {
      requireRight(caller, 'cardora_card_write')
      refuseCardHolders(caller)
      if (!input) throw invalidParameter('Missing required parameter: name.')
      // A name of 24 characters passes and one of 25 is refused. The length counts UTF-16 units,
      // so an emoji usually takes two or more.
      if (input.name.length > 24) throw invalidParameter('The name must be at most 24 characters long.')
      // Any type other than company becomes an individual. The names, date of birth and terms
      // start out empty, because describe fills them in from the optional details.
      const cardholder: Cardholder = {
        id: newId('ich'),
        created: currentTime(),
        type: input.type === 'company' ? 'company' : 'individual',
        name: input.name,
        firstName: null,
        lastName: null,
        email: input.email ?? null,
        phone: input.phone_number ?? null,
        dateOfBirth: null,
        address: toAddress(input.billing.address),
        terms: {},
        controls: noControls(),
      }
      // Runs before the cardholder joins the book, so nobody can list one that is half filled in.
      describe(cardholder, input.individual)
      // Added at the front, so the list shows the newest cardholder first.
      cardBookOf(caller.ledger).cardholders.unshift(cardholder)
      return cardholderRecord(caller, cardholder)
    }),
    post('/v1/cardora/cardholders/:cardholder', (input, caller) => {
      requireRight(caller, 'cardora_card_write')
      refuseCardHolders(caller)
      const cardholder = findCardholder(caller, input?.cardholder)
      // This step comes first because changeControls can throw. Refused controls then leave the
      // email, phone and address as they were.
      if (input?.spending_controls) {
        cardholder.controls = changeControls(cardholder.controls, input.spending_controls)
      }
      // A field that is left out keeps its value. Empty text for the phone number is stored as
      // null, while the email is stored as it was sent.
      if (input?.email !== undefined) cardholder.email = input.email
      if (input?.phone_number !== undefined) cardholder.phone = input.phone_number || null
      // The address is replaced as a whole: a second line that is left out becomes null and does
      // not keep its old value.
      if (input?.billing) cardholder.address = toAddress(input.billing.address)
      describe(cardholder, input?.individual)
      return cardholderRecord(caller, cardholder)
    }),

    get('/v1/cardora_programs_list', (_input, caller) => {
      refuseCardHolders(caller)
      // The first program in the book is the default, and the setup route below picks its program
      // by the same rule, so the order of programs matters.
      return {
        __typename: 'OpenapiGetV1CardoraProgramsList',
        data: cardBookOf(caller.ledger).programs.map((program, index) => ({
          __typename: 'OpenapiCardoraProgram',
          id: program.id,
          is_default: index === 0,
          capability: program.capability,
          name: program.name,
          brand: program.brand,
          bin_sponsor: program.sponsor,
          card_spending_limits_currency: caller.ledger.currency,
          card_spending_limits: program.limits.map((limit) => ({
            __typename: 'OpenapiCardoraProgramCardSpendingLimit',
            ...limit,
          })),
        })),
      }
    }),
    get('/v1/money_management/direct_cards_create_setup', (input, caller) => {
      refuseCardHolders(caller)
      const { ledger, business } = caller
      // Undefined when the book has no programs. The answer then says that creation is disabled,
      // and its network and program fields are null.
      const program = cardBookOf(ledger).programs[0]
      // Savings accounts and those that are not open cannot pay for cards. An id in the input
      // narrows the list to that account, and an unknown one gives an empty list, not an error.
      const accounts = ledger.financialAccounts.filter(
        ({ id, kind, status }) =>
          kind !== 'savings' &&
          status === 'open' &&
          (!input?.financial_account || id === input.financial_account),
      )
      // The amount shown is what is available in the ledger's own currency, or 0 when the account
      // has no balance in it.
      return {
        __typename: 'OpenapiMoneyManagementResourceDirectCardsCreateSetup',
        cardholder_creation_status: program ? 'enabled' : 'disabled',
        preferred_balance_currency: ledger.currency,
        card_currency: ledger.currency,
        preferred_network_for_sfa_cards: program?.brand ?? null,
        display_network: program?.brand ?? null,
        shipping_service: ['US', 'GB'].includes(business.country) ? 'express' : 'standard',
        shippable_countries: [business.country],
        esign_url: 'https://zorvak.com/legal/e-sign-disclosure',
        cashback_config: null,
        eligible_financial_accounts: accounts.map((account) => ({
          __typename: 'OpenapiMoneyManagementResourceEligibleFinancialAccount',
          id: account.id,
          display_name: account.name,
          type: account.kind,
          amount:
            accountBalancesOf(ledger, account, currentTime()).find(
              ({ currency }) => currency === ledger.currency,
            )?.available ?? 0,
          network: program?.brand ?? null,
          program_id: program?.id ?? null,
          terms: null,
        })),
      }
    }),
    post('/v1/cardora/onboard_onto_direct_financial_account_cardora', (_input, caller) => {
      // Apart from these two checks the route does nothing to the ledger, and its answer carries
      // no data.
      requireRight(caller, 'cardora_card_write')
      refuseCardHolders(caller)
      return {
        __typename: 'OpenapiCardoraOnboardingFinancialServicesOnboarding',
        dummyFieldDoNotUse: null,
      }
    }),

    get('/v1/accounts/:account/persons', (input, caller) => {
      refuseCardHolders(caller)
      const { business } = caller
      if (input?.account !== business.id) throw missing('account')
      // Only an explicit false asks for people other than the representative, and there are none.
      // With true or no filter, the single representative is returned and both counts are 1.
      const wantsOthers = input.relationship?.representative === false
      return {
        __typename: 'OpenapiGetV1AccountsAccountPersons',
        data: wantsOthers ? [] : [representativeOf(caller)],
        has_more: false,
        object: 'list',
        url: `/v1/accounts/${business.id}/persons`,
        count: wantsOthers ? 0 : 1,
        total_count: wantsOthers ? 0 : 1,
      }
    }),
  ],
}

/**
 * Returns the object in the book and not a copy, which is what lets the update route change it in
 * place. An undefined id ends in the same error as an unknown one.
 */
export function findCardholder({ ledger }: Caller, id: string | undefined): Cardholder {
  const cardholder = cardBookOf(ledger).cardholders.find((one) => one.id === id)
  if (!cardholder) throw missing('cardholder')
  return cardholder
}

/**
 * A missing city or postal code becomes empty text, while a missing second line or state becomes
 * null.
 */
const toAddress = (input: AddressInput): Cardholder['address'] => ({
  line1: input.line1,
  line2: input.line2 ?? null,
  city: input.city ?? '',
  state: input.state ?? null,
  postalCode: input.postal_code ?? '',
  country: input.country,
})

/**
 * Changes only what the input fills in. Empty names are skipped, so a name can be replaced here
 * but not cleared, and without any input the cardholder stays as it is.
 */
function describe(cardholder: Cardholder, input: IndividualInput | null | undefined): void {
  if (!input) return
  const { card_cardora, user_terms_acceptance: others, dob } = input
  if (input.first_name) cardholder.firstName = input.first_name
  if (input.last_name) cardholder.lastName = input.last_name
  if (dob) cardholder.dateOfBirth = { day: dob.day, month: dob.month, year: dob.year }
  // Maps the places where the API keeps each acceptance to the keys under which the cardholder
  // stores them. The same keys are read back when the record is made.
  const accepted = {
    tolvin: card_cardora?.user_terms_acceptance,
    hvt: others?.holva_tarne,
    fesk: others?.fesk,
  }
  // A sponsor without an acceptance in the input keeps the date stored earlier, so terms can be
  // accepted one at a time.
  for (const sponsor of ['tolvin', 'hvt', 'fesk'] as const) {
    const acceptance = accepted[sponsor]
    if (acceptance) cardholder.terms[sponsor] = acceptance.date
  }
}

/** Whoever is signed in acts for the business. */
function representativeOf({ business, user }: Caller) {
  // The first word is the first name and the rest form the last name: 'One Two Three' gives 'One'
  // and 'Two Three'. A single word leaves the last name empty.
  const [first = user.name, ...rest] = user.name.split(' ')
  // The id is the user's own with another prefix, so the same user is the same person on every
  // read. A business without an address gives a person without one.
  return {
    __typename: 'OpenapiPerson' as const,
    id: user.id.replace('usr_', 'person_'),
    first_name: first,
    last_name: rest.join(' '),
    full_name: user.name,
    email: user.email,
    phone: '+12125550100',
    dob: { __typename: 'OpenapiLegalEntityDob' as const, day: 4, month: 7, year: 1984 },
    address: business.address && {
      __typename: 'OpenapiLegalEntityAddress' as const,
      city: business.address.city,
      country: business.country,
      line1: business.address.line1,
      line2: null,
      postal_code: business.address.postalCode,
      state: business.address.state,
    },
    relationship: { __typename: 'OpenapiPersonRelationship' as const, representative: true },
  }
}
