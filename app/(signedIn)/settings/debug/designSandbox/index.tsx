export { DebugDesignSandboxScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxScreen'
