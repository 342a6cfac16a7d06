export { AcfWebviewDebug as default } from '@/ui/screen/Debug/AcfWebviewDebug'
