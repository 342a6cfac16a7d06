import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { v2TopLevelFields } from '@contracts/v2Tables.generated'
import { V2_USER_BASIC_PERMISSIONS } from '../V2_USER_BASIC_PERMISSIONS'
import { grantedV1Permissions } from './grantedV1Permissions'
import { rawPermissions } from './rawPermissions'

const src = join(__dirname, '../../..')

/** Every permission mentioned in the source, with the module that mentions it. */
function namedPermissions(): [permission: string, module: string][] {
  return readdirSync(src, { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(?!wisp\b).*\.tsx?$/.test(file) && !/\.(test|types)\.tsx?$/.test(file))
    .flatMap((file) => {
      const names = readFileSync(join(src, file), 'utf8').match(/\b(Query|Mutation)_(v1|v2|ajax)\w+/g)
      return [...new Set(names)].map((name): [string, string] => [name, file])
    })
}

/** A recipient's token names them, but the app calls neither, so that the gateway's contract leaves them out. */
const notCalledByTheApp = ['Mutation_v2CreatePayoutMethod', 'Query_v2RetrievePayoutMethodsBankAccountSpec']

it('every permission that a screen requires can be granted', () => {
  const gateway = [
    ...v2TopLevelFields.queries.map((field) => `Query_${field}`),
    ...v2TopLevelFields.mutations.map((field) => `Mutation_${field}`),
    ...V2_USER_BASIC_PERMISSIONS,
  ]
  const known = new Set([...Object.keys(rawPermissions), ...gateway])
  const unknown = namedPermissions().filter(([name]) => !known.has(name))
  // A REST operation needs an entry in this folder's tables; a gateway operation needs a field in its contract.
  expect([...new Set(unknown.map(([name]) => name))].sort()).toEqual(notCalledByTheApp)
})

it.each([
  [
    [],
    ['Query_ajaxCurrentUserRetrieve', 'Query_v1CardoraCardsCard'],
    ['Query_v1Payouts', 'Mutation_v1Payouts'],
  ],
  [['chart_read'], ['Query_v1Payouts'], ['Mutation_v1Payouts']],
  [['chart_read', 'payout_write'], ['Mutation_v1Payouts', 'Mutation_v1Transfers'], ['Mutation_v1Topups']],
  [['generic_account_admin'], ['Mutation_v1Topups'], ['Mutation_v1Payouts']],
])('a user with the rights %j may run %j, but not %j', (rights, granted, refused) => {
  const permissions = grantedV1Permissions(rights)
  expect(permissions).toEqual(expect.arrayContaining(granted))
  for (const permission of refused) expect(permissions).not.toContain(permission)
})
