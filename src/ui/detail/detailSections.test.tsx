/*
 * Tests the parts of a detail screen: copying a value, sorted metadata, what a sublist shows in
 * each state of its query, and the refresh hook. The metadata and sublist tests compare the texts
 * on screen as an ordered list, so an extra or misplaced text fails them too.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Text } from 'react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { CardDetails } from './CardDetails'
import { MetadataSection } from './MetadataSection'
import { Sublist, type SublistProps } from './Sublist'
import { useRefetching } from './useRefetching'

jest.mock('@/platform/copyTextToClipboard', () => ({
  __esModule: true,
  default: jest.fn(async () => undefined),
}))

const draw = (element: ReactElement) => render(element, { wrapper: ThemeProvider })

test('a long press on a value copies it once', async () => {
  draw(<CardDetails rows={[{ label: 'ID', value: 'du_1', badge: { label: 'Lost', type: 'negative' } }]} />)
  // The async act lets the promise of the mocked copy settle, and the state updates that follow
  // it, before the calls are checked.
  await act(async () => fireEvent(screen.getByText('du_1'), 'longPress'))
  expect(jest.mocked(copyTextToClipboard).mock.calls).toEqual([['du_1', { sensitive: false }]])
})

// Capital C comes after b here, whereas a plain sort by character code would put it first.
test.each([
  ['nothing without metadata', undefined, []],
  ['nothing for empty metadata', {}, []],
  [
    'its keys in the order of the language',
    { b: 'x', a: 5, C: true },
    ['Metadata', 'a', '5', 'b', 'x', 'C', 'true'],
  ],
])('metadata shows %s', (_, metadata, texts) => {
  draw(<MetadataSection metadata={metadata} />)
  expect(screen.queryAllByText(/./).map(({ props }) => props.children as string)).toEqual(texts)
})

const row = <Text>Ada</Text>
const failed = 'Failed to load data. Please, pull to refresh.'
const none = 'No customers'

// The expected texts leave out the title, which the test puts in front. An empty list thus means
// the title alone, as in the spinner case, where loading outweighs both the error and the row.
test.each<[string, Partial<SublistProps>, string[]]>([
  ['its rows', { children: row }, ['Ada']],
  ['that there are none', {}, [none]],
  ['that there are none, though "View all" stands there', { isEmpty: true, children: row }, ['Ada', none]],
  ['nothing for a list that is not empty', { isEmpty: false }, []],
  ['a spinner alone while it loads', { result: { loading: true, error: true }, children: row }, []],
  [
    'a failure above what it has',
    { result: { loading: false, error: true }, children: row },
    [failed, 'Ada'],
  ],
  ['a failure and not that there are none', { result: { loading: false, error: true } }, [failed]],
])('a sublist shows %s', (_, props, texts) => {
  draw(<Sublist title="Customers" result={{ loading: false }} emptyMessage={none} {...props} />)
  expect(screen.getAllByText(/./).map((text) => text.props.children as string)).toEqual([
    'Customers',
    ...texts,
  ])
})

test('a refresh lasts for as long as its load', () => {
  const refetch = jest.fn()
  const seen: boolean[] = []
  const { result, rerender } = renderHook(
    ({ loading }: { loading: boolean }) => {
      const pair = useRefetching(loading, refetch)
      seen.push(pair[0])
      return pair
    },
    { initialProps: { loading: true } },
  )
  const [, onRefresh] = result.current
  act(onRefresh)
  expect(refetch).toHaveBeenCalledTimes(1)
  expect(result.current).toEqual([true, onRefresh])
  // A render with loading still true must not end the refresh; the change to false does. onRefresh
  // stays the same function throughout because refetch is the same mock in each render.
  rerender({ loading: true })
  expect(result.current[0]).toBe(true)
  rerender({ loading: false })
  expect(result.current).toEqual([false, onRefresh])
  expect(result.current[1]).toBe(onRefresh)
})
