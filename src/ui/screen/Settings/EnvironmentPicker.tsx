/*
 * Shows the current environment in a settings row and opens a sheet in which internal users choose
 * another. The sheet is either native or classic, depending on a hook, and both hold the same
 * list. The list reads the catalog from `useEnvironments` and reports a choice through `onSelect`;
 * the picker then closes the sheet, dismisses the open screens, waits for interactions to finish
 * and switches. Failures to load appear inside the list, failures to switch as a toast.
 */
import { Fragment, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon, ChevronRightIcon } from '@/design-system/icons/icons'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import showToast from '@/design-system/toast/showToast'
import { router } from '@/navigation/router'
import { afterAndroidInteractions } from '@/platform/interactions'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import { useEnvironments } from '@/session/environments/EnvironmentProvider'
import type { Environment } from '@/session/records/sessionContexts'
import { useIsInternal } from '@/session/records/useIsInternal'
import { useAuthActions } from '@/session/records/useSession'
import { MerchantIcon } from '@/ui/headers/MerchantIcon'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'
import { type IntlObject, message, useIntl } from '@wisp/intl'

const messages = {
  label: message({ id: 'tillbook_app.settings.environment.label', defaultMessage: 'Environment' }),
  liveMode: message({ id: 'tillbook_app.settings.environment.live_mode', defaultMessage: 'Live Mode' }),
  testMode: message({ id: 'tillbook_app.settings.environment.test_mode', defaultMessage: 'Test Mode' }),
  sandboxes: message({
    id: 'tillbook_app.settings.environment.standalone_sandboxes',
    defaultMessage: 'Sandboxes',
  }),
  noSandboxes: message({
    id: 'tillbook_app.settings.environment.no_sandboxes',
    defaultMessage: 'No sandboxes are available.',
  }),
  loadError: message({
    id: 'tillbook_app.settings.environment.load_error',
    defaultMessage: 'Could not load environments.',
  }),
  retry: message({ id: 'tillbook_app.settings.environment.retry', defaultMessage: 'Try again' }),
  switchError: message({
    id: 'tillbook_app.settings.environment.switch_error',
    defaultMessage: 'Could not switch environments. Try again.',
  }),
}

/**
 * Sandboxes show their own name untranslated; of the other kinds, `live` gets its label and
 * anything else reads as test mode.
 */
function getLabel(intl: IntlObject, { kind, name }: Environment): string {
  if (kind === 'sandbox') return name
  return intl.formatMessage(kind === 'live' ? messages.liveMode : messages.testMode)
}

/** The settings row with which internal users move between live mode, test mode and sandboxes. */
export function EnvironmentPicker() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const isInternal = useIsInternal()
  const { switchEnvironment } = useAuthActions()
  const { currentEnvironment, standaloneSandboxes, organizationSandboxes, loading, error } = useEnvironments()
  const classicSheet = useRef<LumoBottomSheetHandle>(null)
  // A ref and not state, because a second press must see the new value at once, before any render.
  const isSelecting = useRef(false)

  const isNative = useDSNativeBottomSheet()
  // Visibility is stored with the sheet type it belongs to.
  const [nativeSheet, setNativeSheet] = useState({ isNative, isVisible: false })
  // If the sheet type changes while mounted, the state is reset to closed during render, so a
  // native sheet does not reappear open later. The two values agree after the reset, which keeps
  // this from looping.
  if (nativeSheet.isNative !== isNative) setNativeSheet({ isNative, isVisible: false })

  // Must stay below the hooks above, since React needs the same hooks in each render even when
  // `isInternal` changes.
  if (!isInternal) return null

  const open = () =>
    isNative ? setNativeSheet({ isNative, isVisible: true }) : classicSheet.current?.present()
  const close = () =>
    isNative ? setNativeSheet({ isNative, isVisible: false }) : classicSheet.current?.dismiss()

  // Outlives this component, which closes with the settings before the switch starts.
  const select = async (environment: Environment) => {
    // Presses are ignored while an earlier choice is still being carried out.
    if (isSelecting.current) return
    isSelecting.current = true
    close()
    // `dismissAll` runs only when there is something to dismiss.
    if (router.canDismiss()) router.dismissAll()
    // The switch waits until the closing of the sheet and screens has had its time on Android.
    await afterAndroidInteractions()
    // The catch turns a failed switch into a toast, so execution goes on and the guard below is
    // released for another try.
    await switchEnvironment(environment).catch(() =>
      showToast('error', intl.formatMessage(messages.switchError)),
    )
    isSelecting.current = false
  }

  const title = intl.formatMessage(messages.label)
  const list = <EnvironmentList onSelect={(environment) => void select(environment)} />
  // Counts sandboxes only to build the sheet's measurement key. Once loaded without error, two
  // standalone sandboxes and one organization with three give `false:false:5:1`; a change in any
  // part gives a new key when the list's height may differ.
  const sandboxCount =
    standaloneSandboxes.length + organizationSandboxes.flatMap(({ targets }) => targets).length
  return (
    <>
      <SettingsItem
        label={title}
        endText={getLabel(intl, currentEnvironment)}
        accessoryIcon={ChevronRightIcon}
        onPress={open}
      />
      {isNative ? (
        <DSNativeBottomSheet
          visible={nativeSheet.isVisible}
          onRequestClose={close}
          title={title}
          backgroundColor={wispColor('color.background.surface', isDark)}
          headerTestIDPrefix="environment-native-sheet"
          contentMeasurementKey={[loading, Boolean(error), sandboxCount, organizationSandboxes.length].join(
            ':',
          )}
          content={list}
        />
      ) : (
        <LumoBottomSheet ref={classicSheet} title={title} scrollable>
          {list}
        </LumoBottomSheet>
      )}
    </>
  )
}

function EnvironmentList({ onSelect }: { onSelect: (environment: Environment) => void }) {
  const intl = useIntl()
  const catalog = useEnvironments()
  const { currentEnvironment: current, liveEnvironment, legacyTestMode, standaloneSandboxes } = catalog

  // Tested before `loading`, so the error view wins when both are set. A rejected `refetch` is
  // swallowed here because this view depends on `catalog.error`, not on that promise.
  if (catalog.error) {
    return (
      <View testID="error-view" style={styles.notice}>
        <Note text={intl.formatMessage(messages.loadError)} />
        <LumoButton
          type="primary"
          size="medium"
          label={intl.formatMessage(messages.retry)}
          onPress={() => void catalog.refetch().catch(() => undefined)}
        />
      </View>
    )
  }
  if (catalog.loading) {
    return (
      <View style={styles.notice}>
        <LumoSpinner size="large" testID="environment-loading" />
      </View>
    )
  }

  const renderRow = (environment: Environment) => {
    const { kind, merchantId, workspaceId, icon } = environment
    // Kind and merchant must both match; with the merchant alone, a live and a test environment
    // sharing an id would both be checked. The current row gets no `onPress`, so it cannot be
    // chosen again.
    const isCurrent = kind === current.kind && merchantId === current.merchantId
    return (
      <Fragment key={`${kind}:${workspaceId}`}>
        <SettingsItem
          label={getLabel(intl, environment)}
          leadingAccessory={kind === 'sandbox' && <MerchantIcon size={28} account={{ icon }} />}
          accessoryIcon={isCurrent ? CheckIcon : undefined}
          onPress={isCurrent ? undefined : () => onSelect(environment)}
        />
        <SettingsDivider />
      </Fragment>
    )
  }
  // When a sandbox's live parent is unknown, the catalog's live environment is the sandbox itself.
  const hasLive = current.kind !== 'sandbox' || current.merchantId !== liveEnvironment.merchantId
  // Standalone sandboxes form the first group, followed by one group per organization. Empty
  // groups are dropped, which also ensures that `targets[0]` exists for the section key below.
  const groups = [
    { name: intl.formatMessage(messages.sandboxes), targets: standaloneSandboxes },
    ...catalog.organizationSandboxes,
  ].filter(({ targets }) => targets.length > 0)
  // The notice about missing sandboxes depends on the groups alone, so it can appear beneath the
  // live and test rows.
  return (
    <View style={styles.list}>
      {hasLive && renderRow(liveEnvironment)}
      {legacyTestMode && renderRow(legacyTestMode)}
      {groups.map(({ name, targets }) => (
        <SettingsSection key={targets[0]?.workspaceId} title={name}>
          {targets.map(renderRow)}
        </SettingsSection>
      ))}
      {groups.length === 0 && (
        <View style={styles.notice}>
          <Note text={intl.formatMessage(messages.noSandboxes)} />
        </View>
      )}
    </View>
  )
}

function Note({ text }: { text: string }) {
  return (
    <LumoText typography="body.medium" color="color.text.subdued">
      {text}
    </LumoText>
  )
}

const styles = StyleSheet.create({
  list: { paddingBottom: spacing(2) },
  notice: { alignItems: 'center', gap: spacing(2), padding: spacing(3) },
})
