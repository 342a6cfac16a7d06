export { DebugDesignSandboxDetailScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxDetailScreen'
