import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { z } from 'zod'
import type { WebPageHandle, WebPageMessage } from '@/platform/webPage.types'
import { parseJson } from '@/transport/http/json'
import { WebPageWithRetry } from '@/ui/kit/WebPageWithRetry'
import { usePlexaComponents } from './plexaInstance'

export type EmbeddedLoadError = { error: { type: string; message: string }; elementTagName: string }

export type EmbeddedLoadProps = {
  /** The page has started to show a loading state of its own. */
  onLoaderStart?: (event: { elementTagName: string }) => void
  onLoadError?: (event: EmbeddedLoadError) => void
  onPageDidLoad?: () => void
  style?: StyleProp<ViewStyle>
}

type EmbeddedComponentProps = EmbeddedLoadProps & {
  component: string
  /** The page's accessible name. */
  title?: string
  componentProps?: Record<string, unknown>
  /** By the names that the page calls them. Their argument is untrusted input. */
  callbacks?: Record<string, ((payload: unknown) => void) | undefined>
  /** A page that failed to load is loaded again. */
  onRetry?: () => void
}

const pageError = z.object({ type: z.string(), message: z.string() }).catch({ type: 'unknown', message: '' })

/**
 * Hosts one component's page. The page asks with "embedded_ready" and gets "embedded_setup", again whenever the props or
 * the instance change. That message carries the session's key; `post` delivers only to the page's own origin.
 */
export function EmbeddedComponent({
  component,
  title = component,
  componentProps = {},
  callbacks = {},
  onLoaderStart,
  onLoadError,
  onPageDidLoad,
  onRetry,
  style,
}: EmbeddedComponentProps) {
  const instance = usePlexaComponents()
  const page = useRef<WebPageHandle>(null)
  // Counted, because a page that reloads asks again.
  const [requests, setRequests] = useState(0)
  const elementTagName = `zorvak-plexa-${component}`

  const sendSetup = useEffectEvent(() => {
    const { publishableKey, locale, appearance, overrides } = instance
    page.current?.post('embedded_setup', { publishableKey, locale, appearance, overrides, componentProps })
  })
  const propsKey = JSON.stringify(componentProps)
  useEffect(() => {
    if (requests > 0) sendSetup()
  }, [requests, instance, propsKey])

  const handleMessage = ({ name, message }: WebPageMessage) => {
    if (name === 'embedded_ready') setRequests((count) => count + 1)
    else if (name === 'embedded_loader_start') onLoaderStart?.({ elementTagName })
    else if (name === 'embedded_load_error')
      onLoadError?.({ error: pageError.parse(parseJson(message)), elementTagName })
    else if (Object.hasOwn(callbacks, name)) callbacks[name]?.(parseJson(message))
  }

  return (
    <WebPageWithRetry
      ref={page}
      testID="embedded-component"
      url={instance.getPageUrl(component)}
      title={title}
      onMessage={handleMessage}
      onLoad={() => onPageDidLoad?.()}
      onError={({ code }) =>
        onLoadError?.({
          error: { type: 'api_connection_error', message: `Page load failed (${code})` },
          elementTagName,
        })
      }
      onRetry={onRetry}
      style={style}
    />
  )
}

export function PlexaPayments({ defaultFilters, ...props }: EmbeddedLoadProps & { defaultFilters?: object }) {
  return (
    <EmbeddedComponent
      {...props}
      component="payments"
      componentProps={{ setDefaultFilters: defaultFilters }}
    />
  )
}

export function PlexaPayouts(props: EmbeddedLoadProps) {
  return <EmbeddedComponent {...props} component="payouts" />
}

export function PlexaPaymentDetails({
  payment,
  onClose,
  ...props
}: EmbeddedLoadProps & { payment: string; onClose: () => void }) {
  return (
    <EmbeddedComponent
      {...props}
      component="payment-details"
      componentProps={{ setPayment: payment }}
      callbacks={{ onClose }}
    />
  )
}
