/*
 * Picks, takes and converts pictures on a phone through Expo's image modules. The library and the
 * camera share one set of options and one conversion of their result, while saving goes through a
 * native context and a rendered image.
 */
import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator'
import * as ImagePicker from 'expo-image-picker'
import type { Picture, Pictures } from './pictures.types'

const onePicture: ImagePicker.ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: false,
  quality: 1,
}

/**
 * Null or empty `assets` give null, so a cancelled picker needs no check of its own.
 */
function toPicture({ assets }: ImagePicker.ImagePickerResult): Picture | null {
  const asset = assets?.[0]
  // Native code reports an unknown value as null.
  return asset
    ? { uri: asset.uri, mimeType: asset.mimeType ?? undefined, fileSize: asset.fileSize ?? undefined }
    : null
}

export const pictures: Pictures = {
  async requestPermission(source) {
    const { granted } = await (source === 'camera'
      ? ImagePicker.requestCameraPermissionsAsync()
      : ImagePicker.requestMediaLibraryPermissionsAsync())
    return granted
  },
  pick: async () => toPicture(await ImagePicker.launchImageLibraryAsync(onePicture)),
  take: async () => toPicture(await ImagePicker.launchCameraAsync(onePicture)),
  async saveAsJpeg(uri, { quality, width }) {
    const context = ImageManipulator.manipulate(uri)
    // Declared outside `try` for `finally` to reach; it stays undefined if rendering fails.
    let image: ImageRef | undefined
    try {
      if (width) context.resize({ width })
      image = await context.renderAsync()
      // Without this `await`, `finally` would release the image while it is still being written.
      return (await image.saveAsync({ format: SaveFormat.JPEG, compress: quality })).uri
    } finally {
      // A decoded photo holds tens of megabytes of native memory until it is released.
      image?.release()
      context.release()
    }
  },
}
