import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { isOutcomeUnknown } from '@/transport/errors/isOutcomeUnknown'
import { useLatest } from '@/utils/useLatest'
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
  type StoredControls,
} from './spendControls'
import { type SpendInterval, spendingLimitOptions } from './spendingLimitOptions'
import useCardholderSpendControlsQuery from './useCardholderSpendControlsQuery'
import useCardSpendControlsQuery from './useCardSpendControlsQuery'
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

export type SpendControlsEdit = {
  result: EditResult
  /** Reads the controls again, after a failure. */
  reload: () => void
  isSaving: boolean
  save: (update: SpendControlsUpdate) => Promise<SaveResult>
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

const component = 'SpendControlsEditHeadless'

function CardAdapter({ resource: { cardId }, children }: AdapterProps<'card'>) {
  const { data, previousData, loading, error, refetch } = useCardSpendControlsQuery({
    variables: { input: { card: cardId } },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const [update] = useUpdateCardSpendControlsMutation()
  const latest = data ?? previousData
  const resource = useMemo(() => latest && toSource(latest.v1CardoraCardsCard), [latest])
  return (
    <Controller
      resourceType="card"
      queryState={{ resource, loading, error }}
      reread={async () => toSource((await refetch()).data?.v1CardoraCardsCard)}
      executeMutation={async (body) => {
        const outcome = await update({ variables: { input: { card: cardId, spending_controls: body } } })
        if (outcome.error) throw outcome.error
        return normalizeMutationResource(toSource(outcome.data.v1CardoraCardsCard))
      }}
    >
      {children}
    </Controller>
  )
}

function CardholderAdapter({
  resource: { cardholderId, defaultCurrency },
  children,
}: AdapterProps<'cardholder'>) {
  const { data, previousData, loading, error, refetch } = useCardholderSpendControlsQuery({
    variables: { input: { cardholder: cardholderId } },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const [update] = useUpdateCardholderSpendControlsMutation()
  const latest = data ?? previousData
  const resource = useMemo(
    () => latest && toSource(latest.v1CardoraCardholdersCardholder, defaultCurrency),
    [latest, defaultCurrency],
  )
  return (
    <Controller
      resourceType="cardholder"
      queryState={{ resource, loading, error }}
      reread={async () => toSource((await refetch()).data?.v1CardoraCardholdersCardholder, defaultCurrency)}
      executeMutation={async (body) => {
        const outcome = await update({
          variables: { input: { cardholder: cardholderId, spending_controls: body } },
        })
        if (outcome.error) throw outcome.error
        return normalizeMutationResource(
          toSource(outcome.data.v1CardoraCardholdersCardholder, defaultCurrency),
        )
      }}
    >
      {children}
    </Controller>
  )
}

type StoredRecord = { authorizationControls?: StoredControls | null; currency?: string }

const toSource = (
  record: StoredRecord | null | undefined,
  defaultCurrency = '',
): SpendControlsSource | null =>
  record
    ? { controls: record.authorizationControls, fallbackCurrency: record.currency ?? defaultCurrency }
    : null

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
  executeMutation: (body: SpendingControlsBody) => Promise<SpendControls>
}

function Controller({ resourceType, queryState, reread, executeMutation, children }: ControllerProps) {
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
  const save = (update: SpendControlsUpdate) => saveOver(data, update)
  const limits = data?.value.spendingLimits ?? []
  const without = (interval: string) => limits.filter((limit) => limit.interval !== interval)

  return children({
    result,
    reload: () => void reread().catch(() => {}),
    isSaving,
    save,
    spendingLimitActions: {
      add: (limit) => save({ spendingLimits: [...limits, limit] }),
      update: (interval, limit) => save({ spendingLimits: [...without(interval), limit] }),
      remove: (interval) => save({ spendingLimits: without(interval) }),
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
      const now = stored ? normalizeSpendControls(stored).data : undefined
      return now && isUpdateApplied(now, update) ? { ok: true } : { ok: false, errorCode: 'request_failed' }
    }
    setSaved({ data: outcome, instead: latestResource.current })
    return { ok: true }
  }

  return { savedData: saved && saved.instead === resource ? saved.data : undefined, isSaving, saveOver }
}
