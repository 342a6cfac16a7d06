/*
 * Builds the HTTP link for one route of the gateway, with the route appended to the base path.
 */
import type { ApolloLink } from '@apollo/client'
import { BaseHttpLink } from '@apollo/client/link/http'
import type { FetchFunction } from '@wisp/data'

export type RouteLinkFactory = (basePath: string, fetch: FetchFunction, route: string) => ApolloLink

const isAbsolute = (basePath: string) => /^(https?:)?\/\//.test(basePath)

export const createHttpLink: RouteLinkFactory = (basePath, fetch, route) =>
  new BaseHttpLink({
    fetch: fetch as typeof globalThis.fetch,
    includeUnusedVariables: true,
    // Base `/gw`, route `/cards` and operation `List` give `/gw/cards?name=List`; an absolute
    // base, including one starting with `//`, gets no name.
    uri: ({ operationName }) =>
      isAbsolute(basePath) ? `${basePath}${route}` : `${basePath}${route}?name=${operationName}`,
  })
