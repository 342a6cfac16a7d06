/*
 * Runs the two translation hooks against refusals built the way the server sends them, and checks
 * the code, field and text that come out together with what gets reported. `translate` wraps an
 * error in an `ApolloError`, renders the hook inside the test logic's provider and hands back the
 * result beside the mocked reports. The table covers how codes are refined and matched to fields;
 * the later tests cover unknown codes, missing texts and account requirements.
 */
import { renderHook } from '@testing-library/react-native'
import { ApolloError } from '@wisp/data'
import type { ApiError } from '@wisp/data/operationContext'
import { createTestLogic } from '../../testing'
import { useGetMaybeTranslatedRequirementErrors, useGetMaybeTranslatedUserError } from './translatedErrors'

/**
 * The details sit under `extensions.error` of the first GraphQL error, the one place `getDetails`
 * reads. The outer "Refused" differs from both server texts, so it would stand out if it ever
 * reached the user.
 */
const refusal = (error: ApiError) =>
  new ApolloError({ graphQLErrors: [{ message: 'Refused', extensions: { error } }] })

/**
 * Taken from the hook's own signature, so the table stops compiling when the options change.
 */
type Options = Parameters<typeof useGetMaybeTranslatedUserError>[1]

/**
 * Gives the error both server texts by default. `error` is spread last, so a case can take a text
 * away by passing it as `undefined`.
 */
function translate(error: ApiError, options?: Options) {
  const logic = createTestLogic()
  const failure = refusal({ message: 'The message', user_message: 'The user message', ...error })
  const { result, rerender } = renderHook(() => useGetMaybeTranslatedUserError(failure, options), {
    wrapper: logic.Provider,
  })
  // A second render with the same error and options would show a warning that is sent per render
  // instead of per error.
  rerender({})
  return { ...logic, userError: result.current }
}

const bankAccount = 'invalid_destination_bank_account'
const data = 'invalid_payout_method_data'
/**
 * Builds the expected sentence; only the last words differ between a sort code, a routing number,
 * an account number and a SWIFT code.
 */
const noAccountFor = (what: string) => `Couldn't find a bank account associated with this ${what}.`

// Each row gives the error, the options, then the expected code, field and text. The SWIFT row has
// its param nested in `bank_account_data_error` and still lands on `routing_number`, because one
// field takes both numbers. The wallet limit row expects no field, since having too many wallets
// is not about a single input.
test.each<[ApiError, Options, string, string | undefined, string]>([
  [
    { code: bankAccount, invalid_param: 'routing_number' },
    { country: 'GB' },
    `${bankAccount}_routing_number`,
    'routing_number',
    noAccountFor('sort code'),
  ],
  [
    { code: bankAccount, invalid_param: 'routing_number' },
    undefined,
    `${bankAccount}_routing_number`,
    'routing_number',
    noAccountFor('routing number'),
  ],
  [
    { code: data, bank_account_data_error: { invalid_param: 'swift_code' } },
    {},
    `${data}_swift_code`,
    'routing_number',
    noAccountFor('SWIFT code'),
  ],
  [
    { code: data },
    { payoutMethodType: 'pix' },
    'invalid_pix_key',
    'pixKey',
    'Enter a valid Pix key: email (name@example.com), mobile (+5511999999999), random key, CPF (11 digits), or CNPJ (14 characters).',
  ],
  [
    { code: data },
    { payoutMethodType: 'crypto_wallet' },
    data,
    'address',
    'Please provide a valid wallet address.',
  ],
  [
    { code: 'limit_payout_method' },
    { payoutMethodType: 'crypto_wallet' },
    'limit_destination_crypto_wallet',
    undefined,
    'You have added too many stablecoin wallets. Please remove one and try again.',
  ],
  [
    { code: 'address_state_invalid' },
    { businessType: 'company' },
    'address_state_invalid',
    'company[address]',
    'Invalid state.',
  ],
  [
    { code: 'address_state_invalid' },
    { businessType: 'individual' },
    'address_state_invalid',
    'address',
    'Invalid state.',
  ],
])('%j with %j is %s at %s', (error, options, code, param, message) => {
  const { userError, reports } = translate(error, options)
  // Neither default server text appears among the expected ones, so a match proves that the
  // translation replaced it.
  expect(userError).toEqual({ type: 'invalid_request_error', code, param, message })
  expect(reports.warning).not.toHaveBeenCalled()
})

test('an error without a text of ours keeps the server’s, and is reported once', () => {
  // Without an `invalid_param` this code cannot be refined, and `messages` has no entry for the
  // bare code. It is not among the codes with a readable `message` either, so `user_message` is
  // shown.
  const { userError, reports } = translate({ code: 'invalid_us_bank_account' })
  expect(userError).toMatchObject({ code: 'invalid_us_bank_account', message: 'The user message' })
  expect(reports.warning.mock.calls).toEqual([
    ['unknown_api_error_needs_translation_message', expect.anything()],
  ])
})

test('an error that has no text for the user is none of theirs', () => {
  // This code takes its text from `message`, so the `user_message` that is still there does not
  // help.
  expect(translate({ code: bankAccount, message: undefined }).userError).toBeUndefined()
  // `dob_invalid` reads `user_message` instead. Even though a translation exists, an error without
  // the server's text gives nothing.
  expect(translate({ code: 'dob_invalid', user_message: undefined }).userError).toBeUndefined()
})

test('says what is wrong with the details that an account has given', () => {
  const logic = createTestLogic()
  // One code with a translation and one without, under the same requirement, so both paths run in
  // a single render.
  const errors = [
    { code: 'dob_invalid', message: 'Server text' },
    { code: 'new_code', message: 'Server text' },
  ]
  // Created outside the render callback, so the hook sees the same array on each render and its
  // memo holds.
  const requirements = [{ description: 'representative_dob', errors }]
  const { result } = renderHook(() => useGetMaybeTranslatedRequirementErrors(requirements), {
    wrapper: logic.Provider,
  })
  // The known code gets our text and its field; the unknown one keeps the server's text and has no
  // field.
  expect(result.current).toMatchObject([
    { code: 'dob_invalid', message: 'Invalid Date of Birth.', param: 'dob' },
    { code: 'new_code', message: 'Server text', param: undefined },
  ])
  // Comparing the whole list of calls also proves that `dob_invalid` was not reported.
  expect(logic.reports.error.mock.calls).toEqual([
    [
      'translation_message_missing_for_requirement_error_code',
      expect.objectContaining({ extras: { requirement: 'representative_dob', code: 'new_code' } }),
    ],
  ])
})
