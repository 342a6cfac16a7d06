import type { ApiError } from '../../operationContext'

/**
 * Per type, the types of its object fields by REST field name; for a union, its members. A list has "[]" after its type,
 * or "[]?" if it can be null, and a record that is never null "!". Numbers and texts are listed too, as "number" and
 * "text" or, if nullable, "number?" and "text?". Of the lists of other scalars, those that are never null are listed, as
 * "[]".
 */
export type TypesTable = Record<string, Record<string, string> | readonly string[]>

/** The response type of each endpoint, by root field. */
export type AnswersTable = { query: Record<string, string>; mutation: Record<string, string> }

/** How to discriminate union members: by the record's `object` field. */
export type KindsTable = Record<string, { object: string; deleted?: boolean }>

/** Overrides for the method or path that a document declares, by root field. */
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

/** The body of an API error response. */
export type ApiFailure = { error?: ApiError }
