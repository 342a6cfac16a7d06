export { DebugDesignSandboxControlsScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxControlsScreen'
