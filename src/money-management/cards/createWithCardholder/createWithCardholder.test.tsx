/*
 * Runs the real components against a small server in memory, from the first load to the created
 * card. The server keeps what it creates and can perform a request while losing its answer, which
 * separates what was sent from what was made. The tests compare those two counts after refusals,
 * lost answers, reloads and reopened forms, where one cardholder and one card are expected. The
 * last group does the same for CreateCardFromDraftHeadless, which starts from a draft without a
 * form. Both groups share the server and the account settings.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { blankAddress, type CardholderDraft } from '../createCard/cardFormRecords'
import type { CreateCardholderAndCardResult } from './CreateCardholderAndCardController'
import { CreateCardholderAndCardHeadless } from './CreateCardholderAndCardHeadless'
import { CreateCardFromDraftHeadless, type CreateCardFromDraftResult } from './CreateCardFromDraftHeadless'

/**
 * These names serve twice: as keys of the answers that the server gives, and as the filter for
 * counting requests. A part with a colon stands for any id.
 */
const people = 'GET /v1/cardora/cardholders'
const addPerson = 'POST /v1/cardora/cardholders'
const changePerson = 'POST /v1/cardora/cardholders/:cardholder'
const search = 'GET /v1/tillbook_search'
const programs = 'GET /v1/cardora_programs_list'
const addCard = 'POST /v1/cardora/cards'
const readCard = 'GET /v1/cardora/cards/:card'

const values = {
  cardholderFirstName: 'Ada',
  cardholderLastName: 'Miller',
  cardholderName: 'Ada Miller',
  cardholderEmail: 'ada@baker.test',
  cardholderPhone: '+12125550123',
  cardholderDateOfBirth: '1990-07-04',
  billingAddress: { ...blankAddress, address: '1 Main St', countryCode: 'US' },
  acceptedTerms: true,
}

/**
 * The terms of tolvin are not accepted here, although those of another bank are. With the default
 * program, which belongs to tolvin, a card for this person needs an update of the terms first.
 */
const cardholder = {
  id: 'ich_1',
  name: 'Ada',
  email: 'old@baker.test',
  phoneNumber: null,
  billingAddress: null,
  termsAcceptance: {
    hasAcceptedTolvinTerms: false,
    hasAcceptedHolvaTarneTerms: true,
    hasAcceptedFeskTerms: false,
  },
}

type Handler = (request: TestRequest) => unknown

/** Keeps what it creates, and creates it once for each idempotency key. */
function createServer(answers: TestAnswers = {}) {
  // Holds what really exists on the server, whatever the client was told about it.
  const made = { cardholders: [] as { id: string }[], cards: [] as { id: string }[] }
  const known = new Map<unknown, object>()
  const create =
    (kind: keyof typeof made, more: (input: TestRequest['input']) => object): Handler =>
    ({ headers, input }) => {
      // A repeated key returns the first record and makes nothing new. This is what lets a test
      // send the same creation twice and still expect one record.
      const key = headers['idempotency-key']
      const before = known.get(key)
      if (before) return before
      // The id comes last so that no input can replace it. The first cardholder gets
      // 'cardholders_1', the first card 'cards_1'.
      const record = { ...more(input), id: `${kind}_${made[kind].length + 1}` }
      made[kind].push(record)
      known.set(key, record)
      return record
    }
  // Kept apart from the other answers so that loseAnswer and refuseOnce can put the original
  // handler back after one request.
  const answer = {
    [addPerson]: create('cardholders', (input) => ({ ...input, object: 'cardora.cardholder' })),
    [addCard]: create('cards', (input) => ({
      ...input,
      last4: '4242',
      brand: 'Visa',
      cardholder: { id: input.cardholder, name: 'Ada Miller' },
    })),
  }
  // Later entries win, so the answers that a test passes in replace the defaults below.
  const logic = createTestLogic({
    v2ListFinancialAccounts: {
      data: [
        {
          __typename: 'V2FinancialAccountsPublicFinancialAccount',
          id: 'fa_1',
          status: 'open',
          type: 'storage',
          storage: { holds_currencies: ['usd'] },
        },
      ],
    },
    [programs]: {
      data: [{ id: 'prog_1', capability: 'card_cardora_fa_spend_card_tolvin', bin_sponsor: 'tolvin' }],
    },
    // A function, so each request sees the cardholders made up to then. A fixed value would stay
    // at the empty list of the start. The search below finds nobody, which leaves this list as the
    // way to find someone.
    [people]: () => ({ data: made.cardholders, has_more: false }),
    [search]: { data: [] },
    ...answer,
    ...answers,
  })
  /** The request takes effect, but its answer is lost. */
  const loseAnswer = (name: keyof typeof answer, fail: () => never = loseConnection) => {
    // The handler runs first, so the record exists, and the normal answer is restored before the
    // failure is raised. Only one request is affected, and the next one works.
    const { [name]: handler } = answer
    logic.serve({
      [name]: (request: TestRequest) => {
        handler?.(request)
        logic.serve({ [name]: handler })
        return fail()
      },
    })
  }
  const refuseOnce = (name: keyof typeof answer, code = 'nope') =>
    logic.serve({
      // Unlike loseAnswer this never calls the handler, so nothing is created. It too affects a
      // single request.
      [name]: () => {
        logic.serve({ [name]: answer[name] })
        return refuse(400, { code })()
      },
    })
  // Counts every request, including failed and repeated ones. The function below counts what
  // exists, as cardholders and then cards: [1, 2] sent with [1, 1] made means that one repeat was
  // harmless.
  const sent = (name: string) => logic.requests.filter((request) => request.name === name)
  const count = () => [made.cardholders.length, made.cards.length]
  return { ...logic, made, loseAnswer, refuseOnce, sent, count }
}

const shared = {
  token: tokenWith('Query_v2ListFinancialAccounts'),
  financialAccountId: 'fa_1',
  preferredBalanceCurrency: 'usd',
  cardCurrency: 'usd',
  merchantCountry: 'US',
}

/**
 * Opens the form and waits until it can be used or has failed to load. Passing a server lets two
 * forms share one, as when a form is closed and opened again.
 */
async function open(server = createServer(), props = {}) {
  const onSuccess = jest.fn()
  const { result, unmount } = await server.run(CreateCardholderAndCardHeadless, {
    ...shared,
    shouldActivateCard: true,
    // Says whether a card exists on the server, in the way a caller would find it in its refetched
    // list.
    onCompletionRefetch: async () => server.made.cards.length > 0,
    onSuccess,
    ...props,
  })
  const form = () => result.current as CreateCardholderAndCardResult
  const submit = (choice = {}) =>
    act(async () =>
      form().onSubmit(values, 'virtual', { existingCardholder: null, hasEditedCardholder: false, ...choice }),
    )
  // Waits for the flow to stop. isSubmitting remains true after a success, so it is compared with
  // the phase instead of with false.
  const settled = () =>
    waitFor(() => expect(form()).toMatchObject({ isSubmitting: form().phase === 'success' }))
  const retry = async () => {
    await act(async () => form().onRetry())
    await settled()
  }
  await waitFor(() => expect(form().isReady || form().failedPhase).toBeTruthy())
  return { ...server, form, submit, settled, retry, onSuccess, unmount }
}

test('one submission creates the cardholder with their terms, and then the card', async () => {
  const flow = await open()
  expect(flow.form()).toMatchObject({ canSubmit: true, termsDisclosure: { binSponsor: 'tolvin' } })
  await flow.submit()
  await flow.settled()
  expect(flow.form()).toMatchObject({ phase: 'success', canSubmit: false })
  // The counts are one cardholder and one card, with one call of onSuccess.
  expect([flow.count(), flow.onSuccess.mock.calls.length]).toEqual([[1, 1], 1])
  // The date '1990-07-04' is sent as the numbers 1990, 7 and 4. The accepted terms go along with
  // the creation.
  expect(flow.sent(addPerson)[0]?.input).toMatchObject({
    name: 'Ada Miller',
    type: 'individual',
    individual: {
      dob: { year: 1990, month: 7, day: 4 },
      card_cardora: { user_terms_acceptance: { date: expect.any(Number), ip: '0.0.0.0' } },
    },
  })
  expect(flow.sent(addCard)[0]?.input).toMatchObject({ cardholder: 'cardholders_1', status: 'active' })
  // The terms were part of the creation, so no separate update may follow.
  expect(flow.sent(changePerson)).toEqual([])
})

test('lost answers, refusals and retries create one cardholder and one card', async () => {
  const flow = await open()
  // The cardholder now exists, but the form has only seen a failure. The retry finds them in the
  // list and moves on to the card.
  flow.loseAnswer(addPerson)
  await flow.submit()
  await flow.settled()
  expect(flow.form()).toMatchObject({ failedPhase: 'creating_cardholder', phase: 'creating_cardholder' })

  flow.refuseOnce(addCard)
  await flow.retry()
  expect(flow.form()).toMatchObject({ failedPhase: 'creating_card' })
  expect(flow.count()).toEqual([1, 0])

  // The second request for a card creates it and loses the answer. The last retry sees it through
  // the refetch and sends nothing.
  flow.loseAnswer(addCard)
  await flow.retry()
  expect(flow.form()).toMatchObject({ failedPhase: 'creating_card' })
  await flow.retry()
  expect([flow.form().phase, flow.count(), flow.onSuccess.mock.calls.length]).toEqual(['success', [1, 1], 1])
  // One request for the cardholder and two for the card: the refused one and the one whose answer
  // was lost.
  expect([flow.sent(addPerson).length, flow.sent(addCard).length]).toEqual([1, 2])
})

test('what a broken server has created, but does not show yet, is not created again', async () => {
  // The list stays empty whatever is created, so looking can't help. Only the repeated idempotency
  // key prevents a second record.
  const server = createServer({ [people]: { data: [], has_more: false } })
  const flow = await open(server, {
    // True only after a second request for the card. The first retry of the card therefore doesn't
    // find it and has to send it again.
    onCompletionRefetch: async () => server.sent(addCard).length > 1,
  })
  flow.loseAnswer(addPerson, refuse(500, { code: 'api_error' }))
  flow.loseAnswer(addCard, refuse(500, { code: 'api_error' }))
  await flow.submit()
  await flow.settled()
  await flow.retry()
  expect(flow.form().failedPhase).toBe('creating_card')
  await flow.retry()
  expect([flow.form().phase, flow.count()]).toEqual(['success', [1, 1]])
  // Two requests each, yet one record each above: the server answered the repeats with what it had
  // already made.
  expect([flow.sent(addPerson).length, flow.sent(addCard).length]).toEqual([2, 2])
})

test('a form that was closed after a lost answer finds the cardholder when it is opened again', async () => {
  const server = createServer()
  const first = await open(server)
  server.loseAnswer(addPerson)
  await first.submit()
  await first.settled()
  await first.unmount()
  // A new form has new Submission objects and knows nothing of the first attempt. It is the list
  // that shows the cardholder, who is then used for the card.
  const second = await open(server)
  await second.submit()
  await second.settled()
  expect([second.form().phase, server.count()]).toEqual(['success', [1, 1]])
})

test('each retry of terms that could not be recorded sends them once', async () => {
  // The update of the terms is answered with null. That counts as a failure and not as success, so
  // the card must not be requested yet.
  const flow = await open(createServer({ [changePerson]: null }))
  await flow.submit({ existingCardholder: cardholder })
  await flow.settled()
  await flow.retry()
  expect(flow.form()).toMatchObject({
    failedPhase: 'creating_card',
    error: { message: 'Cardholder terms update completed without a result.' },
  })
  // One request from the submission and one from the retry. A remount or a render in between must
  // not send another.
  expect(flow.sent(changePerson)).toHaveLength(2)
  flow.serve({ [changePerson]: { id: 'ich_1' } })
  await flow.retry()
  // The third update succeeds and the card follows. The cardholder count is 0 because this person
  // was passed in and never created on this server.
  expect([flow.form().phase, flow.sent(changePerson).length, flow.count()]).toEqual(['success', 3, [0, 1]])
})

test('what the form needs is loaded again, and a failed search creates nobody', async () => {
  // Both failures are in place from the start, but the search is reached only after the programs
  // have loaded and the form was submitted.
  const flow = await open(createServer({ [programs]: loseConnection, [search]: refuse(500, {}) }))
  expect(flow.form()).toMatchObject({ failedPhase: 'initializing', canSubmit: false, cardholders: [] })
  flow.serve({ [programs]: { data: [{ id: 'prog_1', capability: 'card_cardora_fa_spend_card_zorvak' }] } })
  // Calls onRetry directly, since the retry helper waits for a submission to settle, while here
  // the form first has to become usable.
  await act(async () => flow.form().onRetry())
  await waitFor(() => expect(flow.form().canSubmit).toBe(true))

  await flow.submit()
  await flow.settled()
  // An error from the search must not be read as nobody found, or a duplicate could be created.
  // The counts stay at zero until the search gives an answer.
  expect([flow.form().failedPhase, flow.count()]).toEqual(['resolving_cardholder', [0, 0]])
  flow.serve({ [search]: { data: [] } })
  await flow.retry()
  expect([flow.form().phase, flow.count()]).toEqual(['success', [1, 1]])
})

test.each([people, search])('an answer of %s without its list is not "nobody"', async (name) => {
  const flow = await open()
  // The answer arrives but has no data field. Treating that as an empty list would lead to a
  // creation, so the flow has to stop at the lookup.
  flow.serve({ [name]: {} })
  await flow.submit()
  await flow.settled()
  expect([flow.form().failedPhase, flow.count()]).toEqual(['resolving_cardholder', [0, 0]])
})

test('an edit updates the cardholder, and a retry repeats it', async () => {
  // The null answer makes the first update fail. No card is involved in this mode, and the
  // capability tells which bank's terms apply.
  const flow = await open(createServer({ [changePerson]: null }), {
    mode: { type: 'edit', cardholder },
    cardCardoraCapability: 'card_cardora_fa_prepaid_card_holva_tarne',
  })
  await flow.submit({ existingCardholder: cardholder, hasEditedCardholder: true })
  await flow.settled()
  expect(flow.form()).toMatchObject({
    failedPhase: 'updating_cardholder',
    error: { message: 'Cardholder update completed without a result.' },
  })
  flow.serve({ [changePerson]: { id: 'ich_1' } })
  await flow.retry()
  expect([flow.form().phase, flow.onSuccess.mock.calls.length]).toEqual(['success', 1])
  // Index 1 is the request of the retry, which has to carry the edited email and not the one that
  // the cardholder had before.
  const input = flow.sent(changePerson)[1]?.input
  expect(input).toMatchObject({ cardholder: 'ich_1', email: 'ada@baker.test' })
  expect(input?.individual).not.toHaveProperty('user_terms_acceptance')
})

/**
 * Has no date of birth and leaves most of the address empty, so these tests also show that a draft
 * is accepted with such gaps.
 */
const draft: CardholderDraft = {
  name: 'Ada Miller',
  firstName: 'Ada',
  lastName: 'Miller',
  email: 'ada@baker.test',
  phone: '+12125550123',
  dateOfBirth: null,
  billingAddress: { line1: '1 Main St', line2: '', city: '', state: '', postalCode: '', country: 'US' },
  binSponsor: 'tolvin',
}

/**
 * There is nothing to submit: the component starts creating when it mounts. Waiting for a status
 * other than 'loading' therefore covers the whole creation.
 */
async function createFromDraft(server = createServer(), props = {}) {
  const onCreationStarted = jest.fn()
  const { result } = await server.run(CreateCardFromDraftHeadless, {
    ...shared,
    isLivemode: true,
    hasSensitiveReadPermission: false,
    cardholderDraft: draft,
    cardType: 'physical',
    onCreationStarted,
    ...props,
  })
  const current = () => result.current as CreateCardFromDraftResult
  const settled = () => waitFor(() => expect(current().status).not.toBe('loading'))
  await settled()
  return { ...server, current, settled, onCreationStarted }
}

test('a draft becomes a cardholder and their card, whose number can be read', async () => {
  const card = { id: 'cards_1', number: '4242424242424242', cvc: '123', exp_month: 7, exp_year: 2030 }
  const flow = await createFromDraft(createServer({ [readCard]: card }))
  // The server would give out the card's number, but the permission to read sensitive details is
  // false in these props, so they stay null.
  expect(flow.current()).toMatchObject({
    status: 'success',
    shippingService: 'express',
    card: { id: 'cards_1', cardholderName: 'Ada Miller' },
    canViewSensitiveDetails: false,
    sensitiveDetails: null,
  })
  expect([flow.count(), flow.onCreationStarted.mock.calls.length]).toEqual([[1, 1], 1])
  // A physical card needs somewhere to go. Name, phone and address all come from the draft.
  expect(flow.sent(addCard)[0]?.input).toMatchObject({
    type: 'physical',
    shipping: { name: 'Ada Miller', phone_number: '+12125550123', address: { line1: '1 Main St' } },
  })
})

test('only a paused card experience can be retried, once', async () => {
  const server = createServer()
  server.refuseOnce(addPerson, 'cardora_feature_disabled')
  const flow = await createFromDraft(server)
  // Keeps the result of this render, so that both calls below use the same onRetry, as two quick
  // taps would.
  const failure = flow.current()
  expect(failure).toMatchObject({ status: 'error', phase: 'cardholder', onRetry: expect.any(Function) })
  // Set up before the retry, so the second attempt meets the same refusal as the first.
  flow.refuseOnce(addPerson, 'cardora_feature_disabled')
  await act(async () => {
    if (failure.status !== 'error') return
    failure.onRetry?.()
    failure.onRetry?.()
  })
  await flow.settled()
  // After the second refusal no onRetry is offered. Two requests were sent in all: the first one
  // and a single retry, although onRetry was called twice. The start was reported once.
  expect(flow.current()).toEqual({ status: 'error', phase: 'cardholder' })
  expect([flow.sent(addPerson).length, flow.onCreationStarted.mock.calls.length]).toEqual([2, 1])
})

// The failed card has the same code that allows a retry for a cardholder, yet gets none here. With
// a missing draft there is nobody to create, so it counts as a failure of the cardholder phase.
test.each([
  ['an answer without a cardholder', { [addPerson]: null }, draft, 'cardholder'],
  ['a failed card', { [addCard]: refuse(400, { code: 'cardora_feature_disabled' }) }, draft, 'card'],
  ['a missing draft', {}, null, 'cardholder'],
])('%s ends there', async (_case, answers, cardholderDraft, phase) => {
  const { current } = await createFromDraft(createServer(answers), { cardholderDraft })
  // The exact comparison also checks that no onRetry is offered.
  expect(current()).toEqual({ status: 'error', phase })
})
