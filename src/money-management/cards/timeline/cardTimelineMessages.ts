/*
 * Holds the texts of the card timeline: a title and details for each kind of event, plus three
 * short texts that describe a replacement card. The event builder attaches them unformatted, so
 * whoever shows an event has to format them and supply the placeholder values. A cancellation has
 * two details texts, one of them for reported fraud.
 */
import { message } from '@wisp/intl'

/**
 * Some placeholders are named differently from the event fields that fill them: `eta` belongs in
 * `date`, `nickname` in `replacementNickname` and `last4` in `replacementLast4`. `date` has no
 * format of its own here, so it needs finished text, not the seconds that the event carries.
 * `replacementDescription` takes the result of one of the three replacement messages, such as
 * "Nickname: Errands", which therefore has to be formatted first. In the selects, a `cardType`
 * other than `virtual` reads as Physical, and an `isPhysical` other than true leaves out the
 * pending shipment.
 */
export const cardTimelineMessages = {
  cardCreatedTitle: message({
    id: 'money_management_common.cardTimeline.event.cardCreated.title',
    defaultMessage: 'Card created',
  }),
  cardCreatedDetails: message({
    id: 'money_management_common.cardTimeline.event.cardCreated.details',
    defaultMessage: 'The card was created{isPhysical, select, true { and is pending shipment.} other {.}}',
  }),
  cardShippedTitle: message({
    id: 'money_management_common.cardTimeline.event.cardShipped.title',
    defaultMessage: 'Card was shipped',
  }),
  cardShippedDetails: message({
    id: 'money_management_common.cardTimeline.event.cardShipped.details',
    defaultMessage: 'The card was shipped and is expected to be delivered on {date}.',
  }),
  cardDeliveredTitle: message({
    id: 'money_management_common.cardTimeline.event.cardDelivered.title',
    defaultMessage: 'Card was delivered',
  }),
  cardDeliveredDetails: message({
    id: 'money_management_common.cardTimeline.event.cardDelivered.details',
    defaultMessage: 'The card was successfully delivered to the cardholder.',
  }),
  cardFirstActivatedTitle: message({
    id: 'money_management_common.cardTimeline.event.cardFirstActivated.title',
    defaultMessage: 'Card was first activated',
  }),
  cardFirstActivatedDetails: message({
    id: 'money_management_common.cardTimeline.event.cardFirstActivated.details',
    defaultMessage: 'The card was activated for the first time.',
  }),
  cardDeactivatedForFraudTitle: message({
    id: 'money_management_common.cardTimeline.event.cardDeactivatedForFraud.title',
    defaultMessage: 'Card was deactivated',
  }),
  cardDeactivatedForFraudDetails: message({
    id: 'money_management_common.cardTimeline.event.cardDeactivatedForFraud.details',
    defaultMessage: 'The card was deactivated for the user reported fraudulent activity.',
  }),
  cardCanceledTitle: message({
    id: 'money_management_common.cardTimeline.event.cardCanceled.title',
    defaultMessage: 'Card was canceled',
  }),
  cardCanceledDetails: message({
    id: 'money_management_common.cardTimeline.event.cardCanceled.details',
    defaultMessage: 'The card was canceled and can no longer be used.',
  }),
  cardCanceledFraudDetails: message({
    id: 'money_management_common.cardTimeline.event.cardCanceled.fraudDetails',
    defaultMessage:
      'The cardholder reported fraudulent activity, and the card was canceled as a security precaution.',
  }),
  cardReplacedTitle: message({
    id: 'money_management_common.cardTimeline.event.cardReplaced.title',
    defaultMessage: 'Card was replaced',
  }),
  cardReplacedDetails: message({
    id: 'money_management_common.cardTimeline.event.cardReplaced.details',
    defaultMessage: 'A replacement has been issued for the card. {replacementDescription}',
  }),
  cardReplacedId: message({
    id: 'money_management_common.cardTimeline.event.cardReplaced.replacementId',
    defaultMessage: 'ID: {id}',
  }),
  cardReplacedNickname: message({
    id: 'money_management_common.cardTimeline.event.cardReplaced.replacementNickname',
    defaultMessage: 'Nickname: {replacementNickname}',
  }),
  cardReplacedLast4: message({
    id: 'money_management_common.cardTimeline.event.cardReplaced.replacementLast4',
    defaultMessage:
      '{cardType, select, virtual {Virtual} other {Physical}} card ending in {replacementLast4}',
  }),
}
