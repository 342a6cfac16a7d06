/*
 * Holds the wording of the create-card form as descriptors that pair an id with an English default
 * text. Nothing is formatted here: a component hands a descriptor to its intl object when it
 * renders, and fills in any placeholder then. Besides labels, the entries cover the reasons why a
 * card cannot be created and the outcomes of trying.
 */
import { message } from '@wisp/intl'

/**
 * `title` and `confirm` read the same but have ids of their own, so they can be translated
 * differently. `termsDue` needs a `name`: with 'Ada Miller' it becomes "Ada Miller has to accept
 * the card's terms first." `unknownOutcome` promises that a repeat creates no second card, which
 * depends on the repeated request carrying the first one's idempotency key. The screen's tests
 * find several of these texts by their default wording.
 */
export const createCardMessages = {
  title: message({ id: 'tillbook_app.balances.create_card.title', defaultMessage: 'Create card' }),
  loadError: message({
    id: 'tillbook_app.balances.create_card.load_error',
    defaultMessage: 'Something went wrong',
  }),
  noAccess: message({
    id: 'tillbook_app.balances.create_card.no_access',
    defaultMessage: "You don't have permission to create cards.",
  }),
  confirm: message({ id: 'tillbook_app.balances.create_card.confirm', defaultMessage: 'Create card' }),
  submitError: message({
    id: 'tillbook_app.balances.create_card.submit_error',
    defaultMessage: 'Unable to create the card. Please try again.',
  }),
  unknownOutcome: message({
    id: 'tillbook_app.balances.create_card.unknown_outcome',
    defaultMessage: 'This card may have been created. Trying again is safe: it will not be created twice.',
  }),
  programUnavailable: message({
    id: 'tillbook_app.balances.create_card.program_unavailable',
    defaultMessage: 'No compatible card program is available for this source.',
  }),
  termsDue: message({
    id: 'tillbook_app.balances.create_card.terms_due',
    defaultMessage: "{name} has to accept the card's terms first.",
  }),
  cardholder: message({ id: 'tillbook_app.balances.create_card.cardholder', defaultMessage: 'Cardholder' }),
  noCardholders: message({
    id: 'tillbook_app.balances.create_card.no_cardholders',
    defaultMessage: 'No cardholders available',
  }),
  nickname: message({ id: 'tillbook_app.balances.create_card.nickname', defaultMessage: 'Card nickname' }),
  nicknameDescription: message({
    id: 'tillbook_app.balances.create_card.nickname_description',
    defaultMessage: 'Choose a name to help you identify this card',
  }),
  nicknamePlaceholder: message({
    id: 'tillbook_app.balances.create_card.nickname_placeholder',
    defaultMessage: 'e.g. Ad spend, Marketing, Software...',
  }),
  source: message({ id: 'tillbook_app.balances.create_card.source', defaultMessage: 'Spend from' }),
  noSources: message({
    id: 'tillbook_app.balances.create_card.no_sources',
    defaultMessage: 'No sources available',
  }),
  activate: message({ id: 'tillbook_app.balances.create_card.activate', defaultMessage: 'Activate card' }),
  cardFormat: message({ id: 'tillbook_app.balances.create_card.card_format', defaultMessage: 'Card format' }),
  cardFormatDescription: message({
    id: 'tillbook_app.balances.create_card.card_format_description',
    defaultMessage: 'Virtual cards are issued automatically. You can also order a physical card',
  }),
  physical: message({ id: 'tillbook_app.balances.create_card.physical', defaultMessage: 'Physical card' }),
}
