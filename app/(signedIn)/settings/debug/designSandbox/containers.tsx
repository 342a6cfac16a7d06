export { DebugDesignSandboxContainersScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxContainersScreen'
