import { readLocalFile } from '@/platform/localFile'
import { getUserAgent } from './getUserAgent'
import { captureMachineIdentifiersFromResponse, deviceIdentifierCookieParts } from './machineIdentifiers'
import { sendRequest } from './sendRequest'
import { FilesUrls } from './serviceUrls'
import { trackRequestFetchResponseError, trackRequestFetchThrownError } from './trackRequestFetchError'

type Upload = {
  /** The file's local URI. */
  uri: string
  /** What the file is for, such as "product_image". */
  purpose: string
  /** Further fields of the form. */
  fields?: Record<string, string>
  sessionApiKey: string | null
  testMode: boolean
  merchantId?: string | null
}

/**
 * Uploads a file to the files host. Resolves with the response, whatever its status; rejects if the file cannot be read
 * or no response arrives. Never starts a reauthentication.
 */
export async function uploadFile({ uri, purpose, fields, ...session }: Upload): Promise<Response> {
  const form = new FormData()
  form.append('file', await readLocalFile(uri))
  for (const [name, value] of Object.entries({ purpose, ...fields })) form.append(name, value)

  const url = FilesUrls.path('/v1/files')
  const tracked = { transport: 'rest', input: url, method: 'POST' } as const
  try {
    // No content type: the platform adds it, with the form's boundary.
    const response = await sendRequest(url, { method: 'POST', headers: getHeaders(session), body: form })
    trackRequestFetchResponseError({ ...tracked, response })
    void captureMachineIdentifiersFromResponse(response)
    return response
  } catch (error) {
    trackRequestFetchThrownError({ ...tracked, error })
    throw error
  }
}

function getHeaders({ sessionApiKey, testMode, merchantId }: Omit<Upload, 'uri' | 'purpose'>) {
  const cookies = deviceIdentifierCookieParts()
  return {
    authorization: `Bearer ${sessionApiKey}`,
    'zorvak-livemode': testMode ? 'false' : 'true',
    'zorvak-account': merchantId ?? '',
    'user-agent': getUserAgent(),
    ...(cookies.length > 0 && { cookie: cookies.join('; ') }),
  }
}
