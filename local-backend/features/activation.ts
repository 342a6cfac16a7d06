/*
 * Connects the activation pages and adds two endpoints: one answers requests to resend the
 * confirmation e-mail, and the other derives a publishable key from the business's id. Only the
 * text `'false'` selects a test key: `acct_1` becomes `pk_test_1` then, and `pk_live_1` for any
 * other value.
 */
import { type Feature, outsideContract, post } from '../api/endpoints'
import { ApiError } from '../api/errors'
import { addActivationPages } from '../pages/activation'

export const activation: Feature = {
  pages: addActivationPages,
  rest: [
    // Nothing is sent: the inbox page makes a fresh link whenever it is opened.
    post('/ajax/register/resend_email_confirmation', (_input, { user }) => {
      if (user.emailConfirmed) {
        throw new ApiError(400, {
          code: 'email_already_confirmed',
          message: 'Your e-mail is already confirmed.',
        })
      }
      return { __typename: 'OpenapiEmptyKelmor', dummyFieldDoNotUse: null }
    }),
    outsideContract('GET', '/ajax/tillbook/publishable_key', ({ livemode }, { business }) => ({
      publishable_key: business.id.replace('acct_', livemode === 'false' ? 'pk_test_' : 'pk_live_'),
    })),
  ],
}
