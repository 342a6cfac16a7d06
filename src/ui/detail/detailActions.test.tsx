/*
 * Tests the classic action bar, its spacer and the tracking of viewed actions, with analytics, the
 * look and the menu mocked. Analytics events and the actions' own handlers both write to
 * mockHeard, so one list of calls checks their order as well as their content. The mocked menu
 * draws nothing and leaves its props in mockMenu, through which a test opens it and runs its
 * items.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StrictMode } from 'react'
import type { ContextualAction } from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import type { LumoPopoverMenuProps } from '@/design-system/menu/LumoPopoverMenu'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { ActionButton } from './ActionButton'
import { ActionButtonSpacer } from './ActionButtonSpacer'
import { ContextualActionsViewed } from './ContextualActionsViewed'

/**
 * Jest lifts jest.mock above the imports and accepts these outer variables in a factory because
 * their names start with "mock".
 */
const mockHeard = jest.fn()
let mockIsNewUI = false
let mockMenu: LumoPopoverMenuProps | undefined
/**
 * One object serves all renders, so an effect that depends on it does not run again just because
 * the hook was called again.
 */
const mockAnalytics = { track: mockHeard }
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => mockAnalytics }))
jest.mock('@/session/access/useNewUI', () => ({ useNewUI: () => mockIsNewUI }))
jest.mock('@/design-system/menu/LumoPopoverMenu', () => ({
  LumoPopoverMenu: (props: LumoPopoverMenuProps) => {
    mockMenu = props
    return null
  },
}))

const context = { screen: 'dispute_detail', object_id: 'du_1' }
const createAction = (label: string): ContextualAction => ({
  label,
  onPress: () => mockHeard(`${label} runs`),
  analyticsAction: contextualActionAnalytics(context, label),
})
const actions = [createAction('Refund'), createAction('Share')]

beforeEach(() => {
  mockIsNewUI = false
  mockMenu = undefined
  mockHeard.mockClear()
})

test('the first action is the button, the others are in its menu', () => {
  render(<ActionButton actions={actions} />, { wrapper: ThemeProvider })
  fireEvent.press(screen.getByRole('button', { name: 'Refund' }))
  mockMenu?.onOpenChange?.(true)
  // Closing adds no event: the two changes of the menu give a single overflow_clicked below.
  mockMenu?.onOpenChange?.(false)
  mockMenu?.items.forEach(({ onPress }) => onPress())
  expect(mockHeard.mock.calls).toEqual([
    ['contextual_actions.action_clicked', { contextual_action: 'Refund', ...context, from_overflow: false }],
    ['Refund runs'],
    ['contextual_actions.overflow_clicked', context],
    ['contextual_actions.action_clicked', { contextual_action: 'Share', ...context, from_overflow: true }],
    ['Share runs'],
  ])
})

test.each([
  ['a bar without a menu for one action', false, actions.slice(0, 1), 1],
  ['no bar without actions', false, undefined, 0],
  ['no bar in the 2026 look', true, actions, 0],
])('%s', (_, isNewUI, offered, bars) => {
  mockIsNewUI = isNewUI
  render(
    <>
      <ActionButtonSpacer />
      <ActionButton actions={offered} />
    </>,
    { wrapper: ThemeProvider },
  )
  expect(screen.queryAllByTestId('action-button-bar')).toHaveLength(bars)
  // The spacer follows the look and not the actions: without actions there are 0 bars but still 1
  // spacer.
  expect(screen.queryAllByTestId('action-button-spacer')).toHaveLength(isNewUI ? 0 : 1)
  expect(mockMenu).toBeUndefined()
})

test('the actions of a screen are tracked as viewed once per object, when the condition is true', () => {
  const draw = (condition: boolean, object_id = 'du_1') => (
    <StrictMode>
      <ContextualActionsViewed
        condition={condition}
        context={{ ...context, object_id }}
        actions={[...actions]}
      />
    </StrictMode>
  )
  const { rerender } = render(draw(false))
  expect(mockHeard).not.toHaveBeenCalled()
  // Five renders give two events. The first has a false condition, the second draw(true) repeats
  // du_1 with new but equal objects, and the last returns to du_1, which was reported before du_2.
  for (const element of [draw(true), draw(true), draw(true, 'du_2'), draw(true)]) rerender(element)
  const reported = { screen: 'dispute_detail', actions: ['Refund', 'Share'] }
  expect(mockHeard.mock.calls).toEqual([
    ['contextual_actions.viewed', { ...reported, object_id: 'du_1' }],
    ['contextual_actions.viewed', { ...reported, object_id: 'du_2' }],
  ])
})
