import type { DocumentNode } from '@apollo/client'
import type { ObservableFragment } from '../client/ObservableFragment'
import type { ErrorCodes } from '../operationErrors'

type Variables = Record<string, unknown>

/** One part of a root query: a composable fragment with its variables. */
export type SubQueryGroup = {
  /** Prepended to the names of the part's fields and variables. */
  prefix: string
  /** The part as a standalone query, under which its result is cached. */
  subQuery: DocumentNode
  variables: Variables
  /** The observable shared by the part's readers. A getter, because a reset replaces it. */
  readonly observableFragment: ObservableFragment
}

/** What a composition is made of, and with which variables it runs. */
export type RootQueryOptions = {
  variables: Variables
  expectedErrors: ErrorCodes
  parts: readonly { prefix: string; query: DocumentNode; variables: Variables }[]
}

export type RootQueryParams = {
  compositionKey: string
  variables: Variables
  dedupedSubQueryGroups: readonly SubQueryGroup[]
}
