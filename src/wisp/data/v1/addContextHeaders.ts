import type { Headers } from '../Headers'
import type { V1ContextInput } from './V1Context'

/**
 * Says for whom a call acts, in the transport's own header names: these win over what it would send by itself. What
 * is null is left to it; the empty account asks for a call that belongs to the session alone.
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
