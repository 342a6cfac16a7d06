import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

type Props = { onSuccess: () => void; onOutcomeUnknown: () => void; onClose: () => void }

export const CurrencyConversionReviewStep = (_props: Props) => <ScreenPlaceholder title="Review" />
