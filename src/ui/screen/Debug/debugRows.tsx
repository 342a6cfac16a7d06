/*
 * Supplies the parts of a debug list: a titled section that separates its rows, and two kinds of
 * row. A `LinkRow` passes the press straight to its caller, while an `ActionRow` runs work that
 * may fail and catches the failure.
 */
import { Children, type ReactNode } from 'react'
import { ChevronRightIcon, PlayCircleIcon } from '@/design-system/icons/icons'
import { AppLogger } from '@/observability/AppLogger'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'

/** Draws a divider after each child. */
export function DebugSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <SettingsSection title={title}>
      {Children.map(children, (row) => (
        <>
          {row}
          <SettingsDivider />
        </>
      ))}
    </SettingsSection>
  )
}

export function LinkRow({ label, onPress }: { label: string; onPress: () => void }) {
  return <SettingsItem label={label} accessoryIcon={ChevronRightIcon} onPress={onPress} />
}

/** A failure of `run` is only logged. */
export function ActionRow({ label, run }: { label: string; run: () => unknown }) {
  // `run` is called inside `then`, so a synchronous throw and a rejected promise both end in the
  // `catch`. Called directly, a throw would escape from the press handler.
  const press = () =>
    Promise.resolve()
      .then(run)
      .catch((error: unknown) => AppLogger.warn(`[Debug] "${label}" failed`, error))
  return <SettingsItem label={label} accessoryIcon={PlayCircleIcon} onPress={() => void press()} />
}
