import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import { isEqualByValue } from '@/utils/isEqualByValue'
import { useLatest } from '@/utils/useLatest'
import { announceChange } from '@wisp/data/client/links/changes'
import { isUnauthorized, toApolloError } from '@wisp/data/errors'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import { useIntl } from '@wisp/intl'
import { useReports } from '../../core/scopedObservability'
import {
  deriveEditResult,
  type EditResult,
  isSpendControlsUpdateValid,
  isUpdateApplied,
  normalizeSpendControls,
  serializeSpendControlsUpdate,
  type SpendControls,
  type SpendControlsQueryState,
  type SpendControlsSource,
  type SpendControlsUpdate,
  type SpendingControlsBody,
  type SpendingLimit,
} from './spendControls'
import { type SpendInterval, spendingLimitOptions } from './spendingLimitOptions'
import useCardholderSpendControlsQuery, {
  cardholderSpendControlsQuery,
} from './useCardholderSpendControlsQuery'
import type { CardholderSpendControlsQuery } from './useCardholderSpendControlsQuery.generated'
import useCardSpendControlsQuery, { cardSpendControlsQuery } from './useCardSpendControlsQuery'
import type { CardSpendControlsQuery } from './useCardSpendControlsQuery.generated'
import useUpdateCardholderSpendControlsMutation from './useUpdateCardholderSpendControlsMutation'
import useUpdateCardSpendControlsMutation from './useUpdateCardSpendControlsMutation'

export type SpendControlsResource =
  | { type: 'card'; cardId: string }
  /** Its limits are in `defaultCurrency` until they have a currency of their own. */
  | { type: 'cardholder'; cardholderId: string; defaultCurrency: string }

export type SaveResult =
  { ok: true } | { ok: false; errorCode: 'save_in_progress' | 'request_failed' | 'validation_failed' }

export type IntervalOption = {
  interval: SpendInterval
  label: string
  description: string
  disabled: boolean
}

type GetUpdate = (latest: SpendControls) => SpendControlsUpdate

export type SpendControlsEdit = {
  result: EditResult
  /**
   * Reads the controls again, and is "loading" meanwhile. Call it when an editor opens: a save writes whole lists, which
   * may have been changed elsewhere.
   */
  reload: () => void
  isSaving: boolean
  /** Give a function to change a list that may have been changed elsewhere meanwhile: it gets the latest controls. */
  save: (update: SpendControlsUpdate | GetUpdate) => Promise<SaveResult>
  spendingLimitActions: {
    add: (limit: SpendingLimit) => Promise<SaveResult>
    /** Replaces the interval's limit. The new one may have another interval. */
    update: (interval: string, limit: SpendingLimit) => Promise<SaveResult>
    remove: (interval: string) => Promise<SaveResult>
    /** For the limit of this interval, or for a new one. */
    getIntervalOptions: (editedInterval?: string) => IntervalOption[]
  }
}

type Children = { children: (edit: SpendControlsEdit) => ReactNode }

/** Edits the limits and categories of a card, or of all the cards of a cardholder. */
export function SpendControlsEditHeadless({
  resource,
  children,
}: { resource: SpendControlsResource } & Children) {
  // Keyed, so that nothing carries over from one record to the next.
  switch (resource.type) {
    case 'card':
      return (
        <CardAdapter key={resource.cardId} resource={resource}>
          {children}
        </CardAdapter>
      )
    case 'cardholder':
      return (
        <CardholderAdapter key={resource.cardholderId} resource={resource}>
          {children}
        </CardholderAdapter>
      )
    default:
      throw new Error(`Unsupported spend controls resource: ${JSON.stringify(resource)}`)
  }
}

type AdapterProps<Type> = { resource: Extract<SpendControlsResource, { type: Type }> } & Children

const options = { component: 'SpendControlsEditHeadless', notifyOnNetworkStatusChange: true }
/** Not `refetch`, which ends when the page is left, and would show the editor as loading or failed. */
const readOptions = { component: 'SpendControlsEditHeadless', fetchPolicy: 'network-only' } as const

function CardAdapter({ resource: { cardId }, children }: AdapterProps<'card'>) {
  const input = { card: cardId }
  const query = useCardSpendControlsQuery({ variables: { input }, ...options })
  const [update] = useUpdateCardSpendControlsMutation()
  const [read] = useV1LazyQuery(cardSpendControlsQuery, readOptions)
  const readLatest = () => read({ variables: { input } })
  const props = useControllerProps({ query, readLatest, update, input })
  return (
    <Controller resourceType="card" {...props}>
      {children}
    </Controller>
  )
}

function CardholderAdapter({ resource, children }: AdapterProps<'cardholder'>) {
  const { cardholderId, defaultCurrency } = resource
  const input = { cardholder: cardholderId }
  const query = useCardholderSpendControlsQuery({ variables: { input }, ...options })
  const [update] = useUpdateCardholderSpendControlsMutation()
  const [read] = useV1LazyQuery(cardholderSpendControlsQuery, readOptions)
  const readLatest = () => read({ variables: { input } })
  const props = useControllerProps({ query, readLatest, update, input, defaultCurrency })
  return (
    <Controller resourceType="cardholder" {...props}>
      {children}
    </Controller>
  )
}

type Answer = Partial<CardSpendControlsQuery & CardholderSpendControlsQuery>
type Outcome = { data: Answer | undefined; error?: Error | undefined }

type Operations<Input> = {
  query: Outcome & { previousData: Answer | undefined; loading: boolean; refetch: () => Promise<Outcome> }
  readLatest: () => Promise<Outcome>
  update: (call: {
    variables: { input: Input & { spending_controls: SpendingControlsBody } }
  }) => Promise<Outcome>
  /** The id of the card or cardholder, as the mutation takes it. */
  input: Input
  defaultCurrency?: string
}

/** The same for both records, once their operations are named. */
function useControllerProps<Input>({
  query,
  readLatest,
  update,
  input,
  defaultCurrency = '',
}: Operations<Input>) {
  const { data, previousData, loading, error, refetch } = query
  const latest = data ?? previousData
  // Memoized: a new resource replaces what was saved.
  const resource = useMemo(() => latest && toSource(latest, defaultCurrency), [latest, defaultCurrency])
  return {
    queryState: { resource, loading, error },
    reread: async () => toSource((await refetch()).data, defaultCurrency),
    readLatest: async () => toSource((await readLatest()).data, defaultCurrency),
    executeMutation: async (body: SpendingControlsBody) => {
      const outcome = await update({ variables: { input: { ...input, spending_controls: body } } })
      if (outcome.error) throw outcome.error
      return normalizeMutationResource(toSource(outcome.data, defaultCurrency))
    },
  }
}

function toSource(answer: Answer | undefined, defaultCurrency: string): SpendControlsSource | null {
  const card = answer?.v1CardoraCardsCard
  const record = card ?? answer?.v1CardoraCardholdersCardholder
  if (!record) return null
  return { controls: record.authorizationControls, fallbackCurrency: card?.currency ?? defaultCurrency }
}

function normalizeMutationResource(source: SpendControlsSource | null): SpendControls {
  if (!source) throw new Error('[SpendControlsEditHeadless] Mutation returned no resource')
  const { data } = normalizeSpendControls(source)
  if (!data) throw new Error('[SpendControlsEditHeadless] Mutation returned invalid data')
  return data
}

type ControllerProps = Children & {
  resourceType: SpendControlsResource['type']
  queryState: SpendControlsQueryState
  /** Reads the record again, also for the screen. */
  reread: () => Promise<SpendControlsSource | null>
  readLatest: () => Promise<SpendControlsSource | null>
  executeMutation: (body: SpendingControlsBody) => Promise<SpendControls>
}

function Controller({
  resourceType,
  queryState,
  reread,
  readLatest,
  executeMutation,
  children,
}: ControllerProps) {
  const intl = useIntl()
  const reports = useReports()
  const { resource, error: queryError } = queryState
  const normalizedQuery = useMemo(() => (resource ? normalizeSpendControls(resource) : undefined), [resource])
  const { savedData, isSaving, saveOver } = useSave({ resourceType, resource, reread, executeMutation })
  const result = deriveEditResult({ queryState, normalizedQuery, savedData })

  const errorCode = result.status === 'error' ? result.errorCode : undefined
  useEffect(() => {
    if (!errorCode) return
    reports.error(queryError ?? '[SpendControlsEditHeadless] Failed to load controls', {
      extras: { resourceType, errorCode },
    })
  }, [reports, errorCode, queryError, resourceType])

  const { data } = result
  const save = async (update: SpendControlsUpdate | GetUpdate): Promise<SaveResult> => {
    if (typeof update !== 'function') return saveOver(data, update)
    const stored = await readLatest().catch(() => null)
    const latest = stored ? normalizeSpendControls(stored).data : undefined
    return latest ? saveOver(latest, update(latest)) : { ok: false, errorCode: 'request_failed' }
  }
  const limits = data?.value.spendingLimits ?? []
  const saveLimits = (interval: string | undefined, limit?: SpendingLimit) =>
    save(({ value }) => {
      const others = value.spendingLimits.filter((stored) => stored.interval !== interval)
      // The same limit may be stored already, by an earlier request whose answer was lost.
      const isStored = others.some((stored) => isEqualByValue(stored, limit))
      return { spendingLimits: limit && !isStored ? [...others, limit] : others }
    })

  return children({
    result,
    reload: () => void reread().catch(() => {}),
    isSaving,
    save,
    spendingLimitActions: {
      add: (limit) => saveLimits(undefined, limit),
      update: saveLimits,
      remove: saveLimits,
      getIntervalOptions: (editedInterval) =>
        spendingLimitOptions.map(({ interval, label, description }) => ({
          interval,
          label: intl.formatMessage(label),
          description: intl.formatMessage(description),
          disabled:
            !data || (interval !== editedInterval && limits.some((limit) => limit.interval === interval)),
        })),
    },
  })
}

type SaveOptions = Pick<ControllerProps, 'resourceType' | 'reread' | 'executeMutation'> &
  Pick<SpendControlsQueryState, 'resource'>

function useSave({ resourceType, resource, reread, executeMutation }: SaveOptions) {
  const reports = useReports()
  const latestResource = useLatest(resource)
  // Kept only until the query delivers again: an old copy would be written over newer limits.
  const [saved, setSaved] = useState<{ data: SpendControls; instead: typeof resource }>()
  const isInFlight = useRef(false)
  const [isSaving, setIsSaving] = useState(false)

  async function saveOver(data: SpendControls | undefined, update: SpendControlsUpdate): Promise<SaveResult> {
    if (isInFlight.current) return { ok: false, errorCode: 'save_in_progress' }
    if (!data) {
      reports.error('[SpendControlsEditHeadless] Save requested without data', { extras: { resourceType } })
      return { ok: false, errorCode: 'request_failed' }
    }
    if (!isSpendControlsUpdateValid(update, data.value.spendingLimits))
      return { ok: false, errorCode: 'validation_failed' }
    isInFlight.current = true
    setIsSaving(true)
    const outcome = await executeMutation(
      serializeSpendControlsUpdate({
        update,
        currentCategoryControls: data.value.categoryControls,
        categoryLimits: data.categoryLimits,
      }),
    ).catch((failure: unknown) => (failure instanceof Error ? failure : new Error('Unknown request failure')))
    // When the answer was lost, the change may have been made all the same. The next one must start from there.
    const stored = outcome instanceof Error && isOutcomeUnknown(outcome) && (await reread().catch(() => null))
    isInFlight.current = false
    setIsSaving(false)
    if (outcome instanceof Error) {
      reports.error(outcome, { extras: { resourceType } })
      // The card may have been closed elsewhere, which its page shows once it has read the card again.
      if (!isUnauthorized(toApolloError(outcome))) announceChange()
      const now = stored ? normalizeSpendControls(stored).data : undefined
      return now && isUpdateApplied(now, update) ? { ok: true } : { ok: false, errorCode: 'request_failed' }
    }
    setSaved({ data: outcome, instead: latestResource.current })
    return { ok: true }
  }

  return { savedData: saved && saved.instead === resource ? saved.data : undefined, isSaving, saveOver }
}
