import { staffEmailDomain } from '@/platform/buildSettings'
import { useUser } from './useSession'

/** Only the iOS store's beta channel sets it; an Android build never does. */
const isTestFlight = false

/** Whether the user works on Tillbook itself, and so sees what is not ready for everyone. */
export function useIsInternal(): boolean {
  const user = useUser()
  return (
    isTestFlight ||
    ((user?.email?.endsWith(`@${staffEmailDomain}`) ?? false) && user?.email_confirmed === true)
  )
}
