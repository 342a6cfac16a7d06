import { useNavigation } from 'expo-router'
import { type ReactElement, type ReactNode, useState } from 'react'
import { AppState } from 'react-native'
import { QueryGroup, ScreenQueriesContext } from '@wisp/data/classic/screenQueries'
import { useReturn } from './useReturn'

/** Renews the queries of one screen when the user returns to it. */
function ScreenRenewal({ children }: { children: ReactNode }) {
  const navigation = useNavigation()
  const [queries] = useState(
    () => new QueryGroup(() => AppState.currentState === 'active' && navigation.isFocused()),
  )
  useReturn(() => queries.renew())
  return <ScreenQueriesContext value={queries}>{children}</ScreenQueriesContext>
}

/** For a navigator's `screenLayout`. */
export const layOutScreen = ({ children }: { children: ReactElement }) => (
  <ScreenRenewal>{children}</ScreenRenewal>
)
