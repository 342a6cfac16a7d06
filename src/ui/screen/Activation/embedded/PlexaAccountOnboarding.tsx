/*
 * Shows the business details form, a web page, in a modal and translates between React props and
 * that page. Props go down under the page's `set…` names, and its calls come back through
 * `callbacks`, where payloads that are used are checked against a schema first. `isWaiting` shows
 * a spinner until the page's own loader takes over or loading fails. Leaving takes two stages:
 * `close` hides the modal, and the effect on `isVisible` then calls `onExit`.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context'
import { z } from 'zod'
import { spinnerMessages } from '@/design-system/button/spinnerMessages'
import LumoModal from '@/design-system/modal/LumoModal'
import { useIntl } from '@wisp/intl'
import { EmbeddedComponent, type EmbeddedLoadProps } from './EmbeddedComponent'
import { NavigationBar } from './NavigationBar'
import { usePlexaComponents } from './plexaInstance'

const stepChange = z.object({ step: z.string() })
/**
 * `spec` accepts any value, so whoever handles the request gets it unexamined.
 */
const challengeRequest = z.object({ requestId: z.string(), spec: z.unknown() })

/**
 * `style` is left out because the modal sets the page's style itself.
 */
export type PlexaAccountOnboardingProps = Omit<EmbeddedLoadProps, 'style'> & {
  title: string
  /** Called once, after the modal has started to hide. */
  onExit: () => void
  onStepChange?: (event: z.infer<typeof stepChange>) => void
  fullTermsOfServiceUrl?: string
  recipientTermsOfServiceUrl?: string
  privacyPolicyUrl?: string
  collectionOptions?: { fields: 'currently_due' | 'eventually_due'; futureRequirements?: 'include' | 'omit' }
  /** Collects this recipient's details instead of the business's own. */
  kycRecipientAccountId?: string
  /** The form needs a step-up. Answer through `authChallenge`. */
  onAuthChallengeRequired?: (request: z.infer<typeof challengeRequest> | undefined) => void
  /**
   * A new value reaches the open form, because `EmbeddedComponent` sends its setup again when the
   * JSON of its props changes.
   */
  authChallenge?: { requestId: string | null; completion: unknown }
  /** Drawn above the form, in its modal: an iPhone shows no second modal beside one that is open. */
  children?: ReactNode
}

/** The form for a business's details, as a full-screen modal that is visible from the start. */
export function PlexaAccountOnboarding(props: PlexaAccountOnboardingProps) {
  const intl = useIntl()
  // The defaults also cover an instance that has no appearance or no variables.
  const { colorBackground = '#FFFFFF', colorSecondaryText = '#888888' } =
    usePlexaComponents().appearance?.variables ?? {}
  // Nothing sets this back to true, so showing the form again takes a new mount.
  const [isVisible, setIsVisible] = useState(true)
  const [isWaiting, setIsWaiting] = useState(true)
  // Shared by the bar's button, the system's close request and two of the page's callbacks. A
  // second call changes nothing, as the state is already false, so `onExit` isn't called twice.
  const close = () => setIsVisible(false)

  const exit = useEffectEvent(() => props.onExit())
  // The timer puts `onExit` after the render that hides the modal, since the parent may unmount
  // this component in response. `exit` is an effect event, so it calls the latest `onExit` without
  // being a dependency. Unmounting before the timer fires cancels the call.
  useEffect(() => {
    if (isVisible) return
    const timer = setTimeout(exit)
    return () => clearTimeout(timer)
  }, [isVisible])

  return (
    <LumoModal
      visible={isVisible}
      animationType="slide"
      presentationStyle="fullScreen"
      onRequestClose={close}
    >
      {/* A modal is a window of its own, with its own insets. */}
      <SafeAreaProvider>
        <SafeAreaView style={[styles.fill, { backgroundColor: colorBackground }]}>
          <NavigationBar title={props.title} onCloseButtonPress={close} style={styles.bar} />
          <View style={styles.fill}>
            <EmbeddedComponent
              component="account-onboarding"
              title={props.title}
              componentProps={{
                setFullTermsOfServiceUrl: props.fullTermsOfServiceUrl,
                setRecipientTermsOfServiceUrl: props.recipientTermsOfServiceUrl,
                setPrivacyPolicyUrl: props.privacyPolicyUrl,
                setCollectionOptions: props.collectionOptions,
                setKycRecipientAccountId: props.kycRecipientAccountId,
                setAuthChallenge: props.authChallenge,
              }}
              callbacks={{
                onExit: close,
                onCloseWebView: close,
                // `safeParse` doesn't throw: a payload such as `{ step: 3 }` leaves `data`
                // undefined and is dropped.
                onStepChange: (payload) => {
                  const { data } = stepChange.safeParse(payload)
                  if (data) props.onStepChange?.(data)
                },
                // Unlike a bad step, a malformed request still calls the handler, with
                // `undefined`, so the caller learns that the form is waiting.
                onAuthChallengeRequired: (payload) =>
                  props.onAuthChallengeRequired?.(challengeRequest.safeParse(payload).data),
              }}
              onLoaderStart={(event) => {
                setIsWaiting(false)
                props.onLoaderStart?.(event)
              }}
              onLoadError={(event) => {
                // After a failed load the page's loader may never start, and the spinner would go
                // on turning over the error. `onRetry` brings it back for the next attempt.
                setIsWaiting(false)
                props.onLoadError?.(event)
              }}
              onPageDidLoad={props.onPageDidLoad}
              onRetry={() => setIsWaiting(true)}
              style={[styles.fill, { backgroundColor: colorBackground }]}
            />
            {isWaiting && (
              <ActivityIndicator
                accessibilityLabel={intl.formatMessage(spinnerMessages.loading)}
                size="large"
                color={colorSecondaryText}
                style={styles.spinner}
              />
            )}
          </View>
        </SafeAreaView>
        {props.children}
      </SafeAreaProvider>
    </LumoModal>
  )
}

/**
 * The spinner is positioned absolutely, so it lies over the page and takes no room from it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { minHeight: 56 },
  spinner: { position: 'absolute', top: 48, alignSelf: 'center' },
})
