import { File } from 'expo-file-system'
import type { ReadLocalFile } from './localFile.types'

// Only a handle: the bytes are read when the form is sent.
export const readLocalFile: ReadLocalFile = async (uri) => new File(uri)
