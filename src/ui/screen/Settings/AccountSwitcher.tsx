import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { settingsMessages } from '@/ui/headers/settingsMessages'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { useIntl } from '@wisp/intl'
import { AccountList } from './AccountList'

// Placeholder: only the account list.
export function AccountSwitcher() {
  const title = useIntl().formatMessage(settingsMessages.switchAccount)
  useNavigationOptions({ title, onClose: useRouterSafeModalDismiss() })
  return (
    <LumoScrollView>
      <AccountList />
    </LumoScrollView>
  )
}
