/*
 * Makes the toast store available to the hosts through React context. The provider subscribes to
 * the store and passes on its current toast and active host, along with the store's own functions
 * for registering hosts and dismissing toasts.
 */
import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react'
import { type ActiveToast, type ToastIdentity, toastStore } from './toastStore'

export type LumoToastContextValue = {
  activeToast: ActiveToast | undefined
  activeHostId: ToastIdentity | undefined
  registerHost: (id: ToastIdentity) => void
  unregisterHost: (id: ToastIdentity) => void
  dismissToast: (toastId: number) => void
  shouldAnimateToast: (toastId: number, presenterId: ToastIdentity) => boolean
}

const LumoToastContext = createContext<LumoToastContextValue | undefined>(undefined)

/** Mounted in the root layout, around every toast host of the app. */
export function LumoToastProvider({ children }: { children?: ReactNode }) {
  // `getState` must return the same object until something changes, or React would keep rendering.
  // Both functions are passed detached, so they cannot depend on `this`.
  const { activeToast, activeHostId } = useSyncExternalStore(toastStore.subscribe, toastStore.getState)
  const { registerHost, unregisterHost, dismissToast, shouldAnimateToast } = toastStore
  return (
    <LumoToastContext
      value={{ activeToast, activeHostId, registerHost, unregisterHost, dismissToast, shouldAnimateToast }}
    >
      {children}
    </LumoToastContext>
  )
}

/**
 * Undefined outside the provider, which callers have to handle.
 */
export const useOptionalLumoToastContext = () => useContext(LumoToastContext)
