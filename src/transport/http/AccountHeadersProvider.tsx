import { createContext, type PropsWithChildren, type RefObject, useContext, useMemo, useState } from 'react'
import { createStore } from '@/storage/createStore'

/** The fields of the loaded account that requests and date formatting need. */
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
  // Created once: the session's effects and callbacks depend on their identity.
  return {
    store,
    actions: { accountHeadersRef, setAccountHeaders: store.set, clearAccountHeaders: store.reset },
  }
}

export function AccountHeadersProvider({ children }: PropsWithChildren) {
  // A store, like the session. React state would update later, so the first requests after an account switch would
  // still carry the previous account.
  const [{ store, actions }] = useState(createHeaders)
  const accountHeaders = store.useSelector((headers) => headers)
  // Changes only with the headers: the data config and the session depend on it.
  const value = useMemo(() => ({ accountHeaders, ...actions }), [accountHeaders, actions])
  return <AccountHeadersContext value={value}>{children}</AccountHeadersContext>
}
