/*
 * Decides what the selector offers, what it disables and what it picks by itself. The flow filters
 * narrow the payment methods, transferPairs keeps those that some flow can pair, and the sorted
 * results feed both the visible lists and the two pick functions. Nothing is stored here: the
 * caller writes the picks into its state and calls again with the new selection.
 */
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition, TransferValidationMessage } from '../flows/TransferFlowDefinition'
import type { TransferFlowFilters } from '../state/TransferFlowContext'
import {
  getValidationMessages,
  getValidDestinations,
  getValidSources,
  sortPaymentMethodsByCurrencyAndType,
} from './transferPairs'

export type SelectableEndpoint = TransferEndpoint & { isDisabled?: boolean }

type Selection = {
  flows: readonly TransferFlowDefinition[]
  paymentMethods: readonly TransferEndpoint[]
  flowFilters: TransferFlowFilters
  source: TransferEndpoint | null | undefined
  destination: TransferEndpoint | null | undefined
}

export type SelectorChoices = {
  sources: SelectableEndpoint[]
  destinations: SelectableEndpoint[]
  disableDestination: boolean
  sourceCallout?: TransferValidationMessage
  destinationCallout?: TransferValidationMessage
  /** What the selector picks without being asked. */
  automatic: { source?: TransferEndpoint; destination?: TransferEndpoint }
}

/** Undefined for a bank account. */
export const getEndpointBalance = (endpoint: TransferEndpoint): number | undefined =>
  'balance' in endpoint ? endpoint.balance : undefined

/** What can be chosen now as source and destination. */
export function getSelectorChoices(selection: Selection, defaultCurrency?: string): SelectorChoices {
  const { flows, paymentMethods, flowFilters, source, destination } = selection
  const { sourceId, destinationId, destinationType, destinationGroupKey } = flowFilters
  const isAwaitingDestination = Boolean(destinationId) && !destination

  // A destination that the user chose does not narrow the sources.
  const pinnedDestination = destinationId ? destination : undefined
  // Until the preset destination is in the selection, sources for it cannot be judged, so none are
  // offered rather than too many.
  const sources = isAwaitingDestination
    ? []
    : getValidSources(flows, paymentMethods, pinnedDestination, destinationType)

  // Filters that are not set let everything through. Only the destinations are narrowed: the full
  // list still goes to getValidDestinations as the possible partners.
  const wanted = paymentMethods.filter(
    ({ id, type, group }) =>
      (!destinationType || type === destinationType) &&
      (!destinationGroupKey || group.key === destinationGroupKey) &&
      (!destinationId || id === destinationId),
  )
  // With a preset source not yet selected, pairing would run against every endpoint and offer
  // destinations that do not fit it.
  const candidates =
    sourceId && !source
      ? []
      : sortPaymentMethodsByCurrencyAndType(
          getValidDestinations(flows, wanted, paymentMethods, source),
          defaultCurrency,
        )
  const isNarrowed = Boolean(destinationType || destinationGroupKey)
  const hasChoice = candidates.length > 1

  // An endpoint without a balance, such as a bank account, counts as 1 and stays enabled. A
  // balance of 0 or below disables the entry but keeps it visible.
  const offered = sortPaymentMethodsByCurrencyAndType(sources, defaultCurrency).map((endpoint) => ({
    ...endpoint,
    isDisabled: (getEndpointBalance(endpoint) ?? 1) <= 0,
  }))
  const callouts = source ? getValidationMessages(flows, source, destination) : []
  // Without a source, destinations are listed only if a type or group filter applies and there are
  // at least two. A lone candidate disables the field when no source is chosen or the destination
  // is preset by id; after choosing a source freely it stays enabled.
  return {
    sources: offered,
    destinations: source || (isNarrowed && hasChoice) ? candidates : [],
    disableDestination: !hasChoice && (!source || Boolean(destinationId)),
    sourceCallout: callouts.find(({ target }) => target === 'source'),
    destinationCallout: callouts.find(({ target }) => target === 'destination'),
    automatic: {
      source: pickSource(selection, offered),
      destination: pickDestination(selection, candidates),
    },
  }
}

/**
 * Goes from the most specific wish to the least: the preset id, the only source of the preset
 * type, the first one with money in the preset group, then the first with money at all.
 */
function pickSource(
  { paymentMethods, flowFilters, source }: Selection,
  offered: readonly TransferEndpoint[],
): TransferEndpoint | undefined {
  const { sourceId, sourceType, sourceGroupKey } = flowFilters
  if (source) return undefined
  // Searches all payment methods, not the offered ones, so a preset id is picked even if no flow
  // pairs it.
  if (sourceId) return paymentMethods.find(({ id }) => id === sourceId)
  const ofType = sourceType ? offered.filter(({ type }) => type === sourceType) : []
  // A sole match is taken even with no money in it or with disableAutoSelect set.
  if (ofType.length === 1) return ofType[0]
  // An unknown balance counts as 0 here, unlike in the offered list: such a source can be chosen
  // by hand but is not picked by this step.
  const usable = offered.filter(
    (endpoint) => !endpoint.disableAutoSelect && (getEndpointBalance(endpoint) ?? 0) > 0,
  )
  const ofGroup = sourceGroupKey && usable.find(({ group }) => group.key === sourceGroupKey)
  return ofGroup || usable[0]
}

function pickDestination(
  { paymentMethods, flowFilters, source, destination }: Selection,
  candidates: readonly TransferEndpoint[],
): TransferEndpoint | undefined {
  const { destinationId, destinationType, destinationGroupKey } = flowFilters
  if (destinationId) {
    // Returns the preset endpoint until the selection holds it, then undefined, so that it is not
    // picked again.
    return destination?.id === destinationId
      ? undefined
      : paymentMethods.find(({ id }) => id === destinationId)
  }
  // A destination is not guessed before a source or a filter gives some ground for it.
  if (destination || !(source || destinationType || destinationGroupKey)) return undefined
  const usable = candidates.filter(({ disableAutoSelect }) => !disableAutoSelect)
  // Two usable candidates leave the choice to the user, whereas pickSource takes the first.
  return usable.length === 1 ? usable[0] : undefined
}
