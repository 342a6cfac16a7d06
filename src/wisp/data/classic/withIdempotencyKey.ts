/*
 * Moves a string `idempotencyKey` from the variables into a request header when the document does
 * not declare it as a variable. Otherwise the variables go back as they came. In both cases the
 * context is a new object, so the caller's own is not modified.
 */
import type { DocumentNode } from '@apollo/client'
import type { OperationContext } from '../operationContext'
import { getOperation } from '../readDocument'

export const IDEMPOTENCY_KEY_HEADER = 'idempotency-key'

/** REST documents declare the key as a variable; gateway operations send it in a header. */
export function withIdempotencyKey<Context extends Pick<OperationContext, 'headers'>>(
  document: DocumentNode,
  variables: Record<string, unknown>,
  context: Context,
): { variables: Record<string, unknown>; context: Context } {
  const { idempotencyKey, ...others } = variables
  const isDeclared = getOperation(document)?.variableDefinitions?.some(
    ({ variable }) => variable.name.value === 'idempotencyKey',
  )
  if (isDeclared || typeof idempotencyKey !== 'string') return { variables, context: { ...context } }
  // Spread order matters: the key replaces an `idempotency-key` entry already in the context.
  const headers = { ...context.headers, [IDEMPOTENCY_KEY_HEADER]: idempotencyKey }
  return { variables: others, context: { ...context, headers } }
}
