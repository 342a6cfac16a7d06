/** A local file. The phone does not always report its type and size (in bytes). */
export type Picture = { uri: string; mimeType?: string; fileSize?: number }

export type JpegOptions = {
  /** From 0 (smallest file) to 1 (best). */
  quality: number
  /** In pixels; the height follows, and a narrower picture is enlarged. Without it the size stays. */
  width?: number
}

export type Pictures = {
  /** Prompts if the phone still allows that. Resolves to whether the permission is granted. */
  requestPermission: (source: 'camera' | 'library') => Promise<boolean>
  /** One picture from the library, unedited and at full quality; null when cancelled. Needs no permission. */
  pick: () => Promise<Picture | null>
  /** The same from the camera. Rejects without the camera permission. */
  take: () => Promise<Picture | null>
  /** Writes a new JPEG file and resolves to its URI. Rejects when the picture cannot be decoded. */
  saveAsJpeg: (uri: string, options: JpegOptions) => Promise<string>
}
