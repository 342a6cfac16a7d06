/*
 * Wraps the bottom sheets page for the debug area, without props.
 */
import { DesignSandboxBottomSheetsScreen } from './DesignSandboxBottomSheetsScreen'

export function DebugDesignSandboxBottomSheetsScreen() {
  return <DesignSandboxBottomSheetsScreen />
}
