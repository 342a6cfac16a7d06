import { type DecimalSeparator, findDecimalSeparator } from '@/ui/money/numberMarks'
import { toLatinNumber } from '@/utils/digits'
import { numberOf, recordOf, recordsOf, textOf } from '../../serverValues'

/** One control or view of a form that the assistant describes. */
export type MirrelUIComponent = { type: string; props: Record<string, unknown> }

type MirrelUIAction = { id: string; operation: string }

/** By field name. A map, since a field may have any name, "__proto__" included. */
export type FormValues = ReadonlyMap<string, unknown>

/** What every control and view of a form gets. */
export type ComponentProps = {
  component: MirrelUIComponent
  values: FormValues
  disabled: boolean
  setValue: (name: string, value: unknown) => void
  /** Without an id, submits the form's first action. */
  onSubmit: (actionId?: string) => void
  onLinkPress?: ((url: string) => void) | undefined
}

export const readComponents = (list: unknown): MirrelUIComponent[] =>
  (recordsOf(list) ?? []).map(({ type, props }) => ({ type: textOf(type), props: recordOf(props) }))

export const readActions = (list: unknown): MirrelUIAction[] =>
  (recordsOf(list) ?? []).map((action) => ({
    id: textOf(action['id']),
    operation: textOf(action['api_operation']),
  }))

/** Any 1.x, where a missing minor number is 0. */
export function isSupportedVersion(version: string): boolean {
  const [major = '', minor = '0'] = version.split('.')
  return Number.parseInt(major, 10) === 1 && Number.parseInt(minor, 10) >= 0
}

export const nameOf = ({ props }: MirrelUIComponent): string => textOf(props['name'])

export function getInitialValues(components: readonly MirrelUIComponent[]): FormValues {
  const values = new Map<string, unknown>()
  for (const component of components) {
    const { type, props } = component
    if ((type === 'Input' || type === 'Select') && Object.hasOwn(props, 'defaultValue')) {
      values.set(nameOf(component), props['defaultValue'])
    }
    if (type === 'Checkbox') values.set(nameOf(component), props['defaultChecked'] ?? false)
  }
  return values
}

/** The decimal key of a phone's keyboard may type a comma, whatever the app's language. */
function readTypedNumber(typed: unknown, decimalSeparator: DecimalSeparator): number | undefined {
  const value = typeof typed === 'string' ? toLatinNumber(typed) : typed
  if (typeof value !== 'string' || !value.includes(',')) return numberOf(value)
  const separator = findDecimalSeparator(value, decimalSeparator)
  const isGrouped = separator === '.' && /^\s*[+-]?\d{1,3}(,\d{3})+(\.\d*)?\s*$/.test(value)
  return numberOf(isGrouped ? value.replaceAll(',', '') : value.replaceAll('.', '').replace(',', '.'))
}

/** What a submission sends: the values as they stand, with numeric fields as numbers, or null without one. */
export function getParams(
  components: readonly MirrelUIComponent[],
  values: FormValues,
  decimalSeparator: DecimalSeparator,
): Record<string, unknown> {
  const params = new Map(values)
  for (const component of components) {
    const { type, props } = component
    if (type !== 'Input' || props['type'] !== 'number') continue
    const name = nameOf(component)
    params.set(name, readTypedNumber(values.get(name), decimalSeparator) ?? null)
  }
  return Object.fromEntries(params)
}
