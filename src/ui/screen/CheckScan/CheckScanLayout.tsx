import LumoRootStackWrapper from '@/navigation/LumoRootStackWrapper'
import LumoStack from '@/navigation/LumoStack'

export function CheckScanLayout() {
  return (
    <LumoRootStackWrapper>
      <LumoStack isModal initialRouteName="guidance" />
    </LumoRootStackWrapper>
  )
}
