/*
 * Checks which environment counts as the current one and which sandboxes are listed. `here` holds
 * a full set of inputs for a live account before any response, and each test spreads its changes
 * over it. `workspace` derives the ids from the name, so 'apple' gets the merchant id 'm_apple',
 * which a test can use as the current merchant.
 */
import { buildEnvironmentCatalog } from './buildEnvironmentCatalog'

const here = {
  accessible: undefined,
  currentMerchantId: 'acct_1',
  currentWorkspaceId: 'wksp_1',
  currentMerchantName: 'Lab',
  currentMerchantIcon: null,
  currentAccountTestModeOnly: false,
  testMode: false,
  liveWorkspaceId: 'wksp_1',
  liveMerchantId: 'acct_1',
}
const workspace = (name: string, more = {}) => ({
  id: `w_${name}`,
  merchant_id: `m_${name}`,
  name,
  icon: null,
  cache_context_key: null,
  is_tillbook_accessible: null,
  is_legacy_testmode_compartment: null,
  ...more,
})

// The last row sets both flags: the check for a test-only account comes before the one for test
// mode, so the result is a sandbox with the account's own name.
test.each([
  [{}, 'live', 'Live Mode'],
  [{ testMode: true }, 'legacy_testmode', 'Test Mode'],
  [{ testMode: true, currentAccountTestModeOnly: true }, 'sandbox', 'Lab'],
])('without a response, %j is the environment %s', (changes, kind, name) => {
  expect(buildEnvironmentCatalog({ ...here, ...changes }).currentEnvironment).toMatchObject({ kind, name })
})

test('sandboxes that cannot be opened are left out, the rest is in order, empty organisations are not listed', () => {
  const catalog = buildEnvironmentCatalog({
    ...here,
    currentMerchantId: 'm_apple',
    accessible: {
      workspaces: [
        workspace('Zoo'),
        workspace('apple'),
        workspace('shut', { is_tillbook_accessible: false }),
        workspace('old', { is_legacy_testmode_compartment: true }),
      ],
      organizations: [{ id: 'o', cache_context_key: null, name: 'Org', workspaces: [] }],
      v1_backing_merchant_legacy_testmode: null,
    },
  })
  // Case is ignored in the order; a plain comparison of character codes would put 'Zoo' before
  // 'apple'.
  expect(catalog.standaloneSandboxes.map(({ name }) => name)).toEqual(['apple', 'Zoo'])
  expect(catalog.organizationSandboxes).toEqual([])
  expect(catalog.currentEnvironment).toMatchObject({ kind: 'sandbox', name: 'apple' })
})

test('null entries in the response are skipped', () => {
  const workspaces = [null, workspace('a')]
  // The cast is needed because the query's types don't allow null entries in these lists.
  const accessible = { workspaces, organizations: [null, { name: 'Org', workspaces }] } as never
  expect(buildEnvironmentCatalog({ ...here, accessible })).toMatchObject({
    standaloneSandboxes: [{ name: 'a' }],
    organizationSandboxes: [{ name: 'Org', targets: [{ name: 'a' }] }],
  })
})
