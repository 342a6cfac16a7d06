export { DebugScratchScreen as default } from '@/ui/screen/Debug/DebugScratchScreen'
