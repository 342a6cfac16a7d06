/*
 * Lets the user take or pick pictures of both sides of a check and continue once both are there.
 * Pressing a side opens a sheet with two sources; the choice is only noted there, and the capture
 * starts when the sheet reports that it has closed. The pictures' URIs live in checkScanStore,
 * tied to the current flow id, while refs carry the side and the source from the press to the
 * capture.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CameraIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import { deleteLocalFile } from '@/platform/localFile'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { useIntl } from '@wisp/intl'
import { CheckImage } from './CheckImage'
import { type CaptureResult, captureImage, pickFromLibrary } from './checkImages'
import { captureMessages as messages, reviewMessages } from './checkScanMessages'
import { useIsDepositUnsettled } from './depositSubmission'

/**
 * The parent route of the guidance and review screens that this screen leads to.
 */
const flow = '/(signedIn)/(merchant_root)/checkScan'

type Side = 'front' | 'back'

/**
 * Pairs a way of getting a picture with the message to show if its permission is denied, so that
 * startChosen needs no case for each source.
 */
type Attempt = { capture: () => Promise<CaptureResult>; deniedText: keyof typeof messages }

const fromCamera: Attempt = { capture: captureImage, deniedText: 'cameraDenied' }
const fromLibrary: Attempt = { capture: pickFromLibrary, deniedText: 'libraryDenied' }

/**
 * Needs a started flow. Without one, for example after a reload has emptied the store, it sends
 * the user to the guidance screen, which starts a new flow.
 */
export function CaptureCheckScreen({ onClose }: { onClose: () => void }) {
  const hasStarted = checkScanStore.useFlowId() !== ''
  return hasStarted ? <CaptureCheck onClose={onClose} /> : <RedirectTo path={`${flow}/guidance`} />
}

/**
 * While a deposit is unsettled both capture buttons are disabled, but the continue button is not,
 * so the pictures already taken can still go to the review screen.
 */
function CaptureCheck({ onClose }: { onClose: () => void }) {
  const intl = useIntl()
  const frontImageUri = checkScanStore.useFrontImageUri()
  const backImageUri = checkScanStore.useBackImageUri()
  const isUnsettled = useIsDepositUnsettled()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // Refs fit here because these values are only read in handlers and need no render. They also
  // give startChosen the latest value, whichever render its closure came from.
  const side = useRef<Side>('front')
  const chosen = useRef<Attempt>(undefined)
  const [isCapturing, setIsCapturing] = useState(false)
  const [errorText, setErrorText] = useState<string>()

  // The side must be set before the sheet opens, since nothing in the sheet tells the two sides
  // apart.
  const chooseSource = (next: Side) => {
    side.current = next
    sheet.current?.present()
  }
  // Does not capture by itself. Dismissing the sheet leads to onDismiss, which calls startChosen.
  const choose = (attempt: Attempt) => {
    chosen.current = attempt
    sheet.current?.dismiss()
  }

  // iOS cannot open the camera or the library over a sheet that is still closing.
  const startChosen = async () => {
    // Taking the attempt out of the ref makes it run once. If the user later closes the sheet
    // without choosing, the ref is undefined and nothing starts.
    const attempt = chosen.current
    chosen.current = undefined
    if (!attempt) return
    // Remembered before the wait, to be compared with the flow id afterwards.
    const { flowId } = checkScanStore.getState()
    // The setter is picked before the wait too, so the picture goes to the side that was asked
    // for.
    const store = side.current === 'front' ? checkScanStore.setFrontImageUri : checkScanStore.setBackImageUri
    setIsCapturing(true)
    try {
      const result = await attempt.capture()
      // A denied permission shows its text and then leaves at the next line, as does every other
      // result without a picture. An earlier error text stays until a capture succeeds.
      if (result.kind === 'permission_denied') setErrorText(intl.formatMessage(messages[attempt.deniedText]))
      if (result.kind !== 'success') return
      // The flow may have been closed, and the next one started, while the picture was being saved.
      if (checkScanStore.getState().flowId !== flowId) return deleteLocalFile(result.uri)
      setErrorText(undefined)
      store(result.uri)
    } catch (error) {
      AppLogger.error('[CheckScan] Failed to capture image:', error)
    } finally {
      // Runs on the early returns as well, so the buttons are enabled again however the capture
      // ended.
      setIsCapturing(false)
    }
  }

  // Another check would not be deposited while it is unclear whether this one was.
  const canCapture = !isCapturing && !isUnsettled
  // An unsettled deposit takes precedence over a capture error, because it is the reason that the
  // buttons are disabled.
  const notice = isUnsettled ? intl.formatMessage(reviewMessages.outcomeUnknown) : errorText
  return (
    <>
      <ContentScrollView
        navigationOptions={{ title: intl.formatMessage(messages.title), onClose }}
        contentContainerStyle={styles.content}
        footer={
          <LumoButton
            type="primary"
            size="large"
            label={intl.formatMessage(messages.continue)}
            enabled={Boolean(frontImageUri && backImageUri) && !isCapturing}
            onPress={() => router.push(`${flow}/reviewCheck`)}
          />
        }
      >
        {notice ? (
          <LumoText accessibilityRole="alert" typography="body.medium" color="color.text.action.destructive">
            {notice}
          </LumoText>
        ) : null}
        <CheckSide
          label={intl.formatMessage(messages.frontLabel)}
          captureLabel={intl.formatMessage(messages.front)}
          uri={frontImageUri}
          enabled={canCapture}
          onPress={() => chooseSource('front')}
        />
        <CheckSide
          label={intl.formatMessage(messages.backLabel)}
          captureLabel={intl.formatMessage(messages.back)}
          uri={backImageUri}
          enabled={canCapture}
          onPress={() => chooseSource('back')}
        />
        {isCapturing && <LumoSpinner size="small" />}
      </ContentScrollView>
      <LumoBottomSheet
        ref={sheet}
        title={intl.formatMessage(messages.title)}
        onDismiss={() => void startChosen()}
      >
        <View style={styles.sources}>
          <LumoButton
            type="secondary"
            size="large"
            icon={CameraIcon}
            label={intl.formatMessage(messages.takePhoto)}
            onPress={() => choose(fromCamera)}
          />
          <LumoButton
            type="secondary"
            size="large"
            label={intl.formatMessage(messages.chooseFromLibrary)}
            onPress={() => choose(fromLibrary)}
          />
        </View>
      </LumoBottomSheet>
    </>
  )
}

/**
 * label names the side in the heading and describes the picture, while captureLabel is the text of
 * the button shown when there is no picture yet.
 */
type CheckSideProps = {
  label: string
  captureLabel: string
  uri: string | undefined
  enabled: boolean
  onPress: () => void
}

/**
 * Shows either the picture with a small retake button or a dashed frame with a large capture
 * button. Both buttons call the same onPress, so a retake goes through the sheet again. The retake
 * button's accessibility label adds the side, as two buttons with the same text can be on the
 * screen.
 */
function CheckSide({ label, captureLabel, uri, enabled, onPress }: CheckSideProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // These colours depend on the theme, so they cannot be part of the static styles below.
  const frame = {
    borderColor: wispColor('color.border', isDark),
    backgroundColor: wispColor('color.background.offset', isDark),
  }
  return (
    <View style={styles.side}>
      <LumoText typography="heading.small" color="color.text">
        {label}
      </LumoText>
      {uri ? (
        <>
          <CheckImage uri={uri} label={label} />
          <LumoButton
            type="secondary"
            size="small"
            label={intl.formatMessage(messages.retake)}
            accessibilityLabel={`${intl.formatMessage(messages.retake)}, ${label}`}
            enabled={enabled}
            onPress={onPress}
            style={styles.retake}
          />
        </>
      ) : (
        <View style={[styles.missing, frame]}>
          <LumoButton
            type="secondary"
            size="large"
            icon={CameraIcon}
            label={captureLabel}
            labelNumberOfLines={2}
            enabled={enabled}
            onPress={onPress}
          />
        </View>
      )}
    </View>
  )
}

/**
 * The empty frame has the same 16:9 shape as CheckImage, so the box keeps its proportions when a
 * picture replaces it.
 */
const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  side: { gap: spacing(1) },
  retake: { alignSelf: 'flex-start' },
  missing: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(2),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: spacing(1),
  },
  sources: { gap: spacing(1.5), padding: spacing(2) },
})
