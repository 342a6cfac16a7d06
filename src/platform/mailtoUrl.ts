/** Encoded, so that a customer's address cannot add a subject or a hidden recipient ("a@b.c?bcc=…"). */
export const mailtoUrl = (to: string) => `mailto:${encodeURIComponent(to).replaceAll('%40', '@')}`
