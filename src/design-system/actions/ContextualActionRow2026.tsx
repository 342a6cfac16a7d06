/*
 * Shows an object's contextual actions as a scrolling row of chips, in the new UI only. Each
 * action becomes a chip, and a press goes through trackAndExecuteContextualAction, so the action's
 * event, if it has one, is sent before the action runs.
 */
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useNewUI } from '@/session/access/useNewUI'
import { dsSizes } from '../tokens2026/dsSizes'
import type { ContextualAction } from './ContextualAction'
import { contextualActionId, trackAndExecuteContextualAction } from './contextualActionAnalytics'
import { DSActionHScrollRow } from './DSActionHScrollRow'

export type ContextualActionRow2026Props = {
  actions: readonly ContextualAction[]
  contentPaddingHorizontal?: number
}

export function ContextualActionRow2026({ actions, contentPaddingHorizontal }: ContextualActionRow2026Props) {
  const { track } = useAnalytics()
  const isNewUI = useNewUI()
  // Comes after the hooks, which React needs to run on each render. Returning null also drops the
  // row's top padding.
  if (!isNewUI || actions.length === 0) return null
  return (
    <View style={styles.row}>
      <DSActionHScrollRow
        contentPaddingHorizontal={contentPaddingHorizontal}
        actions={actions.map((action, index) => ({
          id: contextualActionId('contextual-action', action, index),
          label: action.label,
          isDestructive: action.isDestructive,
          // False, because a chip is visible in the row itself and not behind an overflow menu.
          onPress: () => trackAndExecuteContextualAction(action, false, track),
        }))}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { paddingTop: dsSizes.padding.spacing7 } })
