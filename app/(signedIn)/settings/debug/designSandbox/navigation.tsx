export { DebugDesignSandboxNavigationScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxNavigationScreen'
