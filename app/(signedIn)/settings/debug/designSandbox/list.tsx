export { DebugDesignSandboxListScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxListScreen'
