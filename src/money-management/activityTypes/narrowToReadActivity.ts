import { checkPermissions } from '@wisp/data'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkType } from '@/transport/tokens/tokenFields'

/** Undefined unless the user may read everything that `ActivityTypesHeadless` asks for. */
export const narrowToReadActivity = (token: CapabilityToken) =>
  checkPermissions(checkType(token, 'ACCOUNT'), {
    Query_v2SearchFlows: true,
    Query_v1Payouts: true,
    Query_v1MoneyManagementBalanceSummary: true,
  })
