import { wispColor } from '@/design-system/classic/wispColor'
import { ExternalLinkIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { GenericRow } from '@/ui/kit/GenericRow'
import { SettingsScreen } from '@/ui/kit/settings/SettingsScreen'
import { useIntl } from '@wisp/intl'
import { libraries } from './libraries.generated'
import { settingsTitles } from './settingsTitles'

export function OpenSourceLibraries() {
  const { isDark } = useTheme()
  const { openUrlExternal } = useOpenUrl()
  useNavigationOptions({ title: useIntl().formatMessage(settingsTitles.openSourceLibraries) })
  // Rows are keyed by `name`, so names must be unique in the generated data. A url that fails to
  // open is ignored without a message.
  return (
    <SettingsScreen>
      {libraries.map(({ name, description, copyright, url }) => (
        <GenericRow
          key={name}
          title={name}
          subtitle1={description}
          lastSubtitle={copyright}
          detail={<ExternalLinkIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />}
          noAccessoryIcon
          onPress={() => void openUrlExternal(url).catch(() => undefined)}
        />
      ))}
    </SettingsScreen>
  )
}
