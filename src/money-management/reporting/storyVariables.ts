import type { V1ContextInput } from '@wisp/data/v1/V1Context'

/** What a story's `buildParams` returns. */
export type BuiltParams<Parameters> = {
  report_type: string
  parameters: Parameters
  notify_when_ready?: boolean | null
}

export type StoryVariables<Parameters> = {
  reportType: string
  parameters: Parameters
  notifyWhenReady?: boolean
}

/** Drops parameters that are null, undefined or NaN. False, 0 and empty text stay. */
export function cleanParams<Parameters extends object>({
  report_type,
  parameters,
  notify_when_ready,
}: BuiltParams<Parameters>): StoryVariables<Parameters> {
  const given = Object.entries(parameters).filter(
    ([, value]) => value !== null && value !== undefined && !Number.isNaN(value),
  )
  return {
    reportType: report_type,
    parameters: Object.fromEntries(given) as Parameters,
    ...(typeof notify_when_ready === 'boolean' && { notifyWhenReady: notify_when_ready }),
  }
}

/** Spread into an operation's variables, it sends that one request for another account or mode. */
export function createOverrideObject(accountId?: string, livemode?: boolean): { v1Context?: V1ContextInput } {
  if (!accountId && livemode === undefined) return {}
  return {
    v1Context: {
      ...(accountId && { accountId, id: accountId }),
      ...(livemode !== undefined && { liveMode: livemode ? 'FORCE_LIVE' : 'FORCE_TEST' }),
    },
  }
}

export const areArraysEqual = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)
