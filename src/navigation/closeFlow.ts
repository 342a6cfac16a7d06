import { StackActions } from 'expo-router/react-navigation'
import { dismissOrGoHome } from './dismissOrGoHome'
import { findOwnerBeneath } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import { leaveAnyway } from './leaveAnyway'

/** For error views: closes the topmost flow from any of its steps or its layout, bypassing leave guards. */
export function closeFlow(): void {
  const container = getNavigationContainer()
  const stackKey = findOwnerBeneath(container?.getRootState())?.covers[0]?.stackKey
  leaveAnyway(() =>
    stackKey ? container?.dispatch({ ...StackActions.pop(), target: stackKey }) : dismissOrGoHome(),
  )
}
