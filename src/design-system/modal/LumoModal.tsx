import { useEffect, useState } from 'react'
import { Modal, type ModalProps } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { DialogName } from '@/platform/dialogNames'
import { modalProps } from '@/platform/accessibilityProps'
import { AndroidPrivacyScreenModule } from '@/security/privacy/AndroidPrivacyScreenModule'
import LumoAndroidToastHost from '../toast/LumoAndroidToastHost'
import { useModalPresentationLease } from './modalPresentation'
import { ModalWindowContext } from './useMeasuredTop'
import { useStepAside } from './useStepAside'

export type LumoModalProps = Omit<ModalProps, 'onRequestClose'> & {
  /** Called by the back button, and when a link or a switch of account closes everything that is open. */
  onRequestClose?: () => void
  /** Only the back button may close it: a link or a switch of account may not. */
  staysOpen?: boolean
  /** The dialog's accessible name. Needed only when the content has no heading, which is used otherwise. */
  accessibilityLabel?: string
  showToastHost?: boolean
}

let nextModal = 0

export default function LumoModal({
  accessibilityLabel,
  showToastHost = true,
  staysOpen = false,
  children,
  onDismiss,
  ...props
}: LumoModalProps) {
  const { visible = true, onRequestClose } = props
  const [name] = useState(() => `lumo-modal-${nextModal++}`)
  const endLease = useModalPresentationLease(visible, false, staysOpen ? undefined : onRequestClose)
  const modal = useStepAside(visible, props.animationType)
  const [wasNeeded, setNeeded] = useState(visible)
  if (visible && !wasNeeded) setNeeded(true)

  useEffect(() => {
    reportVisibility(name, visible)
    return () => reportVisibility(name, false)
  }, [name, visible])

  // Not mounted until first shown: on web, a screen that opens as a sheet hides its existing siblings from screen
  // readers, including an empty modal.
  if (!wasNeeded) return null
  return (
    <Modal
      {...props}
      ref={modal}
      {...modalProps}
      onDismiss={() => {
        endLease()
        onDismiss?.()
      }}
    >
      <DialogName name={accessibilityLabel} />
      <ModalWindowContext value>{children}</ModalWindowContext>
      {showToastHost && <LumoAndroidToastHost active={visible} />}
    </Modal>
  )
}

function reportVisibility(name: string, visible: boolean) {
  AndroidPrivacyScreenModule?.setModalVisible(name, visible).catch((error: unknown) => {
    AppLogger.warn('Failed to update privacy screen modal visibility', { error })
  })
}
