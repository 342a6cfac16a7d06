/*
 * Wraps the merchant data query so that callers can tell a business without instant payouts from a
 * failed request.
 */
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import useInstantPayoutsMerchantDataQuery, {
  type instantPayoutsMerchantDataQuery,
} from './useInstantPayoutsMerchantDataQuery'

/** The terms of instant payouts. A business that cannot make them gets `instantPayoutsNotEnabled`, not an error. */
export function useInstantPayoutsMerchantData(
  options?: V1QueryOptions<typeof instantPayoutsMerchantDataQuery>,
) {
  const result = useInstantPayoutsMerchantDataQuery({
    ...options,
    component: 'useInstantPayoutsMerchantData',
  })
  // Either the error code or the message text is enough. Without an error this is undefined, not
  // false.
  const instantPayoutsNotEnabled = result.error?.graphQLErrors.some(
    ({ message, extensions }) =>
      extensions?.error?.code === 'instant_payouts_not_enabled' ||
      message.includes('No country configuration for '),
  )
  // Other errors pass through unchanged.
  return { ...result, error: instantPayoutsNotEnabled ? undefined : result.error, instantPayoutsNotEnabled }
}
