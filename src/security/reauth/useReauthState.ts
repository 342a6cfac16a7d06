/*
 * Holds the state of the reauthentication form in one object and gives out setters for it. The
 * hook builds the setters once around `setState`, and each merges its change into the latest
 * state. Resetting goes through the same merge, which is how the biometrics switch survives it.
 */
import { useState } from 'react'
import type { TwoFAType } from './authenticate'

export type ReauthState = {
  step: 'password' | 'otp'
  loading: boolean
  error: string | null
  successMessage: string | null
  password: string
  twoFAType: TwoFAType | undefined
  shouldObfuscate2FA: boolean
  verificationCode: string
  wasFromBiometric: boolean
  /** The saved password, set after a successful biometric prompt. */
  biometricPassword: string | null
  /** The form's switch: takes effect only after a successful sign-in. */
  tempEnableBiometricAuth: boolean
}

/**
 * Must stay without `tempEnableBiometricAuth`: `resetState` merges this object, so a value here
 * would overwrite the user's switch.
 */
const initialState = {
  step: 'password',
  loading: false,
  error: null,
  successMessage: null,
  password: '',
  twoFAType: undefined,
  shouldObfuscate2FA: false,
  verificationCode: '',
  wasFromBiometric: false,
  biometricPassword: null,
} as const satisfies Partial<ReauthState>

function createActions(setState: (change: (state: ReauthState) => ReauthState) => void) {
  // The updater form reads the newest state, so `setLoading(false)` followed by `setError('x')` in
  // one handler keeps both changes.
  const change = (changes: Partial<ReauthState>) => setState((state) => ({ ...state, ...changes }))
  const set =
    <Field extends keyof ReauthState>(field: Field) =>
    (value: ReauthState[Field]) =>
      change({ [field]: value })
  return {
    setStep: set('step'),
    setLoading: set('loading'),
    setError: set('error'),
    setSuccessMessage: set('successMessage'),
    setPassword: set('password'),
    setTwoFAType: set('twoFAType'),
    setShouldObfuscate2FA: set('shouldObfuscate2FA'),
    setVerificationCode: set('verificationCode'),
    setWasFromBiometric: set('wasFromBiometric'),
    setBiometricPassword: set('biometricPassword'),
    setTempEnableBiometricAuth: set('tempEnableBiometricAuth'),
    // Drops the saved password but leaves a typed one in `password`.
    clearBiometricState: () => change({ biometricPassword: null, wasFromBiometric: false }),
    /** Resets everything except the biometrics switch. */
    resetState: () => change(initialState),
  }
}

export type ReauthStateActions = ReturnType<typeof createActions>

/** Returns the form's state and a stable object of setters. */
export function useReauthState(isBiometricAuthEnabled: boolean): [ReauthState, ReauthStateActions] {
  // The argument counts only on the first render; a later change of the preference doesn't move
  // the switch.
  const [state, setState] = useState<ReauthState>({
    ...initialState,
    tempEnableBiometricAuth: isBiometricAuthEnabled,
  })
  const [actions] = useState(() => createActions(setState))
  return [state, actions]
}
