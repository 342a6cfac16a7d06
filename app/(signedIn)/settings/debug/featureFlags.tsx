export { FeatureFlagOverrides as default } from '@/ui/screen/Debug/FeatureFlagOverrides'
