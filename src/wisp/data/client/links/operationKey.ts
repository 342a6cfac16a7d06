import type { ApolloLink } from '@apollo/client'
import { canonicalStringify } from '@apollo/client/utilities'
import type { DocumentNode } from 'graphql'
import type { DataResets } from '../dataResets'

const numbers = new WeakMap<DocumentNode, number>()
let count = 0

/** A unique number per document, for use in cache keys. */
export function numberOf(document: DocumentNode): number {
  const number = numbers.get(document) ?? count++
  numbers.set(document, number)
  return number
}

/** Equal for the same document and variables, unless the caches were reset in between. */
export const getOperationKey = (
  { query, variables }: Pick<ApolloLink.Operation, 'query' | 'variables'>,
  { epoch }: DataResets,
) => `${epoch}:${numberOf(query)}:${canonicalStringify(variables)}`
