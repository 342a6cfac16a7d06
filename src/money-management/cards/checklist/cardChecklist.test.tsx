/*
 * Runs the checklist and its visibility hook against faked answers and checks which steps appear,
 * in which state, and whether the checklist is shown at all. The cases vary one default setup: an
 * active card, an account holding 0 usd, and both rights. Steps are compared as short strings, and
 * waitFor repeats the comparison until the queries have settled, since the funding step can change
 * when the account arrives.
 */
import { waitFor } from '@testing-library/react-native'
import { refuse, type TestAnswers } from '@wisp/data/testing'
import type { ReactNode } from 'react'
import { createTestLogic, tokenWith } from '../../testing'
import { testCard } from '../testCard'
import { CardChecklistHeadless, type CardChecklistOptions } from './CardChecklistHeadless'
import { useShouldShowCardChecklist } from './shouldShowCardChecklist'

const card = 'GET /v1/cardora/cards/:card'
const account = 'v2RetrieveFinancialAccount'
const money = (value: number, currency = 'usd') => [{ value: { currency, value } }]
/**
 * The id has to equal the financial_account_v2 that fundedCard sets, because the hook ignores an
 * account with any other id.
 */
const accountWith = (available: object[], type = 'storage') => ({
  id: 'fa_1',
  type,
  balance: { available, inbound_pending: [] },
})
const fundedCard = (more: object = {}) => testCard({ financial_account_v2: 'fa_1', ...more })
const frozen = { status: 'inactive' }

const options: CardChecklistOptions = {
  cardCurrency: 'usd',
  liveMode: true,
  onActivate: () => {},
  onAddFunds: () => {},
  onOpenSpendLimits: () => {},
  canSetLimits: true,
  canAddFunds: true,
}

/**
 * The case's answers are spread last, so a case replaces just the requests it names and keeps the
 * defaults for the rest.
 */
async function open(answers: TestAnswers, changes: Partial<CardChecklistOptions> = {}, flags = {}) {
  const logic = createTestLogic({ [card]: fundedCard(), [account]: accountWith(money(0)), ...answers }, flags)
  const props = {
    ...options,
    ...changes,
    cardId: 'ic_1',
    token: tokenWith('Query_v2RetrieveFinancialAccount'),
  }
  const { result } = await logic.run(CardChecklistHeadless, props)
  // A function, so that waitFor reads the latest render on each try. The "!" marks an actionable
  // step that has a callback: the funding step can give "add_funds: actionable!", while the wallet
  // step, which gets none, gives "add_to_wallet: actionable".
  const steps = () =>
    result.current?.status === 'success'
      ? result.current.steps.map((step) => {
          const hasAction = step.status === 'actionable' && Boolean(step.onAction)
          return `${step.id}: ${step.status}${hasAction ? '!' : ''}`
        })
      : result.current?.status
  return { ...logic, steps }
}

/**
 * The ids stand in the order in which the hook builds its steps. An empty or missing status leaves
 * its step out, so all('complete', 'actionable', '', 'actionable!') expects three steps and no
 * add_funds.
 */
const all = (...statuses: string[]) =>
  ['activate', 'add_to_wallet', 'add_funds', 'set_limits'].flatMap((id, index) =>
    statuses[index] ? [`${id}: ${statuses[index]}`] : [],
  )
/**
 * Matters only together with a card that is not active, as an active card completes the step
 * before the requirement is looked at.
 */
const blocked = { cardholder: { id: 'ich_1', name: 'Ada', requirements: { disabled_reason: 'listed' } } }
const noRights = { canAddFunds: false, canSetLimits: false }
const chargeCards = { enable_managed_charge_card: true }

// Two rows look alike but take different paths. With "other money", the 500 eur make the usd
// amount a known 0, so funding stays actionable. With "a refused account", the amount stays
// undefined and funding is blocked.
test.each<[string, TestAnswers, Partial<CardChecklistOptions>, object, string[]]>([
  ['an active card', {}, {}, {}, all('complete', 'actionable', 'actionable!', 'actionable!')],
  [
    'a frozen card',
    { [card]: fundedCard(frozen) },
    {},
    {},
    all('actionable!', 'blocked', 'actionable!', 'actionable!'),
  ],
  [
    'a blocked cardholder',
    { [card]: fundedCard({ ...frozen, ...blocked }) },
    { walletAddState: 'complete' },
    {},
    all('blocked', 'complete', 'actionable!', 'actionable!'),
  ],
  ['no rights', {}, noRights, {}, all('complete', 'actionable')],
  [
    'no rights, but all done',
    {
      [card]: fundedCard({ authorization_controls: { blocked_categories: ['fuel'] } }),
      [account]: accountWith(money(500)),
    },
    noRights,
    {},
    all('complete', 'actionable', 'complete', 'complete'),
  ],
  [
    'other money',
    { [account]: accountWith(money(500, 'eur')) },
    {},
    {},
    all('complete', 'actionable', 'actionable!', 'actionable!'),
  ],
  ['no account', { [card]: testCard() }, {}, {}, all('complete', 'actionable', 'blocked', 'actionable!')],
  [
    'a refused account',
    { [account]: refuse(403, { code: 'forbidden' }) },
    {},
    {},
    all('complete', 'actionable', 'blocked', 'actionable!'),
  ],
  [
    'a line of credit',
    { [account]: accountWith(money(0), 'credit') },
    {},
    chargeCards,
    all('complete', 'actionable', '', 'actionable!'),
  ],
])('the steps with %s', async (_name, answers, changes, flags, expected) => {
  const { steps } = await open(answers, changes, flags)
  await waitFor(() => expect(steps()).toEqual(expected))
})

test.each([
  ['error', { [card]: refuse(404, { code: 'resource_missing' }) }, {}],
  ['error', { [card]: null }, {}],
  ['loading', {}, { walletAddState: 'loading' } as const],
])('the checklist is in the state "%s"', async (status, answers, changes) => {
  const { steps, requests } = await open(answers, changes)
  // "loading" is also the state before any answer, so this wait at least makes sure that a query
  // has gone out before the state is compared.
  await waitFor(() => expect(requests).not.toEqual([]))
  await waitFor(() => expect(steps()).toBe(status))
})

const both = ['Query_v1CardoraAuthorizations', 'Query_v1CardoraDisputes']

// The last row has no authorizations but lacks the right to read disputes. Their count stays
// undefined, and an unknown count hides the checklist just as a used card does.
test.each([
  ['inactive', both, [], true],
  ['canceled', both, [], false],
  ['active', both, [{ id: 'iauth_1' }], false],
  ['active', ['Query_v1CardoraAuthorizations'], [], false],
])('a card that is %s, with the rights %j and %j: shown %s', async (cardStatus, rights, data, isShown) => {
  const logic = createTestLogic({
    'GET /v1/cardora/authorizations': { data },
    'GET /v1/cardora/disputes': { data: [] },
  })
  const token = tokenWith(...rights)
  // Gives the hook the same render prop shape as CardChecklistHeadless, so that logic.run can
  // drive both.
  const Visibility = ({ children }: { children: (isVisible: boolean) => ReactNode }) =>
    children(useShouldShowCardChecklist('ic_1', token, { cardStatus, liveMode: true }))
  const { result } = await logic.run(Visibility, {})
  // Skipped queries send nothing: 0 requests for the canceled card, 1 with one right, 2 with both.
  // Waiting for that number first keeps an expected false from passing before the queries have
  // been sent.
  await waitFor(() => expect(logic.requests).toHaveLength(cardStatus === 'canceled' ? 0 : rights.length))
  await waitFor(() => expect(result.current).toBe(isShown))
})
