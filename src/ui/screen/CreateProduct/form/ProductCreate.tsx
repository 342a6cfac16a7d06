/*
 * Renders the form that creates a product with its price, tax category, image and further options.
 * useProductForm holds the values and does the saving; the parts below read from that one form
 * object and send their edits back through change, so they keep hardly any state themselves.
 * Currency and tax category are chosen on screens of their own, which are pushed onto the current
 * flow, while the billing interval is chosen in a sheet. The footer offers the create button, or a
 * retry if the tax settings failed to load.
 */
import { usePathname } from 'expo-router'
import { type ReactNode, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronDownIcon, ChevronRightIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { isPathWithin } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import SingleChoiceSheet from '@/ui/filters/choice/SingleChoiceSheet'
import { FlowPage } from '@/ui/flow/FlowPage'
import { Details } from '@/ui/kit/Details'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import AmountInputRegular from '@/ui/money/AmountInputRegular'
import { useIntl } from '@wisp/intl'
import { TaxSettingsFailure } from '../TaxSettingsFailure'
import { ImageUpload } from './ImageUpload'
import { productCreateMessages as messages } from './productCreateMessages'
import { useProductForm } from './useProductForm'

/**
 * Taken from the hook, so the parts below follow its result without a second declaration to keep
 * in step.
 */
type ProductForm = ReturnType<typeof useProductForm>

const webTillbook = 'https://tillbook.zorvak.com'

/** Creates a product with one price, which the payment link that is being built then sells. */
export function ProductCreate() {
  const { formatMessage } = useIntl()
  const { isDark } = useTheme()
  // Values such as currency, interval, taxCode and isTaxIncluded are read from the form itself and
  // not from fields, because they can have a default before the user chooses: with settings that
  // say "inclusive", the tax switch starts on although nobody touched it.
  const form = useProductForm()
  // change takes just the fields that differ, such as a new name, and leaves the others as they
  // are.
  const { fields, change, isSaving } = form
  // Reported by ImageUpload while it reads or uploads. The create button waits for it, since the
  // image's URL reaches the form only after the upload and the product would otherwise be sent
  // without it.
  const [isImageBusy, setIsImageBusy] = useState(false)
  const line = { borderColor: wispColor('color.border', isDark) }
  // Guards against leaving only while the product is being saved; an unsaved form can be left
  // freely.
  useLeaveGuard(isSaving)

  return (
    <FlowPage
      keyboardStickyFooter
      footerStyle={[styles.footer, line]}
      footer={
        form.load.hasFailed ? (
          <TaxSettingsFailure onRetry={form.load.retry} />
        ) : (
          <LumoButton
            type="primary"
            size="large"
            label={formatMessage(messages.createProductButton)}
            enabled={form.canCreate && !isImageBusy}
            isLoading={isSaving}
            onPress={() => void form.create()}
          />
        )
      }
    >
      <View style={[styles.fields, isSaving && styles.locked]}>
        <LumoText
          accessibilityRole="header"
          typography="heading.large"
          color="color.text"
          style={styles.heading}
        >
          {formatMessage(messages.heading)}
        </LumoText>
        <NameField form={form} />
        <PriceFields form={form} />
        <TaxCategoryField form={form} />
        <Field label={formatMessage(messages.imageLabel)} isOptional>
          <ImageUpload onChangeImage={(imageUrl) => change({ imageUrl })} onBusyChange={setIsImageBusy} />
        </Field>
        <Details label={formatMessage(messages.additionalOptions)}>
          <View style={styles.options}>
            <Field label={formatMessage(messages.descriptionLabel)}>
              <LumoTextInput
                accessibilityLabel={formatMessage(messages.descriptionLabel)}
                color="color.text"
                multiline
                textAlignVertical="top"
                placeholder={formatMessage(messages.descriptionPlaceholder)}
                value={fields.description}
                readOnly={isSaving}
                onChangeText={(description) => change({ description })}
              />
            </Field>
            <View style={[styles.switchRow, line]}>
              <View style={styles.fill}>
                <LumoText typography="body.medium" color="color.text">
                  {formatMessage(messages.includeTaxLabel)}
                </LumoText>
                {form.isTaxLeftToServer && (
                  <LumoText typography="body.small" color="color.text.subdued">
                    {formatMessage(messages.includeTaxDefault)}
                  </LumoText>
                )}
              </View>
              <LumoSwitch
                accessibilityLabel={formatMessage(messages.includeTaxLabel)}
                value={form.isTaxIncluded}
                disabled={isSaving}
                onValueChange={(isTaxIncluded) => change({ isTaxIncluded })}
              />
            </View>
          </View>
        </Details>
        <LumoText typography="body.small" color="color.text.subdued">
          {formatMessage(messages.helpText, { address: webTillbook })}
        </LumoText>
      </View>
    </FlowPage>
  )
}

/**
 * Edits the name and says when it is missing. The error is worked out on each render from the
 * current value, so it goes as soon as a letter is typed.
 */
function NameField({ form: { fields, change, isSaving } }: { form: ProductForm }) {
  const { formatMessage } = useIntl()
  // Set on the first blur and not cleared again, so an untouched form shows no error. A name of
  // spaces alone counts as missing, because it is trimmed before the check.
  const [isTouched, setIsTouched] = useState(false)
  const label = formatMessage(messages.nameLabel)
  return (
    <Field label={label}>
      <LumoTextInput
        accessibilityLabel={label}
        color="color.text"
        placeholder={formatMessage(messages.namePlaceholder)}
        value={fields.name}
        readOnly={isSaving}
        onChangeText={(name) => change({ name })}
        onBlur={() => setIsTouched(true)}
      />
      {isTouched && !fields.name.trim() ? (
        <LumoText accessibilityRole="alert" typography="body.small" color="color.text.feedback.critical">
          {formatMessage(messages.nameMissing)}
        </LumoText>
      ) : null}
    </Field>
  )
}

/**
 * Edits the amount, its currency and whether the price recurs. The row for the interval exists
 * only for a recurring price, but the sheet that it opens stays mounted, so the ref is there when
 * the row is pressed.
 */
function PriceFields({ form }: { form: ProductForm }) {
  const { formatMessage } = useIntl()
  const { fields, change, currency, isSaving, interval, options } = form
  const openStep = useOpenStep()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // The form keeps the currency in lower case, as the request needs it; "usd" is shown and read
  // out as "USD".
  const code = currency.toUpperCase()
  return (
    <Field label={formatMessage(messages.priceLabel)}>
      <View style={styles.price}>
        <View style={styles.amount}>
          <AmountInputRegular
            amount={fields.amount}
            currency={currency}
            placeholder="0"
            readOnly={isSaving}
            onAmountChange={(amount) => change({ amount })}
          />
        </View>
        <LumoButton
          type="secondary"
          size="medium"
          icon={ChevronDownIcon}
          iconPosition="right"
          label={code}
          accessibilityLabel={formatMessage(messages.currencyLabel, { currency: code })}
          enabled={!isSaving}
          onPress={() => openStep('chooseCurrency')}
        />
      </View>
      <SegmentedControl
        options={[
          { key: 'oneTime', label: formatMessage(messages.priceOneTime) },
          { key: 'recurring', label: formatMessage(messages.priceRecurring) },
        ]}
        selectedKey={fields.priceType}
        onSelect={(priceType) => change({ priceType })}
      />
      {fields.priceType === 'recurring' && (
        <PickerRow
          text={interval?.label}
          icon="down"
          isLocked={isSaving}
          onPress={() => {
            // The keyboard may still be open for the name or the amount, so it is closed before
            // the sheet comes up.
            Keyboard.dismiss()
            sheet.current?.present()
          }}
        />
      )}
      <LumoBottomSheet ref={sheet} title={formatMessage(messages.priceRecurring)} scrollable>
        <SingleChoiceSheet
          options={options}
          selectedOption={interval ?? null}
          onSelectionChange={({ id }) => {
            // Only the id goes into the form. The row's new label comes back as interval, which
            // the form looks up, so the text and the sheet's selection cannot disagree.
            change({ interval: id })
            sheet.current?.dismiss()
          }}
        />
      </LumoBottomSheet>
    </Field>
  )
}

/**
 * Shows the form's current tax category and opens the screen that changes it. While no code is
 * known the row shows a dash, but a screen reader hears just the field's label, as the dash would
 * say nothing.
 */
function TaxCategoryField({ form: { taxCode, isSaving } }: { form: ProductForm }) {
  const label = useIntl().formatMessage(messages.taxCategoryLabel)
  const openStep = useOpenStep()
  return (
    <Field label={label}>
      <PickerRow
        text={taxCode?.name ?? '—'}
        accessibilityLabel={`${label} ${taxCode?.name ?? ''}`}
        icon="right"
        isLocked={isSaving}
        onPress={() => openStep('chooseTaxCategory')}
      />
    </Field>
  )
}

/** Both flows that hold the form also hold its steps. */
function useOpenStep() {
  // A path outside createSubscription counts as createPaymentLink. From
  // /createPaymentLink/createProduct, the step chooseCurrency therefore opens
  // createPaymentLink/chooseCurrency, which keeps the user in the flow that holds the form; a step
  // of the other flow would lead out of it.
  const flow = isPathWithin(usePathname(), 'createSubscription') ? 'createSubscription' : 'createPaymentLink'
  return (step: 'chooseCurrency' | 'chooseTaxCategory') =>
    router.push(`/(signedIn)/(merchant_root)/${flow}/${step}`)
}

type FieldProps = { label: string; isOptional?: boolean; children: ReactNode }

/**
 * Puts a visible label, and a badge if the field is optional, above its input. The label is not
 * tied to the input for screen readers, so callers such as NameField pass the same text again as
 * accessibilityLabel.
 */
function Field({ label, isOptional = false, children }: FieldProps) {
  const { formatMessage } = useIntl()
  return (
    <View style={styles.field}>
      <View style={styles.label}>
        <LumoText typography="label.medium.emphasized" color="color.text">
          {label}
        </LumoText>
        {isOptional && <LumoBadge type="neutral" label={formatMessage(messages.optionalBadge)} />}
      </View>
      {children}
    </View>
  )
}

type PickerRowProps = {
  /**
   * Undefined while nothing is chosen, which leaves the row empty apart from its icon.
   */
  text?: string
  /**
   * Falls back to text. The tax category gives its own, so that the field's name is read out
   * before the value.
   */
  accessibilityLabel?: string
  /**
   * In this form, right leads to another screen and down opens a sheet.
   */
  icon: 'right' | 'down'
  /**
   * Disables the press while the product is being saved, so that the choice cannot change under a
   * running request.
   */
  isLocked: boolean
  onPress: () => void
}

/** Looks like a text input, and opens the choice of its value. */
function PickerRow({ text, accessibilityLabel = text, icon, isLocked, onPress }: PickerRowProps) {
  const { isDark } = useTheme()
  const Icon = icon === 'right' ? ChevronRightIcon : ChevronDownIcon
  return (
    <LumoPressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      clipAndroidRipple
      ios_pressedColor="color.background.action.secondary.pressed"
      disabled={isLocked}
      onPress={() => onPress()}
      style={[styles.picker, { borderColor: wispColor('color.border', isDark) }]}
    >
      <LumoText typography="body.medium" color="color.text" style={styles.fill}>
        {text}
      </LumoText>
      <Icon width={16} height={16} fill={wispColor('color.icon', isDark)} />
    </LumoPressable>
  )
}

/**
 * The locked style covers all fields while saving. The segmented control and the image upload
 * depend on it, as they are not told about isSaving, whereas the inputs are made read-only as
 * well. The footer lies outside it and shows the progress on its button.
 */
const styles = StyleSheet.create({
  fields: { gap: spacing(3), padding: spacing(2) },
  locked: { pointerEvents: 'none' },
  heading: { textAlign: 'center' },
  field: { gap: spacing(1) },
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing(1) },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(1) },
  // The currency moves to its own line before the amount becomes too narrow to read.
  amount: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  picker: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  fill: { flex: 1 },
  options: { gap: spacing(2) },
  switchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingVertical: spacing(1.5),
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  footer: { borderTopWidth: 1 },
})
