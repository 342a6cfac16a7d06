import { useSessionData } from './useSession'

export function useDefaultCurrency(): string {
  const account = useSessionData().sessionInfo?.account
  return account?.default_currency || account?.supported_presentment_currencies?.[0] || 'usd'
}
