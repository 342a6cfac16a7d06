import { useEffect, useEffectEvent, useRef, useState } from 'react'

export type FieldValidator<Value> = (value: Value) => string | undefined

type Visibility = {
  /** Shows an error before the first change. */
  forceValidationOnInitialValue?: boolean
  /** Codes that are never shown before the first change. */
  skipInitialValidation?: readonly string[]
}

export type FieldValidationOptions<Value> = Visibility & {
  /** Keep its identity while its limits stay the same: a new one checks the value again. */
  validator: FieldValidator<Value>
  onChange?: (value: Value) => void
  /** Gets every result, also those that are not shown. */
  onValidate?: (code: string | undefined) => void
}

/** The error to show after the value stayed and its limits changed. */
export function getRevalidatedFieldError({
  currentValidationError,
  newValidationError,
  hasInteracted,
  forceValidationOnInitialValue = false,
  skipInitialValidation = [],
}: Visibility & {
  currentValidationError: string | undefined
  newValidationError: string | undefined
  hasInteracted: boolean
}): string | undefined {
  const isForced =
    newValidationError !== undefined &&
    forceValidationOnInitialValue &&
    !skipInitialValidation.includes(newValidationError)
  return hasInteracted || isForced || currentValidationError !== undefined
    ? newValidationError
    : currentValidationError
}

/** Validates a field from the start, but shows its error only once it has changed. */
export function useFieldValidation<Value>(
  value: Value,
  { validator, onChange, onValidate, ...visibility }: FieldValidationOptions<Value>,
) {
  const [validationError, setValidationError] = useState<string>()
  const field = useRef({
    isFirstRun: true,
    hasInteracted: false,
    lastValidated: value,
    lastSeen: value,
    /** What the user entered and the owner has not handed back yet. */
    underway: [] as Value[],
    lastResult: undefined as string | undefined,
    validator,
  })

  const report = (result: string | undefined) => {
    const currentValidationError = validationError
    const { hasInteracted } = field.current
    field.current.lastResult = result
    onValidate?.(result)
    setValidationError(
      getRevalidatedFieldError({
        currentValidationError,
        newValidationError: result,
        hasInteracted,
        ...visibility,
      }),
    )
  }

  const onChangeCallback = (next: Value) => {
    const state = field.current
    if (!state.isFirstRun) {
      state.hasInteracted = true
      if (Object.is(next, state.lastValidated)) return
    }
    state.isFirstRun = false
    state.lastValidated = next
    if (!Object.is(next, state.lastSeen)) state.underway.push(next)
    report(validator(next))
    onChange?.(next)
  }

  const follow = useEffectEvent(() => {
    const state = field.current
    if (state.isFirstRun || !Object.is(value, state.lastSeen)) {
      state.lastSeen = value
      // Quick typing can be ahead of the owner. An earlier value that comes back late is no change of the owner's.
      const place = state.underway.indexOf(value)
      state.underway = place < 0 ? [] : state.underway.slice(place + 1)
      if (place < 0) onChangeCallback(value)
    }
    if (validator === state.validator) return
    state.validator = validator
    const result = validator(value)
    if (result !== state.lastResult) report(result)
  })
  useEffect(() => follow(), [value, validator])

  return { validationError, onChangeCallback }
}
