import { createContext, type ReactNode, useContext, useLayoutEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'

export const SECTION_STATUS = { loading: 'loading', ready: 'ready' } as const

export type SectionStatus = keyof typeof SECTION_STATUS

/**
 * Lets a screen wait for sections that each load their own data. Call it once per screen, at module level. A section
 * rendered outside the provider reports nothing. `screenName` ("PayoutDetail") is for the error message.
 */
export function createSectionReadiness<Id extends string>(screenName: string) {
  type Statuses = Partial<Record<Id, SectionStatus>>
  // Two contexts, so that one section's report does not re-render the others.
  const ReportContext = createContext<((id: Id, status: SectionStatus) => void) | null>(null)
  const StatusContext = createContext<{ sectionStatusById: Statuses; hasMounted: boolean } | null>(null)

  function Provider({ children }: { children?: ReactNode }) {
    const [sectionStatusById, setStatuses] = useState<Statuses>({})
    const [hasMounted, setHasMounted] = useState(false)
    // Stable identity: an effect depends on it.
    const [setSectionStatus] = useState(
      () => (id: Id, status: SectionStatus) =>
        setStatuses((latest) => (latest[id] === status ? latest : { ...latest, [id]: status })),
    )
    // Children's layout effects run first: an empty map is never taken for "all ready".
    // oxlint-disable-next-line react/set-state-in-effect
    useLayoutEffect(() => setHasMounted(true), [])
    const value = useMemo(() => ({ sectionStatusById, hasMounted }), [sectionStatusById, hasMounted])
    return (
      <ReportContext value={setSectionStatus}>
        <StatusContext value={value}>{children}</StatusContext>
      </ReportContext>
    )
  }

  /** A section that unmounts keeps its last status, so its error view must report "ready". */
  function useReportStatus(id: Id, status: SectionStatus): void {
    const report = useContext(ReportContext)
    useLayoutEffect(() => report?.(id, status), [report, id, status])
  }

  /** A section that never reported counts as ready. */
  function useAllReady(ids: readonly Id[]): boolean {
    const state = useContext(StatusContext)
    if (!state)
      throw new Error(`use${screenName}LoadingDispatch must be used within ${screenName}LoadingProvider`)
    return state.hasMounted && ids.every((id) => state.sectionStatusById[id] !== 'loading')
  }

  return { Provider, useReportStatus, useAllReady }
}

type RevealWhenReadyProps = { isReady: boolean; loadingTestID?: string; children: ReactNode }

/** Keeps its children mounted but hidden behind a spinner until they are first ready. It never hides them again. */
export function RevealWhenReady({ isReady, loadingTestID, children }: RevealWhenReadyProps) {
  const [isRevealed, setIsRevealed] = useState(isReady)
  if (isReady && !isRevealed) setIsRevealed(true)
  return (
    <Surface fill>
      <View style={isRevealed ? styles.shown : styles.hidden}>{children}</View>
      {!isRevealed && (
        <Surface testID={loadingTestID} style={StyleSheet.absoluteFill}>
          <LoadingScreen size="large" />
        </Surface>
      )}
    </Surface>
  )
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } })
