/*
 * Lets the user add, change or remove a card's spending limits in a bottom sheet that its owner
 * opens through a ref. The attached headless component supplies the stored limits and the actions,
 * while the form here holds only what the user has picked or typed. Saving and removing both run
 * through `saveLimitChange`, which handles feedback, closing and errors. While a change runs, the
 * sheet can be neither closed nor presented again.
 */
import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { type Ref, useImperativeHandle, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { DSRadioCell } from '@/design-system/choice/DSRadioCell'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { DSNativeBottomSheetHeader } from '@/design-system/sheet/DSNativeBottomSheetHeader'
import showToast from '@/design-system/toast/showToast'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import {
  type SpendControlsEdit,
  SpendControlsEditHeadless,
  type SpendControlsSaveResult,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useReports } from '@/observability/useReports'
import { useLeaveApp } from '@/platform/useLeaveApp'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { useIntl } from '@wisp/intl'
import { limitEditorMessages as messages } from './amountLimitsMessages'
import { EditorStatus } from './EditorStatus'
import { sheetTitle } from './sectionParts'

export type AmountLimitsSheetHandle = {
  /** Edits the interval's limit, or a new one. */
  present: (interval?: string) => void
  /**
   * Does nothing while a change runs, like the sheet's own close button.
   */
  dismiss: () => void
}

type Props = SpendControlsEdit & {
  ref?: Ref<AmountLimitsSheetHandle>
  /** Called after each successful change. */
  onSuccess: () => unknown
}

/**
 * `editedInterval` identifies the stored limit being edited and is undefined for a new one.
 * `interval` is the current choice and may differ from it. `amount` stays undefined until the user
 * types or picks an interval.
 */
type Form = { editedInterval?: string | undefined; interval?: string | undefined; amount?: number }

/** Adds, changes and removes limits. The sheet stays open while a change runs, so that its outcome is seen. */
function AmountLimitsBottomSheetUi({
  ref,
  result,
  reload,
  isSaving,
  spendingLimitActions,
  onSuccess,
}: Props) {
  const intl = useIntl()
  const reports = useReports()
  const [visible, setVisible] = useState(false)
  const [form, setForm] = useState<Form>({})
  const [isConfirming, setIsConfirming] = useState(false)
  // Covers more than `isSaving`: it is set before the action starts and cleared only after
  // `onSuccess` has settled.
  const [isChanging, setIsChanging] = useState(false)
  const isBusy = isSaving || isChanging

  const { data } = result
  const { editedInterval, interval } = form
  const editedLimit = data?.value.spendingLimits.find((limit) => limit.interval === editedInterval)
  // The form wins over the stored limit, and a new limit starts at 0. With 5000 stored, an
  // untouched form shows 5000, but a typed 0 stays 0 because `??` skips only null and undefined.
  const amount = form.amount ?? editedLimit?.amountInMinorUnits ?? 0

  const close = () => {
    if (isBusy) return
    setVisible(false)
    setIsConfirming(false)
  }
  // Ignored while busy, so that a running change keeps its form. The new form has no `amount`,
  // which drops what was typed last time and lets the reloaded limit show through.
  const present = (given?: string) => {
    if (isBusy) return
    reload()
    setForm({ editedInterval: given, interval: given })
    setIsConfirming(false)
    setVisible(true)
  }
  // Has no dependency list, so the handle is renewed on each render and its methods see the
  // current `isBusy`.
  useImperativeHandle(ref, () => ({ present, dismiss: close }))
  useLeaveApp(close)

  // Takes a function rather than a promise, so the sheet is already marked busy when the request
  // starts. After a failure the sheet stays open with the form intact, ready for another try.
  async function saveLimitChange(change: () => Promise<SpendControlsSaveResult>) {
    setIsChanging(true)
    Keyboard.dismiss()
    const { ok } = await change()
    // A failed vibration is ignored, as it says nothing about the change itself.
    notificationAsync(ok ? NotificationFeedbackType.Success : NotificationFeedbackType.Error).catch(() => {})
    if (ok) {
      setVisible(false)
      // The change is already stored here, so a failing `onSuccess` is only reported. An error
      // toast would wrongly tell the user that saving had failed.
      try {
        await onSuccess()
      } catch (error) {
        reports.error(error)
      }
    } else showToast('error', intl.formatMessage(messages.saveError))
    setIsChanging(false)
  }

  function submit() {
    if (interval === undefined) return
    const limit = { interval, amountInMinorUnits: amount }
    void saveLimitChange(async () => {
      // The old interval tells which limit to replace, and `limit` carries the new one, so an edit
      // can move a limit to another interval.
      if (editedInterval !== undefined) return spendingLimitActions.update(editedInterval, limit)
      // An earlier press has added it, and its answer was lost.
      const isAdded = data?.value.spendingLimits.some(
        (stored) => stored.interval === interval && stored.amountInMinorUnits === amount,
      )
      // Counts as a success, so the sheet closes and `onSuccess` runs without a second add. A
      // stored limit with the same interval but another amount doesn't match and still goes to
      // `add`.
      return isAdded ? { ok: true } : spendingLimitActions.add(limit)
    })
  }

  // Closes the dialog first, whatever follows. The checks then keep a new limit, or a second press
  // during a change, from reaching `remove`.
  function confirmDelete() {
    setIsConfirming(false)
    if (editedInterval === undefined || isBusy) return
    void saveLimitChange(() => spendingLimitActions.remove(editedInterval))
  }

  const isEditing = editedInterval !== undefined
  const options = spendingLimitActions.getIntervalOptions(editedInterval)
  // The form and footer need loaded limits. Until then `EditorStatus` takes the form's place and
  // no button to save exists. Saving also needs a chosen interval and an amount above 0.
  return (
    <DSNativeBottomSheet
      visible={visible}
      dismissible={!isBusy}
      onRequestClose={close}
      showToastHost
      header={
        <DSNativeBottomSheetHeader
          title={intl.formatMessage(isEditing ? messages.editTitle : messages.selectTitle)}
          titleStyle={sheetTitle}
          closeButtonStyle="circular"
          onClose={close}
        />
      }
      content={
        result.status !== 'ready' ? (
          <EditorStatus
            status={result.status}
            loadingLabel={intl.formatMessage(messages.selectTitle)}
            errorTitle={intl.formatMessage(messages.loadError)}
            onRetry={reload}
          />
        ) : (
          <View style={styles.form}>
            <View style={[styles.amount, isBusy && styles.untouchable]}>
              <AmountInputPOS
                size="large"
                variant="2026"
                amount={amount}
                currency={result.data.currency}
                onAmountChange={(next) => !isBusy && setForm({ ...form, amount: next })}
              />
            </View>
            <View accessibilityRole="radiogroup">
              {options.map((option, index) => {
                const isOff = isBusy || option.disabled
                // Picking an interval also writes the shown amount into the form, so a later
                // reload of the stored limit no longer changes it.
                return (
                  <DSRadioCell
                    key={option.interval}
                    label={option.label}
                    description={option.description}
                    selected={option.interval === interval}
                    disabled={isOff}
                    showDivider={index < options.length - 1}
                    onPress={() => setForm({ ...form, amount, interval: option.interval })}
                    style={isOff && styles.off}
                  />
                )
              })}
            </View>
            {/* Inside the sheet: an iPhone shows no second modal beside one that is open. */}
            <LumoConfirmDialog
              isVisible={isConfirming}
              title={intl.formatMessage(messages.deleteConfirmationTitle)}
              message={intl.formatMessage(messages.deleteConfirmationMessage)}
              confirmText={intl.formatMessage(messages.delete)}
              confirmActionStyle="destructive"
              onConfirm={confirmDelete}
              onDismiss={() => setIsConfirming(false)}
            />
          </View>
        )
      }
      footer={
        result.status === 'ready' && (
          <View style={styles.footer}>
            <DSButton
              size="large"
              label={intl.formatMessage(isEditing ? messages.save : messages.add)}
              enabled={interval !== undefined && amount > 0 && !isBusy}
              isLoading={isBusy}
              onPress={submit}
            />
            {isEditing && (
              <DSButton
                size="large"
                type="tertiary"
                label={intl.formatMessage(messages.remove)}
                enabled={!isBusy}
                onPress={() => setIsConfirming(true)}
              />
            )}
          </View>
        )
      }
    />
  )
}

/**
 * Joins the headless data with the sheet. Both fallbacks are off; the sheet shows loading and
 * errors itself, from `result.status`.
 */
export const AmountLimitsBottomSheet = attach(SpendControlsEditHeadless, AmountLimitsBottomSheetUi, {
  uuid: '00J9CFFH',
  project: 'plinthar',
  component: 'AmountLimitsBottomSheet',
  headlessComponent: 'SpendControlsEditHeadless',
  ErrorComponent: false,
  LoadingFallback: false,
})

const { padding } = dsSizes

/**
 * `untouchable` stops touches on the amount input while busy, and its change handler ignores input
 * then as well.
 */
const styles = StyleSheet.create({
  form: { gap: padding.spacing5, paddingHorizontal: padding.spacing5 },
  amount: { alignItems: 'center', paddingVertical: padding.spacing5 },
  untouchable: { pointerEvents: 'none' },
  off: { opacity: 0.4 },
  footer: { flex: 1, gap: padding.spacing3 },
})
