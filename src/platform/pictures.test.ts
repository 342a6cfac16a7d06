/*
 * Runs the phone's picture functions against mocked Expo modules. The first test covers the
 * conversion of picker results, the second the options passed on when saving and the release of
 * native objects.
 */
import { ImageManipulator } from 'expo-image-manipulator'
import { launchImageLibraryAsync } from 'expo-image-picker'
import { pictures } from './pictures'

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }))
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}))

test.each([
  [{ canceled: true, assets: null }, null],
  [{ canceled: false, assets: [] }, null],
  // A null size would pass a check for "at most 2 MB".
  [
    { canceled: false, assets: [{ uri: 'file:a', mimeType: 'image/heic', fileSize: null }] },
    { uri: 'file:a', mimeType: 'image/heic' },
  ],
])('the library’s result %j gives %j', async (result, picture) => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(result as never)
  // `toEqual` treats an undefined property like a missing one, so the last row passes with
  // `fileSize` undefined but would fail if null came through.
  expect(await pictures.pick()).toEqual(picture)
})

test('a picture is resized only on request, and its memory is released also after a failure', async () => {
  const image = { saveAsync: jest.fn(async () => ({ uri: 'file:b' })), release: jest.fn() }
  const context = { resize: jest.fn(), renderAsync: async () => image, release: jest.fn() }
  jest.mocked(ImageManipulator).manipulate.mockReturnValue(context as never)

  expect(await pictures.saveAsJpeg('file:a', { quality: 0.8 })).toBe('file:b')
  expect(image.saveAsync).toHaveBeenCalledWith({ format: 'jpeg', compress: 0.8 })

  // The second save fails after rendering, when an image already exists that must be released too.
  image.saveAsync.mockRejectedValue(new Error('Disk full'))
  await expect(pictures.saveAsJpeg('file:a', { quality: 0.8, width: 1800 })).rejects.toThrow('Disk full')
  // The only resize comes from the second save, since the first passed no width.
  expect(context.resize.mock.calls).toEqual([[{ width: 1800 }]])
  // Both saves share these mocks, so two calls mean one release after the success and one after
  // the failure.
  expect(image.release).toHaveBeenCalledTimes(2)
  expect(context.release).toHaveBeenCalledTimes(2)
})
