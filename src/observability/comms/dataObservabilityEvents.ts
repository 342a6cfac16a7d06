import { z } from 'zod'
import { nonsensitive } from './nonsensitive'

const text = nonsensitive(z.string())
const flag = nonsensitive(z.boolean())
const optionalText = nonsensitive(z.string().optional())
const optionalFlag = nonsensitive(z.boolean().optional())

// Their input holds the password that the user has just typed.
const secretOperations = new Set(['SendPhoneCodeMutation', 'WebAuthnTokenMutation'])

/** Whether an operation's variables must be hidden, even from the developer tools. */
export const hasSecretVariables = (operationName: string | undefined): boolean =>
  operationName !== undefined && secretOperations.has(operationName)

/** The outcome of one data library operation. */
export const wispDataObservabilityEventSchema = z
  .object({
    type: text,
    service: text,
    project: text,
    component: text,
    operation_name: text,
    operation_prefetch: flag,
    operation_prefetch_hit: flag,
    operation_deduplicate: flag,
    network_duration: nonsensitive(z.number().optional()),
    variables: text,
    error_expected: optionalFlag,
    error_muted: optionalFlag,
    error_source: optionalText,
  })
  .overwrite((event) => (hasSecretVariables(event.operation_name) ? { ...event, variables: '{}' } : event))

/** A query that was prefetched but not used, or used but not prefetched. */
export const wispDataPrefetchCounterEventSchema = z.object({
  typeOfMetric: nonsensitive(z.enum(['overprefetch', 'underprefetch'])),
  operationName: text,
  service: text,
  project: text,
  component: text,
  pathname: text,
})
