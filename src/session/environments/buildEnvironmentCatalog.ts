/*
 * Turns the response about accessible sandboxes, together with what is known of the current
 * account, into the list of environments to switch between. The live environment is built first,
 * because the legacy test mode borrows its workspace id. The sandbox lists are filtered and sorted
 * next, and the current environment is then looked up in them by merchant id. Nothing is fetched
 * or stored here.
 */
import { withoutNulls } from '@/utils/withoutNulls'
import type { Environment } from '../records/sessionContexts'
import type { GetAccessibleEnvironmentsQuery } from './useGetAccessibleEnvironmentsQuery.generated'

type Accessible = NonNullable<GetAccessibleEnvironmentsQuery['v2GetUserAccessibleSandboxes']>
type Workspaces = Accessible['workspaces']

export type EnvironmentCatalog = {
  currentEnvironment: Environment
  liveEnvironment: Environment
  standaloneSandboxes: Environment[]
  organizationSandboxes: { name: string; targets: Environment[] }[]
  legacyTestMode: Environment | null
}

type Inputs = {
  accessible: Accessible | null | undefined
  currentMerchantId: string
  currentWorkspaceId: string
  currentMerchantName: string
  currentMerchantIcon: string | null | undefined
  currentAccountTestModeOnly: boolean
  testMode: boolean
  liveWorkspaceId: string | null | undefined
  liveMerchantId: string | null | undefined
}

/**
 * Base sensitivity ignores case and accents. Names that differ only in these compare as equal and
 * keep the order of the response, since sorting is stable.
 */
const { compare } = new Intl.Collator(undefined, { sensitivity: 'base' })
const byName = (a: { name: string }, b: { name: string }) => compare(a.name, b.name)

/** The environments that the user can switch to. Without a response, it holds only the current account's. */
export function buildEnvironmentCatalog(inputs: Inputs): EnvironmentCatalog {
  const { accessible, currentMerchantId, currentWorkspaceId, currentMerchantIcon: icon } = inputs
  // `||` also replaces an empty id with the current one, which `??` would not do.
  const liveEnvironment: Environment = {
    kind: 'live',
    workspaceId: inputs.liveWorkspaceId || currentWorkspaceId,
    merchantId: inputs.liveMerchantId || currentMerchantId,
    name: 'Live Mode',
    icon,
  }
  const standaloneSandboxes = toSandboxes(accessible?.workspaces)
  const organizationSandboxes = withoutNulls(accessible?.organizations)
    .map(({ name, workspaces }) => ({ name: name ?? '', targets: toSandboxes(workspaces, name ?? '') }))
    .filter(({ targets }) => targets.length > 0)
    .sort(byName)
  const legacyMerchantId = accessible?.v1_backing_merchant_legacy_testmode
  const legacyTestMode: Environment | null = legacyMerchantId
    ? {
        kind: 'legacy_testmode',
        workspaceId: liveEnvironment.workspaceId,
        merchantId: legacyMerchantId,
        name: 'Test Mode',
        icon,
      }
    : null

  const here = { workspaceId: currentWorkspaceId, merchantId: currentMerchantId, icon }
  // Standalone sandboxes come first, so a merchant found in both lists resolves to the entry
  // without an organisation name.
  const sandboxes = [...standaloneSandboxes, ...organizationSandboxes.flatMap(({ targets }) => targets)]
  // The order of the checks matters: a listed sandbox wins over both flags, and a test-only
  // account over test mode. Live is what remains when nothing else applies.
  const findCurrent = (): Environment => {
    const sandbox = sandboxes.find(({ merchantId }) => merchantId === currentMerchantId)
    if (sandbox) return sandbox
    if (inputs.currentAccountTestModeOnly)
      return { kind: 'sandbox', name: inputs.currentMerchantName, ...here }
    if (inputs.testMode) return legacyTestMode ?? { kind: 'legacy_testmode', name: 'Test Mode', ...here }
    return liveEnvironment
  }
  return {
    currentEnvironment: findCurrent(),
    liveEnvironment,
    standaloneSandboxes,
    organizationSandboxes,
    legacyTestMode,
  }
}

function toSandboxes(workspaces: Workspaces | undefined, organizationName?: string): Environment[] {
  // Only an explicit false hides a workspace; null, meaning the answer is not known, keeps it. For
  // the legacy flag it is the reverse: only true removes the entry.
  return withoutNulls(workspaces)
    .filter(
      (workspace) => workspace.is_tillbook_accessible !== false && !workspace.is_legacy_testmode_compartment,
    )
    .map(({ id, merchant_id, name, icon }) => ({
      kind: 'sandbox' as const,
      workspaceId: id,
      merchantId: merchant_id ?? '',
      name: name ?? '',
      icon,
      ...(organizationName !== undefined && { organizationName }),
    }))
    .sort(byName)
}
