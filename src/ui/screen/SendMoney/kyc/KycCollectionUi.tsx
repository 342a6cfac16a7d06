/*
 * Collects a recipient's missing details in an embedded onboarding form while money is being sent.
 * The appearance, fixed at mount, initializes the instance; if none exists once loading ends, a
 * failure screen reports onKycComplete(false), and otherwise the form is laid over a loading
 * screen. Leaving the form calls onComplete and asks for a recheck, so the exit itself claims no
 * success. Step-up requests from the form run through a hook whose answer returns as a prop.
 */
import { randomUUID } from 'expo-crypto'
import { type ComponentProps, useRef, useState } from 'react'
import { useTheme } from '@/design-system/theme/useTheme'
import type { KycCollectionResult } from '@/money-management'
import type { AcfChallengeContext } from '@/security/stepUp/challengeBridge'
import { useAcfChallenge } from '@/security/stepUp/useAcfChallenge'
import { isPlainRecord } from '@/transport/http/json'
import { FailureScreen } from '@/ui/flow/FailureScreen'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { useIntl } from '@wisp/intl'
import { InstrumentedAccountOnboarding } from '@/ui/screen/Activation/embedded/InstrumentedAccountOnboarding'
import { PlexaComponentsProvider } from '@/ui/screen/Activation/embedded/plexaInstance'
import { usePlexaAndInitialize } from '@/ui/screen/Activation/embedded/usePlexaAndInitialize'
import { getKycAppearance } from './kycAppearance'
import { kycMessages as messages } from './kycMessages'

type OnboardingProps = ComponentProps<typeof InstrumentedAccountOnboarding>

type Props = Pick<KycCollectionResult, 'recipientAccountId' | 'onComplete'> & {
  onKycComplete: (isReady: boolean) => void
}

const surface = 'send_money_kyc'
/**
 * Held outside the component so that the form gets the same object on each render.
 */
const collectionOptions = { fields: 'currently_due', futureRequirements: 'include' } as const

export function KycCollectionUi({ recipientAccountId, onComplete, onKycComplete }: Props) {
  const { formatMessage } = useIntl()
  const { isDark } = useTheme()
  // Kept for as long as the form is open: a new appearance would rebuild it, and lose what was typed.
  const [appearance] = useState(() => getKycAppearance(isDark))
  const { plexaInstance, isLoading } = usePlexaAndInitialize(appearance)
  // randomUUID is passed uncalled, as an initializer, so rerenders keep the first id.
  const [flowId] = useState(randomUUID)
  const { modal, ...challenge } = useFormChallenge()

  // A missing instance means failure only once loading has ended; before that, the loading screen
  // is shown.
  if (!plexaInstance && !isLoading) {
    return (
      <FailureScreen
        title={formatMessage(messages.loadError)}
        message={formatMessage(messages.loadErrorHint)}
        onClose={() => onKycComplete(false)}
      />
    )
  }
  return (
    <>
      {/* Beneath the form, and shown again while the answers are checked. */}
      <LoadingScreen />
      {plexaInstance && (
        <PlexaComponentsProvider plexaInstance={plexaInstance}>
          <InstrumentedAccountOnboarding
            surface={surface}
            flowId={flowId}
            title={formatMessage(messages.title)}
            onExit={() => void onComplete({ needsKycRecheck: true })}
            kycRecipientAccountId={recipientAccountId}
            collectionOptions={collectionOptions}
            {...challenge}
          >
            {modal}
          </InstrumentedAccountOnboarding>
        </PlexaComponentsProvider>
      )}
    </>
  )
}

/** Runs the step-ups that the form asks for, and hands the form the answer to its latest request. */
function useFormChallenge() {
  const { triggerAcfChallenge, modal } = useAcfChallenge({
    trigger: surface,
    presentationMode: 'full-window-overlay',
  })
  // A ref, because an answer that resumes after its await must see the newest request, not the one
  // its render knew.
  const currentRequestId = useRef<string>(undefined)
  const [authChallenge, setAuthChallenge] = useState<OnboardingProps['authChallenge']>()

  const answer = async ({ requestId, spec }: { requestId?: string; spec?: unknown } = {}) => {
    currentRequestId.current = requestId || undefined
    // A call without an id withdraws the request: the form gets nulls, and a challenge still
    // running finds its id outdated.
    if (!requestId) return setAuthChallenge({ requestId: null, completion: null })
    // The page that runs the challenge judges the context.
    const context = isPlainRecord(spec) ? (spec as AcfChallengeContext) : null
    const completion = await triggerAcfChallenge(context)
    // If request b arrives while a is still being answered, the ref holds b, so the completion for
    // a is dropped.
    if (currentRequestId.current === requestId) setAuthChallenge({ requestId, completion })
  }
  const onAuthChallengeRequired: OnboardingProps['onAuthChallengeRequired'] = (request) =>
    void answer(request)
  return { modal, authChallenge, onAuthChallengeRequired }
}
