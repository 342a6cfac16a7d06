/*
 * Wraps the navigation page for the debug area, without props.
 */
import { DesignSandboxNavigationScreen } from './DesignSandboxNavigationScreen'

export function DebugDesignSandboxNavigationScreen() {
  return <DesignSandboxNavigationScreen />
}
