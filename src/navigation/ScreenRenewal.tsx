import { type ReactNode, useState } from 'react'
import { QueryGroup, ScreenQueriesContext } from '@wisp/data/classic/screenQueries'
import { useReturn } from './useReturn'

/** Renews the queries of one screen when the user returns to it. */
export function ScreenRenewal({ children }: { children: ReactNode }) {
  const [queries] = useState(() => new QueryGroup())
  useReturn(() => queries.renew())
  return <ScreenQueriesContext value={queries}>{children}</ScreenQueriesContext>
}
