import type { GraphQLSchema } from 'graphql'
import { ApiError } from '../api/errors'
import type { Business } from '../seed/business'

/** The only gateway operations that a card holder may run. */
const cardHolderOperations = new Set([
  'Query_inlineRetrieveUserPermissions',
  'Query_v2EvaluateFeatureFlagsV2',
  'Query_v2GetCompartmentByV1AccountGraphQL',
  'Query_v2GetUserState',
  'Mutation_v2PostUserState',
  'Query_v2RetrieveWorkspace',
])

/** What a business may do inside a recipient's account. */
export const recipientOperations = new Set([
  'v2ListPayoutMethods',
  'v2RetrievePayoutMethod',
  'v2ArchivePayoutMethod',
  'v2CreateOutboundSetupIntent',
  'v2RetrieveUsBankAccount',
  'v2RoutingRetrieveAccount',
])

const administratorsOnly = new Set([
  'Mutation_v2CreateFinancialAddress',
  'Mutation_v2CreateFinancialAddressV2',
])

const isAdministrator = (roles: string[]) =>
  roles.some((role) => role === 'urole_admin' || role === 'urole_super_admin')

/** Someone who only holds a card: they reach their own cards, and nothing else of the business. */
export const isCardHolder = (roles: string[]) => roles.every((role) => role === 'urole_cardholder')

/** The operations of the gateway that a person may run in a business: one name for each root field. */
export function gatewayRightsOf(schema: GraphQLSchema, business: Business, roles: string[]): string[] {
  const operations = [schema.getQueryType(), schema.getMutationType()].flatMap((type) =>
    Object.keys(type?.getFields() ?? {}).map((field) => `${type?.name}_${field}`),
  )
  return operations.filter((name) => mayRun({ business, roles }, name))
}

function mayRun({ business, roles }: { business: Business; roles: string[] }, operation: string): boolean {
  if (business.deniedRights.has(operation)) return false
  if (isCardHolder(roles)) return cardHolderOperations.has(operation)
  return isAdministrator(roles) || !administratorsOnly.has(operation)
}

/** Refuses a caller who may not run this operation of the gateway. */
export function requireOperation(caller: { business: Business; roles: string[] }, operation: string): void {
  if (!mayRun(caller, operation)) throw forbidden()
}

const everyone = ['chart_read'] as const
const operator = [
  'charge_refund',
  'customer_write',
  'payment_intent_write',
  'payment_links_write',
  'payment_method_create',
  'payout_write',
  'product_write',
  'resend_email_receipt',
  'subscription_write',
  'cardora_card_write',
] as const
const administrator = [
  'currency_conversion_write',
  'generic_account_admin',
  'cardora_card_sensitive_read',
] as const

/** For their own cards only. */
const cardHolder = ['cardora_card_write', 'cardora_card_sensitive_read'] as const

/** The REST permissions that these roles give in a business. */
export function rightsOf(business: Business, roles: string[]): string[] {
  const rights = isCardHolder(roles)
    ? cardHolder
    : [...everyone, ...operator, ...(isAdministrator(roles) ? administrator : [])]
  return rights.filter((right) => !business.deniedRights.has(right))
}

/** Refuses a caller who lacks this REST permission. */
export function requireRight(
  { business, roles }: { business: Business; roles: string[] },
  right: string,
): void {
  if (!rightsOf(business, roles).includes(right)) throw forbidden()
}

const forbidden = () =>
  new ApiError(403, { code: 'forbidden', message: 'You do not have permission to do this.' })
