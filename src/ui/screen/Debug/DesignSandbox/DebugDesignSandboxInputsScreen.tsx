/*
 * Wraps the inputs page for the debug area, without props.
 */
import { DesignSandboxInputsScreen } from './DesignSandboxInputsScreen'

export function DebugDesignSandboxInputsScreen() {
  return <DesignSandboxInputsScreen />
}
