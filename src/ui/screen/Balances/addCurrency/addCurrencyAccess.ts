import { checkPermissions } from '@wisp/data'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkType } from '@/transport/tokens/tokenFields'

export const ADD_CURRENCY_FLAG = 'ivro_mobile_add_currency_enabled'

/** Undefined unless the user may read and update the business's financial accounts. */
export const narrowToChangeCurrencies = (token: CapabilityToken) =>
  checkPermissions(checkType(token, 'ACCOUNT'), {
    Query_v2RetrieveFinancialAccount: true,
    Mutation_v2UpdateFinancialAccount: true,
  })
