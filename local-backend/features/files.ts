/*
 * Accepts uploads and serves images back. The upload handler checks the session, the fields and
 * the size in that order before it stores anything in the uploaded map. The contents route and
 * isUploadedFile read that same map. Both handlers run inside catchApiErrors, so refusals are
 * thrown, not returned.
 */
import type { Feature } from '../api/endpoints'
import { ApiError, catchApiErrors, invalidParameter, missing } from '../api/errors'
import { findSession } from '../auth/sessions'
import { currentTime } from '../calendar'
import { newId } from '../ledger/ledger'

type Upload = { type: string; bytes: ArrayBuffer }

/**
 * Keyed by file id and held in memory outside any ledger, so the files are gone when the process
 * ends.
 */
const uploaded = new Map<string, Upload>()

/**
 * 8 * 1024 * 1024 = 8,388,608 bytes. A file of exactly this size is accepted; one byte more is
 * refused.
 */
const largestSize = 8 * 1024 * 1024

export const isUploadedFile = (id: string) => uploaded.has(id)

/** Takes any file. If the upload asks for a link, anyone who has its URL can read the file. */
export const files: Feature = {
  raw: [
    {
      method: 'POST',
      path: '/v1/files',
      handle: (context) =>
        catchApiErrors(context, async () => {
          // The raw route takes the key from the header itself, with or without the "Bearer "
          // prefix.
          const key = context.req.header('authorization')?.replace(/^Bearer /, '')
          if (!key || !findSession({ key })) {
            throw new ApiError(401, { code: 'unauthorized', message: 'You are not signed in.' })
          }
          const { file, purpose, 'file_link_data[create]': wantsLink } = await context.req.parseBody()
          // A plain text field called file is not a File and is refused like an absent one.
          if (!(file instanceof File) || !purpose) {
            throw invalidParameter('Missing required parameter: file or purpose.')
          }
          if (file.size > largestSize) {
            throw new ApiError(413, { code: 'file_too_large', message: 'A file may have at most 8 MB.' })
          }
          const id = newId('file')
          const created = currentTime()
          // The bytes are read before set is called, so an upload that fails while being read
          // leaves no entry.
          uploaded.set(id, { type: file.type, bytes: await file.arrayBuffer() })
          // Built for every upload but listed in the answer only if the form field is the text
          // "true". Its id mirrors the file's: file_1 would give link_1.
          const link = {
            id: id.replace('file_', 'link_'),
            object: 'file_link',
            created,
            expired: false,
            expires_at: null,
            file: id,
            livemode: context.req.header('zorvak-livemode') !== 'false',
            metadata: {},
            url: `${new URL(context.req.url).origin}/v1/files/${id}/contents`,
          }
          return context.json({
            id,
            object: 'file',
            created,
            expires_at: null,
            filename: file.name,
            links: {
              object: 'list',
              data: wantsLink === 'true' ? [link] : [],
              has_more: false,
              url: `/v1/file_links?file=${id}`,
            },
            purpose,
            size: file.size,
            title: null,
            type: file.type.split('/').at(-1) ?? '',
            url: `/v1/files/${id}`,
          })
        }),
    },
    {
      method: 'GET',
      path: '/v1/files/:file/contents',
      handle: (context) =>
        catchApiErrors(context, async () => {
          const file = uploaded.get(context.req.param('file') ?? '')
          // Anything but an image is answered as missing, exactly like an unknown id.
          if (!file?.type.startsWith('image/')) throw missing('file')
          return new Response(file.bytes, { headers: { 'content-type': file.type } })
        }),
    },
  ],
}
