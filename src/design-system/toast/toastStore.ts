export type ToastType = 'success' | 'error' | 'info' | 'neutral'

export type ToastParams = {
  type: ToastType
  text1?: string
  text2?: string
  onPress?: () => void
  /** `persistent` shows a close icon, and the toast stays until it is dismissed. */
  props?: { persistent?: boolean }
  skipEnterAnimation?: boolean
}

export type ActiveToast = { id: number; params: ToastParams }

/** Uniquely identifies a host or a presenter. */
export type ToastIdentity = symbol

type ToastState = { activeToast: ActiveToast | undefined; activeHostId: ToastIdentity | undefined }

export const LUMO_TOAST_VISIBILITY_TIME_MS = 4000

/** Kept outside React: a toast may be raised from anywhere, even before any screen is mounted. */
let state: ToastState = { activeToast: undefined, activeHostId: undefined }
let hosts: readonly ToastIdentity[] = []
let firstPresenter: ToastIdentity | undefined
let hideTimer: ReturnType<typeof setTimeout> | undefined
let nextId = 0
const listeners = new Set<() => void>()

function setState(change: Partial<ToastState>) {
  state = { ...state, ...change }
  for (const listener of listeners) listener()
}

/** The timer starts only once a host is mounted to show the toast. */
function startHideTimer() {
  const { activeToast, activeHostId } = state
  if (!activeToast || !activeHostId || hideTimer || activeToast.params.props?.persistent) return
  hideTimer = setTimeout(() => dismissToast(activeToast.id), LUMO_TOAST_VISIBILITY_TIME_MS)
}

function replaceToast(activeToast: ActiveToast | undefined) {
  clearTimeout(hideTimer)
  hideTimer = undefined
  firstPresenter = undefined
  setState({ activeToast })
  startHideTimer()
}

export function presentToast(params: ToastParams) {
  replaceToast({ id: nextId++, params })
}

export function dismissToast(id: number | undefined = state.activeToast?.id) {
  if (state.activeToast && state.activeToast.id === id) replaceToast(undefined)
}

/** The layer that opened last is on top, so its host renders the toast. */
function setHosts(next: readonly ToastIdentity[]) {
  hosts = next
  setState({ activeHostId: hosts.at(-1) })
  startHideTimer()
}

export const toastStore = {
  getState: () => state,
  subscribe: (listener: () => void) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  registerHost: (id: ToastIdentity) => setHosts([...hosts.filter((host) => host !== id), id]),
  unregisterHost: (id: ToastIdentity) => setHosts(hosts.filter((host) => host !== id)),
  dismissToast: (id: number) => dismissToast(id),
  /** Only a toast's first presenter animates it in, so it does not animate again when it moves to another layer. */
  shouldAnimateToast: (toastId: number, presenterId: ToastIdentity): boolean => {
    if (state.activeToast?.id !== toastId) return false
    firstPresenter ??= presenterId
    return firstPresenter === presenterId
  },
}
