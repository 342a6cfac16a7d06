import type { DocumentNode, FieldNode } from 'graphql'
import { argumentsOf, getDirective, getRootFields, keyOf } from '../../readDocument'

export type RestCall = {
  field: FieldNode
  /** Under which name the result stands. */
  key: string
  method: string
  runtimePath: string
  expand: string[]
}

/** The REST calls of an operation: one for each root field that is written as one. */
export const readRestCalls = (document: DocumentNode): RestCall[] =>
  getRootFields(document).flatMap((field) => {
    const rest = getDirective(field, 'rest')
    if (!rest) return []
    const { method, runtimePath } = argumentsOf(rest) as { method: string; runtimePath: string }
    return { field, key: keyOf(field), method, runtimePath, expand: readExpand(field) }
  })

/** What a field or fragment asks the server to send whole. */
export function readExpand(node: Parameters<typeof getDirective>[0]): string[] {
  const params = getDirective(node, 'params')
  return params ? ((argumentsOf(params).expand as string[] | undefined) ?? []) : []
}
