import { NavigationContext } from 'expo-router/react-navigation'
import { useContext, useEffect, useRef, useState } from 'react'
import { Dimensions } from 'react-native'
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatest } from '@/utils/useLatest'

export const screenHeight = Dimensions.get('window').height

const slideDuration = 300
/** The modal must be mounted before the sheet can slide in. */
const openingDelay = 50

const slide = { duration: slideDuration }
const rise = { duration: slideDuration, easing: Easing.out(Easing.cubic) }

export type SheetMotion = {
  /** The sheet's downward offset: at `screenHeight` it is off screen. */
  offset: SharedValue<number>
  backdrop: SharedValue<number>
}

type Callbacks = { onPresent?: () => void; onDismiss?: () => void }

/**
 * A sheet's visibility, animation and callbacks. `onDismiss` is called once per dismissal, even for a hidden sheet, but
 * not when the screen is removed or the sheet is presented again while closing.
 */
export function useSheetPresentation(callbacks: Callbacks) {
  const [isVisible, setVisible] = useState(false)
  const offset = useSharedValue(screenHeight)
  const backdrop = useSharedValue(0)
  const latest = useLatest(callbacks)
  /** One shared timer, so that presenting and dismissing cancel each other. */
  const next = useRef<ReturnType<typeof setTimeout>>(undefined)

  const schedule = (delay: number, action: () => void) => {
    clearTimeout(next.current)
    next.current = setTimeout(action, delay)
  }

  const reportPresented = () => latest.current.onPresent?.()

  const present = () => {
    setVisible(true)
    schedule(openingDelay, () => {
      offset.set(
        withTiming(0, rise, (finished) => {
          if (finished) scheduleOnRN(reportPresented)
        }),
      )
      backdrop.set(withTiming(1, slide))
    })
  }

  const dismiss = () => {
    offset.set(withTiming(screenHeight, slide))
    backdrop.set(withTiming(0, slide))
    schedule(slideDuration, () => {
      setVisible(false)
      latest.current.onDismiss?.()
    })
  }

  const navigation = useContext(NavigationContext)
  useEffect(() => {
    const leave = () => {
      clearTimeout(next.current)
      setVisible(false)
    }
    return navigation?.addListener('beforeRemove', leave)
  }, [navigation])
  useEffect(() => () => clearTimeout(next.current), [])

  return { isVisible, present, dismiss, motion: { offset, backdrop } }
}
