export { DebugDesignSandboxBottomSheetsScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxBottomSheetsScreen'
