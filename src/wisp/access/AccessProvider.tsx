/*
 * Merges the configuration with the values forced on this device and hands the result to the
 * subtree through contexts. Forced values live in the provider's state, so they are lost when it
 * unmounts. Developer tools messages end in the same force actions that the context offers, and
 * each forced value leads to a new merged object, which re-renders the readers.
 */
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { type AccessConfig, type AccessValues, baseValues } from './AccessConfig'
import {
  AccessConfigContext,
  type AccessForceActions,
  AccessForceActionsContext,
  AccessRegistriesContext,
  AccessValuesContext,
} from './accessContexts'
import { getReceiverMessenger, getSenderMessenger } from './accessMessengers'
import { useAccessRegistries } from './useAccessRegistries'

type AccessProviderProps = { config: AccessConfig; children?: ReactNode }

const nothingForced: AccessValues = { experiments: {}, flags: {}, gates: {} }

/** Provides flags, gates and experiments to its subtree. A developer can override individual ones on the device. */
export function AccessProvider({ config, children }: AccessProviderProps) {
  const { name = 'default', experiments, flags, gates = flags } = config
  const [forced, setForced] = useState(nothingForced)
  // Memoized: every consumer re-renders when this object changes.
  const values = useMemo<AccessValues>(
    () => ({
      experiments: { ...experiments, ...forced.experiments, ...baseValues.experiments },
      flags: { ...flags, ...forced.flags, ...baseValues.flags },
      gates: { ...gates, ...forced.gates, ...baseValues.gates },
    }),
    [experiments, flags, gates, forced],
  )
  // Needs no dependencies: `setForced` is stable and `baseValues` is a module constant. The stable
  // identity keeps the message effect below from subscribing again on each render.
  const actions = useMemo<AccessForceActions>(() => {
    const force = (kind: keyof AccessValues) => (key: string, value: string | boolean) => {
      if (Object.hasOwn(baseValues[kind], key)) return
      // Builds on the state before, so that two values forced in one batch are both kept.
      setForced((before) => ({ ...before, [kind]: { ...before[kind], [key]: value } }))
    }
    return { forceExperiment: force('experiments'), forceFlag: force('flags'), forceGate: force('gates') }
  }, [])
  useDeveloperTools(name, values, actions)
  return (
    <AccessConfigContext value={config}>
      <AccessRegistriesContext value={useAccessRegistries(config)}>
        <AccessForceActionsContext value={actions}>
          <AccessValuesContext value={values}>{children}</AccessValuesContext>
        </AccessForceActionsContext>
      </AccessRegistriesContext>
    </AccessConfigContext>
  )
}

function useDeveloperTools(providerName: string, values: AccessValues, { forceFlag }: AccessForceActions) {
  // State keeps the values of the first render, so a later forced flag does not send the whole
  // configuration again.
  const [first] = useState({ ...values, providerName })
  useEffect(() => getSenderMessenger()?.sendMessage('WISP_ACCESS_CONFIG', first), [first])
  useEffect(
    () =>
      getReceiverMessenger()?.onMessageType('WISP_ACCESS_FLAG_FORCE', (message) => {
        // Providers share one messenger, so each hears the messages for all of them and picks its
        // own by name.
        if (message.providerName !== providerName) return
        forceFlag(message.flagName, message.enabled)
        getSenderMessenger()?.sendMessage('WISP_ACCESS_FLAG_UPDATED', message)
      }),
    [providerName, forceFlag],
  )
}
