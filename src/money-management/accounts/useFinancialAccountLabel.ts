/*
 * Resolves an account's label inside a component, taking intl from React context through useIntl.
 */
import { useIntl } from '@wisp/intl'
import {
  type FinancialAccountLabelInputs,
  resolveFinancialAccountLabel,
} from './resolveFinancialAccountLabel'

export function useFinancialAccountLabel(inputs: FinancialAccountLabelInputs): string {
  return resolveFinancialAccountLabel({ ...inputs, intl: useIntl() })
}
