/*
 * Renders the session's `otherAccounts` as rows of one settings section and hands a press on a row
 * to `switchAccount` through `runSetting`.
 */
import { CheckIcon } from '@/design-system/icons/icons'
import { useCurrentSession } from '@/session/records/CurrentSessionProvider'
import { useSession } from '@/session/records/useSession'
import SettingsMerchantItem from '@/ui/kit/settings/SettingsMerchantItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'
import { runSetting } from './runSetting'

/** The user's businesses; pressing one switches to it. */
export function AccountList() {
  // `otherAccounts` may include the current account, so tokens are compared: the match gets the
  // check mark and no `onPress`.
  const { account, otherAccounts } = useCurrentSession()
  const { switchAccount } = useSession()
  return (
    <SettingsSection title="Accounts">
      {otherAccounts.map((other) =>
        other.token === account.token ? (
          <SettingsMerchantItem key={other.token} account={other} accessoryIcon={CheckIcon} />
        ) : (
          <SettingsMerchantItem
            key={other.token}
            account={other}
            onPress={() => runSetting(switchAccount(other.token))}
          />
        ),
      )}
    </SettingsSection>
  )
}
