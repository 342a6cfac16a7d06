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
})

export const paymentUnsuccessfulParams = z.object({
  errorMessage: z.string().optional(),
  errorCode: z.string().optional(),
  paymentType: createPaymentTypeSchema,
})
