/*
 * Declares the modal stack of the check deposit flow, which opens at the guidance and ends on a
 * success or failure screen.
 */
import createScreenOptions from '@/navigation/createScreenOptions'
import LumoStack from '@/navigation/LumoStack'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { useIntl } from '@wisp/intl'
import { chooseCustomerTitle } from './checkScanMessages'

export function CheckScanLayout() {
  // Both result screens share these options: without a header, they show no back button that would
  // lead into the finished deposit.
  const result = createScreenOptions({ headerShown: false })
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="guidance">
        <LumoStack.Screen name="guidance" />
        <LumoStack.Screen name="captureCheck" />
        <LumoStack.Screen name="reviewCheck" />
        <LumoStack.Screen
          name="chooseCustomer"
          options={createScreenOptions({ title: useIntl().formatMessage(chooseCustomerTitle) })}
        />
        <LumoStack.Screen name="success" options={result} />
        <LumoStack.Screen name="failure" options={result} />
      </LumoStack>
    </LumoRootStackWrapper>
  )
}
