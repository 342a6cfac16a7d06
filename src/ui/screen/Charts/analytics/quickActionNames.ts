/** The analytics names of the create menu's entries. */
export const QUICK_ACTION_TYPE_BY_ID: Readonly<Record<string, string>> = {
  create_payment: 'create_payment',
  send_invoice: 'send_invoice',
  create_payment_link: 'create_payment_link',
  create_customer: 'create_customer',
  create_payout: 'create_payout',
  scan_check: 'scan_check',
}
