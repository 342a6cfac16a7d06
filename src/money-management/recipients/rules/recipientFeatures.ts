import { isPlainRecord } from '@/transport/http/json'
import type {
  RecipientFeatureFragment,
  RecipientStatusFragment,
} from '../documents/accountFragments.generated'

export const RecipientStatus = {
  READY: 'READY',
  INFORMATION_NEEDED: 'INFORMATION_NEEDED',
  PENDING: 'PENDING',
  PENDING_RECIPIENT_ACTION: 'PENDING_RECIPIENT_ACTION',
  RESTRICTED: 'RESTRICTED',
  UNSUPPORTED: 'UNSUPPORTED',
  NOT_ENABLED: 'NOT_ENABLED',
} as const
export type RecipientStatus = (typeof RecipientStatus)[keyof typeof RecipientStatus]

/** A way in which the recipient can be paid. */
export type RecipientFeature = RecipientFeatureFragment

/** Null when the status says nothing that the user could be told. */
export function parseFeatureStatus(feature: RecipientFeature | null | undefined): RecipientStatus | null {
  if (!feature || feature.requested === false) return RecipientStatus.NOT_ENABLED
  const { status, status_details: details } = feature
  const hasDetail = (code: string, resolution: string) =>
    details?.some((detail) => detail.code === code && detail.resolution === resolution)
  if (status === 'active') return RecipientStatus.READY
  if (status === 'unsupported') return RecipientStatus.UNSUPPORTED
  if (status === 'restricted') {
    if (hasDetail('restricted_other', 'contact_zorvak')) return RecipientStatus.RESTRICTED
    if (hasDetail('requirements_past_due', 'provide_info')) return RecipientStatus.INFORMATION_NEEDED
  }
  if (status === 'pending' && hasDetail('requirements_pending_verification', 'no_resolution')) {
    return RecipientStatus.PENDING
  }
  return null
}

type Account = { configuration: RecipientStatusFragment | null }

/** The ways of paying that the recipient has asked for and may have. */
export function getSupportedFeatures(account: Account | null | undefined) {
  const features = account?.configuration?.recipient_data?.features
  const supportable = account?.configuration?.supportable_features?.recipient_data ?? []
  const isSupported = (feature: RecipientFeature | null | undefined, key: string) =>
    feature?.requested === true && supportable.includes(key)
  const banks = features?.bank_accounts
  return {
    local:
      isSupported(banks?.local, 'bank_accounts_local') ||
      isSupported(banks?.instant, 'bank_accounts_instant') ||
      isSupported(banks?.rtp, 'bank_accounts_rtp') ||
      isSupported(banks?.sepa_instant, 'bank_accounts_sepa_instant') ||
      isSupported(banks?.npp, 'bank_accounts_npp'),
    wire: isSupported(banks?.wire, 'bank_accounts_wire'),
    cards: isSupported(features?.cards, 'cards'),
    crypto_wallets: isSupported(features?.crypto_wallets, 'crypto_wallets'),
  }
}

/** Features may be grouped, as those of bank accounts are. */
const isRequested = (value: unknown): boolean =>
  Array.isArray(value)
    ? value.some(isRequested)
    : isPlainRecord(value) && (value['requested'] === true || Object.values(value).some(isRequested))

/** Whether the recipient has asked for any feature but the given one, which is a key of `features`. */
export const hasOtherRequestedFeatures = (key: string, features: object | null | undefined): boolean =>
  Object.entries(features ?? {}).some(([name, value]) => name !== key && isRequested(value))
