import { pictures } from '@/platform/pictures'

type ImageFile = { uri: string; mimeType?: string }

const accepted = new Set(['image/jpeg', 'image/png'])

/** Turns what the files host does not accept into a JPEG of the same size. Rejects when it cannot be read. */
export async function adjustImage({ uri, mimeType }: ImageFile): Promise<Required<ImageFile>> {
  if (mimeType && accepted.has(mimeType)) return { uri, mimeType }
  return { uri: await pictures.saveAsJpeg(uri, { quality: 0.8 }), mimeType: 'image/jpeg' }
}
