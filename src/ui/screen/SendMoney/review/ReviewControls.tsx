/*
 * Draws the two optional switches of the review, one marking the payout as payroll and one asking
 * for a notice to the recipient. Both are thin wrappers that pick the texts and hand over to one
 * shared row. Neither keeps state: the parent passes the value in, gets each flip through a
 * callback, and must pass the new value back for the switch to move.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { Purpose } from '@/money-management'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import { useIntl } from '@wisp/intl'
import { reviewMessages as messages } from './reviewMessages'

type PayrollPurposeControlProps = {
  purpose: Purpose | undefined
  setPurpose: (purpose: Purpose | undefined) => void
  isDisabled?: boolean
}

/**
 * Maps an optional purpose onto a boolean. Switching off sets undefined, so a purpose other than
 * payroll would show as off and would not come back after switching on and off.
 */
export function PayrollPurposeControl({ purpose, setPurpose, isDisabled }: PayrollPurposeControlProps) {
  const { formatMessage } = useIntl()
  return (
    <Control
      testID="payroll-purpose-control"
      label={formatMessage(messages.payrollLabel)}
      description={formatMessage(messages.payrollDescription)}
      isOn={purpose === Purpose.Payroll}
      onChange={(isOn) => setPurpose(isOn ? Purpose.Payroll : undefined)}
      isDisabled={isDisabled}
    />
  )
}

type NotifyRecipientControlProps = Pick<ControlProps, 'isOn' | 'onChange' | 'isDisabled'> & {
  email: string | null
}

export function NotifyRecipientControl({ email, ...state }: NotifyRecipientControlProps) {
  const { formatMessage } = useIntl()
  return (
    <Control
      testID="notify-recipient-control"
      label={formatMessage(messages.notifyRecipient)}
      description={formatMessage(messages.notifyRecipientDescription, { email })}
      {...state}
    />
  )
}

type ControlProps = {
  testID: string
  label: string
  description: string
  isOn: boolean
  onChange: (isOn: boolean) => void
  isDisabled?: boolean | undefined
}

/**
 * The visible label is also the switch's accessibility label, which is how the tests find it.
 */
function Control({ testID, label, description, isOn, onChange, isDisabled = false }: ControlProps) {
  return (
    <View testID={testID} style={styles.control}>
      <HorizontalDivider />
      <View style={styles.row}>
        <View style={styles.texts}>
          <LumoText typography="label.large" color="color.text">
            {label}
          </LumoText>
          <LumoText typography="body.small" color="color.text.subdued">
            {description}
          </LumoText>
        </View>
        <LumoSwitch accessibilityLabel={label} value={isOn} onValueChange={onChange} disabled={isDisabled} />
      </View>
    </View>
  )
}

/**
 * `flex: 1` makes a long description wrap instead of pushing the switch out of the row.
 */
const styles = StyleSheet.create({
  control: { gap: spacing(2) },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(2) },
  texts: { flex: 1, gap: spacing(0.5) },
})
