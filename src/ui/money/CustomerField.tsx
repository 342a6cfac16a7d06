/*
 * Shows a field that opens the choice of a customer and, below it, a button that clears the
 * choice. It keeps no state: `customer` decides the text, its colour, the edit icon and whether
 * the button exists, and the caller carries out both actions.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { EditIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { message, useIntl } from '@wisp/intl'
import { FormField } from './FormField'

const remove = message({
  id: 'tillbook_app.components.customerField.remove',
  defaultMessage: 'Remove customer',
})

type CustomerFieldProps = {
  label: string
  /** Shown until a customer is chosen. */
  addText: string
  /**
   * The first of name, email and id that is not empty is shown, so with a null name the email
   * appears.
   */
  customer: { id: string; name?: string | null; email?: string | null } | undefined
  /**
   * Called both for a first choice and for changing the present customer.
   */
  onChoose: () => void
  onRemove: () => void
  /**
   * Also takes the remove button away entirely, rather than showing it inactive.
   */
  disabled?: boolean
}

/** Whom a payment is from, if that is known. */
export function CustomerField({
  label,
  addText,
  customer,
  onChoose,
  onRemove,
  disabled = false,
}: CustomerFieldProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const iconColor = wispColor('color.icon.subdued', isDark)
  return (
    <View style={styles.group}>
      <FormField
        label={label}
        disabled={disabled}
        onPress={onChoose}
        trailing={customer && <EditIcon width={20} height={20} fill={iconColor} />}
      >
        <LumoText
          typography="body.medium.emphasized"
          color={customer ? 'color.text' : 'color.text.action.primary'}
        >
          {customer ? customer.name || customer.email || customer.id : addText}
        </LumoText>
      </FormField>
      {customer && !disabled && (
        <LumoPressableText
          typography="label.medium.emphasized"
          color="color.text.action.primary"
          onPress={onRemove}
          style={styles.remove}
        >
          {intl.formatMessage(remove)}
        </LumoPressableText>
      )}
    </View>
  )
}

/**
 * `flex-start` keeps the button as narrow as its text, so a tap on the space beside it does not
 * remove the customer.
 */
const styles = StyleSheet.create({ group: { gap: spacing(1) }, remove: { alignSelf: 'flex-start' } })
