/*
 * Runs the generator script as a separate process in a temporary project and checks its exit
 * status, its error output and the files it writes. Each test starts from the skeleton built in
 * beforeEach, adds contract files and modules with `write`, then calls `run`. The contract and
 * module texts are shared constants that the failing cases alter in one place.
 */
import { spawnSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'

const script = join(__dirname, '../graphql-types.mjs')
let folder: string

// Every test gets a fresh folder, so neither generated files nor the cached last valid contracts
// carry over to the next test.
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'contracts-'))
  write('contracts/v2/base.graphql', 'type Query { v2Ping: Boolean }')
  write('contracts/v1/base.graphql', base)
  write('app/index.tsx', '')
  write('package.json', '{ "dependencies": {} }')
  for (const path of ['src/navigation', 'src/ui/screen/Settings'])
    mkdirSync(join(folder, path), { recursive: true })
})
afterEach(() => rmSync(folder, { recursive: true }))

const base = `
  type Query
  directive @rest(method: String!, runtimePath: String!) on FIELD
  directive @endpoint(method: String!, path: String!) on FIELD_DEFINITION
  directive @kind(object: String!) on OBJECT
  input V1ContextInput { id: String }
`
/**
 * Kept apart from the contract so that the tests below can find and replace exactly this text.
 */
const endpoint = '@endpoint(method: "GET", path: "/v1/payouts/:payout")'
const payouts = `
  extend type Query {
    v1PayoutsPayout(input: PayoutInput, v1Context: V1ContextInput!): OpenapiPayout ${endpoint}
  }
  input PayoutInput { payout: String! }
  type OpenapiPayout { id: ID! amount: Int! card: OpenapiCard owner: Owner }
  type OpenapiCard { id: String! last4: String }
  type OpenapiBankAccount { id: ID! }
  type OpenapiDeletedCustomer { id: ID! }
  type OpenapiPlace @kind(object: "kiosko.place") { id: ID! }
  union Owner = OpenapiBankAccount | OpenapiDeletedCustomer | OpenapiPlace
`
const payoutModule = (call: string, selection = 'id amount') => `
  import { gql } from '@wisp/data'
  export const payoutQuery = gql<PayoutQuery, PayoutQueryVariables>\`
    query PayoutQuery($input: PayoutInput!, $v1Context: V1ContextInput!) {
      v1PayoutsPayout(input: $input, v1Context: $v1Context) @rest(${call}) { ${selection} }
    }
  \`
`
const right = 'method: "GET", runtimePath: "/v1/payouts/:payout"'

function write(file: string, text: string) {
  mkdirSync(dirname(join(folder, file)), { recursive: true })
  writeFileSync(join(folder, file), text)
}
const read = (file: string) => readFileSync(join(folder, file), 'utf8')
/**
 * The script finds `contracts` and `src` relative to the working directory, hence `cwd`.
 */
const run = () => spawnSync('node', [script], { cwd: folder, encoding: 'utf8' })

test('generates the response types and the contract’s runtime tables', () => {
  write('contracts/v1/payouts.graphql', payouts)
  // The alias checks that the result type uses the response key `sum` with the type of `amount`.
  write('src/payoutQuery.ts', payoutModule(right, 'id sum: amount card { last4 }'))
  expect(run()).toMatchObject({ status: 0, stderr: '' })
  expect(read('src/payoutQuery.generated.ts')).toContain(`export type PayoutQuery = {
  v1PayoutsPayout: {
    id: string;
    sum: number;
    card: {
      last4: string | null;
    } | null;
  } | null;
};

export type PayoutQueryVariables = {
  input: PayoutInput;
  v1Context: V1ContextInput;
};`)
  const tables = read('contracts/v1Tables.generated.ts')
  // OpenapiCard has an id, but of type String, so it does not count as an identity. The other
  // object types have an ID.
  expect(tables).toContain('v1AnonymousTypes = [\n  "OpenapiCard",\n]')
  // The name loses "OpenapiDeleted", and the remaining "Customer" is lowercased to "customer".
  expect(tables).toContain('OpenapiDeletedCustomer: {"object":"customer","deleted":true}')
  expect(tables).toContain('OpenapiPlace: {"object":"kiosko.place"}')
})

test.each([
  [
    payoutModule('method: "GET", runtimePath: "/v1/payouts/payout"'),
    'the contract has GET /v1/payouts/:payout',
  ],
  [payoutModule('method: "POST", runtimePath: "/v1/payouts/:payout"'), 'the contract has GET'],
  [payoutModule('method: "GET", runtimePath: "/v1/payouts/:Payout"'), 'the input has no "Payout"'],
  [payoutModule(right, 'amount'), 'select the id of OpenapiPayout'],
  [payoutModule(right, 'id total'), 'Cannot query field "total"'],
])('reports the line of an error (%#)', (module, problem) => {
  write('contracts/v1/payouts.graphql', payouts)
  write('src/payoutQuery.ts', module)
  // The message must start with the module's path and a line number. Reported problems also make
  // the exit status 1.
  expect(run()).toMatchObject({ status: 1, stderr: expect.stringMatching(/^src\/payoutQuery\.ts:\d+ /) })
  expect(run().stderr).toContain(problem)
})

test.each([
  ['', 'add @endpoint'],
  [endpoint.replace('payouts', 'payuots'), 'the root field of GET /v1/payuots/:payout is v1PayuotsPayout'],
  [endpoint.replace('GET', 'POST'), 'a field of Query is a GET'],
  [endpoint.replace(':payout', ':Payout'), 'the input has no "Payout"'],
])('rejects a root field with the endpoint %j', (wrong, problem) => {
  // The empty replacement removes the directive altogether. The others change one word, so only
  // that part disagrees with the field.
  write('contracts/v1/payouts.graphql', payouts.replace(endpoint, wrong))
  write('src/empty.ts', '')
  expect(run()).toMatchObject({ status: 1, stderr: expect.stringContaining(problem) })
})

test('a half-written file does not break the types of the other files', () => {
  write('contracts/v1/payouts.graphql', payouts)
  write('src/payoutQuery.ts', payoutModule(right))
  run()
  // The output of the valid run is the reference for the comparison at the end. That run also
  // fills the cache that the broken file falls back on.
  const types = read('contracts/v1.generated.ts')
  write('contracts/v1/payouts.graphql', `${payouts} type Half {`)
  // "other" sorts before "payouts", so its short OpenapiPayout counts as the first definition and
  // the one in payouts.graphql is reported. The fields amount, card and owner are still merged in,
  // which keeps the type unchanged.
  write('contracts/v1/other.graphql', 'type Other { id: ID! thing: Missing } type OpenapiPayout { id: ID! }')
  write('src/half.ts', payoutModule(right, 'id card {'))
  const { stderr } = run()
  expect(stderr).toContain('contracts/v1/payouts.graphql:')
  expect(stderr).toContain('contracts/v1/other.graphql:1 Unknown type "Missing"')
  expect(stderr).toMatch(
    /payouts\.graphql:\d+ OpenapiPayout stands in contracts\/v1\/other\.graphql:1 already/,
  )
  expect(stderr).toContain('src/half.ts:')
  expect(read('src/payoutQuery.generated.ts')).toContain('amount: number')
  // Only the field with the unknown type is left out of Other, so the type itself is still
  // generated. Without it, the text must equal that of the valid run.
  expect(read('contracts/v1.generated.ts').replace(/\nexport type Other = \{[^}]*\};\n/, '')).toBe(types)
})
