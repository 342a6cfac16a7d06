import {
  type DocumentNode,
  Kind,
  OperationTypeNode,
  type SelectionNode,
  type SelectionSetNode,
} from 'graphql'
import { withoutNulls } from '@/utils/withoutNulls'
import { getOperationType, isCondition, isIncluded, keyOf } from '../../readDocument'
import { type ApiTables, isUnion } from './apiTables'
import { MissingListError, UnionTypenameError } from './linkErrors'
import type { RestCall } from './readRestCalls'
import { fragmentsOf } from './selectedPaths'

type Variables = Record<string, unknown>
type Read = (value: unknown, variables: Variables) => unknown
type Field = { key: string; name: string; read?: Read; isWanted?: (variables: Variables) => boolean }
type Tables = Pick<ApiTables, 'types' | 'kinds'>

/** Response types without a body, which only signal success. */
export const emptyAnswers = new Set(['OpenapiEmptyKelmor', 'OpenapiNull'])

/**
 * A value that breaks its contract becomes NaN. Null would turn into 0 in the first sum or `* 1000`; NaN stays unknown
 * all the way to the formatters.
 */
const readNumber = (value: unknown) => (Number.isFinite(value) ? value : NaN)
const readOptionalNumber = (value: unknown) =>
  value === null || value === undefined ? null : readNumber(value)

const readOptionalText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : null

/** Null would crash the first `toUpperCase`. */
const readText = (value: unknown) => readOptionalText(value) ?? ''

const readList = (value: unknown) => (Array.isArray(value) ? value : [])

/**
 * Returns a function that converts a REST response to the document's shape: it applies aliases and adds the
 * `__typename` that the cache needs. The document is analyzed once here, not per record.
 */
export function createAnswerReader(
  document: DocumentNode,
  call: RestCall,
  type: string,
  tables: Tables,
): Read {
  const fragments = fragmentsOf(document)
  const isMutation = getOperationType(document) === OperationTypeNode.MUTATION
  const sets = call.field.selectionSet ? [call.field.selectionSet] : []
  const read = readerOf(type, sets, true)
  return (answer, variables) => read(emptyAnswers.has(type) ? {} : answer, variables)

  /**
   * Where the contract promises a list or a record and the server sends none, the list is empty and the record's fields
   * are unknown, so that one bad field does not crash the screen. Only a list that the answer itself lacks is an error.
   */
  function fieldReaderOf(type: string, selectionSets: SelectionSetNode[], isOfAnswer: boolean): Read {
    if (type === 'number') return readNumber
    if (type === 'number?') return readOptionalNumber
    if (type === 'text') return readText
    if (type === 'text?') return readOptionalText
    if (type === '[]') return readList
    const name = type.replace(/!$|\[\]\??$/, '')
    const readAny = readerOf(name, selectionSets)
    if (type.endsWith('[]')) {
      return (value, variables) => {
        // A page without its list. As an empty one it would claim that there is nothing.
        if (isOfAnswer && !Array.isArray(value)) throw new MissingListError(name)
        return readAny(readList(value), variables)
      }
    }
    if (type.endsWith('[]?')) {
      return (value, variables) => (Array.isArray(value) ? readAny(value, variables) : null)
    }
    return type.endsWith('!') ? (value, variables) => readAny(value ?? {}, variables) : readAny
  }

  function readerOf(name: string, selectionSets: SelectionSetNode[], isAnswer = false): Read {
    const definition = tables.types[name]
    const readRecord = isUnion(definition)
      ? readMember(name, definition, selectionSets, isAnswer)
      : recordReader(name, selectionSets, isAnswer)
    const readAny: Read = (value, variables) => {
      if (value === null || value === undefined) return null
      if (Array.isArray(value)) {
        return withoutNulls(withoutNulls(value).map((item) => readAny(item, variables)))
      }
      return readRecord(value, variables)
    }
    return readAny
  }

  /**
   * The server may know kinds that this version of the app does not. A query reads such a record as null, so that it
   * costs only itself: lists leave it out. A mutation fails, because its outcome is unknown.
   */
  function readMember(
    union: string,
    members: readonly string[],
    selectionSets: SelectionSetNode[],
    isAnswer: boolean,
  ): Read {
    const readers = new Map(members.map((member) => [member, recordReader(member, selectionSets)]))
    return (value, variables) => {
      const member = chooseMember(members, value, tables.kinds)
      if (!member && (isMutation || isAnswer)) throw new UnionTypenameError(union, value)
      if (!member) return null
      return readers.get(member)?.(value, variables)
    }
  }

  function recordReader(typename: string, selectionSets: SelectionSetNode[], isAnswer = false): Read {
    const fields = fieldsOf(typename, selectionSets, isAnswer)
    const hasId = fields.some(({ name }) => name === 'id')
    return (value, variables) => {
      // An object that was not expanded arrives as its id.
      if (typeof value !== 'object' && hasId) return { __typename: typename, id: value }
      const record = Object(value) as Variables
      const result: Variables = { __typename: typename }
      for (const { key, name, read: readField, isWanted } of fields) {
        if (isWanted && !isWanted(variables)) continue
        if (name === '__typename') result[key] = typename
        else if (readField) result[key] = readField(record[name], variables)
        else result[key] = record[name] ?? null
      }
      return result
    }
  }

  function fieldsOf(typename: string, selectionSets: SelectionSetNode[], isAnswer: boolean): Field[] {
    const gathered = new Map<string, { name: string; sets: SelectionSetNode[]; nodes: SelectionNode[][] }>()
    const gather = (set: SelectionSetNode, around: SelectionNode[]) => {
      for (const node of set.selections) {
        const path = [...around, node]
        if (node.kind === Kind.FIELD) {
          const key = keyOf(node)
          const field = gathered.get(key) ?? { name: node.name.value, sets: [], nodes: [] }
          if (node.selectionSet) field.sets.push(node.selectionSet)
          field.nodes.push(path)
          gathered.set(key, field)
          continue
        }
        const part = node.kind === Kind.FRAGMENT_SPREAD ? fragments.get(node.name.value) : node
        const on = part?.typeCondition?.name.value
        if (part && (!on || on === typename || includes(on, typename))) gather(part.selectionSet, path)
      }
    }
    for (const set of selectionSets) gather(set, [])
    const links = tables.types[typename]
    return [...gathered].map(([key, { name, sets: inner, nodes }]) => {
      const type = links && !isUnion(links) ? links[name] : undefined
      return {
        key,
        name,
        read: type ? fieldReaderOf(type, inner, isAnswer) : undefined,
        isWanted: conditionOf(nodes),
      }
    })
  }

  function includes(union: string, member: string): boolean {
    const members = tables.types[union]
    return isUnion(members) && members.includes(member)
  }
}

function chooseMember(members: readonly string[], value: unknown, kinds: ApiTables['kinds']) {
  const { object, deleted = false } =
    typeof value === 'object' ? (value as { object?: string; deleted?: boolean }) : {}
  const sameState = members.filter((member) => Boolean(kinds[member]?.deleted) === deleted)
  if (typeof value !== 'object') return sameState[0]
  if (object === undefined) return sameState.length === 1 ? sameState[0] : undefined
  const isKind = (kind: string) => (member: string) => kinds[member]?.object === kind
  return sameState.find(isKind(object)) ?? members.find(isKind(object)) ?? members.find(isKind('*'))
}

/** A field under @include or @skip (its own or a fragment's) is selected if any of its occurrences is included. */
function conditionOf(places: SelectionNode[][]): Field['isWanted'] {
  if (places.some((path) => !path.some(({ directives }) => directives?.some(isCondition)))) return undefined
  return (variables) => places.some((path) => path.every((node) => isIncluded(node, variables)))
}
