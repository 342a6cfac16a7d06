import type { DeleteLocalFile, ReadLocalFile } from './localFile.types'

// In a browser a picked file has a "blob:" or "data:" URL.
export const readLocalFile: ReadLocalFile = async (uri) => {
  // oxlint-disable-next-line no-restricted-globals -- reads from memory, sends nothing
  const blob = await (await fetch(uri)).blob()
  const extension = blob.type.split('/')[1] ?? 'bin'
  return new File([blob], `file.${extension}`, { type: blob.type })
}

export const deleteLocalFile: DeleteLocalFile = (uri) => URL.revokeObjectURL(uri)
