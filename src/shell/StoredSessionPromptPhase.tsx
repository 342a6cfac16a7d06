/*
 * Shows the stored-session prompt inside the splash shell and turns its three answers into two
 * outcomes: continuing and retrying dispatch the same action, while using another account signs
 * out.
 */
import { useState } from 'react'
import type { AppDispatch } from '@/session/phase/AppAction'
import type { StoredSessionPromptPhaseRecord } from '@/session/phase/AppPhase'
import { StoredSessionPromptContent } from '@/session/signIn/StoredSessionPromptContent'
import { StartupSplashShell } from '@/ui/kit/splash/StartupSplashShell'

type StoredSessionPromptPhaseProps = {
  phase: StoredSessionPromptPhaseRecord
  dispatch: AppDispatch
  signOut: () => Promise<void>
}

export function StoredSessionPromptPhase({ phase, dispatch, signOut }: StoredSessionPromptPhaseProps) {
  // Never reset: the sign-out ends the phase and unmounts this screen.
  const [isPendingAction, setIsPendingAction] = useState(false)
  const goOn = () => dispatch({ type: 'STORED_SESSION_CONTINUE' })
  // The flag is set before the sign-out begins, so the content knows that an action is pending
  // while the promise runs. `void` marks that nothing here waits for it.
  const useAnotherAccount = () => {
    setIsPendingAction(true)
    void signOut()
  }

  return (
    <StartupSplashShell>
      <StoredSessionPromptContent
        gateMode={phase.mode}
        errorKind={phase.errorKind}
        email={phase.email}
        isPendingAction={isPendingAction}
        onContinue={goOn}
        onRetry={goOn}
        onUseAnotherAccount={useAnotherAccount}
      />
    </StartupSplashShell>
  )
}
