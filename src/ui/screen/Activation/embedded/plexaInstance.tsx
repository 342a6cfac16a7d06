import { createContext, type ReactNode, useContext } from 'react'
import { TillbookUrls } from '@/transport/http/TillbookUrls'

/** Colours by name, such as `colorBackground`, as CSS texts. */
export type PlexaAppearance = { variables: Record<string, string | undefined> }

export type PlexaOptions = {
  publishableKey: string
  locale: string
  appearance?: PlexaAppearance
  /** Whom the components act for. `apiKey` is the session's key: it must never reach a URL, a log or an event. */
  overrides: {
    merchantId: string
    platformId: string
    apiKey: string
    livemode: 'true' | 'false'
    applicationId?: string
  }
}

/** What the embedded components of one screen share. Each component is a page of the web Tillbook. */
export type PlexaInstance = PlexaOptions & { getPageUrl: (component: string) => string }

export function loadPlexaAndInitialize(options: PlexaOptions): PlexaInstance {
  return { ...options, getPageUrl: (component) => TillbookUrls.path(`/embedded/${component}`) }
}

const PlexaContext = createContext<PlexaInstance | null>(null)

export function PlexaComponentsProvider(props: { plexaInstance: PlexaInstance; children: ReactNode }) {
  return <PlexaContext value={props.plexaInstance}>{props.children}</PlexaContext>
}

export function usePlexaComponents(): PlexaInstance {
  const instance = useContext(PlexaContext)
  if (!instance) throw new Error('usePlexaComponents must be used within a PlexaComponentsProvider')
  return instance
}
