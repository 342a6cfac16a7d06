/*
 * Shows the attribution and Apple Ads state in the debug settings and lets both be reset.
 * readState merges the two into one object, which is loaded on mount and again after a reset.
 */
import { useEffect, useState } from 'react'
import {
  getAppleAdsDebugState,
  getAttributionDebugState,
  resetAppleAdsState,
  resetAttributionState,
} from '@/analytics/attributionDebug'
import showToast from '@/design-system/toast/showToast'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { ActionRow, DebugSection } from './debugRows'

/**
 * The two reads do not depend on each other, so they run together. If both results had a key in
 * common, the Apple Ads value would win.
 */
async function readState() {
  const [attribution, appleAds] = await Promise.all([getAttributionDebugState(), getAppleAdsDebugState()])
  return { ...attribution, ...appleAds }
}

/**
 * Takes undefined too, so the rows read "No" until the first load has finished.
 */
const yesOrNo = (value: boolean | undefined) => (value ? 'Yes' : 'No')

export function AttributionDebugSection() {
  const copy = useCopyToClipboard('Install ID copied')
  const [state, setState] = useState<Awaited<ReturnType<typeof readState>>>()
  useEffect(() => void readState().then(setState), [])

  const reset = async () => {
    // Both resets are awaited before the state is read again; otherwise the rows could show values
    // from before the reset.
    await resetAttributionState()
    await resetAppleAdsState()
    setState(await readState())
    showToast('success', 'Attribution state reset — will re-trigger on next launch')
  }

  // The row shows the first 13 characters, but a press copies the whole ID. Without an ID there is
  // no press handler.
  const installId = state?.installId
  return (
    <DebugSection title="Attribution (Ad Optimization)">
      <SettingsItem
        label="Install ID"
        endText={installId?.slice(0, 13) ?? 'Not set'}
        onPress={installId ? () => void copy(installId) : undefined}
      />
      <SettingsItem label="SKAN first launch sent" endText={yesOrNo(state?.skanFirstLaunchSent)} />
      <SettingsItem label="Apple Ads completed" endText={yesOrNo(state?.completed)} />
      <SettingsItem label="Apple Ads pending retry" endText={yesOrNo(state?.hasPendingToken)} />
      <SettingsItem label="Login tracked" endText={yesOrNo(state?.loginTracked)} />
      <ActionRow label="Reset all attribution state" run={reset} />
    </DebugSection>
  )
}
