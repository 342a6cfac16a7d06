export { DebugDesignSandboxButtonsScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxButtonsScreen'
