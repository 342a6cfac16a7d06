/*
 * Calls the store directly to see what a change copies, then renders its hook to see when a
 * selection causes a render. Each test builds its own store, so no state carries over.
 */
import { act, renderHook } from '@testing-library/react-native'
import { createStore } from './createStore'

test('a change replaces what it touches and shares the rest', () => {
  const initial = { view: { sort: 'date' }, rows: [{ id: 1 }, { id: 2 }, { id: 3 }], seen: {} }
  const store = createStore<typeof initial & { note?: string }>(initial)
  // The reversal gives ids 3, 2, 1 and the splice drops 2. Rows have moved by then, so originals
  // are found by copied object, not by index: new row 0 is old row 2.
  store.setValue((state) => {
    state.view.sort = 'amount'
    state.rows.reverse()
    state.rows.splice(1, 1)
    state.note = 'new'
  })

  const next = store.getState()
  expect(next).toEqual({ view: { sort: 'amount' }, rows: [{ id: 3 }, { id: 1 }], seen: {}, note: 'new' })
  expect(next.seen).toBe(initial.seen)
  expect(next.rows[0]).toBe(initial.rows[2])
  expect(initial).toEqual({ view: { sort: 'date' }, rows: [{ id: 1 }, { id: 2 }, { id: 3 }], seen: {} })

  store.setValue((state) => {
    delete state.note
  })
  expect(store.getState()).not.toHaveProperty('note')
  store.reset()
  expect(store.getState()).toBe(initial)
})

test('a screen renders again only when its selection changes', async () => {
  const store = createStore({ charts: ['volume', 'refunds'], isOpen: false })
  let renders = 0
  const sameElements = (left: string[], right: string[]) => left.join() === right.join()
  const { result } = renderHook(() => {
    renders++
    // The filter builds a new array on each run, so only `sameElements` can tell that the
    // selection is unchanged.
    return store.useSelector((state) => state.charts.filter(Boolean), sameElements)
  })
  const [first, rendersBefore] = [result.current, renders]

  await act(async () => store.setValue((state) => void (state.isOpen = true)))
  expect([result.current === first, renders]).toEqual([true, rendersBefore])

  await act(async () => store.setValue((state) => void state.charts.pop()))
  expect(result.current).toEqual(['volume'])
})

test('a selector that builds a new array each time does not cause a render loop', async () => {
  const store = createStore<number | undefined>(undefined)
  // With no `isEqual`, the default `Object.is` finds every new `[state]` different from the one
  // before, even when the state is the same.
  const { result } = renderHook(() => store.useSelector((state) => [state]))
  await act(async () => store.set(0))
  expect(result.current).toEqual([0])
})
