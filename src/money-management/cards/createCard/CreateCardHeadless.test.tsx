/*
 * Exercises the card creation form from loading to submission against faked answers, checking the
 * requests it sends, the state it reports and the metrics it counts. The start helper renders the
 * form inside its flow provider, beside a cards summary whose query reveals when the cards are
 * read again. A test replaces some answers, submits where needed and inspects the request log;
 * serve swaps answers midway to play a failure or a recovery. Order and content of requests
 * matter, since terms come before the card and a repeat has to match the first attempt.
 */
import { act, waitFor } from '@testing-library/react-native'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { CardsSummaryHeadless } from '../summary/CardsSummaryHeadless'
import { blankCardForm } from './cardFormRecords'
import { CreateCardFlowProvider } from './CreateCardFlowContext'
import { CreateCardHeadless, type CreateCardResult } from './CreateCardHeadless'
import { createCardFlowMetricsEvents } from './createCardFlowEvents'

const accounts = 'v2ListFinancialAccounts'
const programs = 'GET /v1/cardora_programs_list'
const people = 'GET /v1/cardora/cardholders'
const search = 'GET /v1/tillbook_search'
const accept = 'POST /v1/cardora/cardholders/:cardholder'
const create = 'POST /v1/cardora/cards'
const cards = 'GET /v1/cardora/cards'
const { attempted, succeeded, failed } = createCardFlowMetricsEvents.create_card.events

/**
 * By default an account that the form offers: open, of type storage and holding usd. A case
 * overrides just the fields that should rule it out or change what is shown.
 */
const account = (id: string, more: object) => ({
  __typename: 'V2FinancialAccountsPublicFinancialAccount',
  id,
  display_name: id,
  status: 'open',
  type: 'storage',
  storage: { holds_currencies: ['usd'] },
  ...more,
})
/**
 * The null date makes the terms due, so a default submission starts with the request that accepts
 * them.
 */
const ada = {
  id: 'ich_1',
  object: 'cardora.cardholder',
  name: 'Ada Miller',
  type: 'individual',
  individual: {
    id: 'ind_1',
    user_terms_acceptance: { id: 'terms_1', holva_tarne: { id: 'hvt_1', date: null } },
  },
}
const created = {
  id: 'ic_1',
  type: 'virtual',
  status: 'active',
  last4: '4242',
  brand: 'MasterCard',
  currency: 'usd',
  cardholder: { id: 'ich_1', name: 'Ada Miller' },
}
/**
 * The id comes back as the program in the creation request, and bin_sponsor in the terms
 * disclosure.
 */
const hvt = { id: 'prog_1', capability: 'card_cardora_fa_prepaid_card_holva_tarne', bin_sponsor: 'hvt' }

async function start(answers: TestAnswers = {}, props = {}) {
  const logic = createTestLogic({
    [accounts]: { data: [account('fa_1', {})] },
    [programs]: { data: [hvt] },
    [people]: { data: [ada], has_more: false },
    [accept]: ada,
    [create]: created,
    [cards]: { data: [], has_more: false },
    ...answers,
  })
  const onCardCreated = jest.fn()
  // The summary draws nothing. It is mounted for its cards query, so that reading the list again
  // after a submission shows up in the log.
  const Form = (given: Parameters<typeof CreateCardHeadless>[0]) => (
    <CreateCardFlowProvider>
      <CreateCardHeadless {...given} />
      <CardsSummaryHeadless status={null}>{() => null}</CardsSummaryHeadless>
    </CreateCardFlowProvider>
  )
  const { result } = await logic.run(Form, {
    token: tokenWith('Query_v2ListFinancialAccounts'),
    merchantCountry: 'US',
    preferredBalanceCurrency: 'usd',
    cardCurrency: 'usd',
    onCardCreated,
    ...props,
  })
  // Reads the latest render on each call; a stored result would be out of date after a submission.
  const form = () => result.current as CreateCardResult
  // Ends in either ready or error, so a test with broken resources can use the same helper.
  await waitFor(() => expect(form().status).not.toBe('loading'))
  // Waiting for act lets the state updates of the submission finish before a test looks at the
  // form. The first loaded cardholder goes along with the id, or null if none was loaded.
  const submit = () =>
    act(() =>
      form().onSubmit(
        { ...blankCardForm, cardholderId: 'ich_1', acceptedTerms: true },
        form().cardholders[0] ?? null,
      ),
    )
  const sent = (name: string) => logic.requests.filter((request) => request.name === name)
  return { ...logic, form, submit, sent, onCardCreated }
}

test('only open accounts that can back the card are offered', async () => {
  const held = (...holds_currencies: string[]) => ({ storage: { holds_currencies } })
  const funded = (type: string) => ({
    type: 'credit',
    credit: { supported_currencies: ['usd'], funded_by: { type } },
  })
  const { form } = await start({
    [accounts]: {
      data: [
        account('both stablecoins', held('usdc', 'ousd', 'usd')),
        account('savings', { type: 'savings' }),
        account('closed', { status: 'closed' }),
        account('euros', held('eur')),
        account('dollars', { balance: { available: [{ value: { value: 500, currency: 'usd' } }] } }),
        account('platform credit', funded('platform')),
        account('other credit', funded('someone')),
      ],
    },
  })
  // Seven accounts go in and three come out. The first is left out although it holds usd, because
  // it holds both stablecoins as well; the next three fail on type, status and currency. "dollars"
  // shows the 500 of its usd entry, and the credit accounts, which have no balance, show 0. Only
  // the funding type "platform" is passed on, while "someone" becomes null.
  expect(
    form().financialAccounts.map(({ id, amount, creditFundedByType }) => [id, amount, creditFundedByType]),
  ).toEqual([
    ['dollars', 500, null],
    ['platform credit', 0, 'platform'],
    ['other credit', 0, null],
  ])
})

test('the search finds cardholders only, and a failed one is not an empty one', async () => {
  const { form, serve, sent } = await start({
    [search]: { count: 2, data: [{ id: 'cus_1', object: 'customer' }, ada] },
  })
  // The answer mixes a customer with a cardholder. The customer is dropped by its object type,
  // even though the query already asks for cardholders.
  const found = await act(() => form().cardholderSearch.search('ada@baker.test'))
  expect(found.map(({ id }) => id)).toEqual(['ich_1'])
  expect(sent(search)[0]?.input).toMatchObject({
    query: 'is:cardora.cardholder ada@baker.test',
    count: '10',
  })
  // Two kinds of failure follow, a refusal with a message and a lost connection. Both have to
  // reject, as an empty list would read as "nobody found", and the cardholder loaded earlier stays
  // in the form.
  serve({ [search]: refuse(500, { message: 'Busy' }), [people]: loseConnection })
  await act(() => expect(form().cardholderSearch.search('ada')).rejects.toThrow('Busy'))
  await act(() => expect(form().refetchCardholders()).rejects.toThrow('Network request failed'))
  expect([form().status, form().cardholders.length]).toEqual(['ready', 1])
})

test('terms that are due are accepted first, and then the card is created', async () => {
  const { form, submit, sent, requests, onCardCreated, metrics } = await start()
  const [cardholder] = form().cardholders
  expect(form().getTermsDisclosure(cardholder!)).toEqual({ binSponsor: 'hvt', shouldDisplay: true })
  await submit()
  // The last three requests are the acceptance, the creation and the new read of the cards, in
  // that order. The requests of the first load come before them and are not compared.
  expect(requests.slice(-3).map(({ name }) => name)).toEqual([accept, create, cards])
  expect(sent(accept)[0]?.input).toMatchObject({
    individual: { user_terms_acceptance: { holva_tarne: { date: expect.any(Number), ip: '0.0.0.0' } } },
  })
  expect(sent(create)[0]?.input).toMatchObject({ cardholder: 'ich_1', program: 'prog_1', currency: 'usd' })
  expect(onCardCreated.mock.calls).toEqual([
    [
      {
        id: 'ic_1',
        cardType: 'virtual',
        network: 'MasterCard',
        status: 'active',
        cardholderName: 'Ada Miller',
        last4: '4242',
      },
    ],
  ])
  // Comparing the whole list of calls also shows that nothing else was counted, such as a failure.
  expect(metrics.increment.mock.calls).toEqual([
    [attempted, { country: 'US' }],
    [succeeded, { country: 'US' }],
  ])
})

test('without the accepted terms there is no card', async () => {
  // The null answer succeeds as a request but carries no cardholder, so it does not count as an
  // acceptance.
  const { form, submit, sent } = await start({ [accept]: null }, { surfaceCardholderTermsUpdateErrors: true })
  await submit()
  expect(form()).toMatchObject({
    status: 'error',
    errorSource: 'submission',
    submissionErrorSource: 'cardholder_terms_update',
    submitError: { message: 'Cardholder terms update completed without a result.' },
  })
  // Shows that the submission stopped before the creation request, and did not merely report an
  // error after it.
  expect(sent(create)).toEqual([])
})

test('after an answer without a card, the cards are read, and the same request goes out again', async () => {
  // A null answer leaves open whether a card was made, so the form reports an unknown outcome and
  // not a plain refusal.
  const { form, submit, sent, serve, onCardCreated, metrics } = await start({ [create]: null })
  await submit()
  expect(form()).toMatchObject({
    isOutcomeUnknown: true,
    submitError: { message: 'Card creation completed without a result.' },
  })
  expect(metrics.increment).toHaveBeenLastCalledWith(failed, { expected_error: false })
  // One read when the summary mounts and one after the unclear answer make 2.
  expect(sent(cards)).toHaveLength(2)
  serve({ [create]: created })
  await submit()
  const [first, second] = sent(create)
  // Needed beside the next check, as two requests that both lacked a key would be equal too.
  expect(first?.headers['idempotency-key']).toBeTruthy()
  // The repeat equals the first request, key included, which lets a server that honours
  // idempotency keys recognise it instead of making a second card.
  expect(second).toEqual(first)
  expect(onCardCreated).toHaveBeenCalledTimes(1)
})

test('resources that cannot be read are an error, and a paused card experience an expected one', async () => {
  const broken = await start({ [programs]: refuse(500, {}) })
  expect(broken.form()).toMatchObject({ status: 'error', errorSource: 'resources' })
  // A refusal with this code is a definite answer, so the outcome is known and the form is not
  // locked. The metric counts it as expected, unlike the null answer in the test above.
  const paused = await start({ [create]: refuse(400, { code: 'cardora_feature_disabled' }) })
  await paused.submit()
  expect(paused.form()).toMatchObject({ status: 'error', isOutcomeUnknown: false, isLocked: false })
  expect(paused.metrics.increment).toHaveBeenLastCalledWith(failed, { expected_error: true })
})
