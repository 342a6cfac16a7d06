import { day, type Ledger } from '../ledger/ledger'
import { writeHistory, type Story } from './history'
import { seedOf } from './random'

/** A business with everything that its people can see and change. */
export type Business = {
  id: string
  workspaceId: string
  /** Where its test data lives; a business that exists in test mode only has none beside the other. */
  testWorkspaceId: string
  name: string
  country: string
  timeZone: string
  currency: string
  created: number
  activated: boolean
  testModeOnly: boolean
  /** Other businesses take their payments through this one. */
  isPlatform: boolean
  /** Its sandboxes: businesses of their own that exist in test mode only. */
  sandboxes: Business[]
  /** Server-side switches that differ from what a feature assumes. */
  flags: Map<string, boolean>
  gates: Map<string, boolean>
  /** Rights taken from everyone here, whatever their role. */
  deniedRights: Set<string>
  ledger: (testMode: boolean) => Ledger
}

export type BusinessPlan = {
  id: string
  name: string
  story: Omit<Story, 'seed'>
  country?: string
  activated?: boolean
  testModeOnly?: boolean
  isPlatform?: boolean
  sandboxes?: Business[]
}

export function openBusiness(plan: BusinessPlan): Business {
  const now = Math.floor(Date.now() / 1000)
  const { id, name, story } = plan
  const ledgers = new Map<boolean, Ledger>()
  const write = (testMode: boolean) => {
    const days = testMode ? Math.min(story.days, 30) : story.days
    const customers = testMode ? Math.min(story.customers, 5) : story.customers
    return writeHistory({ ...story, days, customers, seed: seedOf(`${name}|${testMode}`) }, now)
  }
  return {
    id,
    workspaceId: id.replace('acct_', 'wksp_'),
    testWorkspaceId: id.replace('acct_', 'wksp_test_'),
    name,
    country: plan.country ?? 'US',
    timeZone: story.timeZone,
    currency: story.currency,
    created: now - story.days * day,
    activated: plan.activated ?? true,
    testModeOnly: plan.testModeOnly ?? false,
    isPlatform: plan.isPlatform ?? false,
    sandboxes: plan.sandboxes ?? [],
    flags: new Map(),
    gates: new Map(),
    deniedRights: new Set(),
    // Years of payments take a moment to write: only for those who look.
    ledger: (testMode) => {
      const isTest = testMode || (plan.testModeOnly ?? false)
      const ledger = ledgers.get(isTest) ?? write(isTest)
      ledgers.set(isTest, ledger)
      return ledger
    },
  }
}
