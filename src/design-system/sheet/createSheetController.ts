import { nearestSnapPoint, type SnapPoint } from './snapPoints'

export type BottomSheetMethods = {
  /** -1 closes. */
  snapToIndex: (index: number) => void
  snapToPosition: (point: SnapPoint) => void
  expand: () => void
  collapse: () => void
  close: () => void
  forceClose: () => void
  present: () => void
  dismiss: () => void
}

/** The imperative handle of a mounted sheet panel. */
export type SheetPanelHandle = {
  expand: () => void
  partialExpand: () => void
  /** Resolves when the panel is out of sight. */
  hide: () => Promise<void>
}

export type SheetSettings = {
  snapPoints: readonly SnapPoint[]
  onChange?: (index: number) => void
  onClose?: () => void
  onDismiss?: () => void
}

export type Opening = { id: number; isExpanded: boolean }

/** Decides when the sheet is shown and which callbacks fire; the component only renders. */
export function createSheetController(initialIndex: number, initialSettings: SheetSettings) {
  let settings = initialSettings
  let lastId = 0
  let isCloseReported = initialIndex < 0
  let followed = { index: initialIndex, snapPointCount: initialSettings.snapPoints.length }
  let isHiding = false
  /** The index requested while the sheet was closing; -1 for none. */
  let nextIndex = -1
  let panel: SheetPanelHandle | null = null
  const listeners = new Set<() => void>()

  const lastIndex = () => Math.max(0, settings.snapPoints.length - 1)
  const isTopmost = (index: number) => settings.snapPoints.length > 1 && index === lastIndex()
  const clamp = (index: number) => Math.min(Math.max(index, 0), lastIndex())
  const createOpening = (index: number): Opening => ({ id: ++lastId, isExpanded: isTopmost(index) })

  let opening = initialIndex >= 0 ? createOpening(clamp(initialIndex)) : undefined
  const setOpening = (next: Opening | undefined) => {
    opening = next
    for (const listener of listeners) listener()
  }

  function open(index: number) {
    isCloseReported = false
    setOpening(createOpening(index))
  }

  function moveTo(index: number) {
    // No panel yet if the sheet was opened in this same event: reopen, so that it mounts at the new index.
    if (!opening || !panel) open(index)
    else if (isTopmost(index)) panel.expand()
    else if (settings.snapPoints.length > 1) panel.partialExpand()
  }

  function closeAtOnce() {
    isHiding = false
    nextIndex = -1
    if (opening) setOpening(undefined)
    if (isCloseReported) return
    isCloseReported = true
    settings.onClose?.()
    settings.onDismiss?.()
    settings.onChange?.(-1)
  }

  function hide() {
    nextIndex = -1
    if (!opening || isHiding) return
    if (!panel) return closeAtOnce()
    isHiding = true
    const { id } = opening
    void panel.hide().then(() => {
      if (opening?.id !== id) return
      const wanted = nextIndex
      closeAtOnce()
      if (wanted >= 0) snapToIndex(wanted)
    })
  }

  function snapToIndex(index: number) {
    if (index === -1) return hide()
    const target = clamp(index)
    if (isHiding) {
      nextIndex = target
      return
    }
    moveTo(target)
    settings.onChange?.(target)
  }

  const methods: BottomSheetMethods = {
    snapToIndex,
    snapToPosition: (point) => snapToIndex(nearestSnapPoint(point, settings.snapPoints)),
    expand: () => snapToIndex(lastIndex()),
    collapse: () => snapToIndex(0),
    present: () => snapToIndex(0),
    close: hide,
    forceClose: hide,
    dismiss: hide,
  }

  return {
    methods,
    attachPanel: (handle: SheetPanelHandle | null) => {
      panel = handle
    },
    getOpening: () => opening,
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    setSettings: (next: SheetSettings) => {
      settings = next
    },
    /** Acts only when `index` or the number of snap points has changed, since an effect may run twice. */
    followIndex: (index: number) => {
      const snapPointCount = settings.snapPoints.length
      if (index === followed.index && snapPointCount === followed.snapPointCount) return
      followed = { index, snapPointCount }
      if (index === -1) closeAtOnce()
      else if (index >= 0 && isHiding) nextIndex = clamp(index)
      else if (index >= 0) moveTo(clamp(index))
    },
  }
}
