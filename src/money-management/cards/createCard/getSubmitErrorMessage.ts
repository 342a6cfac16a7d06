/*
 * Picks the text for a failed request: a fixed message for a paused feature, else the error's own
 * message, else the caller's fallback.
 */
import { getGraphQLErrorCode } from '@wisp/data'
import { type IntlObject, message, type MessageDescriptor } from '@wisp/intl'

const cardoraFeatureDisabled = message({
  id: 'money_management_common.createCard.cardoraFeatureDisabled',
  defaultMessage: 'Your card experience has been paused. Reach out to Zorvak support for more details.',
})

/** Why a card or a cardholder could not be created. */
export function getSubmitErrorMessage(error: Error, intl: IntlObject, fallback: MessageDescriptor): string {
  if (getGraphQLErrorCode(error) === 'cardora_feature_disabled')
    return intl.formatMessage(cardoraFeatureDisabled)
  // An empty message is falsy, so it gives way to the fallback.
  return error.message || intl.formatMessage(fallback)
}
