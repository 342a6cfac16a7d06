import { z } from 'zod'
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useRouteParams } from '@/navigation/useRouteParams'
import CreatePayout from './create/CreatePayout'
import { CreatePayoutWithAutoDetectedCurrency } from './create/CreatePayoutWithAutoDetectedCurrency'

const paramsSchema = z.object({
  currency: z.string().optional(),
  payoutType: z.enum(['standard', 'instant']).optional(),
  instant_only: z.enum(['true', 'false']).optional(),
  source: z.enum(['balances', 'uab', 'empty_state']).optional(),
})

export function CreatePayoutIndex() {
  const { data: params, error } = paramsSchema.safeParse(useRouteParams('/createPayout'))
  useReportAndDismissInvalidParams({ isValid: !error, message: 'CreatePayout: Invalid params', error })
  if (!params) return null
  const { currency, payoutType, source = 'unknown' } = params
  const instantOnly = params.instant_only === 'true'
  if (!currency) return <CreatePayoutWithAutoDetectedCurrency instantOnly={instantOnly} source={source} />
  return (
    <CreatePayout
      currency={currency}
      initialPayoutType={instantOnly ? 'instant' : payoutType}
      instantOnly={instantOnly}
      source={source}
    />
  )
}
