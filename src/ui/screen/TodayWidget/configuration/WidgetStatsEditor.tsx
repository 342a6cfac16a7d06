/*
 * Edits the ordered figures of a widget and saves the finished configuration. Both set-ups, the
 * in-app route and the launcher's root, hold the list in their own state; the editor reports each
 * change as a new array, and the Done button receives the same list in its config.
 */
import { AppLogger } from '@/observability/AppLogger'
import { todayWidget } from '@/platform/todayWidget'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { moveItem } from '@/ui/kit/reorder/moveItem'
import { SelectionEditor } from '@/ui/kit/reorder/SelectionEditor'
import { useIntl } from '@wisp/intl'
import {
  type TodayWidgetConfig,
  type TodayWidgetStatType,
  todayWidgetStatTypes,
} from '../TodayWidgetConfigSchema'
import { configurationMessages as messages, todayWidgetStatTypeLabels } from '../todayWidgetMessages'
import { saveTodayWidgetConfig } from '../todayWidgetStorage'

/**
 * `net_volume` is left out, so it starts among the figures not selected.
 */
export const defaultStatTypes: TodayWidgetStatType[] = [
  'gross_volume',
  'new_customer_count',
  'successful_charge_count',
]

type Props = { selected: TodayWidgetStatType[]; onChange: (selected: TodayWidgetStatType[]) => void }

/**
 * The order of `selected` is the order that is saved. Adding appends: net volume and then gross
 * volume, added to an empty list, stay in that order. The unselected figures keep the schema's
 * order.
 */
export function WidgetStatsEditor({ selected, onChange }: Props) {
  const intl = useIntl()
  return (
    <SelectionEditor
      selected={selected}
      others={todayWidgetStatTypes.filter((statType) => !selected.includes(statType))}
      selectedTitle={intl.formatMessage(messages.selected)}
      othersTitle={intl.formatMessage(messages.notSelected)}
      getLabel={(statType) => intl.formatMessage(todayWidgetStatTypeLabels[statType])}
      onAdd={(statType) => onChange([...selected, statType])}
      onRemove={(statType) => onChange(selected.filter((other) => other !== statType))}
      onMove={(from, to) => onChange(moveItem(selected, from, to))}
    />
  )
}

type DoneProps = { config: TodayWidgetConfig; onSaved?: () => void }

/** Saves the configuration and ends the set-up. After a failed save the screen stays, and it can be pressed again. */
export function WidgetDoneButton({ config, onSaved }: DoneProps) {
  const intl = useIntl()
  // An empty list cannot be saved: the button is disabled until a figure is selected.
  return (
    <LumoPressableText
      typography="body.medium"
      color="color.text.action.primary"
      disabled={config.statTypes.length === 0}
      onPress={() => void complete(config, onSaved)}
    >
      {intl.formatMessage(messages.done)}
    </LumoPressableText>
  )
}

/**
 * The save comes first, so that the refresh and the final report follow a stored configuration.
 * Only a failed save stops the sequence; a failed refresh is logged and the set-up still ends.
 */
async function complete(config: TodayWidgetConfig, onSaved?: () => void): Promise<void> {
  const { widgetId, accountToken } = config
  AppLogger.debug('saving widget config', widgetId, accountToken)
  try {
    await saveTodayWidgetConfig(config)
  } catch (error) {
    return AppLogger.error('Failed to save widget config', error, { stage: 'save' })
  }
  // Called after the save, so a failed attempt is not tracked as completed.
  onSaved?.()
  try {
    todayWidget.triggerUpdateWidget(widgetId)
  } catch (error) {
    AppLogger.error('Failed to refresh widget after configuration', error, { stage: 'refresh' })
  }
  await todayWidget.onWidgetConfigured(widgetId)
}
