/*
 * Acknowledges feedback with an empty result without reading the input, provided that the user's
 * e-mail address is confirmed; otherwise it throws a 400 error.
 */
import { type Feature, post } from '../api/endpoints'
import { ApiError } from '../api/errors'

export const feedback: Feature = {
  rest: [
    post('/ajax/feedback', (_input, { user }) => {
      if (!user.emailConfirmed) {
        throw new ApiError(400, {
          error_type: 'invalid_request_error',
          message: 'Please confirm your email address first. (Otherwise we might not be able to reply.)',
        })
      }
      return { __typename: 'OpenapiNull', dummyFieldDoNotUse: null }
    }),
  ],
}
