/*
 * Runs the app-wide effects and draws the root stack with everything that may lie over it. The
 * phase decides most of what appears: it goes to the router component that redirects, to the
 * stored-session prompt and to the unlock cover. The stack is rendered in every phase, so a phase
 * change puts something over the screens instead of unmounting them.
 */
import { Platform, StyleSheet, View } from 'react-native'
import LumoAndroidToastHost from '@/design-system/toast/LumoAndroidToastHost'
import LumoStack from '@/navigation/LumoStack'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useAuthActions } from '@/session/records/useSession'
import { SwitchingAccountOverlay } from '@/session/signIn/SwitchingAccountOverlay'
import { useIsUpdateRequired, useReturnToUpdateRequired } from '@/transport/http/updateRequired'
import { DatePickerHost } from '@/ui/filters/date/DatePickerHost'
import { useIntl } from '@wisp/intl'
import { AuthRouter } from '../AuthRouter'
import { useAppStateEffects } from '../phases/useAppStateEffects'
import { useBootstrapEffects } from '../phases/useBootstrapEffects'
import { useReauthPhaseGate } from '../phases/useReauthPhaseGate'
import { StoredSessionPromptPhase } from '../StoredSessionPromptPhase'
import { appLayoutMessages } from './appLayoutMessages'
import { LoadingCover } from './LoadingCover'
import { UnlockCover } from './UnlockCover'

/** The app's root stack, with the overlays of the current phase above it. */
export function AppLayout() {
  const intl = useIntl()
  // The bootstrap effects also hand back the retry for the unlock cover and the dispatch for the
  // stored-session prompt.
  const { retryAppUnlock, dispatch } = useBootstrapEffects(intl.formatMessage(appLayoutMessages.unlockPrompt))
  useAppStateEffects()
  useReauthPhaseGate()
  const phase = useAppPhase()
  const { signOut } = useAuthActions()
  // While an update is required, both the redirects and the loading cover are left out, so that
  // neither can take the place of the update screen.
  const isUpdateRequired = useIsUpdateRequired()
  useReturnToUpdateRequired()

  return (
    <View style={styles.fill}>
      <LumoStack screenOptions={{ headerShown: false, animation: 'fade' }} />
      {/* No redirect may leave the update screen. */}
      {!isUpdateRequired && <AuthRouter phase={phase} />}
      {phase.kind === 'stored_session_prompt' && (
        <View style={styles.cover}>
          <StoredSessionPromptPhase phase={phase} dispatch={dispatch} signOut={signOut} />
        </View>
      )}
      {!isUpdateRequired && <LoadingCover />}
      <LumoAndroidToastHost />
      {Platform.OS === 'ios' && <DatePickerHost />}
      <SwitchingAccountOverlay />
      <UnlockCover
        hasLaunchFailed={phase.kind === 'biometric_failed'}
        isSignedOut={phase.kind === 'signed_out'}
        retryAppUnlock={retryAppUnlock}
      />
    </View>
  )
}

/**
 * The absolute position keeps the prompt from taking space from the stack. The loading cover has
 * the same zIndex, so between these two the later sibling is drawn on top.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, zIndex: 10_000 },
})
