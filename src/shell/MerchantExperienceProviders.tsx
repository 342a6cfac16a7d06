/*
 * Wraps a merchant's screens in the providers for card reading, approvals, refunds and search
 * availability, nested in that order from the outside in. A user who is only a cardholder gets
 * none of them, just a keyed fragment. Two keys decide what is thrown away on a change. The one on
 * the refund provider takes everything beneath it along, while the reader and approval providers
 * outside it stay mounted; the one from the search scope hook remounts the search provider and the
 * screens within it.
 */
import { Fragment, type ReactNode } from 'react'
import { ZorvakKioskoProvider } from '@/platform/readerSdk'
import { useNewUI } from '@/session/access/useNewUI'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { ApprovalModalProvider } from '@/ui/screen/Approvals/ApprovalModalProvider'
import { RefundOperationProvider } from '@/ui/screen/Payments/refund/RefundOperationProvider'
import {
  SearchCategoryAvailabilityProvider,
  useSearchScopeKey,
} from '@/ui/screen/Search/availability/SearchCategoryAvailabilityProvider'
import { SpotlightTourLifecycleBridge } from '@/ui/screen/SpotlightTour/SpotlightTourLifecycleBridge'
import { TapToPayReaderProvider } from '@/ui/screen/TapToPay/reader/TapToPayReaderProvider'

type Scope = { token: CapabilityToken; compartmentId: string; children: ReactNode }

type MerchantExperienceProvidersProps = Scope & {
  accountToken: string
  testMode: boolean
  kioskoScopeKey: string
  tokenProvider: () => Promise<string>
}

/**
 * Providers that only merchants need. The key includes the account and mode, so a switch remounts all screens: those
 * already mounted would keep reading the previous account's data until the new token has loaded.
 */
export function MerchantExperienceProviders({
  token,
  compartmentId,
  accountToken,
  testMode,
  kioskoScopeKey,
  tokenProvider,
  children,
}: MerchantExperienceProvidersProps) {
  // Account `a_1` and compartment `c_1` in test mode give `a_1:c_1:test`. When one of the three
  // parts changes, React sees another key and discards the state below it.
  const scopeKey = `${accountToken}:${compartmentId}:${testMode ? 'test' : 'live'}`
  // No hook follows this return, so leaving early cannot change the hook order. The fragment is
  // there to carry the key, which a bare `children` could not.
  if (useIsCardholderOnlyUser()) return <Fragment key={scopeKey}>{children}</Fragment>
  return (
    <ZorvakKioskoProvider logLevel="verbose" tokenProvider={tokenProvider}>
      <TapToPayReaderProvider scopeKey={kioskoScopeKey}>
        <ApprovalModalProvider>
          <RefundOperationProvider key={scopeKey}>
            <SignedInSearchAvailabilityLayout token={token} compartmentId={compartmentId}>
              {children}
            </SignedInSearchAvailabilityLayout>
          </RefundOperationProvider>
        </ApprovalModalProvider>
      </TapToPayReaderProvider>
    </ZorvakKioskoProvider>
  )
}

function SignedInSearchAvailabilityLayout({ token, compartmentId, children }: Scope) {
  const scopeKey = useSearchScopeKey(compartmentId)
  return (
    <SearchCategoryAvailabilityProvider
      key={scopeKey}
      token={token}
      compartmentId={compartmentId}
      enabled={useNewUI()}
    >
      <SpotlightTourLifecycleBridge>{children}</SpotlightTourLifecycleBridge>
    </SearchCategoryAvailabilityProvider>
  )
}
