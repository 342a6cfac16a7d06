import { withBody } from '@/platform/network'
import {
  parseIncompatibleAppVersionResponse,
  type IncompatibleAppVersionSource,
} from './incompatibleAppVersion'
import { parseJson } from './json'
import { navigateToUpdateRequired } from './updateRequired'

/** Navigates to the update screen if the response rejects this app version. The returned response is still readable. */
export async function handleIncompatibleAppVersionResponse(
  response: Response,
  source: IncompatibleAppVersionSource = 'rest_response',
): Promise<Response> {
  if (response.status !== 400) return response
  let text: string
  try {
    text = await response.text()
  } catch {
    return response
  }
  if (parseIncompatibleAppVersionResponse(parseJson(text))) navigateToUpdateRequired(source)
  return withBody(response, text)
}
