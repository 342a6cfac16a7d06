import { useState } from 'react'
import type { AppPhaseKind } from '../phase/AppPhase'

type Kind = AppPhaseKind | undefined

/** True when a new session was rejected right after sign-in, so that the landing screen can explain why it is back. */
export function useInterruptedSignIn(kind: Kind): boolean {
  const [[last, beforeThat, isInterrupted], setPast] = useState<[Kind, Kind, boolean]>([
    kind,
    undefined,
    false,
  ])
  if (kind === last) return isInterrupted
  const isBack = kind === 'signed_out' && last === 'loading_session' && beforeThat === 'signed_out'
  setPast([kind, last, isBack])
  return isBack
}
