/*
 * Renders nothing of its own: it works out what can be chosen and passes that to the children
 * function. Each render asks getSelectorChoices for the lists and for automatic picks, an effect
 * writes those picks into the shared flow context, and the next render reads them back as the
 * selection. Further effects tell the parent when the selection changes and report once when no
 * source is available.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import { useAnalytics, useMetrics } from '../../core/scopedObservability'
import { transferMoneyFlowAnalyticsEvents, transferMoneyFlowMetricsEvents } from '../state/transferEvents'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import { getSelectorChoices, type SelectorChoices } from './selectorChoices'

export type TransferSelectorResult = Omit<SelectorChoices, 'automatic'> & {
  selectedSource?: string
  selectedDestination?: string
  onSourceChange: (id: string) => void
  onDestinationChange: (id: string) => void
}

type Props = {
  /** Its endpoints come first. */
  defaultCurrency?: string
  onChange?: (selection: { source?: TransferEndpoint | null; destination?: TransferEndpoint | null }) => void
  children: (result: TransferSelectorResult) => ReactNode
}

/** Chooses source and destination from what the flows accept, and picks an endpoint itself where it is clear. */
export function TransferDualSourceSelectorHeadless({ defaultCurrency, onChange, children }: Props) {
  const selection = useTransferFlowContext('input:source-selector')
  const { paymentMethods, flowFilters, source, setSource, destination, setDestination } = selection
  const { automatic, ...choices } = getSelectorChoices(selection, defaultCurrency)
  const isWaitingForDestination = Boolean(flowFilters.destinationId) && !destination
  const find = (id: string) => paymentMethods.find((endpoint) => endpoint.id === id)

  // The source list is also empty while a destination preset by id is not yet in the context. That
  // passing state must not be reported as having no sources.
  useMissingSourcesReport(choices.sources.length === 0 && !isWaitingForDestination, flowFilters)

  const pick = useEffectEvent(() => {
    if (automatic.source) setSource(automatic.source)
    if (automatic.destination) setDestination(automatic.destination)
  })
  // Compares ids, because getSelectorChoices copies the offered sources on every render and the
  // objects themselves would trigger the effect each time.
  useEffect(() => pick(), [automatic.source?.id, automatic.destination?.id])

  const reportChange = useEffectEvent(() => onChange?.({ source, destination }))
  useEffect(() => reportChange(), [source?.id, destination?.id])

  // A preset endpoint gets into the context through the effect above, so the first render with one
  // shows nothing. The hooks have to stay above this return.
  if ((flowFilters.sourceId && !source) || isWaitingForDestination) return null
  return children({
    ...choices,
    selectedSource: source?.id,
    selectedDestination: destination?.id,
    onSourceChange: (id) => {
      if (!id) return
      // The old destination may not fit the new source. Clearing it also lets pickDestination work
      // again, as it picks nothing while a destination is set.
      if (!flowFilters.destinationId) setDestination(null)
      const chosen = find(id)
      if (chosen) setSource(chosen)
    },
    onDestinationChange: (id) => {
      if (id) setDestination(find(id) ?? null)
    },
  })
}

function useMissingSourcesReport(isMissing: boolean, { destinationType }: { destinationType?: string }) {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const hasReported = useRef(false)
  const report = useEffectEvent(() => {
    // One report per mount, even if isMissing turns false and then true again.
    if (hasReported.current) return
    hasReported.current = true
    analytics.action(transferMoneyFlowAnalyticsEvents.source_availability.events.no_valid_sources, {
      destination_type: destinationType ?? 'unknown',
    })
    metrics.increment(transferMoneyFlowMetricsEvents.source_availability.events.no_valid_sources)
  })
  useEffect(() => {
    if (isMissing) report()
  }, [isMissing])
}
