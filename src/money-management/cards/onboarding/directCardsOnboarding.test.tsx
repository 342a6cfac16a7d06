/*
 * Submits the onboarding once per row and checks the outcome, the error shown and whether the
 * requirements were reloaded.
 */
import { act } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic } from '../../testing'
import {
  DirectCardsOnboardingHeadless,
  type DirectCardsOnboardingResult,
} from './DirectCardsOnboardingHeadless'

const onboard = 'POST /v1/cardora/onboard_onto_direct_financial_account_cardora'
const reloaded = async () => {}

// After the answer and the reload come the expected result, error message and number of reloads. A
// refused or empty answer must stop before the reload. A failed reload makes the whole submission
// fail, although the account was onboarded by then. A rejection that is not an Error, such as '?',
// gets the general message.
test.each([
  ['all is well', {}, reloaded, true, null, 1],
  [
    'the server refuses',
    refuse(400, { message: 'Not in your country' }),
    reloaded,
    false,
    'Not in your country',
    0,
  ],
  ['the answer is empty', null, reloaded, false, 'Direct cards onboarding failed', 0],
  ['the reload fails', {}, () => Promise.reject(new Error('No reload')), false, 'No reload', 1],
  // oxlint-disable-next-line prefer-promise-reject-errors -- a caller's function may reject with anything
  ['the reload fails oddly', {}, () => Promise.reject('?'), false, 'Direct cards onboarding failed', 1],
])('onboarding when %s', async (_name, answer, reload, isDone, message, reloads) => {
  const refetchRequirements = jest.fn(reload)
  const { result } = await createTestLogic({ [onboard]: answer }).run(DirectCardsOnboardingHeadless, {
    refetchRequirements,
  })
  const current = () => result.current as DirectCardsOnboardingResult
  expect(await act(() => current().onSubmit())).toBe(isDone)
  expect([current().isSubmitting, current().error?.message ?? null]).toEqual([false, message])
  expect(refetchRequirements).toHaveBeenCalledTimes(reloads)
})
