import { AppState } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { createStore } from '@/storage/createStore'

export type ScreenTabRoute = { key: string; title: string }

export type ScreenTabState = {
  index: number
  /** The pager's pages, in order. */
  routes: readonly ScreenTabRoute[]
  /** The pager's live position in pages, for a header that follows the finger. */
  pagerPosition: SharedValue<number> | null
  /** When the selected page was entered, in ms. */
  tabEnteredAt: number
}

const clamp = (index: number, length: number) => Math.max(0, Math.min(index, length - 1))

/** Keeps a pager in sync with its tab header, which is rendered outside the pager's screen. */
export function createScreenTabStore({ trackBackground = false } = {}) {
  const store = createStore<ScreenTabState>({
    index: 0,
    routes: [],
    pagerPosition: null,
    tabEnteredAt: Date.now(),
  })
  const { getState, set, useSelector } = store
  let backgroundStartedAt: number | null = null
  let backgroundAccumulatedMs = 0

  const setTabState = (partial: Partial<ScreenTabState>) => set({ ...getState(), ...partial })

  const enterTab = (partial: Partial<ScreenTabState> = {}) => {
    const now = Date.now()
    backgroundAccumulatedMs = 0
    if (backgroundStartedAt !== null) backgroundStartedAt = now
    setTabState({ ...partial, tabEnteredAt: now })
  }

  const setRoutes = (routes: readonly ScreenTabRoute[], index?: number) => {
    const current = getState()
    const isSame = (field: keyof ScreenTabRoute) =>
      routes.length === current.routes.length &&
      routes.every((route, position) => route[field] === current.routes[position]?.[field])
    const kept = isSame('key') ? current.index : 0
    const next = index === undefined ? kept : clamp(index, routes.length)
    // Screens call this whenever their pages might have changed; skip the update so the header does not re-render.
    if (isSame('key') && isSame('title') && next === current.index) return
    enterTab({ index: next, routes })
  }

  const enterBackground = () => {
    backgroundStartedAt ??= Date.now()
  }
  const enterForeground = () => {
    if (backgroundStartedAt === null) return
    backgroundAccumulatedMs += Date.now() - backgroundStartedAt
    backgroundStartedAt = null
  }

  if (trackBackground) {
    AppState.addEventListener('change', (state) => {
      if (state === 'background') enterBackground()
      if (state === 'active') enterForeground()
    })
  }

  return {
    getState,
    useTabState: () => useSelector((state) => state),
    setTabState,
    setRoutes,
    setIndex: (index: number) => enterTab({ index }),
    resetDwell: () => enterTab(),
    setPagerPosition: (pagerPosition: SharedValue<number> | null) => setTabState({ pagerPosition }),
    /** How long the selected page has been viewed, in ms. */
    getEffectiveDwellMs: () => {
      const now = Date.now()
      const inBackground = backgroundStartedAt === null ? 0 : now - backgroundStartedAt
      return now - getState().tabEnteredAt - backgroundAccumulatedMs - inBackground
    },
    enterBackground,
    enterForeground,
  }
}

export type ScreenTabStore = ReturnType<typeof createScreenTabStore>
