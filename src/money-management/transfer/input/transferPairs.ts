import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition, TransferValidationMessage } from '../flows/TransferFlowDefinition'

type Flows = readonly TransferFlowDefinition[]
type Endpoints = readonly TransferEndpoint[]
type Choice = TransferEndpoint | null | undefined

const accepts = (flow: TransferFlowDefinition, source: TransferEndpoint, destination: TransferEndpoint) =>
  flow.isValidSource({ source }).isValid &&
  flow.isValidDestination({ destination }).isValid &&
  flow.isValidFlow({ source, destination }).isValid

/** The endpoints that some flow takes as a source, for this destination or else for any of the type. */
export function getValidSources(
  flows: Flows,
  endpoints: Endpoints,
  destination?: Choice,
  destinationType?: string,
): TransferEndpoint[] {
  const destinations = destination
    ? [destination]
    : endpoints.filter(({ type }) => !destinationType || type === destinationType)
  return endpoints.filter((source) =>
    flows.some(
      (flow) =>
        flow.isSourceRequired &&
        destinations.some((other) => other.id !== source.id && accepts(flow, source, other)),
    ),
  )
}

/** The candidates that some flow takes as a destination, for this source or else for any endpoint. */
export function getValidDestinations(
  flows: Flows,
  candidates: Endpoints,
  endpoints: Endpoints,
  source?: Choice,
): TransferEndpoint[] {
  const sources = source ? [source] : endpoints
  return candidates.filter((destination) =>
    flows.some((flow) =>
      sources.some((other) => other.id !== destination.id && accepts(flow, other, destination)),
    ),
  )
}

/** What the flows say about this choice, even those that refuse it. Messages about the source come first. */
export function getValidationMessages(
  flows: Flows,
  source: TransferEndpoint,
  destination?: Choice,
): TransferValidationMessage[] {
  const verdicts = [
    ...flows.map((flow) => flow.isValidSource({ source })),
    ...(destination ? flows.map((flow) => flow.isValidFlow({ source, destination })) : []),
  ]
  return verdicts.flatMap(({ validationMessage }) => validationMessage ?? [])
}

/** By type, then the preferred currency first. An entry that creates an endpoint comes after all others. */
export function sortPaymentMethodsByCurrencyAndType(
  endpoints: Endpoints,
  preferredCurrency?: string,
): TransferEndpoint[] {
  const isCreating = ({ id }: TransferEndpoint) => Number(id.includes('create'))
  const isPreferred = ({ currency }: TransferEndpoint) => Number(currency === preferredCurrency)
  return [...endpoints].sort(
    (one, other) =>
      isCreating(one) - isCreating(other) ||
      one.type.localeCompare(other.type) ||
      isPreferred(other) - isPreferred(one) ||
      one.currency.localeCompare(other.currency),
  )
}
