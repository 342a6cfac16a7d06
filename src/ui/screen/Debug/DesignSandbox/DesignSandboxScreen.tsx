/*
 * Lists the sandbox's pages under two headings and opens the one that is pressed. Two constant
 * maps feed the same section component, which turns each entry into a settings row that pushes a
 * route ending in the entry's value.
 */
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { router } from '@/navigation/router'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'

/**
 * Keys are the visible labels, in display order. Values end the route and serve as React keys:
 * pressing "Bottom Sheets" pushes /settings/debug/designSandbox/bottomSheets, so a renamed value
 * needs a route to match.
 */
const components = {
  Buttons: 'buttons',
  Containers: 'containers',
  Controls: 'controls',
  Inputs: 'inputs',
  List: 'list',
  Navigation: 'navigation',
  'Bottom Sheets': 'bottomSheets',
} as const

/** Pages that show the components combined. */
const compositions = { Kit: 'kit', Measure: 'measure' } as const

type Page = (typeof components)[keyof typeof components] | (typeof compositions)[keyof typeof compositions]

export function DesignSandboxScreen() {
  return (
    <LumoScrollView>
      <Pages title="Components" pages={components} />
      <Pages title="Compositions" pages={compositions} />
    </LumoScrollView>
  )
}

function Pages({ title, pages }: { title: string; pages: typeof components | typeof compositions }) {
  return (
    <SettingsSection title={title}>
      {Object.entries<Page>(pages).map(([label, page]) => (
        <SettingsItem
          key={page}
          label={label}
          accessoryIcon={ChevronRightIcon}
          onPress={() => router.push(`/settings/debug/designSandbox/${page}`)}
        />
      ))}
    </SettingsSection>
  )
}
