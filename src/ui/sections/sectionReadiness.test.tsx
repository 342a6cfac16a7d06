/*
 * Mounts sections with given statuses under one provider and checks when `RevealWhenReady`
 * uncovers them. Each case is a series of renders: `page` turns a set of statuses into a tree, and
 * rerendering keeps the provider's state, so earlier reports still count.
 */
import { render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { TestPhone } from '@/design-system/testing'
import { createSectionReadiness, RevealWhenReady, type SectionStatus } from './sectionReadiness'

type Id = 'header' | 'timeline'
type Statuses = Partial<Record<Id, SectionStatus>>

const ids = ['header', 'timeline'] as const
const { Provider, useReportStatus, useAllReady } = createSectionReadiness<Id>('PayoutDetail')

function Section({ id, status }: { id: Id; status: SectionStatus }) {
  useReportStatus(id, status)
  return <Text>{id}</Text>
}

/**
 * Asks about both ids even if `statuses` lacks one. The section of a missing id is not rendered,
 * so it reports nothing.
 */
function Content(statuses: Statuses) {
  return (
    <RevealWhenReady isReady={useAllReady(ids)} loadingTestID="overlay">
      {ids.map((id) => statuses[id] && <Section key={id} id={id} status={statuses[id]} />)}
    </RevealWhenReady>
  )
}

const page = (statuses: Statuses) => (
  <Provider>
    <Content {...statuses} />
  </Provider>
)

// A missing timeline gives two outcomes: in the third case it has no entry in the provider's map
// and counts as ready, in the fourth its last "loading" remains there and blocks.
test.each<[string, Statuses[], boolean]>([
  ['stay hidden while one loads', [{ header: 'loading', timeline: 'ready' }], false],
  [
    'show when the last is ready',
    [
      { header: 'ready', timeline: 'loading' },
      { header: 'ready', timeline: 'ready' },
    ],
    true,
  ],
  ['do not wait for one that never reported', [{ header: 'ready' }], true],
  [
    'still wait for one that unmounted while loading',
    [{ header: 'ready', timeline: 'loading' }, { header: 'ready' }],
    false,
  ],
  ['stay shown when one loads again', [{ header: 'ready' }, { header: 'loading' }], true],
])('the sections %s', (_, [first = {}, ...later], isShown) => {
  render(page(first), { wrapper: TestPhone })
  for (const statuses of later) screen.rerender(page(statuses))
  // The children are mounted in either case; the query returns null for them while they have
  // `display: 'none'`.
  expect(screen.queryByText('header') !== null).toBe(isShown)
  expect(screen.queryByTestId('overlay') === null).toBe(isShown)
})

test('outside the provider, reporting does nothing and useAllReady throws', () => {
  // The report context is null here, so the optional call in `useReportStatus` is skipped.
  render(<Section id="header" status="loading" />)
  expect(() => renderHook(() => useAllReady(ids))).toThrow(
    'usePayoutDetailLoadingDispatch must be used within PayoutDetailLoadingProvider',
  )
})
