import { z } from 'zod'
import { createPaymentTypeSchema } from '@/ui/records/payment/createPaymentStore'

export const paymentSuccessfulParams = z.object({
  formattedAmount: z.string(),
  paymentType: createPaymentTypeSchema,
  customerName: z.string().optional(),
  paymentIntentId: z.string().optional(),
  amount: z.string().optional(),
  currency: z.string().optional(),
  customerEmail: z.string().optional(),
  /** Set when an earlier charge turned out to have been paid, and nothing was charged now. */
  isEarlier: z.string().optional(),
})

/** The error code of a payment that may have been made. */
export const OUTCOME_UNKNOWN = 'OUTCOME_UNKNOWN'

export const paymentUnsuccessfulParams = z.object({
  errorMessage: z.string().optional(),
  errorCode: z.string().optional(),
  paymentType: createPaymentTypeSchema,
})
