/*
 * Wraps the children in the configuration context and the kill switches, and adds the Apollo
 * client layers only if `graphql` is configured. The fetch function is wrapped once to add
 * language headers, and that same wrapper reaches both the hooks' context and the revamp layer.
 * The user listener sits beside the children, so mounting it does not affect their state.
 */
import { ApolloProvider } from '@apollo/client/react'
import { type ReactNode, useMemo } from 'react'
import { Headers } from '../Headers'
import { KillSwitchProvider } from '../killSwitch/KillSwitchProvider'
import type { FetchFunction } from '../FetchFunction'
import { DataRevampLayer } from '../revamped/DataRevampLayer'
import { addLanguageHeaders } from './addLanguageHeaders'
import { createApolloClient } from './createApolloClient'
import type { DataConfig } from './DataConfig'
import { OnChangeLoggedUser } from './OnChangeLoggedUser'
import { DataConfigContext } from './useDataConfig'

export type DataProviderProps = { config: DataConfig; children?: ReactNode }

/** The root of all server access: builds the client from the app's configuration. */
export function DataProvider({ config, children }: DataProviderProps) {
  const { graphql, locale, onChangeLoggedUser } = config
  // Identity matters: a new client loses in-flight requests, and a new fetch restarts mounted queries.
  const client = useMemo(() => graphql && createApolloClient(graphql), [graphql])
  const fetch = useMemo(() => config.fetch && withLanguage(config.fetch, locale), [config.fetch, locale])
  // Keeps the context value stable while `config` is the same object. An app that builds its
  // configuration inline on every render makes all consumers of this context render again.
  const provided = useMemo(() => ({ ...config, fetch }), [config, fetch])
  return (
    <DataConfigContext value={provided}>
      <KillSwitchProvider>
        {client ? (
          <>
            <ApolloProvider client={client}>
              <DataRevampLayer config={config.unstable_wisp_data_revamp} fetchFromOldProvider={fetch}>
                {children}
              </DataRevampLayer>
            </ApolloProvider>
            {onChangeLoggedUser && <OnChangeLoggedUser onChangeLoggedUser={onChangeLoggedUser} />}
          </>
        ) : (
          children
        )}
      </KillSwitchProvider>
    </DataConfigContext>
  )
}

const withLanguage =
  (fetch: FetchFunction, locale: string | undefined): FetchFunction =>
  (input, init, extra) => {
    const headers = new Headers(init?.headers)
    // Without a locale neither language header is added, not even the one that depends on the
    // browser alone.
    if (locale) addLanguageHeaders(headers, locale)
    return fetch(input, { ...init, headers: headers.getFetchHeaders() }, extra)
  }
