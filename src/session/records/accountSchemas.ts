/*
 * Zod schemas that check the server's account answer and bring it into the form the app works
 * with. Small helpers set the policy for each kind of field: whether a missing key, a null or an
 * unfamiliar name is kept, replaced or dropped. The account and user schemas are built from them
 * and then combined into payload schemas, from which the exported types are derived, so a change
 * to a field here changes the types too.
 */
import { resolveTimeZone } from '@wisp/intl'
import { z } from 'zod'
import { FeatureFlags } from '../access/FeatureFlags'
import { Gates } from '../access/Gates'

/** The account's rights that the app knows; others are dropped. */
export const Permissions = [
  'charge_refund',
  'chart_read',
  'currency_conversion_write',
  'customer_write',
  'generic_account_admin',
  'payment_intent_write',
  'payment_links_write',
  'payment_method_create',
  'payout_write',
  'product_write',
  'resend_email_receipt',
  'subscription_write',
  'cardora_card_sensitive_read',
  'cardora_card_write',
] as const

/** Undefined and null become an empty list here, unlike in the record's other fields. */
const knownNames = <Name extends string>(known: readonly Name[]) =>
  z
    .array(z.string())
    .nullish()
    .transform((names) =>
      (names ?? []).filter((name): name is Name => (known as readonly string[]).includes(name)),
    )

/**
 * A missing key and a null both pass and stay distinct, so readers must handle both.
 */
const text = z.string().nullish()
const flag = z.boolean().nullish()
/** Only an absent key takes the default; null stays null. */
const allowedUnlessSaid = z.boolean().nullable().default(true)

const tapToPayStatuses = ['enabled', 'disabled_in_country', 'unknown'] as const
const acceptanceStatuses = [
  'enabled',
  'disabled_by_flag',
  'disabled_by_platform',
  'needs_permissions',
  'needs_aged_2fa',
  'needs_phone_verification',
  'needs_primary_user_phone_verification',
  'unknown',
  '__UNKNOWN_ENUM_VALUE__',
] as const

/**
 * An unfamiliar name becomes `other` instead of failing the parse, so a status added on the server
 * does not stop the account from loading: 'paused' as a tap-to-pay status reads as 'unknown'. A
 * value that is not a string still fails.
 */
const oneOf = <Name extends string, Other extends Name>(names: readonly Name[], other: Other) =>
  z.string().transform((name): Name => ((names as readonly string[]).includes(name) ? (name as Name) : other))

/**
 * The two statuses treat null differently: `tap_to_pay_status` takes its default when absent but
 * fails on null, while `payment_acceptance_status` keeps either as it is.
 */
const PaymentPermissionsSchema = z.object({
  tap_to_pay_status: oneOf(tapToPayStatuses, 'unknown').default('unknown'),
  payment_acceptance_status: oneOf(acceptanceStatuses, '__UNKNOWN_ENUM_VALUE__').nullish(),
  invoice_creation_enabled: allowedUnlessSaid,
  payment_link_sharing_enabled: allowedUnlessSaid,
  refund_creation_enabled: allowedUnlessSaid,
  payout_creation_enabled: allowedUnlessSaid,
  can_create_payment: flag,
})

/**
 * `activated`, `created`, `token` and `timezone` have no fallback: without one of them the whole
 * parse fails.
 */
export const AccountSchema = z.object({
  activated: z.boolean(),
  address: z
    .object({ city: text, country: text, line1: text, line2: text, postal_code: text, state: text })
    .nullish(),
  created: z.number(),
  nickname: text,
  token: z.string(),
  icon: text,
  timezone: z.string(),
  controlling_platform: text,
  sca_authentication_rules_apply: flag,
  is_plexa_platform: flag,
  default_currency: text,
  supported_presentment_currencies: z.array(z.string()).nullish(),
  payment_permissions: PaymentPermissionsSchema.nullish(),
  auto_transfers_enabled: flag,
  charges_enabled: allowedUnlessSaid,
  enabled_feature_flags: knownNames(FeatureFlags),
  enabled_gates: knownNames(Gates),
  full_permission_set: knownNames(Permissions),
  external_account_currencies: z.array(z.string()).nullish(),
  workspace_id: text,
  test_mode_only: flag,
})

/**
 * An absent `roles` becomes an empty list, but a null fails.
 */
export const UserSchema = z.object({
  name: z.string(),
  email: text,
  email_confirmed: z.boolean(),
  permissions: z.string(),
  token: z.string(),
  two_factor_enabled: z.boolean(),
  roles: z.array(z.string()).default([]),
})

export const OtherAccountSchema = z.object({
  nickname: text,
  token: z.string(),
  icon: text,
  test_mode_only: flag,
})

/** The account's fields at the top level, plus the signed-in user. */
export const SessionPayloadSchema = AccountSchema.extend({
  user: UserSchema.extend({ other_accounts: z.array(OtherAccountSchema).nullish() }),
})

/**
 * Unlike in the session payload, `other_accounts` must be a list here; a missing or null one
 * fails.
 */
export const AccountPayloadSchema = AccountSchema.extend({
  user: UserSchema.extend({ other_accounts: z.array(OtherAccountSchema) }),
})

export type User = z.output<typeof UserSchema>
/**
 * Derived from the session payload, so `user.other_accounts` may be null or undefined.
 */
export type AccountPayload = z.output<typeof SessionPayloadSchema>

/**
 * Returns a copy with only `timezone` replaced; the parsed payload stays unchanged.
 */
export const withKnownTimeZone = (payload: AccountPayload): AccountPayload => ({
  ...payload,
  timezone: resolveTimeZone(payload.timezone),
})
