import { useState } from 'react'
import type { AppPhaseKind } from '../phase/AppPhase'

type Kind = AppPhaseKind | undefined

/** True after a sign-in whose new session was refused at once: it leads back here, where somebody has to say so. */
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
