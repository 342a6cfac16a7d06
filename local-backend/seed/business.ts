import { day } from '../calendar'
import type { Ledger } from '../ledger/ledger'
import { seedLedger, type HistoryOptions } from './history'
import { seedOf } from './random'

/** An account of the platform, with one ledger for each mode. */
export type Business = {
  id: string
  workspaceId: string
  /** The workspace of its test mode. Unused when `testModeOnly`. */
  testWorkspaceId: string
  name: string
  country: string
  /** Null: the business has never given one. */
  address: BusinessAddress | null
  timeZone: string
  currency: string
  created: number
  activated: boolean
  testModeOnly: boolean
  /** Other businesses take their payments through this one. */
  isPlatform: boolean
  /** Nothing leaves its payments balance by itself. */
  paidOutManually: boolean
  /** Its sandboxes: businesses of their own that exist in test mode only. */
  sandboxes: Business[]
  /** Overrides of the default flags and gates. */
  flags: Map<string, boolean>
  gates: Map<string, boolean>
  /** Permissions denied to every user, whatever their role. */
  deniedRights: Set<string>
  /** The first that matches applies. */
  approvalRules: ApprovalRule[]
  ledger: (testMode: boolean) => Ledger
}

export type BusinessAddress = { line1: string; city: string; state: string; postalCode: string }

export type ApprovalRule = {
  action: string
  role: string
  /** The smallest amount that it applies to, in minor units. */
  fromAmount: number
  outcome: 'approval' | 'blocked' | 'onlyReviewer'
  instruction?: string
}

export type BusinessOptions = {
  id: string
  name: string
  history: Omit<HistoryOptions, 'seed'>
  country?: string
  address?: BusinessAddress
  activated?: boolean
  testModeOnly?: boolean
  isPlatform?: boolean
  sandboxes?: Business[]
  approvalRules?: ApprovalRule[]
  /** Flags that are on in addition to the default ones. */
  flags?: string[]
  /** Gates that are on. */
  gates?: string[]
}

export function createBusiness(options: BusinessOptions): Business {
  const now = Math.floor(Date.now() / 1000)
  const { id, name, history } = options
  const ledgers = new Map<boolean, Ledger>()
  const seed = (testMode: boolean) => {
    const days = testMode ? Math.min(history.days, 30) : history.days
    const customers = testMode ? Math.min(history.customers, 5) : history.customers
    const cards = Boolean(history.cards) && !testMode
    return seedLedger({ ...history, days, customers, cards, seed: seedOf(`${name}|${testMode}`) }, now)
  }
  return {
    id,
    workspaceId: id.replace('acct_', 'wksp_'),
    testWorkspaceId: id.replace('acct_', 'wksp_test_'),
    name,
    country: options.country ?? 'US',
    address: options.address ?? null,
    timeZone: history.timeZone,
    currency: history.currency,
    created: now - history.days * day,
    activated: options.activated ?? true,
    testModeOnly: options.testModeOnly ?? false,
    isPlatform: options.isPlatform ?? false,
    paidOutManually: history.paidOutManually ?? false,
    sandboxes: options.sandboxes ?? [],
    flags: new Map(options.flags?.map((flag) => [flag, true])),
    gates: new Map(options.gates?.map((gate) => [gate, true])),
    deniedRights: new Set(),
    approvalRules: options.approvalRules ?? [],
    // Seeded on first use: years of payments take a moment to generate.
    ledger: (testMode) => {
      const isTest = testMode || (options.testModeOnly ?? false)
      const ledger = ledgers.get(isTest) ?? seed(isTest)
      ledgers.set(isTest, ledger)
      return ledger
    },
  }
}
