/*
 * Wraps the list page for the debug area, without props.
 */
import { DesignSandboxListScreen } from './DesignSandboxListScreen'

export function DebugDesignSandboxListScreen() {
  return <DesignSandboxListScreen />
}
