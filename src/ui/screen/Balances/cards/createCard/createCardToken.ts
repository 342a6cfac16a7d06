import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkType } from '@/transport/tokens/tokenFields'
import { checkPermissions } from '@wisp/data'

/** Undefined for whoever may not create cards. */
export const narrowToCreateCards = (token: CapabilityToken): CapabilityToken | undefined =>
  checkPermissions(checkType(token, 'ACCOUNT'), {
    Query_v2ListFinancialAccounts: true,
    Query_v1CardoraCardholders: true,
    Query_v1TillbookSearch: true,
    Query_v1CardoraProgramsList: true,
    Mutation_v1CardoraCardholdersCardholder: true,
    Mutation_v1CardoraCards: true,
  })
