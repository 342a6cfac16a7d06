/*
 * Fetches the message centre slot and turns its modules into flat notification objects. The hook
 * sends a fixed set of variables, takes the modules of the first slot and passes each to
 * parseModule, which decodes two JSON strings of the template and checks them with the zod
 * schemas. A module that fails either step is logged and left out, so the others still appear.
 */
import { useMemo } from 'react'
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import useRankDynamicSlotsQuery from './useRankDynamicSlotsQuery'
import type { RankDynamicSlotsQuery } from './useRankDynamicSlotsQuery.generated'

type Slot = NonNullable<NonNullable<RankDynamicSlotsQuery['ajaxRankDynamicSlots']>['slots']>[number]
type Module = NonNullable<Slot['module_data']>[number]

export type MessageCenterNotification = NonNullable<ReturnType<typeof parseModule>>

/**
 * A missing key and an explicit null both come out as null, so readers have one empty case to
 * handle.
 */
const optionalText = z.string().nullable().default(null)
const ContentSchema = z.object({
  heading: z.string().default(''),
  body: z.string().default(''),
  cta_text: optionalText,
  cta_url: optionalText,
})
const MetaDataSchema = z.object({ due_date: optionalText })

/** Undefined for a module that cannot be shown. */
export function parseModule({ id, module_id, read_status, module_template: template }: Module) {
  if (!template) return undefined
  try {
    // An empty string is not valid JSON, so a template without content throws here and is dropped,
    // whereas '{}' passes and gives an empty heading and body.
    const content = ContentSchema.parse(JSON.parse(template.content ?? ''))
    const metaData = MetaDataSchema.parse(JSON.parse(template.meta_data ?? ''))
    return {
      id,
      moduleId: module_id,
      type: template.type === 'task' ? ('task' as const) : ('notice' as const),
      heading: content.heading,
      body: content.body,
      ctaText: content.cta_text,
      ctaUrl: content.cta_url,
      dueDate: metaData.due_date,
      readStatus: read_status ?? null,
      product: template.product,
    }
  } catch (error) {
    AppLogger.error('[useNotificationsQuery] Failed to parse module content', error)
    return undefined
  }
}

const variables = {
  id: 'parent-message_center',
  slots: [
    {
      id: 'message_center',
      type: 'dynamic',
      decision_point: 'INSIGHT_MODULE_DECISION_POINT',
      supported_template_types: ['notice', 'task'],
      surface: 'message_center',
    },
  ],
}

/** The account's notices and tasks, in the server's order. */
export function useNotificationsQuery(options: { component: string; skip?: boolean }) {
  const { data, loading, error, refetch } = useRankDynamicSlotsQuery({
    ...options,
    variables,
    notifyOnNetworkStatusChange: true,
  })
  // Stays undefined until data arrives. A fallback to [] at this point would be a new array on
  // each render and defeat the memo below.
  const modules = data?.ajaxRankDynamicSlots?.slots?.[0]?.module_data
  // Memoized: a malformed module is logged each time it is parsed.
  const notifications = useMemo(() => (modules ?? []).flatMap((each) => parseModule(each) ?? []), [modules])
  return { notifications, loading, error, refetch }
}
