/*
 * Wraps the detail page for the debug area, without props.
 */
import { DesignSandboxDetailScreen } from './DesignSandboxDetailScreen'

export function DebugDesignSandboxDetailScreen() {
  return <DesignSandboxDetailScreen />
}
