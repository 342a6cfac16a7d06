import { Modal } from 'react-native'
import type { WindowOverlayProps } from './windowOverlay.types'

const ignoreBackButton = () => undefined

/** A native modal window, which blocks all touches while it is mounted, regardless of `blocksTouches`. */
export function WindowOverlay({ children }: WindowOverlayProps) {
  return (
    <Modal
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={ignoreBackButton}
    >
      {children}
    </Modal>
  )
}
