/*
 * Offers the three appearance choices as rows and marks the one that `useAppearance` reports. A
 * press calls `setAppearance`; the check mark is not kept in local state but follows the hook's
 * value.
 */
import { Fragment } from 'react'
import { CheckIcon } from '@/design-system/icons/icons'
import { setAppearance } from '@/design-system/theme/appearance'
import { useAppearance } from '@/design-system/theme/useAppearance'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import { message, useIntl } from '@wisp/intl'

/**
 * The keys must match the appearance values listed in the component, which uses them to look up
 * each label.
 */
export const appearanceLabels = {
  auto: message({ id: 'tillbook_app.settings.appearance.auto', defaultMessage: 'Auto' }),
  dark: message({ id: 'tillbook_app.settings.appearance.dark', defaultMessage: 'Dark' }),
  light: message({ id: 'tillbook_app.settings.appearance.light', defaultMessage: 'Light' }),
}

export function AppearanceSettings() {
  const intl = useIntl()
  const current = useAppearance()
  // The array fixes the order of the rows. A divider precedes each row but the first, so three
  // rows get two dividers.
  return (
    <SettingsScreen>
      {(['auto', 'dark', 'light'] as const).map((appearance, index) => (
        <Fragment key={appearance}>
          {index > 0 && <SettingsDivider />}
          <SettingsItem
            label={intl.formatMessage(appearanceLabels[appearance])}
            isSelected={appearance === current}
            accessoryIcon={appearance === current ? CheckIcon : undefined}
            // A choice that could not be stored still applies until the app restarts.
            onPress={() => void setAppearance(appearance).catch(() => undefined)}
          />
        </Fragment>
      ))}
    </SettingsScreen>
  )
}
