/*
 * Adds pull to refresh to a web scroll view, plus a button for the keyboard. `RefreshControl`
 * inserts an `Indicator` ahead of the scroller's content; the indicator finds the scroller through
 * its own parent element and has `watchPull` report how far it is pulled. That distance drives the
 * disc's position, opacity and rotation. A long enough pull and the button both end in `start`.
 * The caller owns `refreshing`: nothing here sets it.
 */
import {
  cloneElement,
  type CSSProperties,
  type ReactElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react'
import { Pressable, type RefreshControlProps, StyleSheet, View } from 'react-native'
import { message, useIntl } from '@wisp/intl'
import { wispColor } from '@/design-system/classic/wispColor'
import { RefreshIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { watchPull } from '@/platform/watchPull.web'
import { RefreshSpinner, SPINNER_BACKGROUND_SIZE } from './RefreshSpinner'

const refresh = message({ id: 'tillbook_app.components.refresh', defaultMessage: 'Refresh' })

/** Releasing a pull of this length refreshes. */
const PULL_DISTANCE = 96
/** Where the spinner rests, below the top of the content. */
const RESTING_TOP = 16

/** Pull to refresh with a finger or the mouse. The keyboard gets a button that shows only while it has the focus. */
export function RefreshControl({ children, ...props }: RefreshControlProps) {
  // react-native-web passes the scroll view as the child.
  const scroller = children as ReactElement<{ children?: ReactNode }>
  // Children given to `cloneElement` replace the existing ones, so the content has to be passed
  // again. The indicator must stay a direct child of the scroller, because it watches its parent
  // element.
  return cloneElement(scroller, undefined, <Indicator {...props} />, scroller.props.children)
}

function Indicator({ refreshing, onRefresh, progressViewOffset = 0 }: RefreshControlProps) {
  const anchor = useRef<HTMLDivElement>(null)
  const [pulled, setPulled] = useState(0)
  const start = () => {
    // Ignores a pull or press while a refresh is already running.
    if (!refreshing) onRefresh?.()
  }
  // The watcher is attached once, on mount. An effect event lets it still see the current
  // `refreshing` and `onRefresh`, not those of the first render.
  const onEnd = useEffectEvent((distance: number) => {
    setPulled(0)
    if (distance >= PULL_DISTANCE) start()
  })
  // The value that `watchPull` returns becomes the effect's cleanup.
  useEffect(() => {
    const scroller = anchor.current?.parentElement
    return scroller ? watchPull(scroller, { onMove: setPulled, onEnd: (end) => onEnd(end) }) : undefined
  }, [])

  // A pull of 48 gives 0.5 and one of 96 gives 1; from 144 on it stays at 1.5. While refreshing it
  // is held at 1, the resting position.
  const progress = refreshing ? 1 : Math.min(pulled / PULL_DISTANCE, 1.5)
  // With a disc of 32 and a resting top of 16, progress 0.5 puts the disc 24 above its resting
  // place, 1 exactly on it, and 1.5 puts it 24 below.
  const translateY = (progress - 1) * (RESTING_TOP + SPINNER_BACKGROUND_SIZE)
  return (
    <div ref={anchor} style={anchorStyle}>
      <View style={[styles.place, { top: progressViewOffset + RESTING_TOP }]}>
        <RefreshButton refreshing={refreshing} onPress={start} />
        {progress > 0 && (
          <View style={[styles.disc, { opacity: Math.min(progress, 1), transform: [{ translateY }] }]}>
            <RefreshSpinner
              showSpinner={refreshing}
              rotationStyle={{ transform: [{ rotate: `${progress * 360}deg` }] }}
            />
          </View>
        )}
      </View>
    </div>
  )
}

/**
 * Hidden by opacity and not unmounted, because the keyboard could not reach a button that is not
 * there.
 */
function RefreshButton({ refreshing, onPress }: { refreshing: boolean; onPress: () => void }) {
  const { isDark } = useTheme()
  const intl = useIntl()
  const [isFocused, setIsFocused] = useState(false)
  return (
    // Never disabled, because that would drop the focus.
    <Pressable
      role="button"
      aria-label={intl.formatMessage(refresh)}
      aria-busy={refreshing}
      onPress={onPress}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[
        styles.disc,
        { backgroundColor: wispColor('color.background.surface', isDark) },
        !isFocused && styles.hidden,
      ]}
    >
      <RefreshIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

// Takes no space, and stays at the top while the content scrolls.
const anchorStyle: CSSProperties = {
  position: 'sticky',
  top: 0,
  height: 0,
  zIndex: 11,
  pointerEvents: 'none',
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  disc: {
    position: 'absolute',
    width: SPINNER_BACKGROUND_SIZE,
    height: SPINNER_BACKGROUND_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPINNER_BACKGROUND_SIZE / 2,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
  hidden: { opacity: 0 },
})
