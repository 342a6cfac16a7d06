/*
 * Opens the check scan flow with advice on taking good pictures, then leads to the capture screen.
 * It is also where a flow gets its id: the effect asks the store for one if there is none, and
 * reports the start once it exists. CaptureCheckScreen sends users back here when it finds no
 * started flow.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import { RowGroup } from '@/ui/kit/RowGroup'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { useIntl } from '@wisp/intl'
import { guidanceMessages as messages, practices } from './checkScanMessages'

type CheckScanGuidanceScreenProps = {
  /** Where the flow was opened from. */
  source: string | undefined
  onClose: () => void
}

export function CheckScanGuidanceScreen({ source, onClose }: CheckScanGuidanceScreenProps) {
  const intl = useIntl()
  const { track } = useAnalytics()
  // Subscribes to the id, so the reset in the effect below causes a render with the new one.
  const flowId = checkScanStore.useFlowId()

  // On a first pass without an id nothing is tracked, only reset. The next pass has the id and
  // sends the event. A change of track or source also runs this again and would send another event
  // for the same flow, so both should stay stable.
  useEffect(() => {
    if (flowId) void track('check_scan.flow_started', { flow_id: flowId, source })
    // A reload empties the store. This effect then runs again with the new id.
    else checkScanStore.reset()
  }, [track, flowId, source])

  return (
    <ContentScrollView
      navigationOptions={{ title: intl.formatMessage(messages.title), onClose }}
      contentContainerStyle={styles.content}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.continue)}
          onPress={() => router.push('/(signedIn)/(merchant_root)/checkScan/captureCheck')}
        />
      }
    >
      <LumoText accessibilityRole="header" typography="heading.medium" color="color.text">
        {intl.formatMessage(messages.heading)}
      </LumoText>
      <RowGroup>
        {practices.map((practice) => (
          <LumoText key={practice.id} typography="body.medium" color="color.text" style={styles.practice}>
            {intl.formatMessage(practice)}
          </LumoText>
        ))}
      </RowGroup>
    </ContentScrollView>
  )
}

const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(2) },
  practice: { padding: spacing(2) },
})
