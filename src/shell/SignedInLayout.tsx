/*
 * Builds the stack for a signed-in user and starts what has to run beside it: push notifications,
 * deep links, quick actions and reauthentication. Whether the user is only a cardholder decides
 * the first route, which of the two roots exists and whether the refund banner has a host. The
 * surrounding view reports user actions to the reauthentication context, and that context's
 * challenge in turn shapes how the reauthentication screen is presented. Reauthentication and the
 * tour both listen to the stack's navigation events.
 */
import { Platform, StyleSheet, View } from 'react-native'
import createScreenOptions from '@/navigation/createScreenOptions'
import { useDeepLinkProcessor } from '@/navigation/deepLinks/useDeepLinkProcessor'
import LumoStack from '@/navigation/LumoStack'
import { navigationMessages } from '@/navigation/navigationMessages'
import { useExperienceQuickActions } from '@/navigation/quickActions/useExperienceQuickActions'
import { useUserActions } from '@/platform/userActions'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useReauthPresentationLifecycle } from '@/security/reauth/useReauthPresentationLifecycle'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { RefundOperationBannerHost } from '@/ui/screen/Payments/refund/RefundOperationBannerHost'
import { useIntl } from '@wisp/intl'
import { useSpotlightNavigationListener } from './spotlight/useSpotlightNavigationListener'
import { usePushNotifications } from './usePushNotifications'

const root = { ...createScreenOptions({ headerShown: false }), animation: 'fade' } as const

/**
 * Derived from the hook's own types, so it follows them: the hook returns a factory, the factory
 * returns the listeners, and the event is the first parameter of their `transitionStart`.
 */
type StackEvent = Parameters<
  ReturnType<ReturnType<typeof useReauthPresentationLifecycle>>['transitionStart']
>[0]

/** The merchant or the cardholder root, plus the screens that both kinds of user share. */
export function SignedInLayout() {
  const intl = useIntl()
  // The initial route and both guards read this one value, so the route that the stack starts on
  // is the one whose guard is open.
  const isCardholderOnly = useIsCardholderOnlyUser()
  const listenForReauth = useReauthPresentationLifecycle()
  const listenForTour = useSpotlightNavigationListener('(merchant_root)')
  const { PermissionDialog } = usePushNotifications()
  useDeepLinkProcessor()
  useExperienceQuickActions()
  const { challenge, presentation, noteUserAction } = useReauthContext()
  const userActions = useUserActions(() => noteUserAction(false))
  const isWebViewOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  // A presentation of kind `acf` counts whatever the flag says. The flag only holds back a
  // challenge without such a presentation: with an `acf` challenge and no presentation, this is
  // true while the flag is off and false while it is on.
  const isWebView = presentation?.kind === 'acf' || (!isWebViewOff && challenge?.kind === 'acf')

  // The stack accepts one set of listeners for a screen, so two are merged by hand. The spread
  // passes on all that reauthentication listens to, and the keys after it must stay after it,
  // because they replace its versions with functions that call both sides. Another event for the
  // tour needs a key of its own here, or the tour will not hear it.
  const screenListeners = (screen: Parameters<typeof listenForTour>[0]) => {
    const reauth = listenForReauth()
    const tour = listenForTour(screen)
    return {
      ...reauth,
      state: () => {
        reauth.state()
        tour.state()
      },
      // Reauthentication goes first and is given the event; the tour is called without it.
      transitionStart: (event: StackEvent) => {
        reauth.transitionStart(event)
        tour.transitionStart()
      },
      transitionEnd: (event: StackEvent) => {
        reauth.transitionEnd(event)
        tour.transitionEnd()
      },
    }
  }

  return (
    <View style={styles.fill} {...userActions}>
      {PermissionDialog}
      <LumoStack
        initialRouteName={isCardholderOnly ? '(cardholder_root)' : '(merchant_root)'}
        screenListeners={screenListeners}
      >
        <LumoStack.Protected guard={isCardholderOnly}>
          <LumoStack.Screen name="(cardholder_root)" options={root} />
        </LumoStack.Protected>
        <LumoStack.Protected guard={!isCardholderOnly}>
          <LumoStack.Screen name="(merchant_root)" options={root} />
        </LumoStack.Protected>
        <LumoStack.Screen name="settings" options={createScreenOptions({ kind: 'modal' })} />
        <LumoStack.Screen
          name="reauthentication"
          // On Android, only a transparent screen leaves an open sheet beneath it mounted. `ReauthWindow` fills it.
          options={
            isWebView && Platform.OS === 'ios'
              ? createScreenOptions({ kind: 'fullScreenModal', gestureEnabled: false })
              : { animation: 'fade', headerShown: false, presentation: 'transparentModal' }
          }
        />
        <LumoStack.Screen
          name="whatsNew"
          options={createScreenOptions({
            kind: 'modal',
            headerShown: true,
            title: intl.formatMessage(navigationMessages.whatsNewTitle),
          })}
        />
      </LumoStack>
      {!isCardholderOnly && <RefundOperationBannerHost />}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
