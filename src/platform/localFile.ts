import { File } from 'expo-file-system'
import type { DeleteLocalFile, ReadLocalFile } from './localFile.types'

// Only a handle: the bytes are read when the form is sent.
export const readLocalFile: ReadLocalFile = async (uri) => new File(uri)

export const deleteLocalFile: DeleteLocalFile = (uri) => {
  const file = new File(uri)
  if (file.exists) file.delete()
}
