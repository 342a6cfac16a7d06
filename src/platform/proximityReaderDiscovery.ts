import { requireOptionalNativeModule } from 'expo'

export type ProximityReaderDiscoveryBridge = {
  /** Whether the platform has its own guide to taking contactless payments. Android has none. */
  isAvailable: () => boolean
  /** Resolves once the guide has been shown and closed, and rejects when it cannot be shown. */
  showHowToTapContent: () => Promise<void>
}

export const ProximityReaderDiscovery: ProximityReaderDiscoveryBridge =
  requireOptionalNativeModule<ProximityReaderDiscoveryBridge>('ProximityReaderDiscovery') ?? {
    isAvailable: () => false,
    showHowToTapContent: () => Promise.reject(new Error('This platform has no guide')),
  }
