import { useEffect, useId, useRef } from 'react'
import { createStore } from '@/storage/createStore'

type OldFigures = {
  /** When they were loaded, in milliseconds. */
  loadedAt: number
  isOffline: boolean
}

/** The charts that still show an earlier answer because the latest request has failed, by an id of their own. */
const store = createStore<Record<string, OldFigures>>({})

type Shown = {
  /** The answer to the latest request, once there is one. */
  answer: unknown
  isOld: boolean
  isOffline: boolean
}

/** Lists a chart's figures as old for as long as `isOld` is true. */
export function useReportOldFigures({ answer, isOld, isOffline }: Shown): void {
  const id = useId()
  const loadedAt = useRef(0)
  useEffect(() => {
    if (answer !== undefined) loadedAt.current = Date.now()
  }, [answer])
  useEffect(() => {
    if (!isOld) return undefined
    store.set({ ...store.getState(), [id]: { loadedAt: loadedAt.current, isOffline } })
    return () => {
      const { [id]: _current, ...others } = store.getState()
      store.set(others)
    }
  }, [id, isOld, isOffline])
}

/** The oldest figures on screen; undefined while all are current. */
export const useOldestFigures = (): OldFigures | undefined =>
  store.useSelector((all) =>
    Object.values(all).find(({ loadedAt }, _index, figures) =>
      figures.every((other) => other.loadedAt >= loadedAt),
    ),
  )
