/*
 * Runs the three headless components against prepared answers and checks what they hand to their
 * children, what they send and what they report. The test logic answers requests by method and
 * path and records them along with the metrics. A component hands over a new result when it
 * renders again, so the tests read the current one through a function after each step and do not
 * hold on to an old one.
 */
import { act, waitFor } from '@testing-library/react-native'
import { type TestAnswers, refuse } from '@wisp/data/testing'
import { createTestLogic, tokenWith } from '../../testing'
import { blankAddress, type CardholderSummary } from '../createCard/cardFormRecords'
import { createCardFlowMetricsEvents } from '../createCard/createCardFlowEvents'
import { noTermsAccepted } from './cardholderTerms'
import { CreateCardholderDraftHeadless, type CardholderDraftResult } from './CreateCardholderDraftHeadless'
import { CreateCardholderHeadless, type CreateCardholderResult } from './CreateCardholderHeadless'
import { UpdateCardholderHeadless, type UpdateCardholderResult } from './UpdateCardholderHeadless'

/**
 * The keys for the prepared answers. The path keeps its placeholders, so one key serves whatever
 * id is sent.
 */
const create = 'POST /v1/cardora/cardholders'
const update = 'POST /v1/cardora/cardholders/:cardholder'
const persons = 'GET /v1/accounts/:account/persons'
const { attempted, failed } = createCardFlowMetricsEvents.create_cardholder.events

/**
 * The phone and the date of birth are empty, which lets the tests see how blanks are sent. The
 * city is empty too, and for Singapore the request is expected to fill it in. The terms are
 * ticked, so a request without them shows that the component left them out.
 */
const values = {
  cardholderFirstName: 'Ada',
  cardholderLastName: 'Miller',
  cardholderName: 'Ada Miller',
  cardholderEmail: 'ada@baker.test',
  cardholderPhone: '',
  cardholderDateOfBirth: '',
  billingAddress: { ...blankAddress, address: '1 Orchard Rd', countryCode: 'SG' },
  acceptedTerms: true,
}
/**
 * What the callback should get after a creation: the answer names no phone, so it is null, and the
 * address is not carried over.
 */
const ada: CardholderSummary = {
  id: 'ich_1',
  name: 'Ada Miller',
  email: 'ada@baker.test',
  phoneNumber: null,
  billingAddress: null,
  termsAcceptance: noTermsAccepted,
}

// Each row holds the sponsor, the country, the expected order of the date fields and the expected
// terms. The form has its terms ticked in all three, but only the row that displays terms expects
// an acceptance to be sent.
test.each([
  ['tolvin', 'GB', 'DMY', null],
  [
    'hvt',
    'JP',
    'YMD',
    { user_terms_acceptance: { holva_tarne: expect.objectContaining({ ip: '0.0.0.0' }) } },
  ],
  ['other', 'CA', 'MDY', null],
])(
  'with the sponsor %s in %s, a cardholder accepts what was asked',
  async (binSponsor, country, order, terms) => {
    const logic = createTestLogic({ [create]: { id: 'ich_1', name: 'Ada Miller', email: 'ada@baker.test' } })
    const onCardholderCreated = jest.fn()
    const { result } = await logic.run(CreateCardholderHeadless, {
      token: tokenWith(),
      merchantCountry: country,
      binSponsor,
      onCardholderCreated,
    })
    // A function, because submitting renders again and replaces the result.
    const form = () => result.current as CreateCardholderResult
    expect(form()).toMatchObject({
      termsDisclosure: { shouldDisplay: terms !== null },
      dateFieldOrder: order,
      billingAddressCountryAllowlist: [country],
    })
    await act(() => form().onSubmit(values))
    const { input } = logic.requests[0] ?? {}
    // Compares the whole object, so a date of birth sent for the empty field would fail. Spreading
    // null terms adds nothing.
    expect(input?.individual).toEqual({ first_name: 'Ada', last_name: 'Miller', ...terms })
    expect(input).toMatchObject({ billing: { address: { line1: '1 Orchard Rd', city: 'Singapore' } } })
    // The partial match above cannot prove that a key is absent.
    expect(input).not.toHaveProperty('phone_number')
    // The tick alone is not enough: where no terms were displayed, the new record must say that
    // none were accepted.
    const termsAcceptance = { ...noTermsAccepted, hasAcceptedHolvaTarneTerms: terms !== null }
    expect(onCardholderCreated.mock.calls).toEqual([[{ ...ada, termsAcceptance }]])
  },
)

test('a refused cardholder can be corrected and sent again', async () => {
  // No country is passed here, which is why the attempt below is counted without tags.
  const logic = createTestLogic({ [create]: refuse(400, { code: 'email_invalid' }) })
  const onCardholderCreated = jest.fn()
  const { result } = await logic.run(CreateCardholderHeadless, { token: tokenWith(), onCardholderCreated })
  const form = () => result.current as CreateCardholderResult
  await act(() => form().onSubmit(values))
  // The error stays on display while the form is idle again, so it can be sent a second time.
  expect(form()).toMatchObject({ status: 'idle', submitError: { graphQLErrors: [expect.anything()] } })
  // The full list of calls: one attempt and one failure. This refusal is not among the expected
  // errors of the mutation, hence false.
  expect(logic.metrics.increment.mock.calls).toEqual([
    [attempted, undefined],
    [failed, { expected_error: false }],
  ])
  logic.serve({ [create]: { id: 'ich_1', name: 'Ada Miller' } })
  await act(() => form().onSubmit({ ...values, cardholderEmail: 'ada@miller.test' }))
  // One call in total: the success cleared the error, and the refusal before it created nobody.
  expect([form().submitError, onCardholderCreated.mock.calls.length]).toEqual([null, 1])
})

test('an update hands on the new values, and keeps what the form left empty', async () => {
  // The answer holds nothing but the id, so the values handed on can only come from the form and
  // the old record.
  const logic = createTestLogic({ [update]: { id: 'ich_1' } })
  const onCardholderUpdated = jest.fn()
  const { result } = await logic.run(UpdateCardholderHeadless, {
    token: tokenWith(),
    binSponsor: 'fesk',
    onCardholderUpdated,
  })
  const before = {
    line1: 'Old',
    line2: 'Flat 2',
    city: 'Old',
    state: 'Old',
    postalCode: 'Old',
    country: 'QA',
  }
  // The second line, the state and the postal code stay blank. The first two should keep their old
  // values in the record, and the third is filled in with "00000".
  const billingAddress = { ...blankAddress, address: '1 Bay', locality: 'Doha', countryCode: 'QA' }
  await act(() =>
    (result.current as UpdateCardholderResult).onSubmit(
      { ...values, billingAddress },
      { ...ada, cardholderType: 'individual', billingAddress: before },
    ),
  )
  // An update sends the empty phone as "", where a creation leaves the key out.
  expect(logic.requests[0]?.input).toMatchObject({
    phone_number: '',
    billing: { address: { line1: '1 Bay', postal_code: '00000' } },
    individual: { user_terms_acceptance: { fesk: { ip: '0.0.0.0' } } },
  })
  expect(onCardholderUpdated).toHaveBeenCalledWith({
    ...ada,
    cardholderType: 'individual',
    firstName: 'Ada',
    lastName: 'Miller',
    dateOfBirth: null,
    billingAddress: {
      line1: '1 Bay',
      line2: 'Flat 2',
      city: 'Doha',
      state: 'Old',
      postalCode: '00000',
      country: 'QA',
    },
    termsAcceptance: { ...noTermsAccepted, hasAcceptedFeskTerms: true },
  })
})

/**
 * The empty first name makes the proposal incomplete, and the address has no country, so that of
 * the merchant has to fill the gap.
 */
const representative = {
  id: 'person_1',
  first_name: '',
  last_name: 'Miller',
  email: 'ada@baker.test',
  phone: '+12125550123',
  dob: { year: 1990, month: 7, day: 4 },
  address: { line1: '1 Main St', city: 'New York', state: 'NY', postal_code: '10001' },
  relationship: { representative: true },
}

/**
 * Renders the draft component and returns once it has settled. The props come last, so a case can
 * replace the token or the capability.
 */
async function propose(answers: TestAnswers, props = {}) {
  const logic = createTestLogic(answers)
  const { result } = await logic.run(CreateCardholderDraftHeadless, {
    token: tokenWith(),
    merchantId: 'acct_1',
    merchantCountry: 'US',
    cardCardoraCapability: 'card_cardora_fa_spend_card_tolvin',
    ...props,
  })
  const current = () => result.current as CardholderDraftResult
  // Until the look-up ends there is no draft to check.
  await waitFor(() => expect(current().status).not.toBe('loading'))
  return { ...logic, current }
}

test("the business's representative is proposed, once their details are complete", async () => {
  // The first person has no relationship, so taking simply the first of the list would fail.
  const people = { data: [{ id: 'person_0' }, representative], has_more: false }
  const { current } = await propose({ [persons]: people })
  const { pendingCardholderDraft: draft, onSubmit } = current()
  expect(draft).toMatchObject({
    name: 'Miller',
    firstName: '',
    billingAddress: { line1: '1 Main St', country: 'US' },
    binSponsor: 'tolvin',
  })
  // Without an argument the proposal itself is checked, and its first name is missing.
  expect(onSubmit()).toBeNull()
  // The null sponsor shows that onSubmit puts in the one of the program, even for a draft that the
  // form has changed.
  const complete = { ...draft!, firstName: 'Ada', binSponsor: null }
  expect(onSubmit(complete)).toEqual({ ...complete, binSponsor: 'tolvin' })
  expect(onSubmit({ ...complete, phone: '' })).toBeNull()
})

// The last column is the number of requests expected: none without a token, one if the look-up
// fails.
test.each([
  ['without a token', {}, { token: null }, 0],
  ['after a failed look-up', { [persons]: refuse(500, {}) }, {}, 1],
])('%s the draft is blank', async (_case, answers, props, asked) => {
  const { current, requests } = await propose(answers, props)
  expect(current()).toMatchObject({
    status: 'ready',
    pendingCardholderDraft: { name: '', dateOfBirth: null, billingAddress: { line1: '', country: 'US' } },
  })
  // A blank draft is ready to be filled in but not to be submitted, hence null.
  expect([requests.length, current().onSubmit()]).toEqual([asked, null])
})

test('a program without cardholder terms of its own is an error', async () => {
  const { current, requests } = await propose({}, { cardCardoraCapability: 'zorvak_card' })
  expect(current()).toMatchObject({
    status: 'error',
    submitError: { message: 'Unsupported card issuing capability for cardholder terms: zorvak_card' },
  })
  // The look-up is skipped, so no request goes out, and onSubmit returns null before it validates
  // anything.
  expect([requests, current().onSubmit()]).toEqual([[], null])
})
