/*
 * Lets a user prove who they are again, by password and, where enabled, a second factor. The
 * routes are raw ones that identify the user from the body, so they work without a live session.
 * Codes and key tokens are made by one request and spent by a later one, so a client must ask for
 * one before it signs in with it.
 */
import type { Context } from 'hono'
import { browserHeaders } from '../api/browserHeaders'
import type { Feature } from '../api/endpoints'
import { ApiError } from '../api/errors'
import { readParameters, textOf } from '../api/parameters'
import { catchApiErrors } from '../api/errors'
import {
  getCode,
  getSecondFactor,
  makeCode,
  makeKeyToken,
  type SecondFactor,
  setSecondFactor,
  spendCode,
  spendKeyToken,
} from '../auth/challenges'
import { findUser, createSession } from '../auth/sessions'
import { addReauthPages } from '../pages/reauth'
import type { User } from '../seed/scenario'

type Handler = (input: Record<string, unknown>, context: Context) => object

// The session may have expired, so the body identifies the user.
const withoutSession = (path: string, handler: Handler) => ({
  method: 'POST' as const,
  path,
  // The handler runs inside the callback, so the ApiErrors it throws reach catchApiErrors.
  handle: (context: Context) =>
    catchApiErrors(context, async () =>
      context.json(handler((await readParameters(context)).input, context)),
    ),
})

export const reauth: Feature = {
  pages: addReauthPages,
  raw: [
    withoutSession('/ajax/sessions/ios', (input, context) => {
      const user = identify(input)
      if (user.twoFactorEnabled && !hasSecondFactor(user, input)) throw askForSecondFactor(user)
      const { key, id } = createSession(user)
      // Browsers accept the __Host- prefix only with Secure, Path=/ and no Domain.
      const cookie = `__Host-session=${id}; Path=/; Secure; HttpOnly`
      context.header('set-cookie', cookie)
      // Sent a second time under another name because fetch hides set-cookie from scripts in a
      // browser.
      context.header(browserHeaders['set-cookie'], cookie)
      return { session_api_key: key }
    }),
    withoutSession('/ajax/sessions/send_phone_code', (input) => {
      makeCode(identify(input))
      return { id: 'code', error_type: null }
    }),
    withoutSession('/ajax/sessions/webauthn_challenge/ios_token', (input) => ({
      id: 'token',
      bearer_token: makeKeyToken(identify(input)),
    })),
    /** Sets or reads a user's kind of second factor, and returns their current code. */
    withoutSession('/_control/second_factor', ({ email, kind }) => {
      const user = findUser(String(email))
      if (!user) throw new ApiError(404, { message: 'No such person' })
      // Set before the reply is built, so the answer shows the new kind.
      if (kind) setSecondFactor(user, kind as SecondFactor)
      return { kind: getSecondFactor(user), code: getCode(user) ?? null }
    }),
  ],
}

const refuse = (error_type: string, message: string, more: Record<string, unknown> = {}) =>
  new ApiError(401, { error_type, message, ...more })

function identify({ email, password }: Record<string, unknown>): User {
  const user = findUser(String(email))
  // The check on user matters: with an unknown e-mail and no password, both sides of the
  // comparison are undefined and equal.
  if (user?.password === password && user) return user
  throw refuse('login_failure', 'E-mail or password is not right.')
}

/** False when none was given; throws for a wrong one. */
function hasSecondFactor(user: User, input: Record<string, unknown>): boolean {
  const code = textOf(input, 'phone_code') ?? textOf(input, 'otp_code')
  if (code) {
    // A code that matches is used up here, so sending it again ends in bad_otp.
    if (spendCode(user, code)) return true
    throw refuse('bad_otp', 'This is not the code.')
  }
  const answer = input['webauthn_response']
  if (typeof answer !== 'string') return false
  if (spendKeyToken(user, (JSON.parse(answer) as { token?: unknown }).token)) return true
  throw refuse('webauthn_challenge_failed', 'This security key is not known.')
}

function askForSecondFactor(user: User): ApiError {
  const factor = getSecondFactor(user)
  // An authenticator code has no request of its own to create it, so it is made here; a phone code
  // waits for send_phone_code.
  if (factor === 'totp') makeCode(user)
  return refuse('need_otp', 'A second factor is needed.', {
    two_factor_primary_method: factor,
    two_factor_options: [factor],
  })
}
