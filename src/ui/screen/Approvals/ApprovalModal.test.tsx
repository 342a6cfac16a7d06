/*
 * Drives the approval modal from the outside: a button reports an error as a refused action would,
 * and the tests follow the path, the toasts and the calls of `onClose`. `open` renders the app and
 * presses that button, so a test starts with the outcome already reported. The cases cover sending
 * a justification, the ways out, the screen that closing returns to, and the wait on iOS.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Button, Platform } from 'react-native'
import {
  type ApprovalModalOptions,
  useApprovalModal,
} from '@/money-management/approvals/ApprovalModalContext'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { router } from '@/navigation/router'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'

/**
 * Names the endpoint both for serving answers and for reading back the requests sent to it.
 */
const setReason = 'POST /v1/approvals/approval_requests/reason/:id'
/**
 * Has a request id and an instruction. The field for a justification needs this request together
 * with this code: below, the code without the request, or the request under the conflict code,
 * shows none.
 */
const submitted = {
  code: 'approval_required',
  approval_request: { id: 'apreq_1', rule_instruction: 'Say why.' },
}
/**
 * The async `act` lets the updates and promises started by the press settle before the next step.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })))

/**
 * Stands for the screen that sent the refused request; `isGuarded` makes it hold a leave guard, as
 * a flow may while its request runs.
 */
function Opener({
  error,
  isGuarded,
  ...options
}: ApprovalModalOptions & { error: object; isGuarded: boolean }) {
  const { showForError } = useApprovalModal()
  useLeaveGuard(isGuarded)
  return <Button title="ACT" onPress={() => showForError(error, options)} />
}

/**
 * Passing a `flow` also turns the opener's guard on. Both confirmation routes are mounted, because
 * the outcome may open inside the payment flow or over other screens.
 */
async function open(
  error: object,
  { flow, ...options }: ScreenOptions & Pick<ApprovalModalOptions, 'flow'> = {},
) {
  const onClose = jest.fn()
  const app = await renderScreen(
    <Opener error={error} flow={flow} isGuarded={Boolean(flow)} onClose={onClose} />,
    {
      alsoMount: ['/approvalConfirmation', '/createPayment/approvalConfirmation'],
      ...options,
    },
  )
  await press('ACT')
  return { app, onClose }
}

test('a justification that is too long stays in its field; a good one is sent as typed, once', async () => {
  // The refusal comes from the served answer, not from the length of the text typed below.
  const { app, onClose } = await open(submitted, {
    answers: { [setReason]: refuse(400, { code: 'invalid_limited_length_string' }) },
  })
  await screen.findByText('Instructions: Say why.')
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Justification'), text)
  // Blanks alone do not enable the button, yet blanks around a real text are sent unchanged, as '
  // Burnt ' shows.
  type('  ')
  expect(screen.getByRole('button', { name: 'Add justification' })).toBeDisabled()
  type('A long story')
  await press('Add justification')
  await screen.findByText('Justification must be 1,000 characters or fewer.')
  expect(screen.getByDisplayValue('A long story')).toBeTruthy()

  app.serve({ [setReason]: { id: 'apreq_1' } })
  type(' Burnt ')
  // Editing the text clears the error of the last attempt.
  expect(screen.queryByRole('alert')).toBeNull()
  // Looked up once and pressed twice inside one `act`, so the second press comes before the screen
  // has settled.
  const add = screen.getByRole('button', { name: 'Add justification' })
  await act(async () => {
    fireEvent.press(add)
    fireEvent.press(add)
  })
  await waitFor(() => expect(app.pathname()).toBe('/home'))
  // The first entry is the refused attempt, the second the accepted one; a request from the double
  // press would make a third and fail the match.
  expect(app.requests(setReason)).toMatchObject([{}, { input: { reason: ' Burnt ' } }])
  expect(app.toasts()).toEqual(['Approval request updated'])
  expect(onClose).toHaveBeenCalledTimes(1)
})

test.each([
  [{ code: 'approval_required' }, 'Approval request submitted'],
  [
    { ...submitted, code: 'approvals_conflicting_approval_request_exists' },
    'Approval request already exists',
  ],
  [{ code: 'approvals_cannot_be_only_approver_of_own_request' }, 'Approval request cannot be made'],
  [{ code: 'action_blocked' }, 'Request blocked'],
])('%j takes no justification', async (error, title) => {
  await open(error)
  await screen.findByText(title)
  expect(screen.queryByLabelText('Justification')).toBeNull()
})

// `router.back` meets the modal's guard, which holds the removal back and closes in order;
// `leaveAnyway` gets past it. Both ways have to call `onClose` once.
test.each([
  ['Back', router.back],
  ['a removal that passes the guard', () => leaveAnyway(router.back)],
])('%s ends the modal, so that the next one shows', async (_name, leave) => {
  const { app, onClose } = await open(submitted)
  await screen.findByText('Approval request submitted')
  await act(async () => leave())
  expect(app.pathname()).toBe('/home')
  expect(onClose).toHaveBeenCalledTimes(1)
  // An approval still pending would keep this second outcome from opening.
  await press('ACT')
  expect(app.pathname()).toBe('/approvalConfirmation')
})

test('over the settings, it closes back to them', async () => {
  const { app } = await open(submitted, { at: '/settings' })
  await screen.findByText('Approval request submitted')
  await press('Skip justification')
  expect(app.pathname()).toBe('/settings')
})

// At '/createPayment', an outcome of that flow replaces the payment screen, so closing leads home.
// One of another flow opens on top, and closing uncovers the payment again.
test.each([
  ['createPayment', '/createPayment/approvalConfirmation', '/home'],
  // A refund's late refusal must not replace the payment that is being taken.
  ['refund', '/approvalConfirmation', '/createPayment'],
] as const)('during a payment, an outcome of %s opens %s and closes to %s', async (flow, opened, closed) => {
  const { app, onClose } = await open(submitted, { at: '/createPayment', flow })
  expect(app.pathname()).toBe(opened)
  await screen.findByText('Approval request submitted')
  await press('Skip justification')
  expect(app.pathname()).toBe(closed)
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('on iOS, an outcome waits for the sheet that may still be closing, and then opens once', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios')
  const { app } = await open(submitted)
  // The outcome is already reported, but the wait for the closing sheet has not ended.
  expect(app.pathname()).toBe('/home')
  // A second outcome during the wait must not open a second screen; that a single back leads home
  // below proves it.
  await press('ACT')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(app.pathname()).toBe('/approvalConfirmation')
  await act(async () => router.back())
  expect(app.pathname()).toBe('/home')
  system.restore()
})
