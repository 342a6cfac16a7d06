import { getSessionScopedV1Context, type SessionMutations } from './sessionMutations'

type SmsRequest = {
  email: string
  password: string
  sendPhoneCode: SessionMutations['sendPhoneCode']
  testMode: boolean
}

/** The backend responded but sent no code, for example because of a rate limit. */
export class SmsRefusedError extends Error {
  readonly errorType: string

  constructor(errorType: string) {
    super('Failed to send authentication SMS')
    this.errorType = errorType
  }
}

/** Requests an SMS code for the user's phone. Rejects if none was sent. */
export async function sendAuthenticationSMS({ email, password, sendPhoneCode, testMode }: SmsRequest) {
  const { data, errors } = await sendPhoneCode({
    variables: { input: { email, password }, v1Context: getSessionScopedV1Context(testMode) },
  })
  if (errors) throw new Error('Failed to send authentication SMS')
  const errorType = data?.ajaxSessionsSendPhoneCode?.errorType
  if (errorType) throw new SmsRefusedError(errorType)
}
