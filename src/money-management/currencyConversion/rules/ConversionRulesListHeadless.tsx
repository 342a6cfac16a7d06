/*
 * Loads the conversion rules and passes them to its children function, along with the permissions
 * it was given and whether a rule can be added.
 */
import type { ReactNode } from 'react'
import type { ConversionRulesView } from './ConversionRulesSidebarHeadless'
import { useAddConversionRuleAvailability } from './useAddConversionRuleAvailability'
import { useAllConversionRules } from './useAllConversionRules'

type Props = {
  /** As the sidebar found. */
  canCreateOrEdit: boolean
  canDelete: boolean
  children: (view: ConversionRulesView) => ReactNode
}

export function ConversionRulesListHeadless({ canCreateOrEdit, canDelete, children }: Props) {
  const rulesResult = useAllConversionRules({ component: 'ConversionRulesListHeadless' })
  const addRuleAvailability = useAddConversionRuleAvailability({ rulesResult, skip: !canCreateOrEdit })
  const { rules, loading, loaded, error } = rulesResult
  const view = { canCreateOrEdit, canDelete, addRuleAvailability }
  // Only the first load shows as loading; a reload keeps the rules on screen.
  if (loading && !loaded) return children({ ...view, status: 'loading', rules: [] })
  // Thrown while rendering, so the nearest error boundary shows it.
  if (error) throw error
  return children({ ...view, status: 'ready', rules })
}
