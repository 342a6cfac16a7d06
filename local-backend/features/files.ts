import type { Feature } from '../api/endpoints'
import { ApiError, catchApiErrors, invalidParameter } from '../api/errors'
import { findSession } from '../auth/sessions'
import { newId } from '../ledger/ledger'

const uploaded = new Set<string>()

export const isUploadedFile = (id: string) => uploaded.has(id)

/** Takes any file; only its id is kept. */
export const files: Feature = {
  raw: [
    {
      method: 'POST',
      path: '/v1/files',
      handle: (context) =>
        catchApiErrors(context, async () => {
          const key = context.req.header('authorization')?.replace(/^Bearer /, '')
          if (!key || !findSession({ key })) {
            throw new ApiError(401, { code: 'unauthorized', message: 'You are not signed in.' })
          }
          const { file, purpose } = await context.req.parseBody()
          if (!file || !purpose) throw invalidParameter('Missing required parameter: file or purpose.')
          const id = newId('file')
          uploaded.add(id)
          return context.json({ id, object: 'file', purpose, url: null })
        }),
    },
  ],
}
