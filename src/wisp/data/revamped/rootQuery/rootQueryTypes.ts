import type { DocumentNode } from '@apollo/client'
import type { ObservableFragment } from '../client/ObservableFragment'
import type { ErrorCodes } from '../operationErrors'

type Variables = Record<string, unknown>

/** One part of a root query: a composable fragment with its variables. */
export type SubQueryGroup = {
  /** Stands before the names of the part's fields and variables. */
  prefix: string
  /** The part as a query of its own, under which its answer is kept. */
  subQuery: DocumentNode
  variables: Variables
  /** What the readers of the part share at the moment: a reset replaces it. */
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
