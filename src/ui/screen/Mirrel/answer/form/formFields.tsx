/*
 * Draws the controls of a form. None holds its own value: each reads the shared map under its
 * component's name and reports changes through the setter, while the button only asks for a
 * submission. Label, description and the mark for required fields come from shared helpers, so
 * they look alike on every field.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import { mirrelMessages } from '../../mirrelMessages'
import { cellText, recordsOf, textOf } from '../../serverValues'
import { type ComponentProps, type MirrelUIComponent, nameOf } from './formValues'

export function InputField({ component, values, disabled, setValue }: ComponentProps) {
  const { props } = component
  const name = nameOf(component)
  // Stores the text exactly as typed, also for numbers, so that a half-typed "12," isn't rewritten
  // under the cursor. Conversion waits until the form is submitted. The type only selects the
  // keyboard.
  return (
    <View style={styles.field}>
      <ComponentLabel component={component} />
      <LumoTextInput
        color="color.text"
        accessibilityLabel={labelOf(component)}
        placeholder={textOf(props['placeholder'])}
        inputMode={props['type'] === 'number' ? 'decimal' : 'text'}
        value={cellText(values.get(name))}
        editable={!disabled}
        onChangeText={(text) => setValue(name, text)}
        style={[styles.input, disabled && styles.disabled]}
      />
    </View>
  )
}

export function SelectField({ component, values, disabled, setValue }: ComponentProps) {
  const intl = useIntl()
  const theme = useThemeStyles(themes)
  const name = nameOf(component)
  return (
    <View style={styles.field}>
      <ComponentLabel component={component} />
      <View
        role="group"
        aria-label={intl.formatMessage(mirrelMessages.selectPlaceholder, { label: labelOf(component) })}
        style={[styles.options, theme.border, disabled && styles.disabled]}
      >
        {(recordsOf(component.props['options']) ?? []).map(({ value, label }, index) => {
          // Without the check for the name, an option that lacks a value would look selected in a
          // field that has no entry, as both are undefined. The comparison is strict: an entry of
          // '1' doesn't select an option with the value 1.
          const isSelected = values.has(name) && values.get(name) === value
          // Stores the option's value with its type intact, so a number stays a number in the
          // submitted parameters.
          return (
            <Pressable
              key={index}
              accessibilityRole="button"
              accessibilityLabel={textOf(label)}
              {...selectedButtonProps(isSelected)}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => setValue(name, value)}
              style={[styles.option, isSelected ? theme.selected : theme.surface]}
            >
              <LumoText
                typography="body.small"
                color={isSelected ? 'color.text.onAction.primary' : 'color.text'}
              >
                {textOf(label)}
              </LumoText>
            </Pressable>
          )
        })}
      </View>
    </View>
  )
}

export function CheckboxField({ component, values, disabled, setValue }: ComponentProps) {
  const name = nameOf(component)
  // Only true itself switches it on. A missing entry or a text such as "true" shows as off.
  return (
    <View style={styles.checkbox}>
      <View style={styles.checkboxLabel}>
        <ComponentLabel component={component} />
      </View>
      <LumoSwitch
        accessibilityLabel={labelOf(component)}
        value={values.get(name) === true}
        disabled={disabled}
        onValueChange={(isOn) => setValue(name, isOn)}
      />
    </View>
  )
}

export function SubmitButton({ component, disabled, onSubmit }: ComponentProps) {
  const theme = useThemeStyles(themes)
  // The variant changes only the look: "primary" fills the button, "critical" colours its border,
  // and anything else gets the plain style.
  const { actionId, variant } = component.props
  const isPrimary = variant === 'primary'
  // An empty action id becomes undefined, which the form takes as a request for its first action.
  // An empty text would instead be searched for as an id. The hit slop of 2 on each side brings
  // the least height of 40 up to a touch target of 44.
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={2}
      onPress={() => onSubmit(textOf(actionId) || undefined)}
      style={({ pressed }) => [
        styles.button,
        isPrimary ? theme.selected : theme.surface,
        variant === 'critical' ? theme.criticalBorder : theme.border,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <LumoText
        typography="label.medium.emphasized"
        color={isPrimary ? 'color.text.onAction.primary' : 'color.text'}
      >
        {labelOf(component)}
      </LumoText>
    </Pressable>
  )
}

/**
 * A component without a label goes by its field name, so controls and screen readers still have
 * something to show or say.
 */
const labelOf = (component: MirrelUIComponent) => textOf(component.props['label']) || nameOf(component)

/**
 * The label is required only if the property is true itself, so a text like "false" adds no star.
 */
const ComponentLabel = ({ component }: { component: MirrelUIComponent }) => (
  <FieldLabel
    label={labelOf(component)}
    description={textOf(component.props['description'])}
    required={component.props['required'] === true}
  />
)

type FieldLabelProps = { label: string; description?: string; required?: boolean }

function FieldLabel({ label, description, required = false }: FieldLabelProps) {
  // The star is part of the visible text only. The controls take their accessibility label without
  // it, and are found as "Note" rather than "Note *". An empty description must become null,
  // because React Native doesn't allow bare text inside a View.
  return (
    <View style={styles.label}>
      <LumoText typography="label.small.emphasized" color="color.text">
        {required ? `${label} *` : label}
      </LumoText>
      {description ? (
        <LumoText typography="body.small" color="color.text.subdued">
          {description}
        </LumoText>
      ) : null}
    </View>
  )
}

/**
 * Shared by the select and the button, so a chosen option and a primary button have the same fill.
 */
const themes = getThemeStyles((isDark) => ({
  border: { borderColor: wispColor('color.border', isDark) },
  criticalBorder: { borderColor: wispColor('color.border.feedback.critical', isDark) },
  surface: { backgroundColor: wispColor('color.background.surface', isDark) },
  selected: { backgroundColor: wispColor('color.background.action.primary', isDark) },
}))

/**
 * Clipping the options keeps the fill of the first and last one inside the rounded border.
 */
const styles = StyleSheet.create({
  field: { gap: spacing(0.75) },
  label: { gap: spacing(0.5) },
  input: { minHeight: 44 },
  options: { borderWidth: 1, borderRadius: spacing(1), overflow: 'hidden' },
  option: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1),
  },
  checkbox: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1.5),
  },
  checkboxLabel: { flexShrink: 1 },
  button: {
    alignSelf: 'flex-start',
    minHeight: 40,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: spacing(2),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(0.75),
  },
  pressed: { opacity: 0.75 },
  disabled: { opacity: 0.5 },
})
