import { type RefObject, useInsertionEffect, useRef } from 'react'
import { type ObservabilityApi, useObservabilityApi } from './ObservabilityApiContext'

/** The clients that the component's latest render saw, for functions that outlive a render. */
export function useLatestApi(): RefObject<ObservabilityApi | null> {
  const api = useObservabilityApi()
  const latest = useRef(api)
  // Before any layout effect, which may already send something.
  useInsertionEffect(() => {
    latest.current = api
  })
  return latest
}
