/*
 * Draws a described form and holds its entries in one map from field name to value. Fields get the
 * map and a setter, and a submit button passes back an action id. Only then are the entries turned
 * into parameters and handed to the caller with the action's operation.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { readNumberMarks } from '@/ui/money/numberMarks'
import { useIntl } from '@wisp/intl'
import { mirrelMessages } from '../../mirrelMessages'
import { textOf } from '../../serverValues'
import { ComponentRenderer } from './ComponentRenderer'
import { getInitialValues, getParams, isSupportedVersion, readActions, readComponents } from './formValues'

type Props = {
  version?: unknown
  components: unknown
  actions?: unknown
  disabled?: boolean
  onActionSubmit?: ((apiOperation: string, params: Record<string, unknown>) => void) | undefined
  onLinkPress?: ((url: string) => void) | undefined
}

/** A form that the assistant describes. Keeps what is entered while it is mounted: give a changed form a new key. */
export function MirrelUIRenderer({
  version,
  components: list,
  actions,
  disabled = false,
  onActionSubmit,
  onLinkPress,
}: Props) {
  const intl = useIntl()
  const components = readComponents(list)
  // Read on the first render only, so defaults that arrive later don't replace what was typed.
  const [values, setValues] = useState(() => getInitialValues(components))

  // A missing or null version counts as 1.0. The check comes after the hooks, which must run in
  // the same order on each render.
  const known = textOf(version ?? '1.0')
  if (!isSupportedVersion(known)) {
    return (
      <LumoText typography="body.small" color="color.text.subdued">
        {intl.formatMessage(mirrelMessages.unsupportedUiVersion, { version: known })}
      </LumoText>
    )
  }

  /** Without an id, submits the first action. */
  const submit = (actionId?: string) => {
    // An id that matches no action finds nothing, and then nothing is submitted.
    const action = readActions(actions).find(({ id }) => actionId === undefined || id === actionId)
    const { decimalSeparator } = readNumberMarks(intl)
    if (action) onActionSubmit?.(action.operation, getParams(components, values, decimalSeparator))
  }
  // Copies the map, since React skips an update that returns the same object. Starting from the
  // current map keeps two changes made before the next render.
  const setValue = (name: string, value: unknown) => setValues((current) => new Map(current).set(name, value))

  return (
    <View style={styles.components}>
      {components.map((component, index) => (
        <ComponentRenderer
          key={index}
          component={component}
          values={values}
          disabled={disabled}
          setValue={setValue}
          onSubmit={submit}
          onLinkPress={onLinkPress}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ components: { gap: spacing(1.5) } })
