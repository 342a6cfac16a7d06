import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { FailureScreen } from '@/ui/detail/FailureScreen'

type Props = {
  token: CapabilityToken
  /** Gets whether the recipient can now be paid. */
  onComplete: (isReady: boolean) => void
}

export const KycCollectionModal = ({ onComplete }: Props) => (
  <FailureScreen title="Coming soon" onClose={() => onComplete(false)} />
)
