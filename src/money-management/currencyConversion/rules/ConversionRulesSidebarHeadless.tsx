/*
 * Decides whether the block of conversion rules is hidden, loading or ready, and what the user may
 * do in it. Permission and gate come first and also skip the requests; then the loaded rules and
 * the state of currency conversion settle the rest. The same rules result feeds the check for
 * adding a rule.
 */
import type { ReactNode } from 'react'
import type { CurrencyConversionAvailability } from '../availability/useCurrencyConversionAvailability'
import type { AvailableBalancesResult } from '../availability/useRetrieveAvailableBalancesForCurrencyConversion'
import type { ConversionRule } from './ConversionRule'
import {
  type AddRuleAvailability,
  useAddConversionRuleAvailability,
} from './useAddConversionRuleAvailability'
import { useAllConversionRules } from './useAllConversionRules'

export type ConversionRulesView = {
  status: 'loading' | 'ready'
  rules: readonly ConversionRule[]
  canCreateOrEdit: boolean
  canDelete: boolean
  addRuleAvailability: AddRuleAvailability
}

export type ConversionRulesSidebarView = Omit<ConversionRulesView, 'status'> & {
  status: 'hidden' | 'loading' | 'ready'
  availableBalancesResult: AvailableBalancesResult | undefined
}

type Props = {
  hasReadPermission: boolean
  hasWritePermission: boolean
  gateEnabled: boolean
  availableBalancesResult?: AvailableBalancesResult
  /** Whether money can be converted at all, and why not. */
  conversionAvailabilityStatus?: CurrencyConversionAvailability['status']
  conversionDisabledReason?: CurrencyConversionAvailability['disabledReason']
  children: (view: ConversionRulesSidebarView) => ReactNode
}

/**
 * Also the base of the loading view, which therefore offers no actions yet.
 */
const hidden: ConversionRulesSidebarView = {
  status: 'hidden',
  rules: [],
  canCreateOrEdit: false,
  canDelete: false,
  addRuleAvailability: { status: 'loading' },
  availableBalancesResult: undefined,
}

/** The block of conversion rules beside the balances. Hidden from those who could do nothing with it. */
export function ConversionRulesSidebarHeadless({
  hasReadPermission,
  hasWritePermission,
  gateEnabled,
  availableBalancesResult,
  conversionAvailabilityStatus: status,
  conversionDisabledReason: reason,
  children,
}: Props) {
  const canRead = hasReadPermission && gateEnabled
  // Hooks must run in the same order on each render, so missing access is passed as skip and the
  // early return comes after them.
  const rulesResult = useAllConversionRules({ component: 'ConversionRulesSidebarHeadless', skip: !canRead })
  const addRuleAvailability = useAddConversionRuleAvailability({
    availableBalancesResult,
    rulesResult,
    skip: !canRead || !hasWritePermission,
  })
  const { rules, loading, error } = rulesResult
  if (!canRead) return children(hidden)
  // Rules that are already there stay visible during a reload.
  if (loading && rules.length === 0) {
    return children({ ...hidden, status: 'loading', availableBalancesResult })
  }
  if (error) throw error

  // Without funds, or after today's last conversion, a rule can still be prepared.
  const canConvertLater = status !== 'disabled' || reason === 'no-funds' || reason === 'limit-reached'
  // A "disabled" status with reason "no-funds" still allows editing, while "disabled" with
  // "offboarded" does not. An undefined status does not block it.
  const canCreateOrEdit = hasWritePermission && status !== 'hidden' && canConvertLater
  // Existing rules stay visible to someone who may only read; the block disappears only if there
  // is also nothing to show.
  if (rules.length === 0 && !canCreateOrEdit) return children(hidden)
  // Deleting depends on less than editing: a rule can still be removed when conversion is disabled
  // for another reason than "offboarded".
  return children({
    status: 'ready',
    rules,
    canCreateOrEdit,
    canDelete: hasWritePermission && reason !== 'offboarded',
    addRuleAvailability,
    availableBalancesResult,
  })
}
