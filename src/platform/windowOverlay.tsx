import { Modal } from 'react-native'
import type { WindowOverlayProps } from './windowOverlay.types'

const ignoreBackButton = () => undefined

/** A window of its own, which on this platform takes all touches for as long as it stands. */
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
