/*
 * Lets the user choose merchant categories in a bottom sheet and saves the choice to the card. A
 * parent opens it through the ref; the draft hook holds the selection and the search, and the
 * headless component loads and saves the controls. A save may outlive the sheet, so two refs
 * record whether the sheet is up and whether a save is running, and whichever of the two ends last
 * resets the draft. Until then the form stays locked and the sheet can't be presented again.
 */
import { notificationAsync, NotificationFeedbackType } from 'expo-haptics'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { DSCheckboxCell } from '@/design-system/choice/DSCheckboxCell'
import { SearchBar2026 } from '@/design-system/field/SearchBar2026'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { DSNativeBottomSheetHeader } from '@/design-system/sheet/DSNativeBottomSheetHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import showToast from '@/design-system/toast/showToast'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { type SpendControlsEdit, SpendControlsEditHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { LiveText } from '@/platform/liveRegion'
import { useIntl } from '@wisp/intl'
import { categoryEditorMessages as messages } from './categoryControlsMessages'
import { EditorStatus } from './EditorStatus'
import { sheetTitle } from './sectionParts'
import { useCategoryControlsDraft } from './useCategoryControlsDraft'

/**
 * Presenting is ignored while a save or the closing after it is under way, so a caller can't count
 * on the sheet appearing.
 */
export type CategoryControlsSheetHandle = { present: () => void; dismiss: () => void }

type Props = SpendControlsEdit & {
  ref?: Ref<CategoryControlsSheetHandle>
  /** Called after each successful save. */
  onSuccess: () => unknown
}

/** The merchants at which the card may be used. The sheet can be closed while a save runs: that goes on. */
function CategoryControlsBottomSheetUi({ ref, result, reload, isSaving, save, onSuccess }: Props) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const { height } = useWindowDimensions()
  // Selection, search text and the checks for validity and changes all come from this draft.
  // Nothing reaches the card until submit turns it into controls.
  const draft = useCategoryControlsDraft(result)
  const { selectedCategories, filteredOptions } = draft
  // What has been asked of the sheet. It turns false at the start of closing, whereas isSheetUp
  // stays true until the sheet reports that it is gone.
  const [visible, setVisible] = useState(false)
  // From the start of a save until its outcome is seen: after a success, until the sheet has closed.
  const [isAwaitingDismiss, setIsAwaitingDismiss] = useState(false)
  // isSaving alone would unlock the form too early: the parent's refresh and the closing of the
  // sheet still follow the save.
  const isBusy = isSaving || isAwaitingDismiss
  // A ref, because submit reads it after awaiting: a state value would still be the one from the
  // render in which the save began.
  const isSheetUp = useRef(false)
  const isRunning = useRef(false)

  // Unlocks the form and drops the unsaved choice. It must not run during a save, as the form
  // would then be open to changes halfway through.
  const reset = () => {
    setIsAwaitingDismiss(false)
    draft.resetDraft()
  }
  // Only asks the sheet to close. The draft is reset in onDismiss, so the rows don't jump back
  // while the sheet is still in view.
  const close = () => setVisible(false)
  const present = () => {
    if (isBusy) return
    // Each opening asks for the controls again and starts from a clean draft, so a choice
    // abandoned earlier doesn't return.
    reload()
    reset()
    isSheetUp.current = true
    setVisible(true)
  }
  // There is no dependency list, so the handle is rebuilt on each render and present sees the
  // current isBusy.
  useImperativeHandle(ref, () => ({ present, dismiss: close }))

  // Saves the draft, lets the parent refresh, then settles the sheet according to whether it is
  // still up. The lock is held through all three steps.
  async function submit() {
    // The ref changes at once, while the disabled button needs another render. A second tap in
    // between would otherwise start a second save.
    if (isRunning.current) return
    isRunning.current = true
    setIsAwaitingDismiss(true)
    // The draft is applied to the value that save hands to the callback, not to the result
    // captured by this render. A failure is read from ok.
    const { ok } = await save(({ value }) => ({
      categoryControls: draft.getControlsToSave(value.categoryControls),
    }))
    // The controls are saved, even if the page cannot be refreshed.
    if (ok) await Promise.resolve(onSuccess()).catch(() => {})
    // Cleared before the check below, so exactly one side resets: a sheet dismissed during the
    // save leaves it to the next line, and one dismissed later does it in onDismiss.
    isRunning.current = false
    // If the sheet has gone, reset now. If it is up after a success, close it and stay locked
    // until onDismiss. If it is up after a failure, only unlock it, keeping the choice for another
    // try.
    if (!isSheetUp.current) reset()
    else if (ok) close()
    else setIsAwaitingDismiss(false)
    // The error is shown even if the sheet was closed meanwhile, since the user would otherwise
    // not learn that the save failed.
    if (!ok) showToast('error', intl.formatMessage(messages.saveError))
    // Haptics are an extra, so a rejection is ignored and can't disturb the outcome.
    notificationAsync(ok ? NotificationFeedbackType.Success : NotificationFeedbackType.Error).catch(() => {})
  }

  const isReady = result.status === 'ready'
  // Sits above the list, not in its header, so the search and the count stay in place while the
  // rows scroll. The count doesn't come from the filtered options, so searching leaves it alone.
  const search = (
    <View style={styles.controls}>
      <SearchBar2026
        value={draft.searchQuery}
        onChangeText={draft.setSearchQuery}
        onClear={() => draft.setSearchQuery('')}
        placeholder={intl.formatMessage(messages.searchPlaceholder)}
        clearAccessibilityLabel={intl.formatMessage(messages.clearSearch)}
      />
      <View style={styles.selection}>
        <Text style={[TYPOGRAPHY.bodyMedium, tabularFigures, { color: text.secondary }]}>
          {intl.formatMessage(messages.selectionCount, {
            selectedCount: selectedCategories.size,
            totalCount: draft.allCategoriesCount,
          })}
        </Text>
        <DSButton
          type="textOnly"
          size="small"
          contentPaddingHorizontal={0}
          label={intl.formatMessage(draft.allCategoriesSelected ? messages.deselectAll : messages.selectAll)}
          enabled={!isBusy}
          onPress={draft.handleToggleAll}
        />
      </View>
    </View>
  )
  // The rows read the selection and the lock from outside the list's data, so both go into
  // extraData; without that the list could keep showing old ticks. The footer appears only once
  // the controls are loaded, and saving needs a valid selection, a change and no lock.
  return (
    <DSNativeBottomSheet
      visible={visible}
      onRequestClose={close}
      onDismiss={() => {
        isSheetUp.current = false
        // During a save the draft is left alone; submit resets it when it ends.
        if (!isRunning.current) reset()
      }}
      showToastHost
      header={
        <DSNativeBottomSheetHeader
          title={intl.formatMessage(messages.title)}
          titleStyle={sheetTitle}
          closeButtonStyle="circular"
          onClose={close}
        />
      }
      content={({ containerStyle, scrollProps }) => (
        <View style={[containerStyle, { height }]}>
          {result.status !== 'ready' ? (
            <EditorStatus
              status={result.status}
              loadingLabel={intl.formatMessage(messages.loading)}
              errorTitle={intl.formatMessage(messages.loadError)}
              onRetry={reload}
            />
          ) : (
            <>
              {search}
              <FlatList
                {...scrollProps}
                data={filteredOptions}
                extraData={[selectedCategories, isBusy]}
                keyExtractor={({ id }) => id}
                initialNumToRender={16}
                windowSize={7}
                keyboardShouldPersistTaps="handled"
                keyboardDismissMode="on-drag"
                contentContainerStyle={styles.list}
                renderItem={({ item: { id, label }, index }) => (
                  <DSCheckboxCell
                    label={label}
                    selected={selectedCategories.has(id)}
                    disabled={isBusy}
                    showDivider={index < filteredOptions.length - 1}
                    onValueChange={(isSelected) => draft.handleToggle(id, isSelected)}
                  />
                )}
                ListEmptyComponent={
                  <Text style={[TYPOGRAPHY.bodyMedium, styles.noResults, { color: text.secondary }]}>
                    {intl.formatMessage(messages.noSearchResults)}
                  </Text>
                }
              />
            </>
          )}
        </View>
      )}
      footer={
        isReady && (
          <View style={styles.footer}>
            {!draft.hasValidSelection && (
              <LiveText role="alert" style={[TYPOGRAPHY.bodySmall, styles.notice, { color: text.secondary }]}>
                {intl.formatMessage(messages.selectAtLeastOne)}
              </LiveText>
            )}
            <DSButton
              size="large"
              label={intl.formatMessage(messages.save)}
              enabled={draft.hasValidSelection && draft.hasChanges && !isBusy}
              isLoading={isBusy}
              onPress={() => void submit()}
            />
          </View>
        )
      }
    />
  )
}

/**
 * The UI shows loading and load errors itself, inside the sheet, from result.status.
 */
export const CategoryControlsBottomSheet = attach(SpendControlsEditHeadless, CategoryControlsBottomSheetUi, {
  uuid: '00Z83MYD',
  project: 'plinthar',
  component: 'CategoryControlsBottomSheet',
  headlessComponent: 'SpendControlsEditHeadless',
  ErrorComponent: false,
  LoadingFallback: false,
})

const { padding } = dsSizes

const styles = StyleSheet.create({
  controls: { gap: padding.spacing3, paddingHorizontal: padding.spacing5 },
  selection: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: padding.spacing3,
  },
  list: { paddingHorizontal: padding.spacing5 },
  noResults: { textAlign: 'center', paddingVertical: padding.spacing8 },
  footer: { flex: 1, gap: padding.spacing3 },
  notice: { textAlign: 'center' },
})
