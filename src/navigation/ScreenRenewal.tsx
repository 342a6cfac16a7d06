import { type ReactElement, type ReactNode, useState } from 'react'
import { QueryGroup, ScreenQueriesContext } from '@wisp/data/classic/screenQueries'
import { useReturn } from './useReturn'

/** Renews the queries of one screen when the user returns to it. */
function ScreenRenewal({ children }: { children: ReactNode }) {
  const [queries] = useState(() => new QueryGroup())
  useReturn(() => queries.renew())
  return <ScreenQueriesContext value={queries}>{children}</ScreenQueriesContext>
}

/** For a navigator's `screenLayout`. */
export const layOutScreen = ({ children }: { children: ReactElement }) => (
  <ScreenRenewal>{children}</ScreenRenewal>
)
