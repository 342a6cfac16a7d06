type Variables = Record<string, unknown>
type Input = Record<string, unknown>

const PAGE = 20

const withInput = (variables: Variables | undefined, added: Input) => ({
  ...variables,
  input: { ...(variables?.input as Input | undefined), ...added },
})

/** The next page begins after the last item's id. */
export const startingAfterPaginator = (variables: Variables | undefined, last: { id: string }) =>
  withInput(variables, { starting_after: last.id, limit: PAGE })

/** The next page begins after the last item's creation timestamp. */
const timestampPaginator = (variables: Variables | undefined, last: { createdTs?: unknown }) =>
  withInput(variables, {
    starting_after_ts: last.createdTs == null ? undefined : String(last.createdTs as number),
    limit: PAGE,
  })

export const offsetPaginator = (variables: Variables | undefined, offset: number, count: number) =>
  withInput(variables, { offset, count })

export const useStartingAfterPaginator = () => startingAfterPaginator
export const useTimestampPaginator = () => timestampPaginator

/** The caller's `input.count`, or the default page size. */
export function pageSize(variables: Variables | undefined): number {
  const { count } = (variables?.input ?? {}) as { count?: unknown }
  return typeof count === 'number' && count !== 0 ? count : PAGE
}
