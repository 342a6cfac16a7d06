import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'

/** Not translated: only internal users see these. */
const sandboxTitles = {
  index: 'Design Sandbox',
  buttons: 'Buttons',
  containers: 'Containers',
  controls: 'Controls',
  inputs: 'Inputs',
  list: 'List',
  navigation: 'Navigation',
  detail: 'Detail',
  bottomSheets: 'Bottom Sheets',
  measure: 'Measure',
}

export function SettingsLayout() {
  const isCardholderOnly = useIsCardholderOnlyUser()
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        {Object.entries(sandboxTitles).map(([page, title]) => (
          <LumoStack.Screen key={page} name={`debug/designSandbox/${page}`} options={{ title }} />
        ))}
        <LumoStack.Protected guard={!isCardholderOnly}>
          <LumoStack.Screen name="tapToPay" />
        </LumoStack.Protected>
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
