import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

/** Only people of the house read these, in English. */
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
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="index">
        {Object.entries(sandboxTitles).map(([page, title]) => (
          <LumoStack.Screen key={page} name={`debug/designSandbox/${page}`} options={{ title }} />
        ))}
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
