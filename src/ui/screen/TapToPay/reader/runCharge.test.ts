/*
 * Runs runCharge against a fake reader SDK whose steps succeed unless a test replaces one. The
 * tests look at the result, at whether the payment was cancelled and at whether its outcome was
 * read afterwards. Together they pin the rule that an error after confirming is not proof that no
 * money was taken.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { ReaderSdk } from '@/platform/readerSdk.types'
import type { ChargeResult } from './Reader'
import { runCharge } from './runCharge'
import type { IntentOutcome } from '@/money-management/charges/useReadIntentOutcome'

type Sdk = Pick<
  ReaderSdk,
  'createPaymentIntent' | 'collectPaymentMethod' | 'confirmPaymentIntent' | 'cancelPaymentIntent'
>

const error = { code: 'ZORVAK_API_CONNECTION_ERROR', message: 'No connection' }
/**
 * Resolves with an error, which is how the SDK reports a refusal; a rejected promise is covered by
 * the last test.
 */
const refuse = async () => ({ error })
const answer = (status: string) => async () => ({ paymentIntent: { id: 'pi_1', status } })

/**
 * The changes are spread last, so they replace the default steps. The outcome matters just when
 * runCharge has to ask for it, after a failed cancel.
 */
async function charge(changes: Partial<Sdk>, outcome: IntentOutcome = 'not_paid', currency = 'usd') {
  const sdk = {
    createPaymentIntent: jest.fn(answer('requires_payment_method')),
    collectPaymentMethod: answer('requires_confirmation'),
    confirmPaymentIntent: answer('succeeded'),
    cancelPaymentIntent: jest.fn(async () => ({})),
    ...changes,
  }
  const readOutcome = jest.fn(async () => outcome)
  const result = await runCharge(sdk, { amount: 1250, currency }, readOutcome)
  return { result, sdk, readOutcome }
}

beforeEach(() => jest.spyOn(AppLogger, 'error').mockImplementation())

// The upper-case "CAD" also shows that the currency is compared without regard to case.
test.each([
  ['CAD', ['card_present', 'interac_present']],
  ['eur', ['card_present']],
])('a charge in %s takes %j', async (currency, paymentMethodTypes) => {
  const { result, sdk } = await charge({}, 'not_paid', currency)
  expect(result).toEqual({ paymentIntentId: 'pi_1' })
  expect(sdk.createPaymentIntent).toHaveBeenCalledWith(expect.objectContaining({ paymentMethodTypes }))
  expect(sdk.cancelPaymentIntent).not.toHaveBeenCalled()
})

// There is no payment to cancel at this stage, and the result carries the payment method types
// that were asked for.
test('a payment that could not be created is not cancelled', async () => {
  const { result, sdk } = await charge({ createPaymentIntent: refuse })
  const chargeStage = 'create_payment_intent'
  expect(result).toEqual({ error, chargeStage, paymentMethodTypes: ['card_present'] })
  expect(sdk.cancelPaymentIntent).not.toHaveBeenCalled()
})

const collect = { chargeStage: 'collect_payment_method' } as const
const confirm = { chargeStage: 'confirm_payment_intent' } as const

// Cancelling succeeds in these cases. That settles that nothing was paid, so the outcome must not
// be read, even when the failure came from confirming.
test.each<[string, Partial<Sdk>, ChargeResult]>([
  ['the card is refused', { collectPaymentMethod: refuse }, { ...collect, error }],
  [
    'nothing comes from the card',
    { collectPaymentMethod: async () => ({}) },
    { ...collect, error: expect.objectContaining({ code: 'TTP_COLLECT_NO_PAYMENT_INTENT' }) },
  ],
  ['the payment is refused', { confirmPaymentIntent: refuse }, { ...confirm, error }],
  [
    'the payment stays open',
    { confirmPaymentIntent: answer('requires_payment_method') },
    { ...confirm, error: expect.objectContaining({ code: 'TTP_CONFIRM_NOT_SUCCEEDED' }) },
  ],
])('when %s, the payment is cancelled', async (_when, changes, expected) => {
  const { result, sdk, readOutcome } = await charge(changes)
  expect(result).toEqual(expected)
  expect(sdk.cancelPaymentIntent).toHaveBeenCalledTimes(1)
  expect(readOutcome).not.toHaveBeenCalled()
})

// The status is looked at before the error. Reporting a failure here would invite a second charge
// for a payment already made.
test('an error beside a paid payment is a success', async () => {
  const paid = async () => ({ error, paymentIntent: { id: 'pi_1', status: 'succeeded' } })
  const { result, sdk } = await charge({ confirmPaymentIntent: paid })
  expect(result).toEqual({ paymentIntentId: 'pi_1' })
  expect(sdk.cancelPaymentIntent).not.toHaveBeenCalled()
})

// With the cancel refused, the reader can no longer tell whether money was taken, so the outcome
// read decides. An unknown outcome keeps the original error and adds the payment's id.
test.each<[IntentOutcome, ChargeResult]>([
  ['succeeded', { paymentIntentId: 'pi_1' }],
  ['not_paid', { ...confirm, error }],
  ['unknown', { ...confirm, error, unknownIntentId: 'pi_1' }],
])('when confirm and cancel both fail, a payment read as %s decides', async (outcome, expected) => {
  const { result } = await charge({ confirmPaymentIntent: refuse, cancelPaymentIntent: refuse }, outcome)
  expect(result).toEqual(expected)
})

// Both calls reject here instead of resolving with an error. The rejections must be caught inside
// runCharge, or the paid payment would surface as an exception.
test('a reader that throws while it takes the money is treated the same', async () => {
  const crash = () => Promise.reject(new Error('Crashed'))
  const { result } = await charge({ confirmPaymentIntent: crash, cancelPaymentIntent: crash }, 'succeeded')
  expect(result).toEqual({ paymentIntentId: 'pi_1' })
})
