import { type DocumentNode, Kind, type OperationDefinitionNode, type SelectionNode } from 'graphql'
import { V2RouteTable } from './V2RouteTable'

/** Root fields that take the default route whatever the table says. */
export const routeToFarrow = new Set<string>()

/** What to append to the gateway's base path for a root field; nothing for the default route. */
export function computeRouteForOperation(fieldName: string, operationType: 'query' | 'mutation'): string {
  if (routeToFarrow.has(fieldName)) return ''
  return V2RouteTable[operationType][fieldName] ?? ''
}

export type RoutePart = { route: string; query: DocumentNode }

/** One document for each backend route, in the order in which the routes first appear. */
export function splitOperationByRoute(document: DocumentNode): RoutePart[] {
  const operation = document.definitions.find((definition) => definition.kind === Kind.OPERATION_DEFINITION)
  if (!operation) throw new Error('Could not detect any GraphQL operation (query or mutation)')

  const fragments = document.definitions.filter(({ kind }) => kind !== Kind.OPERATION_DEFINITION)
  return [...groupByRoute(operation)].map(([route, selections]) => ({
    route,
    query: {
      ...document,
      definitions: [...fragments, { ...operation, selectionSet: { ...operation.selectionSet, selections } }],
    },
  }))
}

function groupByRoute({ operation, selectionSet }: OperationDefinitionNode): Map<string, SelectionNode[]> {
  const type = operation === 'mutation' ? 'mutation' : 'query'
  const groups = new Map<string, SelectionNode[]>()
  for (const selection of selectionSet.selections) {
    const route = selection.kind === Kind.FIELD ? computeRouteForOperation(selection.name.value, type) : ''
    groups.set(route, [...(groups.get(route) ?? []), selection])
  }
  return groups
}
