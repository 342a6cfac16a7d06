/*
 * Renders one account's push preferences as titled sections of switches. The sections arrive from
 * useNotificationPreferences with recent flips already merged in, and a new flip goes back through
 * togglePreference, so the switches keep no state of their own here. Once there is a section to
 * show, the list stays up through reloads and failures.
 */
import { Fragment } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { spacing } from '@/design-system/theme/spacing'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsSection from '@/ui/kit/settings/SettingsSection'
import SettingsSwitchItem from '@/ui/kit/settings/SettingsSwitchItem'
import { useIntl } from '@wisp/intl'
import { notificationSettingsMessages as messages } from '../notificationMessages'
import { useNotificationPreferences } from './useNotificationPreferences'

/** One account's push switches. */
export function MerchantNotificationTab({ accountId }: { accountId: string }) {
  const intl = useIntl()
  // Added to the content's bottom padding, so the last switch can be scrolled clear of the system
  // area at the screen's edge.
  const { bottom } = useSafeAreaInsets()
  const { sections, loading, error, refreshing, onRefresh, togglePreference } =
    useNotificationPreferences(accountId)
  const refresh = () => void onRefresh()

  // Counting a refresh as loading lets a retry replace the error page at once, even while the old
  // error is still set.
  if (sections.length === 0 && (loading || refreshing)) return <LoadingScreen />
  // With neither an error nor a load, an empty result falls through to the scroll view, which can
  // still be pulled to refresh.
  if (sections.length === 0 && error) {
    return (
      <MessageScreen
        type="error"
        title={intl.formatMessage(messages.errorTitle)}
        actionText={intl.formatMessage(messages.tryAgain)}
        onActionPressed={refresh}
      />
    )
  }
  return (
    <LumoScrollView
      refreshing={refreshing}
      onRefresh={refresh}
      contentContainerStyle={{ paddingBottom: bottom + spacing(4) }}
    >
      {sections.map(({ title, preferences }, sectionIndex) => (
        <SettingsSection key={title} title={title} showDivider={sectionIndex > 0}>
          {preferences.map((preference, index) => (
            <Fragment key={preference.id}>
              {index > 0 && <SettingsDivider />}
              <SettingsSwitchItem
                label={preference.title}
                value={preference.mobilePushEnabled}
                onValueChange={(enabled) => togglePreference(preference, enabled)}
              />
            </Fragment>
          ))}
        </SettingsSection>
      ))}
    </LumoScrollView>
  )
}
