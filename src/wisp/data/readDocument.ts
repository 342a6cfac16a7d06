import {
  type DirectiveNode,
  type DocumentNode,
  type FieldNode,
  Kind,
  type OperationDefinitionNode,
  type ValueNode,
  valueFromASTUntyped,
} from 'graphql'

export function getOperation(document: DocumentNode): OperationDefinitionNode | undefined {
  return document.definitions.find((definition) => definition.kind === Kind.OPERATION_DEFINITION)
}

/** Returns an empty string if the operation has no name. */
export const getOperationName = (document: DocumentNode) => getOperation(document)?.name?.value ?? ''

export const getOperationType = (document: DocumentNode) => getOperation(document)?.operation

export function getRootFields(document: DocumentNode): FieldNode[] {
  const selections = getOperation(document)?.selectionSet.selections ?? []
  return selections.filter((selection) => selection.kind === Kind.FIELD)
}

export const keyOf = (field: FieldNode) => (field.alias ?? field.name).value

/** Whether any root field is non-null. If none is, it is unknown whether a mutation took effect. */
export const hasAnswer = (document: DocumentNode, data: object) =>
  getRootFields(document).some((field) => (data as Record<string, unknown>)[keyOf(field)] != null)

export function getDirective(node: { directives?: readonly DirectiveNode[] } | undefined, name: string) {
  return node?.directives?.find((directive) => directive.name.value === name)
}

type WithArguments = { arguments?: readonly { name: { value: string }; value: ValueNode }[] }

export const argumentsOf = (node: WithArguments, variables?: Record<string, unknown>) =>
  Object.fromEntries(
    (node.arguments ?? []).map(({ name, value }) => [
      name.value,
      value.kind === Kind.VARIABLE ? variables?.[value.name.value] : valueFromASTUntyped(value, variables),
    ]),
  )

export const isCondition = ({ name }: DirectiveNode) => name.value === 'include' || name.value === 'skip'

/** Whether a field is included, given its @include and @skip directives. */
export const isIncluded = (
  { directives = [] }: { directives?: readonly DirectiveNode[] },
  variables: Record<string, unknown>,
) =>
  directives
    .filter(isCondition)
    .every(
      (directive) => Boolean(argumentsOf(directive, variables).if) === (directive.name.value === 'include'),
    )

/** Whether the operation is marked `@private`, which keeps card numbers, tokens and passwords out of cache and logs. */
export const isPrivateDocument = (document: DocumentNode) =>
  getDirective(getOperation(document), 'private') !== undefined
