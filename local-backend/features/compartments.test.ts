/*
 * Queries the GraphQL endpoint for the workspace and compartment ids that a person may see.
 * `signIn` creates the person and returns an `ask` bound to their headers, together with the id of
 * their first business. The mode and the wanted workspace travel in the `v2Context` variable.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

async function signIn(as: string) {
  const { headers, businesses } = await addPerson(as)
  // GraphQL errors are part of the returned body, and the HTTP status is not looked at, so a test
  // has to check `errors` or `data` itself.
  const ask = async (query: string, v2Context: object = {}) => {
    const answer = await request('/graphql?name=Test', {
      method: 'POST',
      headers: { ...headers, 'content-type': 'application/json' },
      body: JSON.stringify({ query, variables: { v2Context } }),
    })
    return (await answer.json()) as { data: Record<string, never>; errors?: object[] }
  }
  return { ask, account: businesses[0]?.id ?? '' }
}

const permissions = `query Test($v2Context: ZorvakContextInput!) {
  inlineRetrieveUserPermissions(context: $v2Context) { permissions }
}`
const workspace = `query Test($v2Context: ZorvakContextInput!) {
  v2RetrieveWorkspace(context: $v2Context) { id livemode is_legacy_testmode_compartment }
}`
const testCompartmentOf = (account: string) => `query Test($v2Context: ZorvakContextInput!) {
  v2GetCompartmentByV1AccountGraphQL(
    v1_account_id: "${account}" merchant_to_compartment_mapping_mode: testmode context: $v2Context
  ) { compartment_id }
}`

test('a card holder may read the workspace, but not the test compartment of a stranger', async () => {
  const [cardHolder, stranger] = [await signIn('cardHolder'), await signIn('owner')]
  const { data } = await cardHolder.ask(permissions)
  expect(data['inlineRetrieveUserPermissions']).toMatchObject({
    permissions: expect.arrayContaining(['Query_v2RetrieveWorkspace']),
  })
  // The card holder is no member of the stranger's business, and the answer is the same
  // `not_found` that an unknown account gets.
  expect(await cardHolder.ask(testCompartmentOf(stranger.account))).toMatchObject({
    errors: [{ extensions: { error: { code: 'not_found' } } }],
  })
})

test('the compartment of test mode is a separate one, and can be retrieved by its id', async () => {
  const { ask, account } = await signIn('owner')
  const { data } = await ask(testCompartmentOf(account), { id: '' })
  const { compartment_id: id } = data['v2GetCompartmentByV1AccountGraphQL'] as unknown as {
    compartment_id: string
  }
  // The id learned from the account lookup goes back in as context, so the two queries have to
  // agree on it.
  expect((await ask(workspace, { id, liveMode: 'FORCE_TEST' })).data).toEqual({
    v2RetrieveWorkspace: { id, livemode: false, is_legacy_testmode_compartment: true },
  })
  // With no id in the context the live workspace answers. `stringMatching` looks for the id
  // anywhere in the text, so the live id may not even contain the test one.
  expect((await ask(workspace, { liveMode: 'FORCE_LIVE' })).data).toEqual({
    v2RetrieveWorkspace: {
      id: expect.not.stringMatching(id),
      livemode: true,
      is_legacy_testmode_compartment: false,
    },
  })
})
