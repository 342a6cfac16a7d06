/*
 * Builds the index page of the settings: the account with its environment and test mode, then
 * preferences, then help and about. Most rows are links that push a route, while the switches
 * write their setting directly and show the value read back through a hook, without a local copy.
 * Which rows appear depends on the user's role, feature flags, a kill switch and the native module
 * present on the phone. Writes to test mode and the privacy screen are not awaited; their
 * rejections end in a shared logger.
 */
import { Platform, StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useAppearance } from '@/design-system/theme/useAppearance'
import { navigationMessages } from '@/navigation/navigationMessages'
import { router } from '@/navigation/router'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { AppLogger } from '@/observability/AppLogger'
import { PrivacyScreenModule } from '@/security/privacy/PrivacyScreenModule'
import {
  setPrivacyScreenEnabled,
  useIsPrivacyScreenKillswitchActive,
  usePrivacyScreenEnabled,
} from '@/security/reauth/privacyScreenPreference'
import { useBiometricAuthenticationName } from '@/security/reauth/useBiometricAuthenticationName'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useIsInternal } from '@/session/records/useIsInternal'
import { useIsCardholderOnlyUser, useSessionLoading } from '@/session/records/useSession'
import { SupportUrls } from '@/transport/http/SupportUrls'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { MerchantIcon } from '@/ui/headers/MerchantIcon'
import { settingsMessages } from '@/ui/headers/settingsMessages'
import SettingsDescription from '@/ui/kit/settings/SettingsDescription'
import SettingsItem, { type SettingsItemProps } from '@/ui/kit/settings/SettingsItem'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import SettingsSection from '@/ui/kit/settings/SettingsSection'
import SettingsSwitchItem from '@/ui/kit/settings/SettingsSwitchItem'
import { useHasWhatsNewItems } from '@/ui/screen/Home/whatsNew/useWhatsNew'
import { TapToPayStatusBadge } from '@/ui/screen/TapToPay/TapToPayStatusBadge'
import { message, useIntl } from '@wisp/intl'
import { appearanceLabels } from './AppearanceSettings'
import { EnvironmentPicker } from './EnvironmentPicker'
import { settingsTitles } from './settingsTitles'
import { useIsBiometricAuthOn, useToggleBiometricAuth } from './useToggleBiometricAuth'

const messages = {
  preferences: message({ id: 'tillbook_app.settings.index.preferences', defaultMessage: 'Preferences' }),
  about: message({ id: 'tillbook_app.settings.index.about', defaultMessage: 'Help and about' }),
  testMode: message({ id: 'tillbook_app.settings.index.testMode', defaultMessage: 'Test mode' }),
  testOnly: message({
    id: 'tillbook_app.settings.index.testOnlyDescription',
    defaultMessage: 'This account only has test data.',
  }),
  biometricsDescription: message({
    id: 'tillbook_app.settings.index.biometricAuthDescription',
    defaultMessage: "Use it to unlock the app and to confirm that it's you.",
  }),
  privacyScreen: message({
    id: 'tillbook_app.settings.index.privacyScreen',
    defaultMessage: 'Privacy screen',
  }),
  privacyScreenDescription: message({
    id: 'tillbook_app.settings.index.privacyScreenDescription',
    defaultMessage: 'Hide your data from screenshots and from the list of recent apps.',
  }),
  // iOS lets no app refuse a screenshot.
  privacyScreenSwitcherDescription: message({
    id: 'tillbook_app.settings.index.privacyScreenSwitcherDescription',
    defaultMessage: 'Hide your data from the list of recent apps.',
  }),
}

/**
 * Reads what decides the page's shape and leaves each switch to a component of its own, so that
 * the hooks of a row that may be absent stay out of this one.
 */
export function Settings() {
  const intl = useIntl()
  // Its nickname titles the first section. The `||` there sends an empty nickname, as well as
  // null, to the unnamed label.
  const account = useCurrentAccount()
  const appearance = useAppearance()
  // Hides the Tap to Pay row. SettingsLayout guards the tapToPay route with the same hook, so the
  // two conditions have to change together, or a row could lead to a route that is not offered.
  const isCardholderOnly = useIsCardholderOnlyUser()
  // Adds the debug row, whose label is plain English like the debug titles in SettingsLayout,
  // since only internal users see it.
  const isInternal = useIsInternal()
  const hasWhatsNew = useHasWhatsNewItems()
  useNavigationOptions({
    title: intl.formatMessage(settingsMessages.accountAndSettings),
    onClose: useRouterSafeModalDismiss(),
  })

  return (
    <SettingsScreen>
      <SettingsSection title={account.nickname || intl.formatMessage(settingsMessages.unnamedAccount)}>
        <LinkItem
          label={intl.formatMessage(settingsMessages.switchAccount)}
          leadingAccessory={<MerchantIcon account={account} size={28} />}
          onPress={() => router.push('/settings/accountSwitcher')}
        />
        <EnvironmentPicker />
        <TestModeSwitch />
      </SettingsSection>

      <SettingsSection title={intl.formatMessage(messages.preferences)}>
        <LinkItem
          label={intl.formatMessage(settingsTitles.appearance)}
          endText={intl.formatMessage(appearanceLabels[appearance])}
          onPress={() => router.push('/settings/appearanceSettings')}
        />
        <BiometricSwitch />
        <PrivacyScreenSwitch />
        <LinkItem
          label={intl.formatMessage(settingsTitles.notificationSettings)}
          onPress={() => router.push('/settings/notificationSettings')}
        />
        {!isCardholderOnly && (
          <LinkItem
            label={intl.formatMessage(settingsTitles.tapToPay)}
            badge={<TapToPayStatusBadge />}
            onPress={() => router.push('/settings/tapToPay')}
          />
        )}
      </SettingsSection>

      <SettingsSection title={intl.formatMessage(messages.about)}>
        {hasWhatsNew && (
          <LinkItem
            label={intl.formatMessage(navigationMessages.whatsNewTitle)}
            onPress={() => router.push('/whatsNew')}
          />
        )}
        <GetHelpItem />
        <LinkItem
          label={intl.formatMessage(settingsTitles.openSourceLibraries)}
          onPress={() => router.push('/settings/openSourceLibraries')}
        />
        {isInternal && <LinkItem label="Debug settings" onPress={() => router.push('/settings/debug')} />}
      </SettingsSection>
    </SettingsScreen>
  )
}

/**
 * The chevron comes after the spread, so it wins over an accessoryIcon in the props and all link
 * rows look alike.
 */
function LinkItem(props: SettingsItemProps) {
  return <SettingsItem {...props} accessoryIcon={ChevronRightIcon} />
}

/** The only way back to live mode for users who have no environment picker. */
function TestModeSwitch() {
  const intl = useIntl()
  // The switch shows the session's testMode. If setTestMode rejects, nothing here changes the
  // value; the error is only logged.
  const { testMode, setTestMode } = useSessionLoading()
  // A missing field counts as false. The switch is locked only when the account is test-only and
  // test mode is on: with true and true it is disabled, but with true and false it can still be
  // turned on, so nobody is held in live mode on an account that has only test data.
  const isTestOnly = useCurrentAccount().test_mode_only === true
  return (
    <>
      <SettingsSwitchItem
        label={intl.formatMessage(messages.testMode)}
        value={testMode}
        disabled={isTestOnly && testMode}
        onValueChange={(isOn) => void setTestMode(isOn).catch(logFailure('test mode'))}
      />
      {isTestOnly && <Description text={intl.formatMessage(messages.testOnly)} />}
    </>
  )
}

/**
 * Its label and value come from hooks called inside the JSX. They run on each render, so do not
 * move them behind a condition.
 */
function BiometricSwitch() {
  const intl = useIntl()
  // Takes no argument: the switch's new value is dropped, and toggle works out the direction
  // itself. The position of the switch follows useIsBiometricAuthOn rather than the gesture.
  const toggle = useToggleBiometricAuth()
  return (
    <>
      <SettingsSwitchItem
        label={useBiometricAuthenticationName(intl)}
        value={useIsBiometricAuthOn()}
        onValueChange={() => void toggle()}
        switchTestID="biometric-switch"
      />
      <Description text={intl.formatMessage(messages.biometricsDescription)} />
    </>
  )
}

function PrivacyScreenSwitch() {
  const intl = useIntl()
  // Both hooks must stay above the early return. React needs the same hooks on each render, and
  // the kill switch may change while the page is open.
  const isEnabled = usePrivacyScreenEnabled()
  const isKilled = useIsPrivacyScreenKillswitchActive()
  // The switch must not promise a protection that this phone does not apply.
  if (isKilled || !PrivacyScreenModule) return null
  // iOS gets the text that promises only the list of recent apps; other platforms that have the
  // module get the one that also names screenshots.
  return (
    <>
      <SettingsSwitchItem
        label={intl.formatMessage(messages.privacyScreen)}
        value={isEnabled}
        onValueChange={(isOn) => void setPrivacyScreenEnabled(isOn).catch(logFailure('the privacy screen'))}
      />
      <Description
        text={intl.formatMessage(
          Platform.OS === 'ios'
            ? messages.privacyScreenSwitcherDescription
            : messages.privacyScreenDescription,
        )}
      />
    </>
  )
}

/**
 * One row with two destinations, chosen by a feature flag when it is pressed. The press is tracked
 * before either navigation and not waited for, so analytics cannot hold up the help page.
 */
function GetHelpItem() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const opensBrowser = useHasFeatureFlag('ivro_mobile_help_in_app_browser')
  const openHelp = () => {
    void track('universal_help.react_native.button_clicked')
    if (!opensBrowser) return router.push('/settings/getHelp')
    // InAppBrowser checks this URL again and dismisses itself if isTrustedWebViewUrl refuses it,
    // so a changed address must still pass that check.
    router.push({ pathname: '/settings/inAppBrowser', params: { url: SupportUrls.path('/?contact=true') } })
  }
  return <LinkItem label={intl.formatMessage(settingsTitles.getHelp)} onPress={openHelp} />
}

function Description({ text }: { text: string }) {
  return <SettingsDescription style={styles.description}>{text}</SettingsDescription>
}

/**
 * Takes the setting's name first and returns the handler for catch: logFailure('test mode') logs
 * "[Settings] Failed to update test mode" with the error. Without it, the un-awaited promises
 * would end as unhandled rejections.
 */
const logFailure = (setting: string) => (error: unknown) =>
  AppLogger.error(`[Settings] Failed to update ${setting}`, error)

/**
 * The negative top margin pulls a description up to the switch it explains, and the bottom margin
 * parts it from the next row.
 */
const styles = StyleSheet.create({ description: { marginTop: -spacing(0.5), marginBottom: spacing(1.5) } })
