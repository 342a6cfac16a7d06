/*
 * Reports queries whose token is an object without any keys, from an effect so that rendering
 * itself has no side effect.
 */
import type { DocumentNode } from 'graphql'
import { getOperationName } from '@wisp/data/readDocument'
import { useEffect } from 'react'
import { useReports } from '@/observability/useReports'
import type { MaybeToken } from './v2Types'

/**
 * Shared by all callers and kept after they unmount, so a remounted screen does not warn again.
 */
const warned = new Set<string>()

/**
 * `{}` gives true; null and undefined give false, since a missing token is a different case from
 * an empty one.
 */
const isEmptyObjectToken = (token: MaybeToken) => Boolean(token) && Object.keys(token ?? {}).length === 0

/** Warns, once per operation and component, when a query runs with an empty object as its token. */
export function useEmptyTokenWarning(document: DocumentNode, token: MaybeToken, component?: string): void {
  const { warning } = useReports()
  const operationName = getOperationName(document)
  const isEmpty = isEmptyObjectToken(token)
  useEffect(() => {
    const key = `${operationName}:${component ?? ''}`
    if (!isEmpty || warned.has(key)) return
    warned.add(key)
    warning('data-v2 query received an empty object token', {
      project: 'wisp_core',
      tags: { operationName },
      extras: { component, eventName: 'data_v2_query_empty_token' },
    })
  }, [isEmpty, operationName, component, warning])
}
