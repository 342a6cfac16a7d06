import type { ApiError } from '../../operationContext'

/**
 * The records that a record holds, by the REST name of the field; for a union, its members. Number fields are listed
 * too, as "number" or, where null is allowed, "number?".
 */
export type TypesTable = Record<string, Record<string, string> | readonly string[]>

/** What each call answers with, by its root field. */
export type AnswersTable = { query: Record<string, string>; mutation: Record<string, string> }

/** How the members of a union are told apart: by the record's field `object`. */
export type KindsTable = Record<string, { object: string; deleted?: boolean }>

/** Calls that go elsewhere than their documents say, by root field. */
export type OperationOverrides = { query: CallOverrides; mutation: CallOverrides }
type CallOverrides = Record<string, { method?: string; runtimePath?: string }>

export type ApiTables = {
  types: TypesTable
  answers: AnswersTable
  kinds: KindsTable
  overrides: OperationOverrides
}

export const isUnion = (type: TypesTable[string] | undefined): type is readonly string[] =>
  Array.isArray(type)

export function getPossibleTypes(types: TypesTable): Record<string, string[]> {
  return Object.fromEntries(
    Object.entries(types).flatMap(([name, type]) => (isUnion(type) ? [[name, [...type]]] : [])),
  )
}

/** What the API says of a failed call. */
export type ApiFailure = { error?: ApiError }
