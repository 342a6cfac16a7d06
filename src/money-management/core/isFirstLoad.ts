/** Whether a query is loading with nothing to show yet. A refresh over cached data is not a first load. */
export const isFirstLoad = ({ loading, data }: { loading: boolean; data: unknown }) => loading && !data
