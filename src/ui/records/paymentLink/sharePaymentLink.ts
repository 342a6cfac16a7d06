import { shareUrl } from '@/navigation/shareUrl'
import { AppLogger } from '@/observability/AppLogger'

/** Opens the system's share sheet. It makes no difference whether the user then shares or cancels. */
export function sharePaymentLink({ displayName, url }: { displayName?: string | null; url: string }): void {
  shareUrl({ title: displayName ?? undefined, url }).catch((error: unknown) =>
    AppLogger.error('[PaymentLink] Sharing failed', { error }),
  )
}
