import type { Headers } from '../Headers'
import type { V1ContextInput } from './V1Context'

/**
 * Writes the context as request headers, which override the transport's defaults. Null fields keep the default; an
 * empty account makes a session-level call.
 */
export function addContextHeaders(headers: Headers, context: V1ContextInput): void {
  const { accountId, id, apiKey, betaHeaders, liveMode } = context
  const account = accountId ?? id
  if (account != null) headers.set('zorvak-account', account)
  if (apiKey != null) headers.set('authorization', `Bearer ${apiKey}`)
  if (liveMode) headers.set('zorvak-livemode', liveMode === 'FORCE_TEST' ? 'false' : 'true')
  const betas = Object.entries(betaHeaders ?? {}).map(([name, version]) => `${name}=${version}`)
  if (betas.length > 0) headers.set('zorvak-beta', betas.join('; '))
}
