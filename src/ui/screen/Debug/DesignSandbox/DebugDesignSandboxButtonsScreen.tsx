/*
 * Wraps the buttons page for the debug area, without props.
 */
import { DesignSandboxButtonsScreen } from './DesignSandboxButtonsScreen'

export function DebugDesignSandboxButtonsScreen() {
  return <DesignSandboxButtonsScreen />
}
