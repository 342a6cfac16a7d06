import { addTypenameToDocument } from '@apollo/client/utilities'
import type { DocumentNode } from 'graphql'

const known = new WeakMap<DocumentNode, DocumentNode>()

/** The document that also asks for each record's type, by which the cache keeps it. One for each given one. */
export function addTypename(document: DocumentNode): DocumentNode {
  const result = known.get(document) ?? addTypenameToDocument(document)
  known.set(document, result)
  return result
}
