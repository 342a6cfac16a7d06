/*
 * Answers requests to list, read, create and change cards, and to add them to wallets. Handlers
 * pick a card from cardsFor on the business paths or from ownCardsOf on the cardholder_self paths,
 * and most answer with cardRecord. Cards are shared state: status and controls are changed in
 * place and new cards join the ledger's card book, so later requests see the result. Where a right
 * is required, it is checked before the card is looked up.
 */
import { randomBytes, randomInt } from 'node:crypto'
import type { OpenapiPostV1CardoraCardsInput as CardInput } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { sentOnRequest } from '../api/json'
import { pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime, day } from '../calendar'
import { type Card, cardBookOf, noControls, numberStarts } from '../ledger/cards'
import { newId } from '../ledger/ledger'
import { changeControls } from './cardControls'
import { findCardholder } from './cardholders'
import {
  addressRecord,
  cardRecord,
  cardsFor,
  expiryOf,
  findCard,
  ownCardsOf,
  refuseCardHolders,
} from './cardRecords'

/** The business's cards, and the own cards of someone who holds one. */
export const cards: Feature = {
  rest: [
    get('/v1/cardora/cards', (input, caller) => {
      // Card holders are kept from the whole list, while the path for a single card has no such
      // check.
      refuseCardHolders(caller)
      const found = cardsFor(caller).filter(
        ({ status, accountId }) =>
          (!input.status || status === input.status) &&
          (!input.financial_account_v2 || accountId === input.financial_account_v2),
      )
      // The offset counts only without a cursor. Cutting the list first could remove the very card
      // that starting_after names. An offset of 10 alone starts at the eleventh match.
      const { page, has_more } = pageAfter(found.slice(input.starting_after ? 0 : (input.offset ?? 0)), input)
      // The count is of all matches, before offset and paging. It is sent outright if include asks
      // for it, and otherwise handed to sentOnRequest.
      return {
        __typename: 'OpenapiGetV1CardoraCards',
        data: page.map((card) => cardRecord(caller, card)),
        has_more,
        total_count: input.include?.includes('total_count')
          ? found.length
          : sentOnRequest(() => found.length),
      }
    }),
    get('/v1/cardora/cards/:card', (input, caller) =>
      cardRecord(caller, findCard(cardsFor(caller), input?.card)),
    ),
    post('/v1/cardora/cards/:card', (input, caller) => {
      requireRight(caller, 'cardora_card_write')
      const card = findCard(cardsFor(caller), input?.card)
      // Card holders may send a status on this path but no controls. This comes before the status
      // change, so refused controls leave the whole card as it was.
      if (input?.spending_controls) {
        refuseCardHolders(caller)
        card.controls = changeControls(card.controls, input.spending_controls)
      }
      if (input?.status) setStatus(card, input.status)
      return cardRecord(caller, card)
    }),
    post('/v1/cardora/cards', (input, caller) => {
      requireRight(caller, 'cardora_card_write')
      refuseCardHolders(caller)
      if (!input) throw invalidParameter('Missing required parameter: cardholder.')
      const card = createCard(input, caller)
      // createCard throws on bad input, so only a complete card gets here. Putting it in front
      // keeps the newest card first in the list.
      cardBookOf(caller.ledger).cards.unshift(card)
      return cardRecord(caller, card)
    }),

    get('/v1/cardora/cardholder_self/cards', (input, caller) => {
      const { page, has_more } = pageAfter(ownCardsOf(caller), input ?? {})
      return {
        __typename: 'OpenapiGetV1CardoraCardholderSelfCards',
        data: page.map((card) => cardRecord(caller, card)),
        has_more,
      }
    }),
    get('/v1/cardora/cardholder_self/cards/:card', (input, caller) =>
      cardRecord(caller, findCard(ownCardsOf(caller), input?.card)),
    ),
    get('/v1/cardora/cardholder_self/cards/:card/details', (input, caller) => {
      // The answer below always contains the number and cvc, with no expand needed, so it depends
      // on this separate right.
      requireRight(caller, 'cardora_card_sensitive_read')
      const card = findCard(ownCardsOf(caller), input?.card)
      return {
        __typename: 'OpenapiCardoraCardDetails',
        number: card.number,
        cvc: card.cvc,
        ...expiryOf(card),
      }
    }),
    post('/v1/cardora/cardholder_self/cards/:card/status', (input, caller) => {
      requireRight(caller, 'cardora_card_write')
      const card = findCard(ownCardsOf(caller), input?.card)
      // A missing status is an error here, whereas the business path simply skips the change.
      setStatus(card, input?.status)
      return { __typename: 'OpenapiCardoraCardholderSelfCardStatus', id: card.id, status: card.status }
    }),

    get('/v1/cardora/cards/:card/push_provisioning_details', (input, caller) => {
      requireRight(caller, 'cardora_card_sensitive_read')
      // Called only for what it throws: the card must exist for this caller and be active. The
      // answer uses nothing from it.
      findProvisionable(caller, input?.card)
      return {
        __typename: 'OpenapiCardoraCardPushProvisioningDetails',
        contents: secret(),
        activation_data: secret(),
        ephemeral_public_key: secret(),
      }
    }),
    post('/v1/cardora/cards/:card/initiate_apple_pay_web_provisioning', (input, caller) => ({
      __typename: 'OpenapiCardoraCardApplePayWebProvisioningRequest',
      id: `${findProvisionable(caller, input?.card).id}_apple`,
      apple_token: secret(),
    })),
    post('/v1/cardora/cards/:card/initiate_google_pay_web_provisioning', (input, caller) => {
      // The wallet shows the card's nickname, or the cardholder's name if it has none.
      const card = findProvisionable(caller, input?.card)
      const { name, phone, address } = card.cardholder
      return {
        __typename: 'OpenapiCardoraCardGooglePayWebProvisioningRequestInitiateProvisioning',
        card: {
          __typename: 'OpenapiCardoraCardGooglePayWebProvisioningRequestCard',
          last4: card.number.slice(-4),
          issuer: card.brand.toUpperCase(),
          display_name: card.nickname ?? name,
          ...expiryOf(card),
        },
        cardholder: {
          __typename: 'OpenapiCardoraCardGooglePayWebProvisioningRequestCardholder',
          name,
          billing_address: addressRecord(address),
          phone_number: phone,
        },
        google_opaque_payment_card: secret(),
        network_opaque_payment_card: secret(),
      }
    }),
  ],
}

/**
 * 48 random bytes become 64 base64 characters without padding. Each call gives a new value and
 * none is stored, so it cannot be compared with anything later.
 */
const secret = () => randomBytes(48).toString('base64')

/**
 * Shared by the three wallet endpoints, so that a frozen or closed card is refused alike in each.
 */
function findProvisionable(caller: Caller, id: string | undefined): Card {
  const card = findCard(cardsFor(caller), id)
  if (card.status !== 'active')
    throw refusal('card_inactive', 'Only an active card can be added to a wallet.')
  return card
}

/** A card that was canceled, lost or stolen stays so. */
function setStatus(card: Card, status: string | null | undefined): void {
  // Rejects null and undefined too, and any closing status: no card can be canceled through here.
  if (status !== 'active' && status !== 'inactive') throw invalidParameter('Invalid status.')
  if (card.status !== 'active' && card.status !== 'inactive') {
    throw refusal('card_closed', 'This card can no longer be used.')
  }
  card.status = status
  // Keeps the first activation: freezing a card and activating it again does not move the time.
  // Only a card created inactive still has null here.
  if (status === 'active') card.firstActivatedAt ??= currentTime()
}

/**
 * Checks the input and builds the card, but does not store it; the endpoint does that. The checks
 * run in order, so the first failure decides the error.
 */
function createCard(input: CardInput, caller: Caller): Card {
  const { ledger } = caller
  const { cards: known, programs } = cardBookOf(ledger)
  const cardholder = findCardholder(caller, input.cardholder)
  // Without a program id the first program is taken. An unknown id finds nothing and is refused.
  const program = programs.find(({ id }) => !input.program || id === input.program)
  if (!program) throw missing('card program')
  // Terms matter only for individuals and only if the program has a sponsor. They are looked up by
  // sponsor, so accepting one sponsor's terms does not cover another's.
  if (program.sponsor && cardholder.type === 'individual' && !cardholder.terms[program.sponsor]) {
    throw refusal(
      'cardholder_terms_required',
      'The cardholder has not accepted the terms of the card program.',
    )
  }
  const account = ledger.financialAccounts.find(({ id }) => id === input.financial_account_v2)
  if (!account || account.status !== 'open') throw missing('financial account')
  if (input.currency !== ledger.currency) throw invalidParameter(`Cards are in ${ledger.currency}.`)
  const isPhysical = input.type === 'physical'
  if (!isPhysical && input.type !== 'virtual') throw invalidParameter('Invalid type.')
  if (isPhysical && !input.shipping) throw invalidParameter('Missing required parameter: shipping.')
  // A nickname of 35 is accepted and one of 36 refused; none at all counts as 0.
  if ((input.nickname?.length ?? 0) > 35) throw invalidParameter('The nickname is too long.')
  const created = currentTime()
  const isActive = input.status === 'active'
  // Padding keeps leading zeros: for length 3 the range is 0 to 999, and 7 becomes "007".
  const digits = (length: number) => String(randomInt(10 ** length)).padStart(length, '0')
  // No two cards in the book may end in the same four digits, since people tell cards apart by
  // them. There are 10,000 endings, and the loop below ends only while one is free.
  const takenLast4 = new Set(known.map(({ number }) => number.slice(-4)))
  const number = () => numberStarts[program.brand] + digits(8)
  let ownNumber = number()
  while (takenLast4.has(ownNumber.slice(-4))) ownNumber = number()
  // Any status other than active creates an inactive card. Controls start from none and pass
  // through the same changeControls as later edits, so bad ones throw before the card exists.
  return {
    id: newId('ic'),
    created,
    brand: program.brand,
    type: isPhysical ? 'physical' : 'virtual',
    number: ownNumber,
    cvc: digits(3),
    pin: digits(4),
    status: isActive ? 'active' : 'inactive',
    nickname: input.nickname ?? null,
    cardholder,
    programId: program.id,
    accountId: account.id,
    controls: changeControls(noControls(), input.spending_controls ?? {}),
    shipping: isPhysical
      ? { shippedAt: created + day, eta: created + 7 * day, deliveredAt: created + 7 * day }
      : null,
    firstActivatedAt: isActive ? created : null,
    deactivatedForFraudAt: null,
    canceledAt: null,
    replacedBy: null,
  }
}
