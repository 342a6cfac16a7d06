/** Returns whether the value passes. */
export type Check<Value> = (value: Value) => boolean
/** An error code and the check that must pass. */
export type ValidatorRule<Value> = readonly [code: string, check: Check<Value>]

type Missing = null | undefined
type Number = number | Missing
type Text = string | Missing

/** Builds a function that returns the code of the first rule that fails, or undefined. */
export const createValidator =
  <Value>(...rules: readonly ValidatorRule<Value>[]) =>
  (value: Value): string | undefined =>
    rules.find(([, passes]) => !passes(value))?.[0]

// Only `required` rejects a missing value.

export const required =
  (): Check<unknown> =>
  (value): boolean =>
    value !== null && value !== undefined && value !== ''

export const every =
  <Value>(...checks: readonly Check<Value>[]): Check<Value> =>
  (value) =>
    checks.every((passes) => passes(value))

export const some =
  <Value>(...checks: readonly Check<Value>[]): Check<Value> =>
  (value) =>
    checks.some((passes) => passes(value))

export const always =
  (result: boolean): Check<unknown> =>
  () =>
    result

/** Runs the check only if the condition holds. */
export const when =
  <Value>(condition: unknown, passes: Check<Value>): Check<Value> =>
  (value) =>
    !condition || passes(value)

const isMissing = (value: unknown): value is Missing => value === null || value === undefined

export const min =
  (bound: number): Check<Number> =>
  (value) =>
    isMissing(value) || value >= bound

export const max =
  (bound: number): Check<Number> =>
  (value) =>
    isMissing(value) || value <= bound

export const minLength =
  (length: number): Check<Text> =>
  (value) =>
    isMissing(value) || value.length >= length

export const maxLength =
  (length: number): Check<Text> =>
  (value) =>
    isMissing(value) || value.length <= length

/** Letters without accents, and digits. */
export const asciiOnly = (): Check<Text> => (value) => isMissing(value) || /^[A-Za-z0-9]*$/.test(value)

export const isEmail = (): Check<Text> => (value) => !value || /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value)
