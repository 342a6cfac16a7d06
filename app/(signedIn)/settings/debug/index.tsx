export { DebugSettings as default } from '@/ui/screen/Debug/DebugSettings'
