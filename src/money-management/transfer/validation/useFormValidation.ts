import { useState } from 'react'

/** Collects the errors of a form's fields. Pass `trackError(field)` to the field as its `onValidate`. */
export function useFormValidation() {
  const [validationErrors, setValidationErrors] = useState<Readonly<Record<string, string>>>({})
  const trackError = (field: string) => (code: string | undefined) =>
    setValidationErrors((errors) => {
      if (errors[field] === code) return errors
      const { [field]: _earlier, ...others } = errors
      return code === undefined ? others : { ...others, [field]: code }
    })
  return { trackError, validationErrors, isFormInvalid: Object.keys(validationErrors).length > 0 }
}
