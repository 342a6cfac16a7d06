/*
 * Tests three hooks: steps that report their transitions, a holder of the latest value, and a
 * debounced search. The search tests run on fake timers and answer each request by hand, so they
 * control both the pause between keystrokes and the order of responses.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useLatest } from '@/utils/useLatest'
import { useSearchWithDebounce } from './useSearchWithDebounce'
import { useStep } from './useStep'

test('several steps in one handler apply in order, and going to the current step does nothing', () => {
  const onTransition = jest.fn()
  let renders = 0
  const { result } = renderHook(() => {
    renders++
    return useStep({ initialStep: 'CONFIRM', onTransition })
  })
  const first = result.current
  act(() => first.goTo('CONFIRM'))
  // Neither a second render nor a new result object: the step was already current.
  expect([renders, result.current]).toEqual([1, first])
  // All three calls go through the first render's goTo, so it must know the step that the call
  // before it set. The second SAVE is dropped, and SUCCESS starts from SAVE, not CONFIRM.
  act(() => {
    first.goTo('SAVE')
    first.goTo('SAVE')
    first.goTo('SUCCESS')
  })
  expect(onTransition.mock.calls).toEqual([
    ['CONFIRM', 'SAVE'],
    ['SAVE', 'SUCCESS'],
  ])
  expect(result.current).toEqual({ currentStep: 'SUCCESS', goTo: first.goTo })
})

test('a callback made once reads the latest value', () => {
  const { result, rerender } = renderHook(useLatest, { initialProps: 1 })
  const read = () => holder.current
  // Taken from the first render and never reassigned, so `read` sees 3 only if the hook updates
  // this same object.
  const holder = result.current
  rerender(2)
  rerender(3)
  expect([read(), result.current]).toEqual([3, holder])
})

describe('searching', () => {
  type Answer = { resolve: (results: string[]) => void; reject: (error: Error) => void }
  let answers: Record<string, Answer>
  const executeSearch = jest.fn(
    (query: string) =>
      new Promise<string[]>((resolve, reject) => {
        // Leaves the request open under its query until a test answers it. Searching the same
        // query again would replace the entry.
        answers[query] = { resolve, reject }
      }),
  )
  beforeEach(() => {
    jest.useFakeTimers()
    // Forgets earlier calls but keeps the implementation, which mockReset would remove.
    executeSearch.mockClear()
    answers = {}
  })
  afterEach(() => jest.useRealTimers())

  function start() {
    // A new function on each render, as from a caller that does not memoize it.
    const { result, unmount } = renderHook(() =>
      useSearchWithDebounce({
        executeSearch: (query) => executeSearch(query),
        debounceMs: 300,
        minChars: 3,
      }),
    )
    const type = (text: string) => act(() => result.current.onSearch(text))
    const pause = (ms = 300) => act(() => jest.advanceTimersByTime(ms))
    // The async act lets the promise's handlers run before the test goes on. A query that was
    // never searched has no entry, and answering it does nothing.
    const answer = (query: string, results: string[] | Error) =>
      act(async () => {
        if (results instanceof Error) answers[query]?.reject(results)
        else answers[query]?.resolve(results)
      })
    return { result, unmount, type, pause, answer }
  }

  test('one search runs for each pause, and none for a short text', () => {
    const { result, type, pause } = start()
    type('ad')
    pause(1000)
    expect(result.current).toMatchObject({ query: 'ad', results: null, isLoading: false })
    for (const text of ['ada', 'ada ', 'ada m']) type(text)
    // One millisecond short of the pause, counted from the last text. Loading is already reported
    // while the timer runs.
    pause(299)
    expect(executeSearch).not.toHaveBeenCalled()
    expect(result.current.isLoading).toBe(true)
    pause(1)
    // The same text again must not start a second search, even after a long pause.
    type('ada m')
    pause(1000)
    expect(executeSearch.mock.calls).toEqual([['ada m']])
  })

  test('a late response to an earlier query is dropped; results stay visible until the next ones arrive', async () => {
    const { result, type, pause, answer } = start()
    type('ada')
    pause()
    type('bob')
    // 'bob' is typed but its 300 ms have not passed, so no newer request exists yet. The new text
    // alone must make the answer for 'ada' stale.
    await answer('ada', ['Ada'])
    expect(result.current).toMatchObject({ results: null, isLoading: true })
    pause()
    await answer('bob', ['Bob'])
    expect(result.current).toMatchObject({ results: ['Bob'], isLoading: false, isShowingResults: true })
    type('bobby')
    expect(result.current).toMatchObject({ results: ['Bob'], isLoading: true })
  })

  test('clearing the field shows no results, not even from a request in flight', async () => {
    const { result, type, pause, answer } = start()
    type('ada')
    pause()
    await answer('ada', ['Ada'])
    type('adam')
    // Sends the request for 'adam', so that clearing the field meets one in flight and not just a
    // waiting timer.
    pause()
    type('')
    await answer('adam', ['Adam'])
    expect(result.current).toMatchObject({ results: null, isShowingResults: false, isLoading: false })
  })

  test('an error is reported until the query changes', async () => {
    const { result, type, pause, answer } = start()
    type('ada')
    pause()
    await answer('ada', new Error('offline'))
    expect(result.current).toMatchObject({ error: new Error('offline'), results: null, isLoading: false })
    type('adam')
    // Checked without a pause: typing removes the error, before the next search starts.
    expect(result.current.error).toBeUndefined()
  })
})
