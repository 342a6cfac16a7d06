/*
 * Drives the flow's hook alone, without a form or requests. The tests fill the refs that the
 * controller normally fills, submit a choice, and then report by hand what the components would
 * report: an error, a created card, a saved edit. What they check is the phase the flow moves to,
 * and whether it looks for an existing cardholder or card before it allows another one to be made.
 * Each call goes through act, so the promises that follow a step have settled before the next one.
 */
import { act, renderHook } from '@testing-library/react-native'
import { ApolloError } from '@wisp/data'
import { noTermsAccepted } from '../cardholder/cardholderTerms'
import { blankAddress, type CardholderSummary } from '../createCard/cardFormRecords'
import { mergeCardholdersWithListedPrecedence } from './cardholderAndCardFlow'
import { useCreateCardholderAndCardFlow } from './useCreateCardholderAndCardFlow'

const known = (id: string, email = `${id}@baker.test`): CardholderSummary => ({
  id,
  name: id,
  email,
  phoneNumber: null,
  billingAddress: null,
  termsAcceptance: noTermsAccepted,
})
const ada = known('ada')
/**
 * The email is that of ada, so these values match her as soon as a search or list returns her.
 */
const values = {
  cardholderFirstName: 'Ada',
  cardholderLastName: 'Miller',
  cardholderName: 'Ada Miller',
  cardholderEmail: ada.email,
  cardholderPhone: '',
  cardholderDateOfBirth: '',
  billingAddress: blankAddress,
  acceptedTerms: true,
}
/**
 * The server answered and said no, so nothing was created. The error below is the opposite case:
 * the connection broke, and whether the request took effect is unknown. The flow treats the two
 * differently.
 */
const refused = new ApolloError({ graphQLErrors: [{ message: 'No' }] })
const lost = new ApolloError({ networkError: new Error('Lost') })

type Choice = { existingCardholder?: CardholderSummary; hasEditedCardholder?: boolean }

/**
 * By default nobody is listed or found, and the completion refetch sees the card. A test overrides
 * just the answer it is about.
 */
function start(mode: 'create' | 'edit' = 'create') {
  const onCompletionRefetch = jest.fn(async (): Promise<unknown> => true)
  const onSuccess = jest.fn()
  const listed = jest.fn(async (): Promise<CardholderSummary[]> => [])
  const searched = jest.fn(async (_contact: string): Promise<CardholderSummary[]> => [])
  const submitCard = jest.fn()
  const { result, unmount } = renderHook(() =>
    useCreateCardholderAndCardFlow({ mode, onCompletionRefetch, onSuccess }),
  )
  // Reads the latest render on each call. A flow kept in a variable would show the state from
  // before the last step.
  const flow = () => result.current
  // The hook is rendered without the controller, so its refs have to be filled here before the
  // first submission.
  flow().refetchCardholdersRef.current = listed
  flow().searchCardholdersRef.current = searched
  flow().cardSubmitRef.current = submitCard
  const submit = ({ existingCardholder, hasEditedCardholder = false }: Choice = {}) =>
    act(async () =>
      flow().onSubmit(values, 'virtual', {
        existingCardholder: existingCardholder ?? null,
        hasEditedCardholder,
      }),
    )
  const retry = () => act(async () => flow().onRetry())
  // Wraps a callback that a component would make, and waits for the work it sets off.
  const report = (event: () => unknown) => act(async () => void event())
  return {
    flow,
    submit,
    retry,
    report,
    unmount,
    onCompletionRefetch,
    onSuccess,
    listed,
    searched,
    submitCard,
  }
}

const edited = { hasEditedCardholder: true }

// Each row gives the mode, the choice in the form, who is listed, and the phase right after
// submitting. Whoever is listed with the same email is used instead of created; changed details
// lead to an update first; an edit without changes is done at once.
test.each<[string, 'create' | 'edit', Choice, CardholderSummary[], string]>([
  ['someone new', 'create', {}, [], 'creating_cardholder'],
  ['someone known', 'create', {}, [ada], 'creating_card'],
  ['someone known, with other details', 'create', edited, [ada], 'updating_cardholder'],
  ['a picked cardholder', 'create', { existingCardholder: ada }, [], 'creating_card'],
  ['a picked and edited one', 'create', { existingCardholder: ada, ...edited }, [], 'updating_cardholder'],
  ['an edit', 'edit', { existingCardholder: ada, ...edited }, [], 'updating_cardholder'],
  ['an edit without changes', 'edit', { existingCardholder: ada }, [], 'success'],
])('%s', async (_case, mode, choice, people, phase) => {
  const { flow, submit, listed, searched, onSuccess } = start(mode)
  listed.mockResolvedValue(people)
  await submit(choice)
  expect([flow().phase, flow().failedPhase]).toEqual([phase, null])
  // The search is for someone typed in. A picked cardholder and an edit are known already, so they
  // must not cause one.
  expect(searched).toHaveBeenCalledTimes(mode === 'create' && !choice.existingCardholder ? 1 : 0)
  expect(onSuccess).toHaveBeenCalledTimes(phase === 'success' ? 1 : 0)
})

test('a failed search or list is not "nobody"; a retry looks again, and stops at two matches', async () => {
  const { flow, submit, retry, listed, searched } = start()
  searched.mockRejectedValueOnce(new Error('Down'))
  await submit()
  expect(flow()).toMatchObject({ failedPhase: 'resolving_cardholder', error: { message: 'Down' } })
  // A rejection that isn't an Error, here a plain string, has no message to show, so the fallback
  // text is expected.
  listed.mockRejectedValueOnce('Gone')
  await retry()
  expect(flow().error?.message).toBe('Unable to reconcile cardholder creation.')
  // Two records share one email, and the flow can't tell which is meant. It stops with
  // cardholderAttempt still at 0, so nobody has been created.
  searched.mockResolvedValue([ada, known('twin', ada.email)])
  await retry()
  expect(flow()).toMatchObject({ failedPhase: 'resolving_cardholder', cardholderAttempt: 0 })
  expect(flow().error?.message).toMatch('Multiple active cardholders match')
  // Only a lookup that succeeds and finds nobody leads to a creation, which raises
  // cardholderAttempt from 0 to 1.
  searched.mockResolvedValue([])
  await retry()
  expect(flow()).toMatchObject({ phase: 'creating_cardholder', failedPhase: null, cardholderAttempt: 1 })
})

// The last column says whether a retry that finds nobody may create again. After a lost answer it
// may not, since the cardholder might exist without being listed yet.
test.each([
  ['a refused creation', (flow: Flow) => flow.handleCardholderError(refused), true],
  ['an answer without a cardholder', (flow: Flow) => flow.handleCardholderCreationMissingResult(), true],
  ['a lost answer', (flow: Flow) => flow.handleCardholderError(lost), false],
])('after %s, a retry uses whoever it finds', async (_case, report, mayCreate) => {
  const found = start()
  await found.submit()
  await found.report(() => report(found.flow()))
  expect(found.flow()).toMatchObject({ failedPhase: 'creating_cardholder', isRetrying: false })
  // The first attempt did create ada, as it turns out. The retry has to pick her up and go on to
  // the card.
  found.listed.mockResolvedValue([ada])
  await found.retry()
  expect(found.flow()).toMatchObject({ phase: 'creating_card', submission: { createdCardholder: ada } })

  const missing = start()
  await missing.submit()
  await missing.report(() => report(missing.flow()))
  await missing.retry()
  const error = { message: expect.stringMatching('could not be confirmed') }
  // The first submission made cardholderAttempt 1, so a permitted second creation makes it 2.
  // Otherwise the flow stays failed and says that the creation could not be confirmed.
  expect(missing.flow()).toMatchObject(mayCreate ? { cardholderAttempt: 2, error: null } : { error })
})

type Flow = ReturnType<ReturnType<typeof start>['flow']>

// The last column is how often the card is sent again, and also serves as a yes or no below. A
// lost answer about the terms counts as 1, because the failure came before the card itself was
// requested.
test.each([
  ['a refused card', refused, false, 1],
  ['a card whose answer was lost', lost, false, 0],
  ['a card without accepted terms', lost, true, 1],
])('%s is looked for before it is made again', async (_case, error, isAboutTerms, again) => {
  const { flow, submit, retry, report, submitCard, onCompletionRefetch, onSuccess } = start()
  await submit({ existingCardholder: ada })
  await report(() => flow().handleCardError(error, isAboutTerms))
  // The first look after the failure doesn't find the card. Only then does it matter whether the
  // flow may send it again.
  onCompletionRefetch.mockResolvedValueOnce(false)
  await retry()
  expect(submitCard).toHaveBeenCalledTimes(again)
  expect(flow().failedPhase).toBe(again ? null : 'creating_card')
  // A resent card is under way, so it has to fail once more before there is something to retry.
  // The next refetch finds the card, and the count of submissions stays the same.
  if (again) await report(() => flow().handleCardError(error, isAboutTerms))
  await retry()
  expect([submitCard.mock.calls.length, onSuccess.mock.calls.length, flow().phase]).toEqual([
    again,
    1,
    'success',
  ])
})

test('a card that the lists do not show yet is only looked for again', async () => {
  const { flow, submit, retry, report, onCompletionRefetch, onSuccess, submitCard } = start()
  await submit({ existingCardholder: ada })
  // The card was created, but the caller's refetch doesn't see it. From here on a resend would
  // make a second card, so the retry only refetches and submitCard stays at 0 calls.
  onCompletionRefetch.mockResolvedValueOnce(false)
  await report(() => flow().handleCardCreated())
  expect(flow()).toMatchObject({
    failedPhase: 'refreshing_completion',
    error: { message: 'Card creation was not observed after refreshing.' },
  })
  await retry()
  expect([flow().phase, onSuccess.mock.calls.length, submitCard.mock.calls.length]).toEqual(['success', 1, 0])
})

test('after a reload of the resources, a failed creation goes on as its retry does', async () => {
  const { flow, submit, retry, report, listed } = start()
  await submit()
  await report(() => flow().handleCardholderError(lost))
  await report(() => flow().retryInitialization())
  // The failure survives the reload, marked as retrying. The later retry call is what the
  // controller's effect makes once the resources are loaded.
  expect(flow()).toMatchObject({
    phase: 'creating_cardholder',
    failedPhase: 'creating_cardholder',
    isRetrying: true,
    initializationAttempt: 1,
  })
  listed.mockResolvedValue([ada])
  await retry()
  // Still attempt 1: the retry found ada, so no second creation was started.
  expect(flow()).toMatchObject({ phase: 'creating_card', cardholderAttempt: 1 })
})

test('before a reload, the card is looked for; a search that failed starts from the form', async () => {
  const card = start()
  await card.submit({ existingCardholder: ada })
  await card.report(() => card.flow().retryInitialization())
  // The card was under way, so the flow looks for it before anything is reloaded. It is found by
  // default, which ends the flow with initializationAttempt still at 0.
  expect(card.flow()).toMatchObject({ phase: 'success', initializationAttempt: 0 })

  const search = start()
  search.searched.mockRejectedValueOnce(new Error('Down'))
  await search.submit()
  await search.report(() => search.flow().retryInitialization())
  // Nothing had been sent yet, so the submission is dropped and the user can submit again from the
  // form.
  expect(search.flow()).toMatchObject({ phase: 'editing', submission: null, failedPhase: null })
  await search.submit()
  expect(search.flow().phase).toBe('creating_cardholder')
})

test('an edit needs its cardholder; "Try again" only clears that', async () => {
  const { flow, submit, retry, onSuccess } = start('edit')
  // Submits without a cardholder. The flow stays in 'editing' with an error, and the retry removes
  // that error without sending or reporting success.
  await submit()
  expect(flow()).toMatchObject({ phase: 'editing', error: { message: expect.stringMatching('Edit mode') } })
  await retry()
  expect([flow().phase, flow().failedPhase, onSuccess.mock.calls.length]).toEqual(['editing', null, 0])
})

test('two taps search once, and nothing follows once the form is closed', async () => {
  const { flow, report, searched, unmount, onSuccess, onCompletionRefetch } = start()
  const choice = { existingCardholder: null, hasEditedCardholder: false }
  // All three calls happen before a render in between, so the state they see is the same. One
  // search must result all the same.
  await report(() => {
    flow().onSubmit(values, 'virtual', choice)
    flow().onSubmit(values, 'virtual', choice)
    flow().onRetry()
  })
  expect(searched.mock.calls).toEqual([[ada.email]])
  // Closes the form while the refetch is running. Its answer then arrives at an unmounted hook,
  // which must not report success.
  onCompletionRefetch.mockImplementation(async () => unmount())
  await report(() => flow().handleCardCreated())
  expect(onSuccess).not.toHaveBeenCalled()
})

test('an edit that is saved after its form was closed reports nothing', async () => {
  const { flow, submit, report, unmount, onSuccess } = start('edit')
  await submit({ existingCardholder: ada, ...edited })
  unmount()
  await report(() => flow().handleCardholderUpdated(ada))
  expect(onSuccess).not.toHaveBeenCalled()
})

test('whoever is both listed and found counts once, as listed', () => {
  const [listed, searched] = [known('ada', 'new@baker.test'), known('ada', 'old@baker.test')]
  const bo = known('bo')
  const cy = known('cy')
  // The search puts cy before ada, and the list then replaces ada in her place and adds bo at the
  // end. The result holds ada's record with the new email, in second position.
  expect(mergeCardholdersWithListedPrecedence([bo, listed], [cy, searched])).toEqual([cy, listed, bo])
})
