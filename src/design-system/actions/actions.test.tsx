/*
 * Tests the action bars and the row of chips with the real analytics helpers; the tracker, the new
 * UI switch and the menu are mocked. `mockHeard` receives both the analytics events and the
 * actions' own calls, so its call list proves their order. The menu mock renders nothing and keeps
 * the items it was given, which the tests then inspect or press directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { MenuItem } from '../menu/MenuItem'
import { TestPhone } from '../testing'
import type { ContextualAction } from './ContextualAction'
import { contextualActionAnalytics } from './contextualActionAnalytics'
import { ContextualActionRow2026 } from './ContextualActionRow2026'
import { DetailActionBar2026 } from './DetailActionBar2026'
import { QuickActionBar } from './QuickActionBar'

/**
 * Jest hoists `jest.mock` above these lines and lets its factories refer to outside variables only
 * if their names start with `mock`. They are read when a hook or the menu is called, after they
 * have been set.
 */
const mockHeard = jest.fn()
let mockIsNewUI = true
let mockItems: readonly MenuItem[] = []
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockHeard }) }))
jest.mock('@/session/access/useNewUI', () => ({ useNewUI: () => mockIsNewUI }))
jest.mock('../menu/DSMenu', () => ({
  DSMenu: ({ items }: { items: readonly MenuItem[] }) => {
    mockItems = items
    return null
  },
}))

const context = { screen: 'payment_detail', object_id: 'pay_1' }
const refund: ContextualAction = {
  label: 'Refund',
  onPress: () => mockHeard('refunded'),
  isDestructive: true,
  analyticsAction: contextualActionAnalytics(context, 'Refund'),
}
/**
 * Has no `analyticsAction`, so pressing it adds just ['shared'] to the calls.
 */
const share: ContextualAction = { label: 'Share', onPress: () => mockHeard('shared') }
/**
 * The call expected for a press on Refund, where only `from_overflow` depends on the place of the
 * press.
 */
const clicked = (from_overflow: boolean) => [
  'contextual_actions.action_clicked',
  { contextual_action: 'Refund', ...context, from_overflow },
]

beforeEach(() => {
  // Tests and renders reassign these variables, so each test starts again from the new UI without
  // a menu.
  mockIsNewUI = true
  mockItems = []
  mockHeard.mockClear()
})

test('the first action is the button, tracked just before it runs', () => {
  render(<DetailActionBar2026 actions={[refund]} />, { wrapper: TestPhone })
  fireEvent.press(screen.getByRole('button', { name: 'Refund' }))
  expect(mockHeard.mock.calls).toEqual([clicked(false), ['refunded']])
  // Still the list from `beforeEach`, so no menu was rendered for a single action.
  expect(mockItems).toEqual([])
})

test('all others are in the menu; an untracked action still runs', () => {
  render(<DetailActionBar2026 actions={[share, refund, share]} />, { wrapper: TestPhone })
  // The first share is the button, so the ids start at 1. The second share has no analytics name
  // and gets "untracked" in its place.
  expect(mockItems.map(({ id, destructive }) => [id, destructive])).toEqual([
    ['detail-action-Refund-1', true],
    ['detail-action-untracked-2', undefined],
  ])
  mockItems.forEach(({ onPress }) => onPress())
  // Refund leaves two calls, its event and its own, and share leaves one.
  expect(mockHeard.mock.calls).toEqual([clicked(true), ['refunded'], ['shared']])
})

test.each([
  ['in the 2026 look', true, [refund, share], 2],
  ['never in the classic look', false, [refund, share], 0],
  ['not without actions', true, [], 0],
])('the row of chips is rendered %s', (_, isNewUI, actions, count) => {
  mockIsNewUI = isNewUI
  render(<ContextualActionRow2026 actions={actions} />, { wrapper: TestPhone })
  // `queryAllByTestId` returns an empty list where `getAllByTestId` would throw, so a count of 0
  // can be checked too.
  expect(screen.queryAllByTestId(/^action-chip-contextual-action-/)).toHaveLength(count)
})

test('the more button of a quick bar calls onMorePress, unless it has a menu', () => {
  const onMorePress = jest.fn()
  const { rerender } = render(<QuickActionBar actions={[]} onMorePress={onMorePress} />, {
    wrapper: TestPhone,
  })
  fireEvent.press(screen.getByRole('button', { name: 'More actions' }))
  expect(onMorePress).toHaveBeenCalledTimes(1)

  const items = [{ id: 'edit', title: 'Edit', onPress: jest.fn() }]
  rerender(<QuickActionBar actions={[]} onMorePress={onMorePress} moreMenuItems={items} />)
  expect(mockItems).toBe(items)
  // The mocked menu renders nothing, so finding no button means that the plain one is gone.
  expect(screen.queryByRole('button')).toBeNull()
})
