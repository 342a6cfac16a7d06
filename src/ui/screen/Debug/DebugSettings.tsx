/*
 * Renders the staff debug screen as a list of sections whose rows change a debug setting, run an
 * action or push another route. Switches and the log level control read from useDebugSettings and
 * write back through setDebugSettings, so the settings store, not this screen, holds their state.
 * Rows that need other hooks, such as the session, the reporters or the tour, are small components
 * of their own, while actions without hooks are plain functions below the screen. Those functions
 * report their outcome by toast or alert, and a few of them need their steps in a fixed order.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { triggerBackgroundTaskForTesting } from '@/analytics/backgroundFlush'
import { spacing } from '@/design-system/theme/spacing'
import showToast from '@/design-system/toast/showToast'
import { openMailClient } from '@/navigation/email'
import { router } from '@/navigation/router'
import { appErrorReports } from '@/observability/appErrorReports'
import { AppLogger } from '@/observability/AppLogger'
import { useReports } from '@/observability/useReports'
import { alerts } from '@/platform/alerts'
import { staffEmailDomain } from '@/platform/buildSettings'
import { links } from '@/platform/links'
import { todayWidget } from '@/platform/todayWidget'
import { setDebugSettings, useDebugSettings } from '@/session/access/debugSettings'
import { useWispErrorsEnabled } from '@/session/access/observabilitySwitches'
import { useNewUI } from '@/session/access/useNewUI'
import { useSessionData } from '@/session/records/useSession'
import { HttpLogLevel } from '@/transport/http/httpLoggerConfig'
import { armV2SessionExpiryTest } from '@/transport/http/v2SessionExpiryTest'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import SettingsDescription from '@/ui/kit/settings/SettingsDescription'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import SettingsSwitchItem from '@/ui/kit/settings/SettingsSwitchItem'
import { armWhatsNewForNextAppLaunch } from '@/ui/screen/Home/whatsNew/whatsNewStorage'
import { useSpotlightTourActions } from '@/ui/screen/SpotlightTour/useSpotlightTour'
import { deleteAllWidgetData } from '@/ui/screen/TodayWidget/widgetStorage'
import { message, useIntl } from '@wisp/intl'
import { AttributionDebugSection } from './AttributionDebugSection'
import { ActionRow, DebugSection, LinkRow } from './debugRows'
import {
  sampleLinks,
  scheduleCustomNotification,
  scheduleFundryNotification,
  scheduleNewCustomerNotifications,
} from './debugSamples'

/**
 * Descriptors that SpotlightTourRow formats with intl, unlike the plain strings used for the other
 * rows. Formatting waits until a component renders or a press is handled, because intl comes from
 * a hook.
 */
const tourMessages = {
  label: message({ id: 'tillbook_app.settings.debug.spotlightTourLabel', defaultMessage: 'Spotlight tour' }),
  newUiRequired: message({
    id: 'tillbook_app.settings.debug.spotlightTourNewUiRequired',
    defaultMessage: 'Enable the new Tillbook UI to view the Spotlight tour',
  }),
  unavailable: message({
    id: 'tillbook_app.settings.debug.spotlightTourUnavailable',
    defaultMessage: 'Spotlight tour is unavailable on this screen.',
  }),
  resetFailed: message({
    id: 'tillbook_app.settings.debug.spotlightTourResetFailed',
    defaultMessage: 'Spotlight tour could not be reset. Try again.',
  }),
}

/**
 * Each key is the value stored as networkLogLevel, so the selected segment is found by comparing
 * it with the setting, and selecting a segment writes its key back unchanged.
 */
const logLevels = [
  { key: HttpLogLevel.NONE, label: 'None' },
  { key: HttpLogLevel.BASIC, label: 'Basic' },
  { key: HttpLogLevel.HEADERS, label: 'Headers' },
  { key: HttpLogLevel.BODY, label: 'Body' },
]

/** The staff's tools. Their texts are not translated. */
export function DebugSettings() {
  // The setting is renamed because useNewUI is also the name of an imported hook, which
  // SpotlightTourRow calls. The New UI switch below shows the stored setting, not the result of
  // that hook.
  const { networkLogLevel, useNewUI: isNewUI } = useDebugSettings()
  // With 'handled', a tap on a row while the keyboard is open for the notification URL reaches the
  // row at once instead of just closing the keyboard. Further down, switching New UI off also
  // clears the assistant tab setting: off writes { useNewUI: false, useNewUIMirrelTab: false },
  // while on writes just { useNewUI: true }, since spreading false adds no keys. Turning New UI on
  // again therefore leaves the assistant tab off until its own switch is used. The sample links
  // use their URL as the React key, so two samples must not share one.
  return (
    <SettingsScreen scrollViewProps={{ keyboardShouldPersistTaps: 'handled' }}>
      <DebugSection title="Logging">
        <View style={styles.control}>
          <SettingsDescription style={styles.caption}>Network log level</SettingsDescription>
          <SegmentedControl
            options={logLevels}
            selectedKey={networkLogLevel}
            onSelect={(level) => void setDebugSettings({ networkLogLevel: level })}
          />
        </View>
        <ActionRow label="Run the analytics background task" run={triggerBackgroundTaskForTesting} />
        <SwitchRow label="Log analytics events" setting="enableAnalyticsLogging" />
      </DebugSection>

      <NotificationsSection />

      <DebugSection title="Deep links">
        {sampleLinks.map(({ label, url }) => (
          <ActionRow key={url} label={label} run={() => links.open(url)} />
        ))}
      </DebugSection>

      <DebugSection title="Errors and authentication">
        <TestErrorRow />
        <LinkRow label="Render crash" onPress={() => router.push('/settings/debug/renderCrash')} />
        <LinkRow label="Reauthentication" onPress={() => router.push('/reauthentication')} />
        <LinkRow label="ACF web view" onPress={() => router.push('/settings/debug/acfWebview')} />
        <ActionRow label="Expire the V2 session" run={expireV2Session} />
      </DebugSection>

      <DebugSection title="Tools">
        <LinkRow label="Feature flag overrides" onPress={() => router.push('/settings/debug/featureFlags')} />
        <LinkRow label="Scratch" onPress={() => router.push('/settings/debug/scratch')} />
        <LinkRow label="Design Sandbox" onPress={() => router.push('/settings/debug/designSandbox')} />
        <ActionRow label="Reset What’s New" run={resetWhatsNew} />
        <SpotlightTourRow />
      </DebugSection>

      <DebugSection title="Simulations">
        <ActionRow
          label="Fail the next account fetch"
          run={() => setDebugSettings({ failNextFetchAccount: true })}
        />
        <ActionRow label="Fail the minimum version check" run={failVersionCheck} />
        <SwitchRow label="Randomly fail requests" setting="randomlyFailRequests" />
        <SwitchRow label="Simulate a card reader" setting="simulateReader" />
      </DebugSection>

      <DebugSection title="Look">
        <SettingsSwitchItem
          label="New UI"
          value={isNewUI}
          onValueChange={(isOn) =>
            void setDebugSettings({ useNewUI: isOn, ...(!isOn && { useNewUIMirrelTab: false }) })
          }
        />
        <SwitchRow label="New UI assistant tab" setting="useNewUIMirrelTab" />
      </DebugSection>

      <DebugSection title="Activation">
        <ActionRow label="Open the mail client" run={openMail} />
        <LinkRow
          label="Activation screen"
          onPress={() =>
            router.push({ pathname: '/activation', params: { email: `sample@${staffEmailDomain}` } })
          }
        />
      </DebugSection>

      <DebugSection title="Widgets">
        <ActionRow label="Refresh widgets" run={() => todayWidget.triggerUpdateAllWidgets()} />
        <ActionRow label="Delete widget data" run={deleteWidgetData} />
      </DebugSection>

      <AttributionDebugSection />
    </SettingsScreen>
  )
}

/**
 * Limits the row to settings that can be shown and written as a plain on or off value. The New UI
 * setting is left out because switching it off has to change a second setting too.
 */
type SwitchRowProps = {
  label: string
  setting: 'enableAnalyticsLogging' | 'randomlyFailRequests' | 'simulateReader' | 'useNewUIMirrelTab'
}

/**
 * Binds one switch to one debug setting, using the setting's name both to read the value and as
 * the computed key to write. With setting 'simulateReader', switching on writes { simulateReader:
 * true } and names no other setting. The switch keeps no state, so it moves when the store
 * delivers the new value.
 */
function SwitchRow({ label, setting }: SwitchRowProps) {
  return (
    <SettingsSwitchItem
      label={label}
      value={useDebugSettings()[setting]}
      onValueChange={(isOn) => void setDebugSettings({ [setting]: isOn })}
    />
  )
}

/**
 * Keeps the typed URL and the account lookup out of DebugSettings, so a keystroke re-renders this
 * section rather than the whole screen.
 */
function NotificationsSection() {
  // Undefined while there is no sessionInfo. The Fundry and custom notifications are still
  // scheduled then, with undefined passed as the account.
  const account = useSessionData().sessionInfo?.account.token
  // Lives as long as the section is mounted and is handed over exactly as typed, with no trimming
  // or check here; an empty field passes an empty string. Capitalization and autocorrect are off
  // in the input because either could alter a URL while it is typed.
  const [url, setUrl] = useState('')
  return (
    <DebugSection title="Notifications">
      <LinkRow label="Notification log" onPress={() => router.push('/settings/debug/notificationLog')} />
      <ActionRow label="Notify about two new customers" run={scheduleNewCustomerNotifications} />
      <ActionRow label="Notify about a Fundry offer" run={() => scheduleFundryNotification(account)} />
      <View>
        <LumoTextInput
          color="color.text"
          accessibilityLabel="Notification URL"
          placeholder="zorvak://payments"
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="url"
          value={url}
          onChangeText={setUrl}
          style={styles.url}
        />
        <ActionRow label="Notify with this URL" run={() => scheduleCustomNotification(url, account)} />
      </View>
    </DebugSection>
  )
}

/**
 * Sends one error through whichever reporter the Wisp switch selects. Both hooks run on every
 * render, as React requires, and the choice between the reporters is left to the press.
 */
function TestErrorRow() {
  const reports = useReports()
  const isWisp = useWispErrorsEnabled()
  const report = () => {
    // The same flag picks the reporter and the log text below, so the log line names the route the
    // error was given to. Change both together.
    const sink = isWisp ? reports : appErrorReports
    sink.error(new Error('[Ignore] Test exception'))
    AppLogger.info(
      isWisp
        ? '[Observability debug] Dispatched test error via Wisp observability'
        : '[Observability debug] Dispatched test error via KMA Sentry reporter',
    )
  }
  return <ActionRow label="Report a test error" run={report} />
}

/**
 * Starts the tour, or explains in a toast why it did not start. It needs the new UI, so the press
 * ends early when that is off and launchDebugTour is not called.
 */
function SpotlightTourRow() {
  const intl = useIntl()
  const isNewUI = useNewUI()
  const { launchDebugTour } = useSpotlightTourActions()
  const launch = async () => {
    if (!isNewUI) return showToast('info', intl.formatMessage(tourMessages.newUiRequired))
    // A rejection is turned into the same 'reset_failed' value that the launch can be compared
    // with below, so both lead to one error toast. Results other than the two tested here show
    // nothing.
    const result = await launchDebugTour().catch(() => 'reset_failed')
    if (result === 'unavailable') showToast('info', intl.formatMessage(tourMessages.unavailable))
    if (result === 'reset_failed') showToast('error', intl.formatMessage(tourMessages.resetFailed))
  }
  return <ActionRow label={intl.formatMessage(tourMessages.label)} run={launch} />
}

/**
 * Arms the test and returns; no request is sent from here. The effect shows up when the app next
 * makes a matching request.
 */
function expireV2Session() {
  armV2SessionExpiryTest()
  showToast('info', 'V2 session test armed — next GraphQL request will 401')
}

/**
 * The alert waits for the storage call, so it does not announce a reset that is still running or
 * has failed.
 */
async function resetWhatsNew() {
  await armWhatsNewForNextAppLaunch()
  alerts.show(
    'What’s New Reset',
    'Viewed items cleared. What’s New will appear on next launch if enabled and new content is available.',
  )
}

/**
 * Waits for the setting to be written before the toast, so that a request made after reading it
 * already meets the flag.
 */
async function failVersionCheck() {
  await setDebugSettings({ failMinimumVersionValidation: true })
  showToast('info', 'Will fail on next request')
}

/**
 * Deletes first and refreshes second, so the widgets are asked to update once their data is gone.
 * The two steps have separate try blocks because a failure means something different in each.
 */
async function deleteWidgetData() {
  try {
    await deleteAllWidgetData()
  } catch {
    // Returning here skips the refresh, as the deletion did not complete.
    return showToast('error', 'Failed to delete widget data')
  }
  // The data is already deleted at this point, so the message says that just the refresh failed.
  // The error itself goes to the log, while the toast stays short.
  try {
    todayWidget.triggerUpdateAllWidgets()
  } catch (error) {
    AppLogger.error('[Debug] Failed to refresh widgets after deleting data', error)
    showToast('error', 'Widget data deleted, but widgets failed to refresh')
  }
}

/**
 * Passes both handlers to one then call, so the second one answers a rejection of openMailClient
 * and not an error thrown by the success toast. Any rejection reads as a missing mail client,
 * whatever its cause.
 */
const openMail = () =>
  openMailClient().then(
    (opened) => showToast('success', `Opened: ${opened}`),
    () => showToast('error', 'No mail client found'),
  )

/**
 * The caption's zero margin is passed to SettingsDescription as an override, leaving the inset to
 * the padding of the surrounding control.
 */
const styles = StyleSheet.create({
  control: { gap: spacing(1), padding: spacing(2) },
  caption: { marginHorizontal: 0 },
  url: { marginHorizontal: spacing(2), marginTop: spacing(1.5) },
})
