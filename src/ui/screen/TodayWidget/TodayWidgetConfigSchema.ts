import { z } from 'zod'

/** A figure that the widget can show; each is also a chart of the same name. */
export const TodayWidgetStatTypeSchema = z.enum([
  'gross_volume',
  'new_customer_count',
  'successful_charge_count',
  'net_volume',
])

export const TodayWidgetConfigSchema = z.object({
  widgetId: z.number(),
  accountToken: z.string(),
  statTypes: z.array(TodayWidgetStatTypeSchema),
})

export type TodayWidgetConfig = z.infer<typeof TodayWidgetConfigSchema>

export type TodayWidgetStatType = z.infer<typeof TodayWidgetStatTypeSchema>

/** In the order in which the set-up offers them. */
export const todayWidgetStatTypes = TodayWidgetStatTypeSchema.options

export const TodayWidgetStatSchema = z.object({ label: z.string(), value: z.string() })

/** Already formatted for display. */
export const TodayWidgetDisplayDataSchema = z.object({
  updateTime: z.string(),
  stats: z.array(TodayWidgetStatSchema),
  accountName: z.string().nullable(),
  accountIconUri: z.string().nullable(),
})

export const TodayWidgetCachedDataSchema = z.object({
  /** When the figures were fetched, in milliseconds. */
  updateTime: z.number(),
  displayData: TodayWidgetDisplayDataSchema.nullable(),
  testMode: z.boolean().default(false),
})

export type TodayWidgetCachedData = z.infer<typeof TodayWidgetCachedDataSchema>
