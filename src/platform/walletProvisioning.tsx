import type { ComponentType } from 'react'
import type { AppleWalletButtonProps, WalletKit, WalletProvisioning } from './walletProvisioning.types'

/** Access to the phone's wallet comes with the native project, for approved card issuers. This build has none. */
export const walletKit: WalletKit = 'none'

const refuse = () => Promise.reject(new Error('This build of the app has no wallet'))

export const ApplePushProvisioning: WalletProvisioning = {
  canAddCard: () => false,
  startProvisioning: refuse,
  completeProvisioning: refuse,
  addListener: () => ({ remove: () => undefined }),
}

/** The wallet draws its own button, so there is none without it. */
export const AppleWalletButton: ComponentType<AppleWalletButtonProps> = () => null
