/*
 * Checks how a response without a body reads, by running a query and a mutation through a client
 * whose `fetch` comes from the operation's context.
 */
import { createApolloClient } from '../../client/createApolloClient'
import { gql } from '../../documents'
import { testSchema } from '../../testSchema'

const withoutBody = (status: number) => ({ fetch: async () => new Response(null, { status }) })
const client = createApolloClient({ schemas: { gql: testSchema } })

const payoutQuery = gql`
  query PayoutQuery {
    v1PayoutsPayout @rest(method: "GET", runtimePath: "/v1/payouts/po_1") {
      id
    }
  }
`
const notesMutation = gql`
  mutation NotesMutation {
    ajaxNotes @rest(method: "POST", runtimePath: "/ajax/notes") {
      dummyFieldDoNotUse
    }
  }
`

test('a body that is missing means a lost connection, unless none is due', async () => {
  const query = (status: number) => client.query({ query: payoutQuery, context: withoutBody(status) })
  // Status 200 owes this query a body, so the empty text reaches `JSON.parse`, whose error is
  // rethrown as a network error.
  await expect(query(200)).rejects.toMatchObject({ name: 'DataNetworkError' })
  expect(await query(204)).toMatchObject({ data: { v1PayoutsPayout: null } })
  const note = await client.mutate({ mutation: notesMutation, context: withoutBody(200) })
  // This type has no body by contract, so the reader gets an empty object and yields a record
  // instead of null.
  expect(note.data).toMatchObject({ ajaxNotes: { __typename: 'OpenapiEmptyKelmor' } })
})
