import { useEffect, useState } from 'react'
import { Modal, type ModalProps } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { AndroidPrivacyScreenModule } from '@/security/privacy/AndroidPrivacyScreenModule'
import LumoAndroidToastHost from '../toast/LumoAndroidToastHost'
import { useModalPresentationLease } from './modalPresentation'

export type LumoModalProps = ModalProps & { showToastHost?: boolean }

let nextModal = 0

export default function LumoModal({ showToastHost = true, children, onDismiss, ...props }: LumoModalProps) {
  const { visible = true } = props
  const [name] = useState(() => `lumo-modal-${nextModal++}`)
  const endLease = useModalPresentationLease(visible, false)

  useEffect(() => {
    reportVisibility(name, visible)
    return () => reportVisibility(name, false)
  }, [name, visible])

  return (
    <Modal
      {...props}
      onDismiss={() => {
        endLease()
        onDismiss?.()
      }}
    >
      {children}
      {showToastHost && <LumoAndroidToastHost active={visible} />}
    </Modal>
  )
}

function reportVisibility(name: string, visible: boolean) {
  AndroidPrivacyScreenModule?.setModalVisible(name, visible).catch((error: unknown) => {
    AppLogger.warn('Failed to update privacy screen modal visibility', { error })
  })
}
