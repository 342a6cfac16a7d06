import { z } from 'zod'
import { amountParam } from '@/navigation/amountParam'

export const refundParamsSchema = z.object({
  chargeId: z.string().min(1),
  paymentIntentId: z.string().optional(),
  /** The payment's amount in minor units, or the refund's when opened from the banner. */
  amount: amountParam,
  amountRefunded: amountParam,
  currency: z.string().min(1),
  paymentMethodType: z.string().optional(),
  /** Present when the banner opened the screen to show the last refund's outcome. */
  source: z.literal('unknown').optional(),
})

export type RefundParams = z.output<typeof refundParamsSchema>

export const refundSuccessParamsSchema = z.object({
  amount: amountParam.pipe(z.number()),
  currency: z.string().min(1),
  chargeId: z.string().min(1),
})
