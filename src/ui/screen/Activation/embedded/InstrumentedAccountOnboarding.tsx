/*
 * Wraps the onboarding form and turns its callbacks into analytics events that share the
 * component, surface and flow id. The load and step callbacks are used up here, so `Props` doesn't
 * offer them; `onExit` is passed on after its event.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { PlexaAccountOnboarding, type PlexaAccountOnboardingProps } from './PlexaAccountOnboarding'

type Props = { surface: string; flowId: string } & Pick<
  PlexaAccountOnboardingProps,
  | 'title'
  | 'onExit'
  | 'collectionOptions'
  | 'kycRecipientAccountId'
  | 'onAuthChallengeRequired'
  | 'authChallenge'
  | 'children'
>

/** The onboarding form with its analytics. Render it inside a `PlexaComponentsProvider`. */
export function InstrumentedAccountOnboarding({ surface, flowId, onExit, ...props }: Props) {
  const analytics = useAnalytics()
  // Set once, on mounting, so both durations count from there: mounted at 10,000 ms and loaded at
  // 12,500 ms gives 2.5 seconds.
  const [startedAt] = useState(() => Date.now())
  const getSeconds = () => (Date.now() - startedAt) / 1000
  const track = (event: string, fields?: Record<string, string | number>) =>
    void analytics.track(event, {
      component: 'account_onboarding',
      surface,
      flow_id: flowId,
      ...fields,
    })

  // Remembers the last pair reported, so an effect that runs again for the same surface and flow
  // sends no second view.
  const viewed = useRef<string>(undefined)
  const trackView = useEffectEvent(() => track('embedded_component.viewed'))
  useEffect(() => {
    const view = `${surface} ${flowId}`
    if (viewed.current !== view) trackView()
    viewed.current = view
  }, [surface, flowId])

  return (
    <PlexaAccountOnboarding
      {...props}
      onPageDidLoad={() => track('embedded_component.page_loaded', { time_to_load: getSeconds() })}
      onLoadError={({ error, elementTagName }) => {
        track('embedded_component.load_error', {
          error_type: error.type,
          error_message: error.message,
          element_tag_name: elementTagName,
        })
        // The log gets the error's type but not its message, which goes to analytics only.
        AppLogger.error('[EmbeddedComponent] Load error', { error_type: error.type, surface })
      }}
      onStepChange={({ step }) => track('embedded_component.step_changed', { step })}
      onExit={() => {
        track('embedded_component.exited', { flow_elapsed_time: getSeconds() })
        onExit()
      }}
    />
  )
}
