import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  useContext,
  useMemo,
  useRef,
  useState,
} from 'react'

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

export function AccountHeadersProvider({ children }: PropsWithChildren) {
  const [accountHeaders, setState] = useState(none)
  const accountHeadersRef = useRef(none)
  // Made once: the session's effects and callbacks hang on them.
  const [actions] = useState(() => {
    const setAccountHeaders = (headers: AccountHeaders) => {
      // First, so that a request that starts before the next render names the new account.
      accountHeadersRef.current = headers
      setState(headers)
    }
    return { setAccountHeaders, clearAccountHeaders: () => setAccountHeaders(none) }
  })
  // Changes with the headers only: the data configuration and the session follow it.
  const value = useMemo(
    () => ({ accountHeaders, accountHeadersRef, ...actions }),
    [accountHeaders, accountHeadersRef, actions],
  )
  return <AccountHeadersContext value={value}>{children}</AccountHeadersContext>
}
