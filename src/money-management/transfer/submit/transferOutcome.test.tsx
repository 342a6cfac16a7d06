/*
 * Checks what a user reads after a transfer and how a pending one is canceled. The first test
 * renders the confirmation inside a mocked flow context, one row per case, and compares both
 * messages. The second drives the cancel logic against a served answer, then swaps that answer for
 * a refusal and presses again. Its steps share one rendered result, so their order matters.
 */
import { act } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import type { TransferFlowKind } from '../flows/TransferFlowDefinition'
import {
  makeFlowContext,
  makeTransferFlowProvider,
  MockFlowContextProvider,
  MockSource,
} from '../state/transferFlowSamples'
import type { TransferFlow } from '../state/TransferFlowContext'
import { CancelOutboundTransferHeadless } from './CancelOutboundTransferHeadless'
import { TransferConfirmationHeadless, type TransferConfirmationResult } from './TransferConfirmationHeadless'

const bankName = 'Hudson •••• 6789'
const soon = 'Your transfer will arrive within 1–3 business days.'
/**
 * Amounts are in minor units, so 1000 usd reads as $10.00. The availability time is in Unix
 * seconds and lies in the past (November 2023), which selects the "now available" text.
 */
const converted = {
  sourceAmount: 1000,
  sourceCurrency: 'usd',
  destinationAmount: 900,
  destinationCurrency: 'eur',
  destinationAvailableOn: 1_700_000_000,
  state: 'succeeded',
}
const account = MockSource.financialAccount()

// Each row gives the flow, the context changes, the confirmation and the arrival text, where null
// means that no arrival text may appear. 4_102_444_800 seconds is midnight UTC on January 1, 2100,
// a date still ahead. The last row has no conversion result, so the 800 of the flow's own
// destination amount is shown as €8.00, with no arrival text.
test.each<[TransferFlowKind, Partial<TransferFlow>, string, string | null]>([
  ['v2.financial-account-transfer', { destination: account }, '$10.00 is now available in Operating', null],
  [
    'v2.financial-account-transfer',
    { destination: MockSource.financialAccount({ financialAccount: { displayName: null } }) },
    '$10.00 is now available in your financial account',
    null,
  ],
  ['v2.outbound-transfer', {}, `$10.00 is on the way to ${bankName}`, soon],
  [
    'v1.payout',
    // A minute before midnight in UTC.
    { expectedArrivalDate: '2026-03-02T23:59:00.000Z', destination: MockSource.v1BankAccount() },
    '$10.00 is on the way to Hudson ••••6789',
    'We estimate that this transfer will arrive by March 2, 2026.',
  ],
  ['v1v2.balance-transfer', {}, '$10.00 is now available in your financial account', null],
  ['v2v1.balance-transfer', {}, '$10.00 is now available in your payments balance', null],
  [
    'v1.currency-conversion',
    { currencyConversionResult: converted },
    'Converted $10.00 to €9.00',
    'Your converted funds are now available.',
  ],
  [
    'v2.currency-conversion',
    { currencyConversionResult: { ...converted, destinationAvailableOn: 4_102_444_800 } },
    'Converted $10.00 to €9.00',
    'Your converted funds will be available by January 1, 2100.',
  ],
  [
    'v2.currency-conversion',
    { destinationAmount: { value: 800, currency: 'eur' } },
    'Converted $10.00 to €8.00',
    null,
  ],
])('%s is confirmed in its own words', async (flow, changes, confirmationMessage, arrivalMessage) => {
  // The row's changes are spread last so that they can replace the default destination.
  const context = makeFlowContext({
    activeFlow: makeTransferFlowProvider({ flow }),
    source: account,
    destination: MockSource.bankAccount(),
    amount: { value: 1000, currency: 'usd' },
    ...changes,
  })
  const Confirmation = (props: { children: (result: TransferConfirmationResult) => null }) => (
    <MockFlowContextProvider value={context}>
      <TransferConfirmationHeadless onNext={jest.fn()} {...props} />
    </MockFlowContextProvider>
  )
  const { result } = await createTestLogic().run(Confirmation, {})
  expect(result.current).toMatchObject({ confirmationMessage, arrivalMessage, showCancelButton: false })
})

test('a transfer is canceled while the server allows it', async () => {
  const cancel = 'v2CancelOutboundTransfer'
  const record = { id: 'obt_1', cancelable: true, status: 'processing' }
  const { run, requests, serve } = createTestLogic({ [cancel]: record })
  const onUpdate = jest.fn()
  const { result } = await run(CancelOutboundTransferHeadless, {
    token: tokenWith('Mutation_v2CancelOutboundTransfer'),
    outboundTransferResult: { id: 'obt_1' },
    onUpdate,
  })
  const press = () =>
    act(async () => {
      // A press does nothing when no cancel function is offered, so the request count at the end
      // proves that both presses went out.
      if (result.current?.status === 'success') await result.current.cancelTransfer?.()
    })

  await press()
  // The served record is still cancelable and processing, so the answer alone does not count as
  // canceled and the button stays.
  expect(result.current).toMatchObject({ canceledStatus: undefined, cancelTransfer: expect.any(Function) })
  serve({ [cancel]: refuse(400, { code: 'outbound_transfer_not_cancelable' }) })
  await press()
  expect(result.current).toMatchObject({ status: 'success', canceledStatus: 'not_cancelable' })
  // Counted over both presses: the refused one adds no update.
  expect(onUpdate).toHaveBeenCalledTimes(1)
  expect(requests.map(({ input }) => input['id'])).toEqual(['obt_1', 'obt_1'])
})
