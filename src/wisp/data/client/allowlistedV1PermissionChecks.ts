import type { PermissionMap } from './baseToken'

/** The REST operations whose permissions are also checked at runtime. */
export const ALLOWLISTED_V1_PERMISSION_CHECKS: PermissionMap = {
  Mutation_ajaxAccDeactivationReason: true,
  Mutation_ajaxAccountingSurvey: true,
  Mutation_ajaxAccountSecurityAnomalyDetectionSettings: true,
  Mutation_putAjaxPlexaLinkConfig: true,
  Mutation_v1PlexaAccountsV2GateMerchantIntoBeta: true,
  Mutation_v1PlexaAccountsV2ProjectV1Customer: true,
  Mutation_v1CardoraCardholders: true,
  Mutation_v1CardoraCardholdersCardholder: true,
  Mutation_v1CardoraCards: true,
  Mutation_v1CardoraCardsCardInitiateApplePayWebProvisioning: true,
  Mutation_v1CardoraCardsCardInitiateGooglePayWebProvisioning: true,
  Mutation_v1Transfers: true,
  Query_ajaxSettingsMerchant: true,
  Query_v1BalanceSummary: true,
  Query_v1AccountsAccount: true,
  Query_v1TillbookSearch: true,
  Query_v1CardoraCardholders: true,
  Query_v1CardoraCardsCard: true,
  Query_v1CardoraProgramsList: true,
  ZZTest_v1Query: true,
}
