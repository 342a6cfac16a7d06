import { buildParams } from './buildParams'
import { report } from './report'
import { forEachVerb } from './verbs'

/** What components call: an injected sink gets the event first, the reporter only without one. */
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
    // The caller only reports something: the failure surfaces as an unhandled rejection, not in its face.
    void Promise.reject(error)
  }
})
