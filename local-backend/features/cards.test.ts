/*
 * Drives the card endpoints through one test backend and checks its answers against each other:
 * pages against the full list, a card's spending against its activity rows, saved controls against
 * what is read back. Each test but the last starts with signIn, which adds a person and returns
 * helpers bound to that person's headers, so who signed in decides what is allowed. The last test
 * compares source text with the category table and sends no request.
 */
import { readFileSync } from 'node:fs'
import { merchantCategories } from '../ledger/cardMerchants'
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Limit = { amount: number; interval: string; categories: string[] }
/**
 * Holds just the fields the tests read. The number is null in an answer unless expand[] names it.
 */
type Card = {
  id: string
  last4: string
  status: string
  nickname: string | null
  financial_account_v2: string
  cardholder: { id: string }
  number: string | null
  spend_utilization: Record<string, { total: number }> | null
  authorization_controls: Record<'allowed_categories' | 'blocked_categories', string[]> & {
    spending_limits: Limit[]
  }
}
type Page<Item> = { data: Item[]; has_more: boolean; total_count: number | null }
type Failure = { error?: { code: string } }

const cardsPath = '/v1/cardora/cards'

/**
 * Without a role, undefined goes on to addPerson. The tests use that person as one who may create
 * and change cards.
 */
async function signIn(as?: string) {
  const person = await addPerson(as)
  // The HTTP status is not looked at, so a refusal comes back as an ordinary value with an error
  // code. Answer is a cast, not a check of the body.
  const post = async <Answer = Card & Failure>(path: string, input: object) => {
    const body = JSON.stringify(input)
    const answer = await request(path, { method: 'POST', headers: person.headers, body })
    return (await answer.json()) as Answer
  }
  // Fetches a single page of up to 100 cards, which is the whole list only while there are no more
  // than that. findByName searches the same page and gives undefined for an unknown nickname.
  const all = () => person.get<Page<Card>>(cardsPath, { limit: '100', 'expand[]': 'data.spend_utilization' })
  const findByName = async (name: string) => (await all()).data.find(({ nickname }) => nickname === name)
  return { ...person, post, all, findByName }
}

test('the pages of the list hold every card once, and the count covers every status', async () => {
  const { get, all } = await signIn()
  const everything = (await all()).data.map(({ id }) => id)
  const ids: string[] = []
  // Each turn starts after the last id collected so far. With the 12 cards counted below, the
  // pages hold 5, 5 and 2, and the third ends the loop.
  for (let hasMore = true; hasMore;) {
    const page = await get<Page<Card>>(cardsPath, { limit: '5', starting_after: ids.at(-1) ?? '' })
    ids.push(...page.data.map(({ id }) => id))
    hasMore = page.has_more
  }
  // The comparison includes order, so a skipped, repeated or moved card fails here.
  expect(ids).toEqual(everything)
  // A limit of 1 shows that the count is taken before the list is cut into pages.
  const count = await get<Page<Card>>(cardsPath, { limit: '1', 'expand[]': 'total_count' })
  expect(count.total_count).toBe(12)
  const frozen = await get<Page<Card>>(cardsPath, { status: 'inactive' })
  expect(frozen.data.map(({ status }) => status)).toEqual(['inactive', 'inactive'])
})

test('a card’s spending is the sum of its rows in the account’s activity, which the balance holds too', async () => {
  const { get, findByName, headers } = await signIn()
  const card = await findByName('Flour and sugar')
  // The card's id is written straight into the query text. The sum below needs all rows of the
  // card, so they must fit within the limit of 100.
  const query = `query Test($v2Context: ZorvakContextInput!) {
    v2SearchFlows(context: $v2Context, limit: 100, card: "${card?.id}") { data { type
      received_debit { status amount { value } card_spend { authorization { cardora_authorization_v1 } } }
      received_credit { amount { value } card_spend { refund { cardora_transaction_v1 } } }
      cardora_authorization } } }`
  const variables = { v2Context: { liveMode: 'FORCE_LIVE' } }
  const answer = await request('/graphql?name=Test', {
    method: 'POST',
    headers,
    body: JSON.stringify({ query, variables }),
  })
  type Member = { amount: { value: number }; card_spend: Record<string, Record<string, string> | null> }
  type Flow = { received_debit?: Member; received_credit?: Member; cardora_authorization?: string }
  const flows = ((await answer.json()) as { data: { v2SearchFlows: { data: Flow[] } } }).data.v2SearchFlows
    .data
  // Debits add and credits subtract: a debit of 500 and a refund of 200 leave 300. A row with
  // neither, such as a declined authorization, adds 0. A debit counts whatever its status.
  const sum = flows.reduce(
    (total, { received_debit: debit, received_credit: credit }) =>
      total + Number(debit?.amount.value ?? 0) - Number(credit?.amount.value ?? 0),
    0,
  )
  expect(card?.spend_utilization?.all_time?.total).toBe(sum)
  // Keeps the equality above from passing as zero against zero on an empty list.
  expect(flows.length).toBeGreaterThan(20)

  // Each kind of row leads to the record that names its merchant.
  const declined = flows.find((flow) => flow.cardora_authorization)?.cardora_authorization
  const paid = flows.find((flow) => flow.received_debit)?.received_debit?.card_spend.authorization
  const refund = flows.find((flow) => flow.received_credit)?.received_credit?.card_spend.refund
  // If one kind of row were absent, its path would end in "undefined" and the match below would
  // fail, so this also proves that all three kinds occur.
  for (const path of [
    `authorizations/${declined}`,
    `authorizations/${paid?.cardora_authorization_v1}`,
    `transactions/${refund?.cardora_transaction_v1}`,
  ]) {
    const record = await get<{ merchant_data: { name: string } }>(`/v1/cardora/${path}`, {
      'expand[]': 'card',
    })
    expect(record).toMatchObject({ card: { id: card?.id }, merchant_data: { name: expect.any(String) } })
  }
  const summary = await get<{
    data: { financial_accounts: { id: string; available: { value: number }[] }[] }
  }>('/v1/money_management/balance_summary')
  // The card leads to its account by id, and that account must still have money available.
  const account = summary.data.financial_accounts.find(({ id }) => id === card?.financial_account_v2)
  expect(account?.available[0]?.value).toBeGreaterThan(0)
})

test('the number comes only on request, and only to those who may read it', async () => {
  const owner = await signIn()
  const id = (await owner.all()).data[0]?.id
  // Only the first expand value is sent. With none, the parameter is left out altogether.
  const read = (person: typeof owner, ...expand: string[]) =>
    person.get<Card & Failure>(`${cardsPath}/${id}`, expand[0] ? { 'expand[]': expand[0] } : {})
  expect((await read(owner)).number).toBeNull()
  const { number, last4 } = await read(owner, 'number')
  // Twelve digits and the last four make 16. The backslash is doubled because the pattern is built
  // from a string.
  expect(number).toMatch(new RegExp(`^\\d{12}${last4}$`))

  const analyst = await signIn('analyst')
  const other = (await analyst.all()).data[0]?.id
  // The analyst can list cards, yet asking for the number gives an error instead of a record with
  // the number left null.
  expect(await analyst.get(`${cardsPath}/${other}`, { 'expand[]': 'number' })).toMatchObject({
    error: { code: 'forbidden' },
  })
})

test('controls change list by list, and contradictions are refused', async () => {
  const { post, findByName } = await signIn()
  const van = await findByName('Delivery van')
  // Returns either the error code or the resulting controls, so one expectation covers both
  // outcomes. All calls change the same card, so their order matters.
  const save = async (spending_controls: object) => {
    const answer = await post(`${cardsPath}/${van?.id}`, { spending_controls })
    return answer.error?.code ?? answer.authorization_controls
  }
  const before = van?.authorization_controls
  const limit = { amount: 5000, interval: 'daily' }
  // Covers a list that clashes with the card's present controls, the same limit twice, an amount
  // of zero and an unknown category. The fuel list is accepted further down, where the same call
  // also empties the blocked list.
  for (const refused of [
    { allowed_categories: ['fuel'] },
    { spending_limits: [limit, limit] },
    { spending_limits: [{ ...limit, amount: 0 }] },
    { blocked_categories: ['nonsense'] },
  ]) {
    expect(await save(refused)).toBe('parameter_invalid')
  }
  // Reads the card afresh to prove that no refused call saved part of its input.
  expect((await findByName('Delivery van'))?.authorization_controls).toEqual(before)
  // Lists that the call does not name keep their earlier content, and a limit sent without
  // categories is stored with an empty list.
  expect(await save({ spending_limits: [limit] })).toEqual({
    ...before,
    spending_limits: [{ ...limit, categories: [] }],
  })
  expect(await save({ allowed_categories: ['fuel'], blocked_categories: '' })).toMatchObject({
    allowed_categories: ['fuel'],
    blocked_categories: [],
  })
  expect(await save({ spending_limits: '' })).toMatchObject({ spending_limits: [] })
})

test('a new card needs accepted terms, and is then found like its cardholder', async () => {
  const { get, post, all } = await signIn()
  // Borrowing the account of an existing card spares the test from knowing an account id.
  const account = (await all()).data[0]?.financial_account_v2
  const address = { line1: '1 Mill Lane', city: 'New York', postal_code: '10001', country: 'US' }
  const { id: cardholder } = await post('/v1/cardora/cardholders', {
    name: 'Ivo Quillmaker',
    email: 'ivo@harbourstreet.test',
    billing: { address },
    individual: { first_name: 'Ivo', last_name: 'Quillmaker' },
  })
  const input = {
    cardholder,
    type: 'virtual',
    currency: 'usd',
    status: 'active',
    financial_account_v2: account,
  }
  // This attempt must come before the terms are accepted. The same input succeeds afterwards, so
  // the terms are the only thing that made it fail.
  expect((await post(cardsPath, input)).error?.code).toBe('cardholder_terms_required')
  await post(`/v1/cardora/cardholders/${cardholder}`, {
    individual: { user_terms_acceptance: { holva_tarne: { date: 1_700_000_000, ip: '0.0.0.0' } } },
  })
  const { id } = await post(cardsPath, input)
  // New cards go to the front of the list, hence index 0.
  expect((await all()).data[0]).toMatchObject({ id, cardholder: { id: cardholder } })
  const find = (query: string) => get<Page<{ id: string }>>('/v1/tillbook_search', { query })
  expect((await find('is:cardora.cardholder quillmaker')).data).toMatchObject([{ id: cardholder }])
  // The same word without the type filter must not bring up the cardholder.
  expect((await find('quillmaker')).data).toEqual([])
})

test('a card holder reads and freezes their own card, and reaches nothing else', async () => {
  const { get, post } = await signIn('cardHolder')
  const own = '/v1/cardora/cardholder_self/cards'
  const [card] = (await get<Page<Card>>(own)).data
  expect(await get(`${own}/${card?.id}/details`)).toMatchObject({ number: expect.stringMatching(/^\d{16}$/) })
  expect(await post(`${own}/${card?.id}/status`, { status: 'inactive' })).toMatchObject({
    status: 'inactive',
  })
  // The change made on the cardholder's own path shows on the business path too, where a card
  // holder may read a single card but not the list.
  expect(await get(`${cardsPath}/${card?.id}`)).toMatchObject({ status: 'inactive' })
  const disputes = await get<Page<object>>('/v1/cardora/disputes')
  expect(disputes.data).toEqual([])

  const refused = { error: { code: 'more_permissions_required_for_session' } }
  for (const path of [cardsPath, '/v1/cardora/cardholders', '/v1/cardora_programs_list']) {
    expect(await get(path)).toMatchObject(refused)
  }
  // This path accepts a status from a card holder, but not controls.
  expect(
    await post(`${cardsPath}/${card?.id}`, { spending_controls: { spending_limits: '' } }),
  ).toMatchObject(refused)
  // The input is incomplete on purpose: the refusal comes before any parameter is checked.
  const creation = { cardholder: card?.cardholder.id, type: 'virtual', currency: 'usd' }
  expect(await post(cardsPath, creation)).toMatchObject(refused)
})

test('the app names every category but the newest', () => {
  // The path is relative to the working directory, so the tests must run from the folder that
  // contains src.
  const table = readFileSync('src/money-management/cards/spendControls/categoriesMessages.ts', 'utf8')
  // Matches lines with exactly two spaces, a name and ": message", so an entry laid out
  // differently would not be counted.
  const named = [...table.matchAll(/^ {2}(\w+): message/gm)].map(([, code]) => code)
  const unnamed = Object.keys(merchantCategories).filter((code) => !named.includes(code))
  // A category added without a message fails the second part. An added message fails the first
  // until the 45 is raised.
  expect([named.length, unnamed]).toEqual([45, ['digital_collectibles']])
})
