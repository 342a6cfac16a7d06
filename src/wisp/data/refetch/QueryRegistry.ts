import type { DocumentNode } from '@apollo/client'

type PrefetchHook = (options?: never) => unknown

/** The queries behind one view of a feature, so that other features can refetch them after a mutation. */
export type QueryRegistry =
  | { refetch: readonly DocumentNode[]; prefetch: readonly PrefetchHook[] }
  | { topLevelFields: readonly string[] }
