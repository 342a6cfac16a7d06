/*
 * Serves what the app asks about the signed-in person and session: the current account, the
 * person's other businesses, their rights, switching business, signing out and confirming an
 * e-mail address. The handlers read the user, business, roles and session from the caller.
 * Switching changes the session object itself, while signing out hands the caller's session to
 * `deleteSession`. Rights come from `rightsOf` with the current business and roles, both in the
 * account and in the user record.
 */
import type { Caller } from '../api/caller'
import { del, type Feature, get, outsideContract, post } from '../api/endpoints'
import { ApiError } from '../api/errors'
import { confirmEmail } from '../auth/emailConfirmations'
import { rightsOf } from '../auth/rights'
import { deleteSession, findMembership } from '../auth/sessions'
import { addSignInPages } from '../pages/signIn'

export const session: Feature = {
  pages: addSignInPages,
  rest: [
    get('/ajax/tillbook/account', (_input, caller) => account(caller)),
    get('/ajax/tillbook/mobile/other_accounts', (input, { user, business }) => {
      // Leaves out the current business by comparing the objects themselves, not their ids.
      const others = user.memberships.filter((membership) => membership.business !== business)
      // The cursor is an offset written as text. With 50 per page the first answer ends with "50",
      // and sending that back as `after` starts at the 51st business.
      const start = Number(input.after ?? 0)
      const end = start + (input.first ?? 50)
      return {
        __typename: 'OpenapiGetTillbookMobileOtherAccounts',
        edges: [],
        nodes: others.slice(start, end).map((other) => ({
          icon: null,
          nickname: other.business.name,
          display_name: other.business.name,
          test_mode_only: other.business.testModeOnly,
          token: other.business.id,
        })),
        page_info: { has_next_page: end < others.length, end_cursor: String(end) },
      }
    }),
    get('/ajax/current_user_retrieve', (_input, { user, business, roles }) => ({
      __typename: 'OpenapiUser',
      id: user.id,
      object: 'user',
      permission_set: rightsOf(business, roles),
    })),
    post('/ajax/sessions/merchant', (input, { user, session }) => {
      // The session changes only after a membership is found, so a refused switch leaves the
      // person in the business where they were.
      const membership = findMembership(user, input.merchant)
      if (!membership)
        throw new ApiError(403, { code: 'account_invalid', message: 'You do not work in this business.' })
      session.merchant = membership.business.id
      return { __typename: 'OpenapiSwitchMerchant', ok: true, merchant: membership.business.id }
    }),
    del('/ajax/sessions', (_input, caller) => {
      deleteSession(caller.session)
      return { __typename: 'OpenapiKelmorSessionsDelete', redirect_location: '/login' }
    }),
    post('/ajax/confirm_email', (input, { user }) => {
      // The token is checked together with the signed-in user, and a false result becomes a 400.
      if (!confirmEmail(input.t, user))
        throw new ApiError(400, {
          code: 'invalid_token',
          message: 'This confirmation link is no longer valid.',
        })
      return { __typename: 'OpenapiEmptyKelmor', dummyFieldDoNotUse: null }
    }),
    post('/ajax/user_devices/:apns_token', (input) => ({
      __typename: 'OpenapiPostUserDevicesApnsToken',
      device: input.apns_token,
    })),
    outsideContract('POST', '/ajax/extend_sca_ninety_day_timeout', () => ({})),
  ],
}

/**
 * Builds the account from the business, the user and the session key. `charges_enabled` and
 * `can_create_payment` both follow `activated`, so a business that is not activated cannot appear
 * able to take payments in one place and not in the other. Missing parts of the address become
 * null. `as const` keeps `__typename` a literal type; without a declared return type it would
 * widen to string.
 */
function account({ user, business, roles, session: { key } }: Caller) {
  return {
    __typename: 'OpenapiGetTillbookAccount' as const,
    activated: business.activated,
    address: {
      country: business.country,
      city: business.address?.city ?? null,
      line1: business.address?.line1 ?? null,
      line2: null,
      postal_code: business.address?.postalCode ?? null,
      state: business.address?.state ?? null,
    },
    auto_transfers_enabled: true,
    charges_enabled: business.activated,
    controlling_platform: null,
    created: business.created,
    default_currency: business.currency,
    external_account_currencies: [business.currency],
    full_permission_set: rightsOf(business, roles),
    icon: null,
    is_plexa_platform: business.isPlatform,
    nickname: business.name,
    payment_permissions: {
      tap_to_pay_status: 'enabled',
      payment_acceptance_status: 'enabled',
      invoice_creation_enabled: true,
      payment_link_sharing_enabled: true,
      refund_creation_enabled: true,
      payout_creation_enabled: true,
      can_create_payment: business.activated,
    },
    sca_authentication_rules_apply: business.country !== 'US',
    session_api_key: key,
    supported_presentment_currencies: ['usd', 'eur', 'gbp', 'jpy'],
    test_mode_only: business.testModeOnly,
    timezone: business.timeZone,
    token: business.id,
    user: {
      token: user.id,
      name: user.name,
      email: user.email,
      email_confirmed: user.emailConfirmed,
      permissions: 'member',
      two_factor_enabled: user.twoFactorEnabled,
      roles,
    },
    workspace_id: business.workspaceId,
  }
}
