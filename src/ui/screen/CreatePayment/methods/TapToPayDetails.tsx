/*
 * Draws the state of the card reader below the Tap to Pay method, with whatever the user can do
 * about it. Location permission comes first: once it is known and not granted, a button asking for
 * it takes the place of the reader's status. Otherwise the status is derived from the reader's
 * flags on each render, and nothing is stored here. A charge error and the picker for a simulated
 * card follow, independent of permission and connection.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckCircleIcon, ChevronDownIcon, WarningIcon } from '@/design-system/icons/icons'
import { LumoPopoverMenu } from '@/design-system/menu/LumoPopoverMenu'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { SIMULATED_CARD_NUMBERS } from '@/session/access/simulatedReader'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import type { Reader } from '@/ui/screen/TapToPay/reader/Reader'
import { useIntl } from '@wisp/intl'
import { methodMessages as messages } from './methodMessages'
import type { SimulatedCardType } from './useTapToPayPayment'

type TapToPayDetailsProps = {
  reader: Reader
  /** Null until it has been read. */
  locationPermissionStatus: string | null
  /**
   * Called from the button that replaces the status when the permission is known but is anything
   * other than 'granted'.
   */
  requestLocationPermission: () => void
  chargeError: string | undefined
  /**
   * While undefined, no item of the picker is marked and its label is empty.
   */
  selectedDebugCard: SimulatedCardType | undefined
  /** Only with a simulated reader. */
  onSelectedDebugCardChange: ((type: SimulatedCardType) => void) | undefined
  onAddAddress: () => void
}

/**
 * A permission of null is treated like 'granted', so the button does not flash up while the
 * permission is still being read. A value such as 'denied' brings it up.
 */
export function TapToPayDetails({
  reader,
  locationPermissionStatus,
  requestLocationPermission,
  chargeError,
  selectedDebugCard,
  onSelectedDebugCardChange,
  onAddAddress,
}: TapToPayDetailsProps) {
  const intl = useIntl()
  return (
    <>
      {locationPermissionStatus === null || locationPermissionStatus === 'granted' ? (
        <TapToPayStatus reader={reader} onAddAddress={onAddAddress} />
      ) : (
        <Action label={intl.formatMessage(messages.enableTapToPay)} onPress={requestLocationPermission} />
      )}
      {chargeError && <InlineErrorMessage text={chargeError} />}
      {onSelectedDebugCardChange && (
        <SimulatedCardPicker selected={selectedDebugCard} onChange={onSelectedDebugCardChange} />
      )}
    </>
  )
}

/**
 * The line of text comes from getStatus, but the buttons below it follow flags of their own: retry
 * needs both canRetry and a retryConnection function, and the address button needs permanentError.
 */
function TapToPayStatus({ reader, onAddAddress }: Pick<TapToPayDetailsProps, 'reader' | 'onAddAddress'>) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { canRetry, connectionErrorCode, retryConnection, permanentError, updateProgress } = reader
  // These are the conditions under which getStatus reaches its last case, so the progress bar
  // appears only below the "Connecting..." text. Keep the two in step.
  const isWaiting = !reader.isConnected && !reader.isReconnecting && !reader.errorMessage

  // The order decides when several flags are set: connected beats reconnecting, and both beat an
  // error message. An old error therefore does not cover a connection that works or is being
  // restored.
  const getStatus = (): { icon: ReactNode; text: string; isError?: boolean } => {
    if (reader.isConnected) {
      const fill = wispColor('color.icon.feedback.success', isDark)
      return {
        icon: <CheckCircleIcon width={16} height={16} fill={fill} />,
        text: intl.formatMessage(messages.connected),
      }
    }
    if (reader.isReconnecting) {
      return { icon: <LumoSpinner size="small" />, text: intl.formatMessage(messages.reconnecting) }
    }
    if (reader.errorMessage) {
      const fill = wispColor('color.text.action.destructive', isDark)
      // A failure that can be retried gets the general text. The reader's own message is kept
      // where it tells more: when no retry is possible, or when the code is UNSUPPORTED_OPERATION
      // even though canRetry is set.
      const isGeneric = canRetry && connectionErrorCode !== 'UNSUPPORTED_OPERATION'
      return {
        icon: <WarningIcon width={16} height={16} fill={fill} />,
        text: isGeneric ? intl.formatMessage(messages.tapToPayConnectionFailed) : reader.errorMessage,
        isError: true,
      }
    }
    return { icon: <LumoSpinner size="small" />, text: intl.formatMessage(messages.connecting) }
  }

  const { icon, text, isError } = getStatus()
  return (
    <>
      <View style={styles.row}>
        {icon}
        <LumoText
          accessibilityLiveRegion="polite"
          typography="body.small"
          color={isError ? 'color.text.action.destructive' : 'color.text.subdued'}
          style={styles.text}
        >
          {text}
        </LumoText>
      </View>
      {canRetry && retryConnection && (
        <Action label={intl.formatMessage(messages.tapToPayRetry)} onPress={retryConnection} />
      )}
      {permanentError && (
        <Action label={intl.formatMessage(messages.tapToPayAddAddress)} onPress={onAddAddress} />
      )}
      {isWaiting && updateProgress !== undefined && <UpdateProgress progress={updateProgress} />}
    </>
  )
}

/** How much of the reader's software has been updated, as a fraction of 1. */
function UpdateProgress({ progress }: { progress: number }) {
  // The announced value is rounded to a whole percent, while the width is not: a progress of 0.426
  // is announced as 43 and drawn as 42.6%. The caller tests against undefined, so a progress of 0
  // still draws an empty track.
  const { isDark } = useTheme()
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuenow={Math.round(progress * 100)}
      aria-valuemin={0}
      aria-valuemax={100}
      style={[styles.track, { backgroundColor: wispColor('color.background.offset', isDark) }]}
    >
      <View
        style={[
          styles.fill,
          { width: `${progress * 100}%`, backgroundColor: wispColor('color.border.action.primary', isDark) },
        ]}
      />
    </View>
  )
}

const Action = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <LumoPressableText
    typography="body.small.emphasized"
    color="color.text.action.primary"
    onPress={onPress}
    style={styles.action}
  >
    {label}
  </LumoPressableText>
)

type SimulatedCardPickerProps = {
  selected: SimulatedCardType | undefined
  onChange: (type: SimulatedCardType) => void
}

// Its texts are for developers, and not translated.
function SimulatedCardPicker({ selected, onChange }: SimulatedCardPickerProps) {
  const { isDark } = useTheme()
  // The selection is held as a type, so its display name is looked up in the same list that fills
  // the menu. The result labels both the trigger and the menu for screen readers.
  const label = SIMULATED_CARD_NUMBERS.find(({ type }) => type === selected)?.displayName ?? ''
  const items = SIMULATED_CARD_NUMBERS.map(({ type, displayName }) => ({
    id: type,
    title: displayName,
    selected: type === selected,
    onPress: () => onChange(type),
  }))
  return (
    <View style={styles.picker}>
      <LumoText typography="body.medium" color="color.text">
        Debug Only: Choose card to simulate
      </LumoText>
      <LumoPopoverMenu items={items} accessibilityLabel={`Simulated card ${label}`}>
        {() => (
          <View style={styles.trigger}>
            <LumoText typography="body.medium" color="color.text">
              {label}
            </LumoText>
            <ChevronDownIcon width={16} height={16} fill={wispColor('color.icon.subdued', isDark)} />
          </View>
        )}
      </LumoPopoverMenu>
    </View>
  )
}

/**
 * The track clips its overflow so that the square-edged fill keeps to the rounded corners. The
 * status text takes the rest of its row, which lets a long error wrap beside the icon. The
 * trigger's minimum height keeps it easy to tap although its content is small.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  text: { flex: 1 },
  action: { alignSelf: 'flex-start' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { height: 4 },
  picker: { gap: spacing(1), paddingTop: spacing(0.5) },
  trigger: { flexDirection: 'row', alignItems: 'center', gap: spacing(1), minHeight: 44 },
})
