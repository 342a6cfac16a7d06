import { createContext, type PropsWithChildren, type RefObject, useContext, useMemo, useState } from 'react'
import { createStore } from '@/storage/createStore'

/** What requests and dates need to know of the loaded account. */
export type AccountHeaders = { merchantId?: string | null; timezone?: string | null }

type AccountHeadersContextValue = {
  accountHeaders: AccountHeaders
  /** Always the latest, also between a change and the render that follows. */
  accountHeadersRef: RefObject<AccountHeaders>
  setAccountHeaders: (headers: AccountHeaders) => void
  clearAccountHeaders: () => void
}

const none: AccountHeaders = {}

const AccountHeadersContext = createContext<AccountHeadersContextValue>({
  accountHeaders: none,
  accountHeadersRef: { current: none },
  setAccountHeaders: () => undefined,
  clearAccountHeaders: () => undefined,
})

export const useAccountHeaders = () => useContext(AccountHeadersContext)

function createHeaders() {
  const store = createStore(none)
  const accountHeadersRef = {
    get current() {
      return store.getState()
    },
  }
  // Made once: the session's effects and callbacks hang on them.
  return {
    store,
    actions: { accountHeadersRef, setAccountHeaders: store.set, clearAccountHeaders: store.reset },
  }
}

export function AccountHeadersProvider({ children }: PropsWithChildren) {
  // A store, as the session is: React draws a state of its own later, and the first requests of a business that was
  // switched to would name the one that was left.
  const [{ store, actions }] = useState(createHeaders)
  const accountHeaders = store.useSelector((headers) => headers)
  // Changes with the headers only: the data configuration and the session follow it.
  const value = useMemo(() => ({ accountHeaders, ...actions }), [accountHeaders, actions])
  return <AccountHeadersContext value={value}>{children}</AccountHeadersContext>
}
