export { DesignMeasure as default } from '@/ui/screen/Debug/DesignSandbox/Measure/DesignMeasure'
