/** Placeholder: will clear the products selected for a payment link. */
export function resetPaymentLinkCreateStore(): void {}
