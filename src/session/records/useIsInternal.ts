import { staffEmailDomain } from '@/platform/buildSettings'
import { useUser } from './useSession'

/** Only the iOS store's beta channel sets it; an Android build never does. */
const isTestFlight = false

/** Whether the user is Tillbook staff, who see features that are not released yet. */
export function useIsInternal(): boolean {
  const user = useUser()
  return (
    isTestFlight ||
    ((user?.email?.endsWith(`@${staffEmailDomain}`) ?? false) && user?.email_confirmed === true)
  )
}
