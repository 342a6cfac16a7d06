/*
 * Wraps the controls page for the debug area, without props.
 */
import { DesignSandboxControlsScreen } from './DesignSandboxControlsScreen'

export function DebugDesignSandboxControlsScreen() {
  return <DesignSandboxControlsScreen />
}
