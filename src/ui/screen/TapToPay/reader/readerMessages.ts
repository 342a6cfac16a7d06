/*
 * Declares the translatable texts about reader locations: two requests to complete the business
 * address and a default location name, each with an id and an English default.
 */
import { message } from '@wisp/intl'

export const readerMessages = {
  noBusinessAddress: message({
    id: 'tillbook_app.tapToPay.location.noBusinessAddress',
    defaultMessage: 'Add your business address to use Tap to Pay.',
  }),
  mxLocationNeedsNeighborhood: message({
    id: 'tillbook_app.tapToPay.location.mxLocationNeedsNeighborhood',
    defaultMessage: 'Add your business address with its neighborhood to use Tap to Pay.',
  }),
  defaultLocationName: message({
    id: 'tillbook_app.tapToPay.location.defaultName',
    defaultMessage: 'My business',
  }),
}
