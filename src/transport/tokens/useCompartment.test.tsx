import { renderHook, renderHookAsync, waitFor } from '@testing-library/react-native'
import { skip } from '@wisp/data'
import { createTestData } from '@wisp/data/testing'
import { type ReactNode, Suspense } from 'react'
import {
  CompartmentContext,
  compartmentContextStore,
  type CompartmentContextValue,
} from './CompartmentContext'
import type { Organization, Workspace } from './compartmentFragments'
import { getV2VerifiedToken } from './tokenForId'
import { useCompartment } from './useCompartment'
import { useCompartmentQuery } from './useCompartmentQuery'

const workspace = { id: 'wksp_1', name: 'Bakery' } as Workspace
const org = { id: 'org_1', name: 'Bakeries' } as Organization
const ofWorkspace = { compartment: { workspace }, idFromToken: 'wksp_1' }
const ofOrg = { compartment: { org }, idFromToken: 'org_1' }

const argument = (id?: string) => ({ token: getV2VerifiedToken([], id) })

function read(given: Parameters<typeof useCompartment>[0], context?: CompartmentContextValue) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <CompartmentContext value={context}>{children}</CompartmentContext>
  )
  return renderHook(() => useCompartment(given), { wrapper }).result.current
}

beforeEach(() => jest.spyOn(console, 'error').mockImplementation())
afterEach(() => {
  delete compartmentContextStore.current
  jest.restoreAllMocks()
})

it('reads the compartment that the token is for', () => {
  expect(read(argument('wksp_1'), ofWorkspace)).toBe(workspace)
  expect(read(argument('org_1'), ofOrg)).toBe(org)
  expect(read(skip, ofOrg)).toBeUndefined()
  compartmentContextStore.current = ofOrg
  expect(read(argument('org_1'), ofWorkspace)).toBe(org)
})

it.each([
  ['wksp_1', ofOrg, 'Workspace not found'],
  ['org_1', ofWorkspace, 'Org not found'],
  ['org_2', ofOrg, 'Token compartment id does not match org id in compartment context'],
  ['', ofWorkspace, 'Invalid token passed'],
])('throws when a token for "%s" does not match the compartment (%#)', (id, context, message) => {
  expect(() => read(argument(id), context)).toThrow(message)
})

describe('without a context', () => {
  const data = createTestData({ v2RetrieveWorkspace: workspace, v2GetOrganizationById: org })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <Suspense>{children}</Suspense>
    </data.Provider>
  )
  const load = async (given: Parameters<typeof useCompartmentQuery>[0]) =>
    (await renderHookAsync(() => useCompartmentQuery(given), { wrapper })).result

  it.each([
    ['wksp_1', workspace],
    ['org_1', org],
  ])('loads the compartment of %s', async (id, expected) => {
    const result = await load(argument(id))
    await waitFor(() => expect(result.current).toMatchObject(expected))
    // No mode is sent: the compartment's id implies it.
    expect(data.requests.at(-1)?.input).toMatchObject({ context: { id } })
    expect(data.requests.at(-1)?.input).not.toHaveProperty('context.liveMode')
  })

  it('sends no request when skipped', async () => {
    const before = data.requests.length
    expect((await load(skip)).current).toBeUndefined()
    expect(data.requests).toHaveLength(before)
  })

  it('throws for a playground', async () => {
    await expect(load(argument('play_1'))).rejects.toThrow('Invalid token passed')
  })
})
