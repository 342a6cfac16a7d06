/*
 * Turns the first biometric kind that the phone reports into a localized name. The hook starts
 * with the generic name and renders again once the lookup answers. An empty list or a failed
 * lookup leaves the generic name in place.
 */
import { useEffect, useState } from 'react'
import { biometrics } from '@/platform/biometrics'
import type { BiometricKind } from '@/platform/biometrics.types'
import { type IntlObject, message } from '@wisp/intl'

const defaultName = message({
  id: 'tillbook_app.settings.index.biometricAuthTypeDefault',
  defaultMessage: 'Biometric Authentication',
})

/**
 * `satisfies` makes it a type error to add a kind to `BiometricKind` without naming it here.
 */
const names = {
  fingerprint: message({
    id: 'tillbook_app.settings.index.biometricAuthTypeFingerprint',
    defaultMessage: 'Fingerprint',
  }),
  face: message({
    id: 'tillbook_app.settings.index.biometricAuthTypeFacialRecognition',
    defaultMessage: 'Facial Recognition',
  }),
  iris: message({ id: 'tillbook_app.settings.index.biometricAuthTypeIris', defaultMessage: 'Iris' }),
  other: defaultName,
} satisfies Record<BiometricKind, unknown>

/** The localized name of the phone's biometric method, such as "Fingerprint". */
export function useBiometricAuthenticationName(intl: IntlObject): string {
  const [kind, setKind] = useState<BiometricKind>('other')
  useEffect(() => {
    // Cleared on unmount, so that a late answer doesn't set state.
    let isHere = true
    biometrics
      .getKinds()
      .then(([first]) => isHere && first && setKind(first))
      // Keep the generic name.
      .catch(() => undefined)
    return () => {
      isHere = false
    }
  }, [])
  return intl.formatMessage(names[kind])
}
