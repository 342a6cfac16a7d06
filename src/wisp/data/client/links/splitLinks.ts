import { ApolloLink, type Observable } from '@apollo/client'
import { createOperation } from '@apollo/client/link/utils'
import { canonicalStringify } from '@apollo/client/utilities'
import { type FieldNode, Kind, OperationTypeNode } from 'graphql'
import { forkJoin, map } from 'rxjs'
import { getOperation, getRootFields } from '../../readDocument'
import { pickRootFields } from './pickRootFields'

/** Routes mutations to `mutationLink` and everything else to `queryLink`. */
export const unstable_createOperationTypeSplitLink = (mutationLink: ApolloLink, queryLink: ApolloLink) =>
  ApolloLink.split(
    ({ operationType }) => operationType === OperationTypeNode.MUTATION,
    mutationLink,
    queryLink,
  )

/**
 * A composed operation may span several accounts: each root field takes its context from a variable whose name ends in
 * `suffix`. Fields with equal contexts are sent together, and the responses are merged.
 */
export function unstable_createVariableValueSplitLink(
  link: ApolloLink,
  suffix: string,
  queries: readonly string[],
): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const groups = [...groupFields(operation, suffix, new Set(queries)).values()]
    if (groups.length < 2) return link.request(operation, forward)
    return requestParts(
      operation,
      forward,
      groups.map((fields) => ({ link, fields })),
    )
  })
}

type Part = { link: ApolloLink; fields: readonly FieldNode[] }

/** Runs the parts of an operation in parallel, each with only its own variables, and merges their responses. */
export function requestParts(
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
  parts: readonly Part[],
): Observable<ApolloLink.Result> {
  const answers = parts.map(({ link, fields }) => {
    const query = pickRootFields(operation.query, fields)
    const wanted = getOperation(query)?.variableDefinitions?.map(({ variable }) => variable.name.value) ?? []
    const variables = Object.fromEntries(wanted.map((name) => [name, operation.variables[name]]))
    const context = { ...operation.getContext() }
    const { client, extensions } = operation
    return link.request(createOperation({ query, variables, context, extensions }, { client }), forward)
  })
  return forkJoin(answers).pipe(map(join))
}

function groupFields({ query, variables }: ApolloLink.Operation, suffix: string, queries: Set<string>) {
  const groups = new Map<string, FieldNode[]>()
  for (const field of getRootFields(query)) {
    const name = contextVariable(field, suffix)
    // Fields without a context, such as __typename, join the first group.
    const key =
      name && queries.has(field.name.value)
        ? canonicalStringify(variables[name])
        : (groups.keys().next().value ?? '')
    groups.set(key, [...(groups.get(key) ?? []), field])
  }
  return groups
}

function contextVariable(field: FieldNode, suffix: string): string | undefined {
  const names = field.arguments?.map(({ value }) => (value.kind === Kind.VARIABLE ? value.name.value : ''))
  return names?.find((name) => name.endsWith(suffix))
}

function join(answers: ApolloLink.Result[]): ApolloLink.Result {
  const parts = answers as { data?: object | null; errors?: readonly object[] }[]
  const data = parts.some((part) => part.data) ? Object.assign({}, ...parts.map((part) => part.data)) : null
  const errors = parts.flatMap((part) => part.errors ?? [])
  return (errors.length > 0 ? { data, errors } : { data }) as ApolloLink.Result
}
