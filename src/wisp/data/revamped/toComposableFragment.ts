import { type ConstArgumentNode, type DocumentNode, Kind, print, type VariableDefinitionNode } from 'graphql'

/** A query as a fragment that a composition can spread: same name, same selection, its variables declared. */
export function toComposableFragment(query: DocumentNode): DocumentNode {
  return { kind: Kind.DOCUMENT, definitions: query.definitions.map(toFragment) }
}

function toFragment(definition: DocumentNode['definitions'][number]): DocumentNode['definitions'][number] {
  // Fragments that the query already contains are kept as they are, so its spreads still resolve.
  if (definition.kind !== Kind.OPERATION_DEFINITION) return definition
  const { name, selectionSet, variableDefinitions = [] } = definition
  // GraphQL allows an anonymous operation, but a fragment without a name could not be spread.
  if (!name) throw new Error('A composable fragment needs a name')
  return {
    kind: Kind.FRAGMENT_DEFINITION,
    name,
    typeCondition: { kind: Kind.NAMED_TYPE, name: { kind: Kind.NAME, value: 'Query' } },
    directives: [
      {
        kind: Kind.DIRECTIVE,
        name: { kind: Kind.NAME, value: 'argumentDefinitions' },
        arguments: variableDefinitions.map(declareVariable),
      },
    ],
    selectionSet,
  }
}

/** `limit: { type: "Int" }` */
const declareVariable = ({ variable, type }: VariableDefinitionNode): ConstArgumentNode => ({
  kind: Kind.ARGUMENT,
  name: variable.name,
  value: {
    kind: Kind.OBJECT,
    fields: [
      {
        kind: Kind.OBJECT_FIELD,
        name: { kind: Kind.NAME, value: 'type' },
        value: { kind: Kind.STRING, value: print(type) },
      },
    ],
  },
})
