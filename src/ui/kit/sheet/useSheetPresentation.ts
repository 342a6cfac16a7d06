import { NavigationContext } from 'expo-router/react-navigation'
import { useContext, useEffect, useRef, useState } from 'react'
import { Dimensions } from 'react-native'
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useLatest } from '@/utils/useLatest'

export const screenHeight = Dimensions.get('window').height

const slideDuration = 300
/** The modal needs to stand before anything can slide in it. */
const openingDelay = 50

const slide = { duration: slideDuration }
const rise = { duration: slideDuration, easing: Easing.out(Easing.cubic) }

export type SheetMotion = {
  /** How far down the sheet is: `screenHeight` is out of sight. */
  offset: SharedValue<number>
  backdrop: SharedValue<number>
}

type Callbacks = { onPresent?: () => void; onDismiss?: () => void }

/**
 * When a sheet stands, and what its owner hears: `onDismiss` once for each dismissal, also for one of a hidden sheet,
 * but nothing when the screen goes or when the sheet is presented anew meanwhile.
 */
export function useSheetPresentation(callbacks: Callbacks) {
  const [isVisible, setVisible] = useState(false)
  const offset = useSharedValue(screenHeight)
  const backdrop = useSharedValue(0)
  const latest = useLatest(callbacks)
  /** One timer for both ways: whoever comes last calls the other off. */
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
