import { addTypenameToDocument } from '@apollo/client/utilities'
import type { DocumentNode } from 'graphql'

const known = new WeakMap<DocumentNode, DocumentNode>()

/** Adds `__typename`, which the cache needs for normalizing, to the selections. Memoized per document. */
export function addTypename(document: DocumentNode): DocumentNode {
  const result = known.get(document) ?? addTypenameToDocument(document)
  known.set(document, result)
  return result
}
