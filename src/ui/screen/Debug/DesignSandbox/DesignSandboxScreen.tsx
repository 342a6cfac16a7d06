import { ChevronRightIcon } from '@/design-system/icons/icons'
import { router } from '@/navigation/router'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'

const pages = {
  Buttons: 'buttons',
  Containers: 'containers',
  Controls: 'controls',
  Inputs: 'inputs',
  List: 'list',
  Navigation: 'navigation',
  'Bottom Sheets': 'bottomSheets',
}

export function DesignSandboxScreen() {
  return (
    <LumoScrollView>
      <SettingsSection title="Components">
        {Object.entries(pages).map(([label, page]) => (
          <SettingsItem
            key={page}
            label={label}
            accessoryIcon={ChevronRightIcon}
            onPress={() => router.push(`/settings/debug/designSandbox/${page}`)}
          />
        ))}
      </SettingsSection>
    </LumoScrollView>
  )
}
