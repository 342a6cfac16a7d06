import { disableFragmentWarnings, gql as parse, type TypedDocumentNode } from '@apollo/client'
import { type ConstDirectiveNode, type DocumentNode, Kind, type OperationDefinitionNode } from 'graphql'
import { hashText } from './hashText'

export type Document<Data, Variables extends Record<string, unknown>> = TypedDocumentNode<Data, Variables>

// Two features may use the same fragment name. Each document embeds its own fragments, so they never collide.
disableFragmentWarnings()

/** A call of the REST API, written as GraphQL. Its types are generated: `npm run generate`. */
export function gql<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
  text: TemplateStringsArray,
  ...parts: unknown[]
): Document<Data, Variables> {
  return tagged('gql', parse(text, ...parts))
}

/** An operation of the GraphQL gateway. Its types are generated: `npm run generate`. */
export function graphql<Data = unknown, Variables extends Record<string, unknown> = Record<string, unknown>>(
  text: TemplateStringsArray,
  ...parts: unknown[]
): Document<Data, Variables> {
  return tagged('graphql', parse(text, ...parts))
}

// The parser returns the same document for the same text. The tags must too, since documents are used as keys.
const documents = new WeakMap<DocumentNode, DocumentNode>()

/** Records the schema in a directive on the operation, because directives survive the client's copying of documents. */
function tagged(schema: string, document: DocumentNode): DocumentNode {
  const known = documents.get(document)
  if (known) return known
  const hash = hashText(document.loc?.source.body ?? '')
  const result: DocumentNode = {
    ...document,
    definitions: document.definitions.map((definition) =>
      definition.kind === Kind.OPERATION_DEFINITION && !hasTag(definition)
        ? {
            ...definition,
            directives: [...(definition.directives ?? []), directive('tag', schema), directive('hash', hash)],
          }
        : definition,
    ),
  }
  documents.set(document, result)
  return result
}

const hasTag = (operation: OperationDefinitionNode) =>
  operation.directives?.some(({ name }) => name.value === 'tag') ?? false

const directive = (name: string, id: string): ConstDirectiveNode => ({
  kind: Kind.DIRECTIVE,
  name: { kind: Kind.NAME, value: name },
  arguments: [
    { kind: Kind.ARGUMENT, name: { kind: Kind.NAME, value: 'id' }, value: { kind: Kind.STRING, value: id } },
  ],
})
