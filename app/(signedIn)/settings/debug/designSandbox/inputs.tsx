export { DebugDesignSandboxInputsScreen as default } from '@/ui/screen/Debug/DesignSandbox/DebugDesignSandboxInputsScreen'
