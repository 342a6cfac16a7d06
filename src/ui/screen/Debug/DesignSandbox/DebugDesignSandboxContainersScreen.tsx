/*
 * Wraps the containers page for the debug area, without props.
 */
import { DesignSandboxContainersScreen } from './DesignSandboxContainersScreen'

export function DebugDesignSandboxContainersScreen() {
  return <DesignSandboxContainersScreen />
}
