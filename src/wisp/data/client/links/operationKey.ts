import type { ApolloLink } from '@apollo/client'
import { canonicalStringify } from '@apollo/client/utilities'
import type { DocumentNode } from 'graphql'
import type { DataResets } from '../dataResets'

const numbers = new WeakMap<DocumentNode, number>()
let count = 0

/** Tells documents apart in keys. */
export function numberOf(document: DocumentNode): number {
  const number = numbers.get(document) ?? count++
  numbers.set(document, number)
  return number
}

/** Equal for the same document and variables, as long as nothing was emptied in between. */
export const getOperationKey = ({ query, variables }: ApolloLink.Operation, { epoch }: DataResets) =>
  `${epoch}:${numberOf(query)}:${canonicalStringify(variables)}`
