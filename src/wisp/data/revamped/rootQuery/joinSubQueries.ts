import {
  type DocumentNode,
  type FieldNode,
  Kind,
  type NameNode,
  OperationTypeNode,
  type VariableDefinitionNode,
  type VariableNode,
  visit,
} from 'graphql'
import { getDirective, getOperation, getRootFields, keyOf } from '../../readDocument'
import { includeVariableOf, withPrefix } from './prefixes'

type Part = { prefix: string; query: DocumentNode }

/**
 * Merges several queries into one. Each part's fields, variables and fragments get its prefix, so that parts cannot
 * collide, and each part has its own @include variable.
 */
export function joinSubQueries(name: string, parts: readonly Part[]): DocumentNode {
  const prefixed = parts.map((part) => ({ ...part, query: addPrefix(part) }))
  const operations = prefixed.map(({ query }) => getOperation(query))
  const fragments = prefixed.flatMap(({ query }) =>
    query.definitions.filter(({ kind }) => kind === Kind.FRAGMENT_DEFINITION),
  )
  // Holds the directive node itself, not a boolean. One private part is enough to make the whole
  // joined query private.
  const isPrivate = operations.map((operation) => getDirective(operation, 'private')).find(Boolean)
  return {
    kind: Kind.DOCUMENT,
    definitions: [
      {
        kind: Kind.OPERATION_DEFINITION,
        operation: OperationTypeNode.QUERY,
        name: nameNode(name),
        directives: isPrivate && [isPrivate],
        variableDefinitions: [
          ...operations.flatMap((operation) => operation?.variableDefinitions ?? []),
          ...parts.map(({ prefix }) => includeDefinition(prefix)),
        ],
        selectionSet: { kind: Kind.SELECTION_SET, selections: prefixed.flatMap(conditionalFields) },
      },
      ...fragments,
    ],
  }
}

function addPrefix({ prefix, query }: Part): DocumentNode {
  const rename = <Node extends { readonly name: NameNode }>(node: Node): Node => ({
    ...node,
    name: nameNode(withPrefix(prefix, node.name.value)),
  })
  // Variable nodes occur in definitions as well as in uses, so both get the same new name. Fields
  // are left alone here, as only root fields need an alias to stay apart.
  return visit(query, { Variable: rename, FragmentSpread: rename, FragmentDefinition: rename })
}

const conditionalFields = ({ prefix, query }: Part): FieldNode[] =>
  getRootFields(query).map((field) => ({
    ...field,
    alias: nameNode(withPrefix(prefix, keyOf(field))),
    directives: [...(field.directives ?? []), includeDirective(prefix)],
  }))

const nameNode = (value: string): NameNode => ({ kind: Kind.NAME, value })

const includeVariable = (prefix: string): VariableNode => ({
  kind: Kind.VARIABLE,
  name: nameNode(includeVariableOf(prefix)),
})

/**
 * Non-null and without a default, so a request must carry true or false for each part, also for
 * those it leaves out.
 */
const includeDefinition = (prefix: string): VariableDefinitionNode => ({
  kind: Kind.VARIABLE_DEFINITION,
  variable: includeVariable(prefix),
  type: {
    kind: Kind.NON_NULL_TYPE,
    type: { kind: Kind.NAMED_TYPE, name: nameNode('Boolean') },
  },
})

const includeDirective = (prefix: string) => ({
  kind: Kind.DIRECTIVE as const,
  name: nameNode('include'),
  arguments: [{ kind: Kind.ARGUMENT as const, name: nameNode('if'), value: includeVariable(prefix) }],
})
