import type { DocumentNode } from '@apollo/client'

type PrefetchHook = (options?: never) => unknown

/** What makes up one view of a feature, so that others can reload it after their own changes. */
export type QueryRegistry =
  | { refetch: readonly DocumentNode[]; prefetch: readonly PrefetchHook[] }
  | { topLevelFields: readonly string[] }
