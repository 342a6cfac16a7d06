import { ApolloLink } from '@apollo/client'
import { type DocumentNode, Kind, type OperationDefinitionNode, type StringValueNode } from 'graphql'
import { getOperationContext, type OperationContext } from '../../operationContext'
import { getDirective, getOperation } from '../../readDocument'

const ours = new Set(['tag', 'hash', 'private'])

type Read = { context: OperationContext; document: DocumentNode }

// The client reuses one document object per operation, so each is inspected only once.
const known = new WeakMap<DocumentNode, Read>()

/** Moves the client-only directives (@tag, @hash, @private) from the document into the context. */
export function createDirectivesToContextLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const read = known.get(operation.query) ?? readDirectives(operation.query)
    known.set(operation.query, read)
    // A restarted operation arrives with the directives already stripped.
    known.set(read.document, read)
    operation.setContext(read.context)
    if (read.context.isPrivate) {
      // The HTTP log only sees the request, so pass the flag in the fetch options.
      operation.setContext({
        fetchOptions: { ...getOperationContext(operation).fetchOptions, isPrivate: true },
      })
    }
    operation.query = read.document
    return forward(operation)
  })
}

function readDirectives(document: DocumentNode): Read {
  const operation = getOperation(document)
  const context: OperationContext = {
    queryTag: idOf(operation, 'tag'),
    operationHash: idOf(operation, 'hash'),
    isPrivate: getDirective(operation, 'private') !== undefined,
  }
  const definitions = document.definitions.map((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? { ...definition, directives: definition.directives?.filter(({ name }) => !ours.has(name.value)) }
      : definition,
  )
  return { context, document: { ...document, definitions } }
}

function idOf(operation: OperationDefinitionNode | undefined, name: string): string | undefined {
  const id = getDirective(operation, name)?.arguments?.find((argument) => argument.name.value === 'id')
  return (id?.value as StringValueNode | undefined)?.value
}
