import { useEffect, useInsertionEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { WebPage } from '@/platform/webPage'
import type { WebPageHandle, WebPageProps } from '@/platform/webPage.types'
import { useCrateoReloadBurstDetector } from '@/transport/http/useCrateoReloadBurstDetector'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { useAuthActions } from '../records/useSession'
import type { AuthenticationType } from './authAnalytics'
import { authenticationMessages } from './authenticationMessages'
import { AuthenticationVisit, type AuthenticationVisitNeeds, type PageState } from './AuthenticationVisit'
import { PageToolbar } from './PageToolbar'

type AuthenticationScreenProps = {
  type: AuthenticationType
  page: Pick<WebPageProps, 'url' | 'title' | 'cookies' | 'cookieDomain'>
  /** False until the page may load. */
  isReady: boolean
}

export function AuthenticationScreen({ type, page, isReady }: AuthenticationScreenProps) {
  const intl = useIntl()
  const view = useRef<WebPageHandle>(null)
  const [state, setState] = useState<PageState>('loading')
  const [loadNumber, setLoadNumber] = useState(0)
  const [history, setHistory] = useState({ canGoBack: false, canGoForward: false })
  const reportReload = useCrateoReloadBurstDetector('authentication')

  useNavigationOptions({ title: page.title, onClose: useRouterSafeModalDismiss() })

  const visit = useVisit(type, {
    track: useAnalytics().track,
    openUrlInAppBrowser: useOpenUrl().openUrlInAppBrowser,
    signIn: useAuthActions().signIn,
    getText: (name) => intl.formatMessage(authenticationMessages[name]),
    onPageState: setState,
    loadAfresh: () => setLoadNumber((number) => number + 1),
    onSettled: () =>
      setHistory({
        canGoBack: view.current?.canGoBack() ?? false,
        canGoForward: view.current?.canGoForward() ?? false,
      }),
  })

  return (
    <Surface fill>
      <View style={styles.fill}>
        {isReady && (
          <WebPage
            key={loadNumber}
            testID="sign-in-page"
            ref={view}
            {...page}
            style={[styles.fill, state !== 'ready' && styles.hidden]}
            onMessage={visit.receiveMessage}
            onError={visit.receiveError}
            onProcessGone={visit.receiveProcessGone}
            onLoad={(load) => {
              reportReload(load)
              visit.receiveLoad(load)
            }}
          />
        )}
        {state === 'loading' && (
          <View style={styles.spinner}>
            <LumoSpinner size="large" />
          </View>
        )}
      </View>
      <PageToolbar
        {...history}
        onBack={() => {
          visit.reportTap('back')
          view.current?.goBack()
        }}
        onForward={() => {
          visit.reportTap('forward')
          view.current?.goForward()
        }}
        onRefresh={() => {
          visit.reportTap('refresh')
          if (state === 'ready') view.current?.reload()
          else visit.startOver()
        }}
      />
    </Surface>
  )
}

function useVisit(type: AuthenticationType, needs: AuthenticationVisitNeeds): AuthenticationVisit {
  const [visit] = useState(() => new AuthenticationVisit(type, needs))
  useInsertionEffect(() => visit.connect(needs))
  useEffect(() => {
    visit.begin()
    return () => visit.end()
  }, [visit])
  return visit
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { opacity: 0 },
  spinner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
