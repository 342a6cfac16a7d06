import {
  type DirectiveNode,
  type DocumentNode,
  type FieldNode,
  Kind,
  type OperationDefinitionNode,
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

export function getDirective(node: { directives?: readonly DirectiveNode[] } | undefined, name: string) {
  return node?.directives?.find((directive) => directive.name.value === name)
}

/** Written `@private` behind the operation's name: card numbers, tokens and passwords stay out of cache and logs. */
export const isPrivateDocument = (document: DocumentNode) =>
  getDirective(getOperation(document), 'private') !== undefined
