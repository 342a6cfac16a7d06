/*
 * Lets the user pick one image, uploads it at once and tells the parent the URL that results. The
 * picked file is adjusted, its local uri is kept for the preview, and useFileUpload sends it;
 * effects then pass the URL and the busy state to the parent. The preview follows the local file
 * while the reported value follows the upload, so after a failed upload the image is still visible
 * although there is no URL.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { CameraIcon, CancelIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { AppLogger } from '@/observability/AppLogger'
import { pictures } from '@/platform/pictures'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { adjustImage } from './adjustImage'
import { productCreateMessages as messages } from './productCreateMessages'
import { useFileUpload } from './useFileUpload'

type ImageUploadProps = {
  /** Of the preview, 100 unless given. */
  width?: number
  height?: number
  /** Receives the uploaded image's URL, and undefined once it is removed. */
  onChangeImage: (url: string | undefined) => void
  /** Whether an image is being read or uploaded. */
  onBusyChange?: (isBusy: boolean) => void
}

export function ImageUpload({ width, height, onChangeImage, onBusyChange }: ImageUploadProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const [isPicking, setIsPicking] = useState(false)
  const [image, setImage] = useState<string>()
  const [unreadable, setUnreadable] = useState<Error>()
  const { uploadFile, loading, data, error, reset } = useFileUpload()
  // Upload errors come from the hook and reading errors from pick, so each is paired with the busy
  // flag of its own step.
  useToastOnError(loading, error)
  useToastOnError(isPicking, unreadable)

  // This is the URL of the file's first link, not of the file itself. It is undefined before an
  // upload has succeeded, and also if the answer holds no link.
  const url = data?.links?.data[0]?.url
  // Starts as undefined, like url, so nothing is reported on mount. A return to undefined after a
  // removal differs from the last report and does reach the parent.
  const reported = useRef<string | undefined>(undefined)
  // The parent may pass a new function on each render; as an effect event it is called in its
  // latest form without making the effect run again.
  const reportUrl = useEffectEvent(onChangeImage)
  useEffect(() => {
    if (reported.current === url) return
    reported.current = url
    reportUrl(url)
  }, [url])

  const isBusy = isPicking || loading
  const reportBusy = useEffectEvent((busy: boolean) => onBusyChange?.(busy))
  // Unlike the URL, this is reported on mount as well, as false.
  useEffect(() => reportBusy(isBusy), [isBusy])

  const pick = async () => {
    setIsPicking(true)
    setUnreadable(undefined)
    try {
      const picture = await pictures.pick()
      // No picture ends the attempt without an error, and the finally block still clears
      // isPicking.
      if (!picture) return
      const { uri } = await adjustImage(picture)
      setImage(uri)
      // Not awaited: isPicking ends here and loading covers the upload, whose failure shows
      // through the hook's error and not in the catch below.
      void uploadFile({ uri, purpose: 'product_image', createLink: true })
    } catch (failure) {
      AppLogger.warn('[ImageUpload] The picked image could not be read', failure)
      // The user sees this translated text, while the original failure goes to the log.
      setUnreadable(new Error(intl.formatMessage(messages.uploadUnreadable)))
    } finally {
      setIsPicking(false)
    }
  }
  const remove = () => {
    setImage(undefined)
    // Clears the upload's data, so url becomes undefined and the effect above tells the parent to
    // drop it.
    reset()
  }

  if (!image) {
    return (
      <LumoButton
        type="secondary"
        size="medium"
        icon={CameraIcon}
        label={intl.formatMessage(messages.imageButton)}
        enabled={!isPicking}
        onPress={() => void pick()}
        style={styles.add}
      />
    )
  }
  // A width or height of 0 also becomes 100.
  const size = { width: width || 100, height: height || 100 }
  return (
    <View style={styles.field}>
      <View style={[styles.preview, size]}>
        <Image
          source={{ uri: image }}
          accessibilityLabel={intl.formatMessage(messages.imageLabel)}
          contentFit="cover"
          transition={100}
          style={[styles.image, size]}
        />
        {loading ? (
          <View style={styles.veil}>
            <LumoSpinner size="small" variant="primaryLight" />
          </View>
        ) : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={intl.formatMessage(messages.imageRemove)}
            hitSlop={10}
            onPress={remove}
            style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
          >
            <Surface style={[styles.removeIcon, { borderColor: wispColor('color.border', isDark) }]}>
              <CancelIcon width={12} height={12} fill={wispColor('color.icon', isDark)} />
            </Surface>
          </Pressable>
        )}
      </View>
      {/* Stays when the toast has gone: the product would be created without the image that it seems to have. */}
      {!loading && !url && <InlineErrorMessage text={intl.formatMessage(messages.imageNotUploaded)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: spacing(1) },
  add: { alignSelf: 'flex-start' },
  preview: { alignSelf: 'flex-start' },
  image: { borderRadius: spacing(1) },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: spacing(1),
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  remove: { position: 'absolute', top: -spacing(1), right: -spacing(1) },
  removeIcon: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 12,
  },
  pressed: { opacity: 0.7 },
})
