import { useFlag } from '../core/flags'

/** Whether accounts appear as checking accounts: dollars, in the United States. */
export function useFinancialAccountDdaExperience(
  country: string | null | undefined,
  currencies?: readonly string[],
): boolean {
  const isOn = useFlag('enable_financial_account_dda_experience')
  const holdsDollars = !currencies || currencies.some((currency) => currency.trim().toLowerCase() === 'usd')
  return isOn && country?.trim().toUpperCase() === 'US' && holdsDollars
}
