import LumoButton from '@/ui/kit/LumoButton'
import { router } from '@/navigation/router'
import { useOptionalAppPhase } from '@/shell/phases/useOptionalAppPhase'
import { StartupSplashShell } from '@/shell/start/StartupSplashShell'

// Placeholder for the landing screen's words.
export function LandingScreen() {
  const phase = useOptionalAppPhase()
  if (phase && phase.kind !== 'signed_out') return <StartupSplashShell />
  return (
    <StartupSplashShell>
      <LumoButton
        testID="sign-in-button"
        size="large"
        type="secondary"
        label="Sign in"
        onPress={() => router.push('/(signedOut)/(signIn)')}
      />
    </StartupSplashShell>
  )
}
