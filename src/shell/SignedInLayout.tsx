import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useReauthPresentationLifecycle } from '@/security/reauth/useReauthPresentationLifecycle'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { message, useIntl } from '@wisp/intl'

const whatsNewTitle = message({ id: 'tillbook_app.whatsNew.modalTitle', defaultMessage: "What's new" })

const root = { ...createScreenOptions({ headerShown: false }), animation: 'fade' } as const

/** One of the two roots, and what both kinds of user share. */
export function SignedInLayout() {
  const intl = useIntl()
  const isCardholderOnly = useIsCardholderOnlyUser()
  const screenListeners = useReauthPresentationLifecycle()
  const { challenge, presentation } = useReauthContext()
  const isWebViewOff = useHasFeatureFlag('ivro_disable_mobile_reauth_acf_webview')
  const isWebView = presentation?.kind === 'acf' || (!isWebViewOff && challenge?.kind === 'acf')

  return (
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
        options={
          isWebView
            ? createScreenOptions({ kind: 'fullScreenModal', gestureEnabled: false })
            : { animation: 'fade', headerShown: false, presentation: 'transparentModal' }
        }
      />
      <LumoStack.Screen
        name="whatsNew"
        options={createScreenOptions({
          kind: 'modal',
          headerShown: true,
          title: intl.formatMessage(whatsNewTitle),
        })}
      />
    </LumoStack>
  )
}
