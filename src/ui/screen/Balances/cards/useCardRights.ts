import { useSession } from '@/session/records/useSession'

/** What the user may do with cards. A card holder has these rights for their own cards only. */
export function useCardRights() {
  const rights = useSession().sessionInfo?.account.full_permission_set ?? []
  return {
    /** The number and CVC. */
    canReadSensitive: rights.includes('cardora_card_sensitive_read'),
    /** Freezing, and whatever else changes a card. */
    canWrite: rights.includes('cardora_card_write'),
  }
}
