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
