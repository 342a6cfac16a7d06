import { useLayoutEffect, useRef, useState } from 'react'

export type NativePresentation = { id: number; nativeVisible: boolean; closing: boolean }

/** A new presentation waits until the last one has been reported dismissed. */
function followRequest(presentation: NativePresentation, requestedVisible: boolean): NativePresentation {
  const { id, nativeVisible, closing } = presentation
  if (nativeVisible && !requestedVisible) return { id, nativeVisible: false, closing: true }
  if (!nativeVisible && !closing && requestedVisible)
    return { id: id + 1, nativeVisible: true, closing: false }
  return presentation
}

type OnClosed = (result: { reopened: boolean }) => void

/** Turns a requested visibility into native presentations that never overlap. */
export function useSerializedNativePresentation(requestedVisible: boolean, onClosed?: OnClosed) {
  const [stored, setStored] = useState<NativePresentation>(() => ({
    id: requestedVisible ? 1 : 0,
    nativeVisible: requestedVisible,
    closing: false,
  }))
  const presentation = followRequest(stored, requestedVisible)
  if (presentation !== stored) setStored(presentation)

  // A ref, because two callbacks may fire within one event and the second must see the first one's change.
  const latest = useRef({ presentation, requestedVisible, onClosed })
  useLayoutEffect(() => {
    latest.current = { presentation, requestedVisible, onClosed }
  })
  const change = (next: NativePresentation) => {
    latest.current.presentation = next
    setStored(next)
  }

  return {
    nativeVisible: presentation.nativeVisible,
    presentationId: presentation.id,
    closing: presentation.closing,
    requestClose: (presentationId: number): boolean => {
      const { id, nativeVisible, closing } = latest.current.presentation
      if (!nativeVisible || closing || id !== presentationId) return false
      change({ id, nativeVisible: false, closing: true })
      // The dismissal may be reported before the caller has rendered its `false`. That is not a reopening.
      latest.current.requestedVisible = false
      return true
    },
    handleDismiss: (presentationId: number): void => {
      const { id, closing } = latest.current.presentation
      if (!closing || id !== presentationId) return
      change({ id, nativeVisible: false, closing: false })
      latest.current.onClosed?.({ reopened: latest.current.requestedVisible })
    },
  }
}
