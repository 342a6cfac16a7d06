/*
 * Edits one date filter as a list of radio rows, with the input fields opened below the selected
 * row. All edits go into a local draft, and the filter stays untouched until the parent calls
 * apply through the ref. The parent owns the Apply button, so the editor reports through
 * onCanApplyChange whether the draft is complete.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import type { DateFilter } from '@/money-management/core/filters/ListFilter'
import { useLatest } from '@/utils/useLatest'
import { useIntl, useIntlConfig } from '@wisp/intl'
import { ChoiceList } from '../choice/ChoiceList'
import { ChoiceRow } from '../choice/ChoiceRow'
import { AdvancedDateFilterFields } from './AdvancedDateFilterFields'
import {
  chooseMode,
  createDateFilterDraft,
  dateFilterChoices,
  type DateFilterDraft,
  isRangeInOrder,
  toDateFilterValue,
} from './dateFilterDraft'

export type AdvancedDateFilterSheetHandle = { apply: () => void }

type AdvancedDateFilterSheetProps = {
  ref?: Ref<AdvancedDateFilterSheetHandle>
  filter: DateFilter
  onApply: (value: DateFilterValue) => void
  /** Called when "At any time" is applied. */
  onClear: () => void
  /** Called on mount and on each change, because the parent sheet keeps the last value across openings. */
  onCanApplyChange: (canApply: boolean) => void
}

export function AdvancedDateFilterSheet({
  ref,
  filter,
  onApply,
  onClear,
  onCanApplyChange,
}: AdvancedDateFilterSheetProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { timeZone } = useIntlConfig()
  // Built on mount only. To start from another filter or a newer value, the parent must remount
  // the editor with a new key.
  const [draft, setDraft] = useState(() => createDateFilterDraft(filter.selectedValue, timeZone))
  const canApply = isComplete(draft)
  const latestOnCanApplyChange = useLatest(onCanApplyChange)

  // Runs when canApply changes, not when the parent passes a new callback. The arrow returns the
  // callback's result, which React would take for a cleanup if it were a function, so the callback
  // should return nothing.
  useEffect(() => latestOnCanApplyChange.current(canApply), [canApply, latestOnCanApplyChange])

  // Has no dependency list, so the handle is renewed after each render and apply sees the current
  // draft. A list without the draft would make it apply old input.
  useImperativeHandle(ref, () => ({
    apply() {
      const value = toDateFilterValue(draft)
      if (value) onApply(value)
      else onClear()
    },
  }))

  return (
    <ChoiceList>
      {dateFilterChoices.map(({ choice, name }, index) => {
        // "Any time" is a flag beside the mode, not a mode itself, so it has to be checked first.
        const isSelected = choice === (draft.isAnyTime ? 'any_time' : draft.mode)
        // The divider belongs to the wrapper, not the row, so that it falls below the opened
        // fields instead of between them and their row.
        const isLast = index === dateFilterChoices.length - 1
        return (
          <View
            key={choice}
            style={!isLast && [styles.divided, { borderBottomColor: wispColor('color.border', isDark) }]}
          >
            <ChoiceRow
              role="radio"
              label={intl.formatMessage(name)}
              isSelected={isSelected}
              hasDivider={false}
              onPress={() => setDraft((held) => chooseMode(held, choice))}
            />
            {isSelected && choice !== 'any_time' && (
              <AdvancedDateFilterFields draft={draft} onEdit={setDraft} />
            )}
          </View>
        )
      })}
    </ChoiceList>
  )
}

/**
 * "Any time" and "in the last" need no picked day. Other modes need their one day; a range needs
 * both, in order: 7 to 9 March passes, 7 to 5 March does not.
 */
function isComplete(draft: DateFilterDraft): boolean {
  if (draft.isAnyTime || draft.mode === 'is_in_the_last') return true
  if (draft.mode !== 'is_between') return draft.chosen.date
  return draft.chosen.startDate && draft.chosen.endDate && isRangeInOrder(draft)
}

const styles = StyleSheet.create({ divided: { borderBottomWidth: 1 } })
