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

/** The empty text when there is none. */
export const getOperationName = (document: DocumentNode) => getOperation(document)?.name?.value ?? ''

export const getOperationType = (document: DocumentNode) => getOperation(document)?.operation

export function getRootFields(document: DocumentNode): FieldNode[] {
  const selections = getOperation(document)?.selectionSet.selections ?? []
  return selections.filter((selection) => selection.kind === Kind.FIELD)
}

export const keyOf = (field: FieldNode) => (field.alias ?? field.name).value

/** Without its root field an answer tells nothing: a change may or may not have happened. */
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

/** Whether @include and @skip let a field in. */
export const isIncluded = (
  { directives = [] }: { directives?: readonly DirectiveNode[] },
  variables: Record<string, unknown>,
) =>
  directives
    .filter(isCondition)
    .every(
      (directive) => Boolean(argumentsOf(directive, variables).if) === (directive.name.value === 'include'),
    )

/** Written `@private` behind the operation's name: card numbers, tokens and passwords stay out of cache and logs. */
export const isPrivateDocument = (document: DocumentNode) =>
  getDirective(getOperation(document), 'private') !== undefined
