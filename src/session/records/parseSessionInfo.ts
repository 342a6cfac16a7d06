import type { TillbookAccountLazyQuery } from './operations/useTillbookAccountLazyQuery.generated'
import { type AccountPayload, SessionPayloadSchema, withKnownTimeZone } from './accountSchemas'
import { validate } from './parseResponse'
import type { AccountListEntry, SessionInfo } from './SessionInfo'

export type OtherAccount = AccountListEntry & { display_name?: string | null | undefined }

/** Flags and gates come from the flag service, so those in the account payload are dropped. */
export function parseSessionInfo(
  payload: NonNullable<TillbookAccountLazyQuery['ajaxTillbookAccount']>,
  otherAccounts?: readonly OtherAccount[] | null,
): SessionInfo {
  const record = {
    activated: payload.activated,
    address: payload.address,
    created: payload.created,
    icon: payload.icon,
    nickname: payload.nickname,
    timezone: payload.timezone,
    token: payload.token,
    user: payload.user,
    auto_transfers_enabled: payload.autoTransfersEnabled,
    charges_enabled: payload.chargesEnabled,
    controlling_platform: payload.controllingPlatform,
    default_currency: payload.defaultCurrency,
    enabled_feature_flags: null,
    enabled_gates: null,
    external_account_currencies: payload.externalAccountCurrencies,
    full_permission_set: payload.fullPermissionSet,
    is_plexa_platform: payload.isPlexaPlatform,
    payment_permissions: payload.paymentPermissions,
    sca_authentication_rules_apply: payload.scaAuthenticationRulesApply,
    supported_presentment_currencies: payload.supportedPresentmentCurrencies,
    test_mode_only: payload.testModeOnly,
    workspace_id: payload.workspaceId,
  }
  return toSessionInfo(withKnownTimeZone(validate(SessionPayloadSchema, record)), otherAccounts)
}

export function toSessionInfo(
  account: AccountPayload,
  otherAccounts?: readonly OtherAccount[] | null,
): SessionInfo {
  const { other_accounts: _ignored, ...user } = account.user
  return { user, account, otherAccounts: listAccounts(account, otherAccounts ?? []) }
}

export function listAccounts(current: AccountListEntry, others: readonly OtherAccount[]): AccountListEntry[] {
  const { icon, nickname, test_mode_only, token } = current
  const rest = others
    .filter((other) => other.token !== token)
    .map((other) => ({
      icon: other.icon,
      nickname: other.nickname ?? other.display_name,
      test_mode_only: other.test_mode_only,
      token: other.token,
    }))
  return [{ icon, nickname, test_mode_only, token }, ...rest]
}
