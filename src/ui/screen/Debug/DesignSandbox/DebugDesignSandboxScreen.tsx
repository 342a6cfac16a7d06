/*
 * Wraps the main sandbox page for the debug area, without props.
 */
import { DesignSandboxScreen } from './DesignSandboxScreen'

export function DebugDesignSandboxScreen() {
  return <DesignSandboxScreen />
}
