import { useFlag } from '../core/flags'

/** Whether accounts are presented as checking accounts: only for USD in the United States, behind a flag. */
export function useFinancialAccountDdaExperience(
  country: string | null | undefined,
  currencies?: readonly string[],
): boolean {
  const isOn = useFlag('enable_financial_account_dda_experience')
  const holdsDollars = !currencies || currencies.some((currency) => currency.trim().toLowerCase() === 'usd')
  return isOn && country?.trim().toUpperCase() === 'US' && holdsDollars
}
