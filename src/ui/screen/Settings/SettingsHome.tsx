/*
 * Shows settings on one scrolling page: accounts, environment, look, security, news and logging
 * out. Each section reads its state from hooks and starts its change through the shared run
 * helper, which is handed a promise that is already under way. No section keeps a local copy of a
 * setting, so a switch or check mark moves only when the hook behind it reports the new value.
 */
import { StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { CheckIcon } from '@/design-system/icons/icons'
import { router } from '@/navigation/router'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { useBiometricInteractionActions } from '@/security/biometrics/BiometricInteractionContext'
import { setAppearance } from '@/security/reauth/appearance'
import { setBiometricAuthEnabled } from '@/security/reauth/biometricPreferences'
import { useAppearance } from '@/security/reauth/useAppearance'
import { useAppLaunchBiometricAuthEnabled } from '@/security/reauth/useBiometricPreferences'
import { setDebugSettings } from '@/session/access/debugSettings'
import { setFlagOverride } from '@/session/access/flagOverrides'
import { useNewUI } from '@/session/access/useNewUI'
import { useEnvironments } from '@/session/environments/EnvironmentProvider'
import { useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { useCurrentSession } from '@/session/records/CurrentSessionProvider'
import { useSession } from '@/session/records/useSession'
import LumoButton from '@/ui/kit/LumoButton'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'
import SettingsSwitchItem from '@/ui/kit/settings/SettingsSwitchItem'
import { useHasWhatsNewItems } from '@/ui/screen/Home/whatsNew/useWhatsNew'
import { AccountList } from './AccountList'
import { runSetting as run } from './runSetting'

/**
 * Labels by stored choice. The order on screen comes from the array in LookSection, so a new
 * choice has to be added in both places.
 */
const appearances = { auto: 'Follow the phone', light: 'Light', dark: 'Dark' } as const

// Placeholder until the real settings exist: only what is not reachable elsewhere.
export function SettingsHome() {
  const { signOut } = useSession()
  useNavigationOptions({ title: 'Settings', onClose: useRouterSafeModalDismiss() })
  return (
    <LumoScrollView>
      <AccountList />
      <EnvironmentSection />
      <LookSection />
      <SecuritySection />
      <WhatsNewSection />
      <LumoButton
        size="large"
        type="secondary"
        label="Log out"
        onPress={() => run(signOut())}
        style={styles.logOut}
      />
    </LumoScrollView>
  )
}

function EnvironmentSection() {
  const { testMode, setTestMode, switchEnvironment } = useSession()
  const { standaloneSandboxes, organizationSandboxes, currentEnvironment } = useEnvironments()
  // Puts standalone sandboxes first, then those of each organization in turn, as one flat list.
  // Two standalone ones and an organization with three targets give five rows. The row whose
  // workspaceId matches the current environment gets a check mark and no onPress, so the active
  // sandbox cannot be switched to again.
  const sandboxes = [...standaloneSandboxes, ...organizationSandboxes.flatMap(({ targets }) => targets)]
  return (
    <SettingsSection title="Environment">
      <SettingsSwitchItem
        label="Test mode"
        value={testMode}
        onValueChange={(isOn) => run(setTestMode(isOn))}
      />
      {sandboxes.map((sandbox) => (
        <SettingsItem
          key={sandbox.workspaceId}
          label={`Sandbox · ${sandbox.name}`}
          {...(sandbox.workspaceId === currentEnvironment.workspaceId
            ? { accessoryIcon: CheckIcon }
            : { onPress: () => run(switchEnvironment(sandbox)) })}
        />
      ))}
    </SettingsSection>
  )
}

function LookSection() {
  const { account } = useCurrentSession()
  const isNew = useNewUI()
  const appearance = useAppearance()
  // Turning the new look on writes null as the flag override, not true; turning it off writes
  // false. The debug setting follows only after the override is stored, so if the first write
  // fails the second is not tried and run receives the rejection.
  const changeLook = async (isOn: boolean) => {
    await setFlagOverride(account.token, 'ivro_mobile_new_ui_enabled', isOn ? null : false)
    await setDebugSettings({ useNewUI: isOn })
  }
  // The check mark is spread in conditionally: for the other choices the expression is false, and
  // spreading false adds no props. Unlike a sandbox row, the chosen appearance stays pressable.
  return (
    <SettingsSection title="Look">
      <SettingsSwitchItem label="New look" value={isNew} onValueChange={(isOn) => run(changeLook(isOn))} />
      {(['auto', 'light', 'dark'] as const).map((choice) => (
        <SettingsItem
          key={choice}
          label={appearances[choice]}
          onPress={() => run(setAppearance(choice))}
          {...(choice === appearance && { accessoryIcon: CheckIcon })}
        />
      ))}
    </SettingsSection>
  )
}

function SecuritySection() {
  const isLockOn = useAppLaunchBiometricAuthEnabled()
  const { runVerification } = useBiometricInteractionActions()
  const captureLogin = useCaptureLogin()
  const changeLock = async (isOn: boolean) => {
    // Captured before the first await, so it stands for the login that moved the switch. The
    // verification may take a while, and owner.isCurrent goes along to the write so that it can
    // tell whether that login still holds.
    const owner = captureLogin()
    await runVerification({ owner, purpose: 'settings' }, (steps) =>
      setBiometricAuthEnabled(isOn, owner.isCurrent, steps),
    )
  }
  return (
    <SettingsSection title="Security">
      <SettingsSwitchItem label="App lock" value={isLockOn} onValueChange={(isOn) => run(changeLock(isOn))} />
    </SettingsSection>
  )
}

function WhatsNewSection() {
  // The hook call is the first thing in the component and runs on each render, so returning null
  // after it breaks no hook order.
  if (!useHasWhatsNewItems()) return null
  return (
    <SettingsSection title="About">
      <SettingsItem label="What’s new" onPress={() => router.push('/(signedIn)/whatsNew')} />
    </SettingsSection>
  )
}

const styles = StyleSheet.create({ logOut: { margin: spacing(2), marginTop: spacing(4) } })
