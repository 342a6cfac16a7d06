import { checkPermissions } from '@wisp/data'
import { getAccountVerifiedToken, getOrgVerifiedToken, getPlaygroundVerifiedToken } from './tokenFactories'
import { checkType, getV1ContextFromToken } from './tokenFields'
import { getV2UnverifiedToken, getV2VerifiedToken } from './tokenForId'
import { getUserTokenWithoutCompartmentId } from './tokenIds'
import { accountTokenSpec, evaluateTokenSpec, orgTokenSpec } from './tokenSpec'

it.each([
  ['org_1', 'ORG'],
  ['play_1', 'PLAYGROUND'],
  ['wksp_1', 'ACCOUNT'],
  ['acct_1', 'ACCOUNT'],
  ['acct_1/acct_2', 'ACCOUNT'],
  ['', 'UNKNOWN'],
  [undefined, 'UNKNOWN'],
  ['no id at all', 'UNKNOWN'],
])('the id %s makes a token of the type %s', (id, type) => {
  expect(getV2VerifiedToken([], id).TYPE).toBe(type)
  expect(getV2UnverifiedToken(id).TYPE).toBe(type)
})

it('narrowing keeps a token’s scope, and its permissions for further narrowing', () => {
  const token = getAccountVerifiedToken(['Query_a', 'Query_b'], 'wksp_1', 'FORCE_TEST', 'key')
  const narrowed = checkPermissions(token, { Query_a: true })
  expect(narrowed).toMatchObject({ ID: 'wksp_1', TYPE: 'ACCOUNT', LIVE_MODE: 'FORCE_TEST', API_KEY: 'key' })
  expect(narrowed && getV1ContextFromToken(narrowed)).toEqual({
    compartmentId: 'wksp_1',
    liveMode: 'FORCE_TEST',
  })
  expect(checkPermissions(narrowed, { Query_b: true })).toBeTruthy()
})

it('a failed narrowing returns undefined, so that the next alternative is tried', () => {
  const playground = getPlaygroundVerifiedToken([], 'play_1')
  expect(checkType(playground, 'ACCOUNT') ?? playground).toBe(playground)
  expect(checkPermissions(playground, { Query_a: true })).toBeUndefined()
  expect(checkPermissions(getV2UnverifiedToken('wksp_1'), {})).toBeUndefined()
})

it('the token without a compartment is a singleton of type UNKNOWN', () => {
  const token = getUserTokenWithoutCompartmentId()
  expect(getUserTokenWithoutCompartmentId()).toBe(token)
  expect(token).toMatchObject({ TYPE: 'UNKNOWN', ID: '' })
  expect(token.permissions).toHaveLength(8)
})

describe('a token spec', () => {
  const org = getOrgVerifiedToken(['Query_a'], 'org_1')

  it('gives the narrowed token', () => {
    const result = evaluateTokenSpec(org, orgTokenSpec({ Query_a: true }))
    expect(result).toEqual({ type: 'ORG', refinedToken: checkPermissions(org, { Query_a: true }) })
  })

  it.each([
    [accountTokenSpec({ Query_a: true }), { type: 'ACCOUNT', typeMismatch: true }],
    [
      accountTokenSpec({ Query_a: true, Query_b: true }),
      { type: 'ACCOUNT', typeMismatch: true, missingPermissions: { Query_b: true } },
    ],
    [
      orgTokenSpec({ Query_b: true }),
      { type: 'ORG', typeMismatch: false, missingPermissions: { Query_b: true } },
    ],
  ])('says what is missing (%#)', (spec, result) => {
    expect(evaluateTokenSpec(org, spec)).toEqual(result)
  })
})
