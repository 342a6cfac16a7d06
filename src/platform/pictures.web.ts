import type { Picture, Pictures } from './pictures.types'

declare global {
  // A browser needs no permission for its file chooser. Tests set one to false to deny it.
  var tillbookPicturePermissions: { camera?: boolean; library?: boolean } | undefined
}

const isGranted = (source: 'camera' | 'library') => globalThis.tillbookPicturePermissions?.[source] ?? true

async function chooseFile(source: 'camera' | 'library'): Promise<Picture | null> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.hidden = true
  // A phone's browser opens the camera for this; a computer's shows the file chooser.
  if (source === 'camera') input.setAttribute('capture', 'environment')
  // Safari sends no events to an input outside the document.
  document.body.append(input)
  try {
    await new Promise((resolve) => {
      input.addEventListener('change', resolve)
      input.addEventListener('cancel', resolve)
      // Too long after a press this throws, where `click` would do nothing and leave the caller waiting.
      input.showPicker()
    })
    const file = input.files?.[0]
    return file
      ? { uri: URL.createObjectURL(file), mimeType: file.type || undefined, fileSize: file.size }
      : null
  } finally {
    input.remove()
  }
}

export const pictures: Pictures = {
  requestPermission: async (source) => isGranted(source),
  pick: () => chooseFile('library'),
  async take() {
    if (!isGranted('camera')) throw new Error('The camera permission is not granted')
    return chooseFile('camera')
  },
  async saveAsJpeg(uri, { quality, width }) {
    const image = new Image()
    image.src = uri
    await image.decode()
    const canvas = document.createElement('canvas')
    canvas.width = width ?? image.naturalWidth
    canvas.height = Math.round((image.naturalHeight * canvas.width) / image.naturalWidth)
    const context = canvas.getContext('2d')
    if (!context) throw new Error('The picture could not be drawn')
    // JPEG has no transparency: transparent pixels would turn black.
    context.fillStyle = 'white'
    context.fillRect(0, 0, canvas.width, canvas.height)
    context.drawImage(image, 0, 0, canvas.width, canvas.height)
    const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
    if (!jpeg) throw new Error('The picture could not be saved')
    return URL.createObjectURL(jpeg)
  },
}
