export { RenderCrashDebugScreen as default } from '@/ui/screen/Debug/RenderCrashDebugScreen'
