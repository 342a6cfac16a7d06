import type { FetchFunction } from '@wisp/data'

export type RefusedResponse = Response & { code?: string }

/** Adds the body's error code to a failed response as `code`, before the body is consumed. */
export function wrapFetchWithErrors(fetch: FetchFunction): FetchFunction {
  return (...request) =>
    fetch(...request).then(async (response): Promise<RefusedResponse> =>
      response.ok ? response : Object.assign(response, { code: await readErrorCode(response.clone()) }),
    )
}

async function readErrorCode(response: Response): Promise<string | undefined> {
  try {
    const body = (await response.json()) as { error?: { code?: unknown } } | null
    const code = body?.error?.code
    return typeof code === 'string' ? code : undefined
  } catch {
    return undefined
  }
}
