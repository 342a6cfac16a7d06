import { buildParams } from './buildParams'
import { report } from './report'
import { forEachVerb } from './verbs'

/** Sends an event to the injected sink for its verb, or to the reporter if there is none. */
export const dispatch = forEachVerb((verb) => (config, eventName, parameters) => {
  if (!config || config.analytics?.disabled) return
  const sink = config._internal_observability?.analytics?.[verb]
  if (sink) {
    sink(config, eventName, buildParams(config, eventName, parameters))
    return
  }
  try {
    report[verb](config, eventName, parameters)
  } catch (error) {
    // Analytics must not throw into the caller, so surface the failure as an unhandled rejection.
    void Promise.reject(error)
  }
})
