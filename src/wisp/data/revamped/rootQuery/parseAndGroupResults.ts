/*
 * Undoes the prefixing of joinSubQueries on a response, so that each part gets its data and errors
 * under its own field names. The value of a___user goes to part a as user. A part found in neither
 * the data nor the error paths is absent from the result.
 */
import type { GraphQlErrorRecord } from '../../operationContext'
import type { Answer } from '../client/StoredResult'
import { noErrors } from '../operationErrors'
import { extractFieldNameFromAlias, extractPrefixFromVariableName } from './prefixes'

type GroupedResult = { prefix: string } & Answer

/** Splits a root query's response by part, in order of appearance. */
export function parseAndGroupResults({ data, errors }: Answer): GroupedResult[] {
  const fields = new Map<string, Record<string, unknown> | null>()
  const refusals = new Map<string, GraphQlErrorRecord[]>()
  for (const [alias, value] of Object.entries(data ?? {})) {
    const prefix = extractPrefixFromVariableName(alias)
    fields.set(prefix, { ...fields.get(prefix), [extractFieldNameFromAlias(alias)]: value as unknown })
  }
  for (const error of errors?.graphQlErrors ?? []) {
    const [alias, ...rest] = error.path ?? []
    // An error whose path does not start with a field belongs to no single part and is left out.
    if (typeof alias !== 'string') continue
    const prefix = extractPrefixFromVariableName(alias)
    // A part known only from its errors has null data.
    if (!fields.has(prefix)) fields.set(prefix, null)
    const own = { ...error, path: [extractFieldNameFromAlias(alias), ...rest] }
    refusals.set(prefix, [...(refusals.get(prefix) ?? []), own])
  }
  return [...fields].map(([prefix, part]) => {
    const graphQlErrors = refusals.get(prefix)
    return { prefix, data: part, errors: graphQlErrors ? { ...noErrors, graphQlErrors } : null }
  })
}
