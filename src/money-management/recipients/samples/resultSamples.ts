/** What a query hook returns. */
export const mockQueryResponse = (changes?: object) => ({
  called: true,
  networkStatus: 0,
  loading: false,
  variables: undefined,
  data: undefined,
  fetchMore: jest.fn(),
  refetch: jest.fn(),
  startPolling: jest.fn(),
  stopPolling: jest.fn(),
  ...changes,
})

/** What a mutation hook returns. */
export const mockMutationResponse = ({ loading, error }: { loading: boolean; error?: unknown }) =>
  [jest.fn(), { loading, error, called: true, reset: jest.fn() }] as const

/**
 * A single error entry, with the code and status nested under extensions.error and the message at
 * the top level only. The default status is 200, so a test of a failing status has to pass one.
 */
export const mockDataGraphQLError = (
  message = 'An error occurred',
  status = 200,
  code = 'unknown_error',
) => ({
  message,
  locations: [],
  path: [],
  extensions: { actionId: null, traceId: null, error: { code, source: '<unknown>', status } },
})

/**
 * Wraps one entry in graphQLErrors, the shape of a thrown client error rather than of an entry in
 * a response. The message appears twice, on the entry and inside extensions.error, so code reading
 * either place finds the same text. The default status is 500 here.
 */
export const mockGraphQLError = (message = 'An error occurred', status = 500, code = 'unknown_error') => ({
  graphQLErrors: [
    {
      name: '',
      locations: [],
      path: [],
      originalError: undefined,
      positions: undefined,
      source: undefined,
      nodes: undefined,
      extensions: { error: { message, status, code, source: '<unknown>' } },
      message,
    },
  ],
})

/** A refusal of the mutation that changes a recipient's account. */
export const mockGraphQLUserError = (userMessage: string, code: string, invalidParam?: string) => ({
  name: '',
  message: 'Exception while fetching data (/v2UpdateAccount)',
  locations: [{ line: 2, column: 3 }],
  path: ['v2UpdateAccount'],
  extensions: {
    actionId: 'action_sample',
    traceId: 'trace_sample',
    requestUrl: '/v2/accounts/update',
    requestMethod: 'HTTP_METHOD_INVALID',
    traceUrl: 'https://traces.example.com/trace_sample',
    error: { code, user_message: userMessage, message: userMessage, invalid_param: invalidParam },
    classification: 'DataFetchingException',
  },
})
