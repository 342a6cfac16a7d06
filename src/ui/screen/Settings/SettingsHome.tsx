import { ScrollView } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { AppLogger } from '@/observability/AppLogger'
import { isExpectedError } from '@/security/biometrics/biometricErrors'
import { useBiometricInteractionActions } from '@/security/biometrics/BiometricInteractionContext'
import { setAppearance } from '@/security/reauth/appearance'
import { setBiometricAuthEnabled } from '@/security/reauth/biometricPreferences'
import { useAppearance } from '@/security/reauth/useAppearance'
import { useAppLaunchBiometricAuthEnabled } from '@/security/reauth/useBiometricPreferences'
import { setDebugSettings, useDebugSettings } from '@/session/access/debugSettings'
import { useEnvironments } from '@/session/environments/EnvironmentProvider'
import { useCaptureLogin } from '@/session/provider/useCaptureLogin'
import { useSession } from '@/session/records/useSession'
import { SettingsRow, SettingsSwitch } from './SettingsRow'

const appearances = { auto: 'Follow the phone', light: 'Light', dark: 'Dark' } as const

const run = (step: Promise<unknown>) =>
  void step.catch((error: unknown) => {
    if (!isExpectedError(error)) AppLogger.error('[Settings] Failed', error)
  })

// Placeholder: what nobody could reach otherwise until the settings stand.
export function SettingsHome() {
  const { isDark } = useTheme()
  const { sessionInfo, testMode, setTestMode, switchAccount, switchEnvironment, signOut } = useSession()
  const { standaloneSandboxes, organizationSandboxes, currentEnvironment } = useEnvironments()
  const { useNewUI } = useDebugSettings()
  const appearance = useAppearance()
  const isLockOn = useAppLaunchBiometricAuthEnabled()
  const { runVerification } = useBiometricInteractionActions()
  const captureLogin = useCaptureLogin()
  useNavigationOptions({ title: 'Settings', onClose: useRouterSafeModalDismiss() })

  const check = <CheckIcon width={20} fill={wispColor('color.icon.action.primary', isDark)} />
  const sandboxes = [...standaloneSandboxes, ...organizationSandboxes.flatMap(({ targets }) => targets)]
  const changeLock = async (isOn: boolean) => {
    const owner = captureLogin()
    await runVerification({ owner, purpose: 'settings' }, (steps) =>
      setBiometricAuthEnabled(isOn, owner.isCurrent, steps),
    )
  }

  return (
    <ScrollView style={{ backgroundColor: wispColor('color.background.surface', isDark) }}>
      {sessionInfo?.otherAccounts.map(({ token, nickname }) => {
        const isCurrent = token === sessionInfo.account.token
        return (
          <SettingsRow
            key={token}
            label={nickname ?? 'Unnamed account'}
            accessory={isCurrent && check}
            {...(!isCurrent && { onPress: () => run(switchAccount(token)) })}
          />
        )
      })}
      {sandboxes.map((sandbox) => (
        <SettingsRow
          key={sandbox.workspaceId}
          label={`Sandbox · ${sandbox.name}`}
          accessory={sandbox.workspaceId === currentEnvironment.workspaceId && check}
          onPress={() => run(switchEnvironment(sandbox))}
        />
      ))}
      <SettingsSwitch label="Test mode" value={testMode} onChange={(isOn) => run(setTestMode(isOn))} />
      <SettingsSwitch
        label="New look"
        value={useNewUI}
        onChange={(isOn) => run(setDebugSettings({ useNewUI: isOn }))}
      />
      <SettingsSwitch label="App lock" value={isLockOn} onChange={(isOn) => run(changeLock(isOn))} />
      {(['auto', 'light', 'dark'] as const).map((choice) => (
        <SettingsRow
          key={choice}
          label={appearances[choice]}
          accessory={choice === appearance && check}
          onPress={() => run(setAppearance(choice))}
        />
      ))}
      <SettingsRow label="Log out" onPress={() => run(signOut())} />
    </ScrollView>
  )
}
