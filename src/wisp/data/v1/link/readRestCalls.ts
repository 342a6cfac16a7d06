import type { DocumentNode, FieldNode } from 'graphql'
import { argumentsOf, getDirective, getRootFields, keyOf } from '../../readDocument'

export type RestCall = {
  field: FieldNode
  /** The result's key in the response data: the field's alias or name. */
  key: string
  method: string
  runtimePath: string
  expand: string[]
}

/** The REST calls of an operation: one per root field with a @rest directive. */
export const readRestCalls = (document: DocumentNode): RestCall[] =>
  getRootFields(document).flatMap((field) => {
    const rest = getDirective(field, 'rest')
    if (!rest) return []
    const { method, runtimePath } = argumentsOf(rest) as { method: string; runtimePath: string }
    return { field, key: keyOf(field), method, runtimePath, expand: readExpand(field) }
  })

/** The paths that a field or fragment expands with @params. */
export function readExpand(node: Parameters<typeof getDirective>[0]): string[] {
  const params = getDirective(node, 'params')
  return params ? ((argumentsOf(params).expand as string[] | undefined) ?? []) : []
}
