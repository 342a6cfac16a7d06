/*
 * Gets a picture of a check from the camera or the photo library and makes it a JPEG fit for
 * upload. Both entry points run through capture, which asks for permission, opens the source and
 * converts the picture if needed.
 */
import { deleteLocalFile } from '@/platform/localFile'
import { pictures } from '@/platform/pictures'
import type { Picture } from '@/platform/pictures.types'

const largestUntouchedSize = 2_000_000
const savedAs = { width: 1800, quality: 0.8 }

export type CaptureResult = { kind: 'success'; uri: string } | { kind: 'permission_denied' | 'cancelled' }

export const captureImage = () => capture('camera', pictures.take)

export const pickFromLibrary = () => capture('library', pictures.pick)

async function capture(
  source: 'camera' | 'library',
  open: () => Promise<Picture | null>,
): Promise<CaptureResult> {
  if (!(await pictures.requestPermission(source))) return { kind: 'permission_denied' }
  const picture = await open()
  if (!picture) return { kind: 'cancelled' }
  let uri: string | undefined
  try {
    uri = await processCheckImageIfNeeded(picture.uri, picture.fileSize, picture.mimeType)
    return { kind: 'success', uri }
  } finally {
    // An untouched picture is itself the result and must stay. If the conversion throws, uri is
    // still undefined, so the original is deleted then too.
    if (uri !== picture.uri) deleteLocalFile(picture.uri)
  }
}

/** Returns the URI of a JPEG that is small enough to upload and large enough to read. */
export async function processCheckImageIfNeeded(
  uri: string,
  fileSize?: number,
  mimeType?: string,
): Promise<string> {
  const isJpeg = mimeType === 'image/jpeg' || mimeType === 'image/jpg'
  // An unknown size counts as too large; exactly 2,000,000 still counts as small.
  const isSmall = fileSize !== undefined && fileSize <= largestUntouchedSize
  return isJpeg && isSmall ? uri : pictures.saveAsJpeg(uri, savedAs)
}
