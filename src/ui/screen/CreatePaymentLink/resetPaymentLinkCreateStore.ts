/** Placeholder: forgets the products chosen for a payment link. */
export function resetPaymentLinkCreateStore(): void {}
