import type { ApolloError } from '@wisp/data'
import { isPermissionDeniedError } from '@/transport/tokens/tokenErrors'
import { isFirstLoad } from './isFirstLoad'

type Load = {
  data: Readonly<Record<string, unknown>> | undefined
  loading: boolean
  error?: unknown
  refetch: () => Promise<unknown>
}

/** An empty answer is as useless as none. Read as "no money" or "no fee", it would be wrong. */
const hasFailed = ({ data, error }: Load) => Boolean(error) || Object.values(data ?? {}).includes(null)

/**
 * The state of several queries that a form needs together. Hold the form back while one has failed: a default in place
 * of its data would be sent without a word.
 */
export const combineLoads = (loads: Load[]) => ({
  isLoading: loads.some(isFirstLoad),
  hasFailed: loads.some(hasFailed),
  retry: () => void Promise.allSettled(loads.filter(hasFailed).map(({ refetch }) => refetch())),
})

/** For data that has a default: whoever may never read it would otherwise be held back for good. */
export const withoutDenied = <One extends Load & { error?: ApolloError | undefined }>(loads: One[]): One[] =>
  loads.filter(({ error }) => !isPermissionDeniedError(error))
