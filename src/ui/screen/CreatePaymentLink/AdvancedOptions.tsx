/*
 * Shows the optional settings of a payment link: a custom message, a list of switches and the
 * wording of the pay button. No setting is stored here. The values come in through the props, and
 * each edit goes out through `onChange` as an object with just the changed field, after which the
 * parent has to render the new value. The wording is picked in a bottom sheet, which is opened and
 * closed through a ref and not through state.
 */
import { useRef } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { ChevronDownIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import SingleChoiceSheet from '@/ui/filters/choice/SingleChoiceSheet'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import type { CallToAction, LinkOptions } from './linkOptions'
import { reviewMessages as messages } from './reviewMessages'

type AdvancedOptionsProps = {
  options: LinkOptions
  /**
   * The parent must merge the change into its options. Turning on the phone switch sends only `{
   * requirePhone: true }`, so replacing the options with it would lose the others.
   */
  onChange: (change: Partial<LinkOptions>) => void
  /**
   * Hides the last two settings, saving payment details and the button's wording. Their values in
   * `options` are not reset by this.
   */
  isSubscription: boolean
  /** Undefined hides the switch. */
  collectTaxes: boolean | undefined
}

/**
 * `collectTaxes` is compared with undefined and not tested for truth, because `false` must still
 * show the switch, turned off. Its value comes from this prop and not from `options`, though its
 * change is reported through `onChange` like the rest.
 */
export function AdvancedOptions({ options, onChange, isSubscription, collectTaxes }: AdvancedOptionsProps) {
  const { formatMessage } = useIntl()
  // Used twice: as the visible heading and as the input's accessibility label, since the heading
  // is a separate text that is not tied to the input.
  const customMessage = formatMessage(messages.customMessageLabel)
  return (
    <View style={styles.options}>
      <View style={styles.message}>
        <LumoText typography="body.small.emphasized" color="color.text">
          {customMessage}
        </LumoText>
        <LumoTextInput
          multiline
          color="color.text"
          textAlignVertical="top"
          accessibilityLabel={customMessage}
          placeholder={formatMessage(messages.customMessagePlaceholder)}
          value={options.customMessage}
          onChangeText={(text) => onChange({ customMessage: text })}
        />
      </View>
      <HorizontalDivider />
      {collectTaxes !== undefined && (
        <AdvancedBooleanOption
          label={formatMessage(messages.collectTaxesLabel)}
          description={formatMessage(messages.collectTaxesDescription)}
          enabled={collectTaxes}
          setEnabled={(isCollecting) => onChange({ collectTaxes: isCollecting })}
        />
      )}
      <AdvancedBooleanOption
        label={formatMessage(messages.collectAddressesLabel)}
        enabled={options.collectAddresses}
        setEnabled={(collectAddresses) => onChange({ collectAddresses })}
      />
      <AdvancedBooleanOption
        label={formatMessage(messages.requirePhoneLabel)}
        description={formatMessage(messages.requirePhoneDescription)}
        enabled={options.requirePhone}
        setEnabled={(requirePhone) => onChange({ requirePhone })}
      />
      <AdvancedBooleanOption
        label={formatMessage(messages.promoCodesLabel)}
        enabled={options.allowPromoCodes}
        setEnabled={(allowPromoCodes) => onChange({ allowPromoCodes })}
      />
      <AdvancedBooleanOption
        label={formatMessage(messages.taxIdsLabel)}
        description={formatMessage(messages.taxIdsDescription)}
        enabled={options.allowTaxIds}
        setEnabled={(allowTaxIds) => onChange({ allowTaxIds })}
      />
      {!isSubscription && (
        <>
          <AdvancedBooleanOption
            label={formatMessage(messages.collectDetailsLabel)}
            description={formatMessage(messages.collectDetailsDescription)}
            enabled={options.savePaymentDetails}
            setEnabled={(savePaymentDetails) => onChange({ savePaymentDetails })}
          />
          <CallToActionOption
            selected={options.callToAction}
            onSelect={(callToAction) => onChange({ callToAction })}
          />
        </>
      )}
    </View>
  )
}

type AdvancedBooleanOptionProps = {
  label: string
  description?: string
  enabled: boolean
  /**
   * Receives the new value and not a request to toggle, so it can go straight into the change.
   */
  setEnabled: (enabled: boolean) => void
}

/**
 * Each row brings the divider below it, so a hidden row takes its line along and no two dividers
 * meet.
 */
function AdvancedBooleanOption({ label, description, enabled, setEnabled }: AdvancedBooleanOptionProps) {
  return (
    <>
      <View style={styles.row}>
        <OptionTexts label={label} description={description} />
        <LumoSwitch accessibilityLabel={label} value={enabled} onValueChange={setEnabled} />
      </View>
      <HorizontalDivider />
    </>
  )
}

/**
 * An empty description is treated like a missing one. The explicit `null` matters: with `&&` an
 * empty string would end up directly in a `View`, and React Native allows strings only inside a
 * text component.
 */
function OptionTexts({ label, description }: { label: string; description?: string }) {
  return (
    <View style={styles.texts}>
      <LumoText typography="body.small.emphasized" color="color.text">
        {label}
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
 * The order here is the order in the sheet. `as const` keeps the ids as literal types, which lets
 * a picked id be passed on as a `CallToAction`. The labels are still unformatted messages, because
 * formatting needs the hook inside the component.
 */
const callsToAction = [
  { id: 'pay', label: messages.payLabel },
  { id: 'book', label: messages.bookLabel },
  { id: 'donate', label: messages.donateLabel },
] as const

type CallToActionOptionProps = { selected: CallToAction; onSelect: (callToAction: CallToAction) => void }

/** The word on the button with which customers pay. */
function CallToActionOption({ selected, onSelect }: CallToActionOptionProps) {
  const { formatMessage } = useIntl()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const label = formatMessage(messages.callToActionLabel)
  const choices = callsToAction.map((choice) => ({ id: choice.id, label: formatMessage(choice.label) }))
  // Looked up by id among the formatted choices, so the button and the mark in the sheet show the
  // same entry.
  const chosen = choices.find(({ id }) => id === selected)
  return (
    <View style={styles.message}>
      <OptionTexts label={label} description={formatMessage(messages.callToActionDescription)} />
      <LumoButton
        type="secondary"
        size="medium"
        icon={ChevronDownIcon}
        iconPosition="right"
        label={chosen?.label}
        accessibilityLabel={`${label}: ${chosen?.label}`}
        onPress={() => {
          // The message field may still have the focus, and its keyboard would otherwise share the
          // screen with the sheet.
          Keyboard.dismiss()
          sheet.current?.present()
        }}
        style={styles.choice}
      />
      <LumoBottomSheet ref={sheet} title={label}>
        <SingleChoiceSheet
          options={choices}
          selectedOption={chosen ?? null}
          onSelectionChange={({ id }) => {
            // One tap both reports the choice and closes the sheet; there is no separate
            // confirmation.
            onSelect(id)
            sheet.current?.dismiss()
          }}
        />
      </LumoBottomSheet>
    </View>
  )
}

/**
 * `flex: 1` gives the texts the width that the switch leaves, so long descriptions wrap instead of
 * pushing it out. The fixed width of `choice` keeps the button the same size whichever word is
 * chosen.
 */
const styles = StyleSheet.create({
  options: { gap: spacing(2) },
  message: { gap: spacing(1) },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(2) },
  texts: { flex: 1, gap: spacing(0.25) },
  choice: { width: 200 },
})
