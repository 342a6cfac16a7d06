/*
 * Tests how lists pad their content, pick a state, load pages and render rows, along with the
 * swiped tabs and the position bridge. The padding helpers and `getListState` are called directly
 * with tables of cases, while components are drawn through `draw` and then given new props with
 * `screen.rerender`. Callbacks are mocks whose recorded calls show what ran and in which order.
 * Module mocks replace two navigation hooks, and fake timers are on during every test.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { BottomTabBarHeightContext } from 'expo-router/js-tabs'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'
import { getListState, type PagedRows } from './list/getListState'
import LumoFlatList from './LumoFlatList'
import { PagedList } from './PagedList'
import { padFlatListContent, padScrollContent, padSectionListContent } from './scroll/contentInsets'
import { useListInset } from './scroll/useListInset'
import { SwipedTabs } from './SwipedTabs'
import { TabPositionBridge } from './TabPositionBridge'

// Lists here have no screen to return to.
jest.mock('@/navigation/useReturn', () => ({ useReturn: () => undefined }))
// A `jest.fn` rather than a plain function, so that a test can replace the 86 for a single call.
jest.mock('@/navigation/tabs/useFloatingTabBarInset', () => ({ useFloatingTabBarInset: jest.fn(() => 86) }))

// Lists keep rendering rows on their own timers.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * `screen.rerender` applies the same wrapper again, so the tests pass it only the bare element.
 */
const draw = (element: ReactElement) => render(element, { wrapper: ThemeProvider })

// After the style come the bottom paddings expected from the scroll, flat list and section list
// helpers for an inset of 86. The scroll helper reads only `paddingBottom`, so `paddingVertical:
// 8` adds nothing there, while the flat list helper falls back to it: 8 + 86 = 94. A percentage is
// not a number and counts as 0.
test.each<[ViewStyle | undefined, number, number, number]>([
  [undefined, 86, 86, 86],
  [{ paddingBottom: 16 }, 102, 102, 86],
  [{ padding: 16 }, 86, 102, 86],
  [{ paddingVertical: 8 }, 86, 94, 86],
  [{ paddingBottom: '10%' }, 86, 86, 86],
])('content with %j stays clear of the tab bar', (style, scroll, flat, section) => {
  // The flat and section list helpers return an array in which the later inset entry wins, so it
  // must be flattened first.
  const bottomOf = (padded: unknown) => StyleSheet.flatten(padded as ViewStyle).paddingBottom
  expect([
    bottomOf(padScrollContent(style, 86)),
    bottomOf(padFlatListContent(style, 86)),
    bottomOf(padSectionListContent(style, 86)),
  ]).toEqual([scroll, flat, section])
  // Without an inset each helper hands back the style it was given, `undefined` included.
  expect([padScrollContent(style, 0), padFlatListContent(style, 0), padSectionListContent(style, 0)]).toEqual(
    [style, style, style],
  )
})

test.each([
  ['the floating tab bar', 86, undefined, 86],
  ["the phone's buttons outside the tabs", 0, undefined, 48],
  ['nothing above a classic tab bar', 0, 80, 0],
])('a list stays clear of %s', (_bar, floatingBar, tabBar, inset) => {
  // Holds for one call only: a second render of the hook would get 86 again.
  jest.mocked(useFloatingTabBarInset).mockReturnValueOnce(floatingBar)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
      <BottomTabBarHeightContext value={tabBar}>{children}</BottomTabBarHeightContext>
    </SafeAreaInsetsContext>
  )
  expect(renderHook(useListInset, { wrapper }).result.current).toBe(inset)
})

const idle = { loading: false, refetching: false, fetchingMore: false }
const error = new Error('No answer')

// Loaded rows stay visible during a refetch, but an error outranks them: `[1]` with an error is
// failed. With no data, no error and nothing loading there is no state at all.
test.each<[Partial<PagedRows<number>>, ReturnType<typeof getListState>]>([
  [{ loading: true }, 'loading'],
  [{ data: [1] }, 'rows'],
  [{ data: [1], loading: true, refetching: true }, 'rows'],
  [{ data: [] }, 'empty'],
  [{ data: [], loading: true, refetching: true }, 'empty'],
  [{ error }, 'failed'],
  [{ data: [1], error }, 'failed'],
  // A retry shows as loading, even when the query does not set `loading`.
  [{ error, loading: true, refetching: true }, 'loading'],
  [{ error, refetching: true }, 'loading'],
  [{ data: [], error, refetching: true }, 'loading'],
  [{}, undefined],
])('a list with %j is in the state: %s', (changes, state) => {
  expect(getListState({ ...idle, ...changes })).toBe(state)
})

test('a failed list can be retried, and each page is fetched once', () => {
  const refetch = jest.fn()
  const fetchMore = jest.fn()
  const list = (state: Partial<PagedRows<{ id: string }>>) => (
    <PagedList
      testID="list"
      list={{ ...idle, refetch, fetchMore, ...state }}
      renderItem={({ item }) => <Text>{item.id}</Text>}
      emptyView={<Text>Empty</Text>}
      failed={{ title: 'Broken' }}
    />
  )
  draw(list({ error }))
  fireEvent.press(screen.getByText('Try again'))
  // One call without arguments: the press event must not reach `refetch` as a parameter.
  expect(refetch.mock.calls).toEqual([[]])

  screen.rerender(list({ data: [{ id: 'a' }] }))
  fireEvent(screen.getByTestId('list'), 'endReached', { distanceFromEnd: 1 })
  screen.rerender(list({ data: [{ id: 'a' }], fetchingMore: true }))
  // With the handler gone, reaching the end again cannot request the same page twice.
  expect(screen.getByTestId('list').props.onEndReached).toBeUndefined()
  expect(fetchMore.mock.calls).toEqual([[]])
})

test('a row re-renders only when its item or extraData changes', () => {
  const renderItem = jest.fn(({ item }: { item: string }) => <Text>{item}</Text>)
  const list = (data: string[], extraData?: string) => (
    <LumoFlatList data={data} extraData={extraData} renderItem={renderItem} keyExtractor={String} />
  )
  draw(list(['a', 'b']))
  screen.rerender(list(['a', 'c']))
  // The second draw adds only `c`, because `a` keeps both its key and its item.
  expect(renderItem.mock.calls.map(([{ item }]) => item)).toEqual(['a', 'b', 'c'])
  screen.rerender(list(['a', 'c'], 'chosen: a'))
  // A new `extraData` renders both rows again: 3 + 2 = 5 calls.
  expect(renderItem).toHaveBeenCalledTimes(5)
})

test('a page is rendered when first shown, and stays mounted', () => {
  const onIndexChange = jest.fn()
  const tabs = (index: number) => (
    <SwipedTabs
      routes={[
        { key: 'all', title: 'All' },
        { key: 'open', title: 'Open' },
      ]}
      index={index}
      onIndexChange={onIndexChange}
      renderScene={({ key }, isFocused) => <Text>{`${key} ${isFocused}`}</Text>}
    />
  )
  draw(tabs(0))
  expect(screen.getByText('all true')).toBeOnTheScreen()
  // A page that was not shown yet is absent, not just unfocused.
  expect(screen.queryByText('open false')).toBeNull()
  fireEvent.press(screen.getByRole('tab', { name: 'Open' }))
  // The press only reports the wanted index; the page changes once the parent passes that index
  // back.
  expect(onIndexChange).toHaveBeenLastCalledWith(1)
  screen.rerender(tabs(1))
  expect(screen.getByText('open true')).toBeOnTheScreen()
  expect(screen.getByText('all false')).toBeOnTheScreen()
})

test('the bridge passes on the position only while the pager is mounted', () => {
  const handlePosition = jest.fn()
  const bridge = (position: string) => (
    <TabPositionBridge position={position} handlePosition={handlePosition} />
  )
  draw(bridge('first'))
  screen.rerender(bridge('second'))
  act(() => screen.unmount())
  // Each position is withdrawn with `null` before the next one is passed on, and the last one on
  // unmount.
  expect(handlePosition.mock.calls).toEqual([['first'], [null], ['second'], [null]])
})
