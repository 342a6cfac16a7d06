/*
 * Declares the texts of the check deposit flow, grouped by the screens that show them. Each entry
 * pairs a message id with an English default and stays a descriptor until a component passes it to
 * intl.formatMessage, so the groups can be plain constants outside any component. The keys of
 * failureTexts have a second use: they form CheckScanErrorCode, the codes that lead from a failed
 * deposit to the failure screen.
 */
import { message } from '@wisp/intl'

/**
 * The title reads the same as that of captureMessages but has an id of its own, so each screen can
 * be worded and translated by itself. The tests look for these English defaults, so a new wording
 * has to be changed there too.
 */
export const guidanceMessages = {
  title: message({ id: 'tillbook_app.check_scan.guidance.title', defaultMessage: 'Submit a check' }),
  heading: message({
    id: 'tillbook_app.check_scan.guidance.heading',
    defaultMessage: 'Best practices for image capture',
  }),
  continue: message({ id: 'tillbook_app.check_scan.guidance.continue', defaultMessage: 'Continue' }),
}

/**
 * A list without keys, so a tip can be added, dropped or moved without a property name to adapt
 * elsewhere. The ids differ from one another and can serve as keys when the list is rendered.
 */
export const practices = [
  message({
    id: 'tillbook_app.check_scan.guidance.darkBackground',
    defaultMessage:
      'Place the check on a dark background. Avoid light-colored surfaces such as white countertops.',
  }),
  message({
    id: 'tillbook_app.check_scan.guidance.lighting',
    defaultMessage: "Make sure you're in a well-lit area and minimize shadows on the check.",
  }),
  message({
    id: 'tillbook_app.check_scan.guidance.captureEntireCheck',
    defaultMessage: 'Capture both sides of the entire check clearly, including the MICR line.',
  }),
  message({
    id: 'tillbook_app.check_scan.guidance.noFlash',
    defaultMessage: "Don't use the flash on the camera, because it can create hotspots on the image.",
  }),
  message({
    id: 'tillbook_app.check_scan.guidance.noPrintedMaterial',
    defaultMessage:
      "Don't capture the check while it's on top of text or printed material, such as a newspaper, poster or computer keyboard.",
  }),
  message({
    id: 'tillbook_app.check_scan.guidance.endorsement',
    defaultMessage: 'Endorse the back of your check with "For mobile deposit only".',
  }),
]

/**
 * front and back name the buttons while a side has no picture; afterwards the button reads like
 * "Retake, Front", made of retake and the label of the side. The two denial texts exist because
 * camera and photo library are separate permissions. A CaptureResult says only that permission was
 * denied, so the caller has to know which source it asked for to pick the right one.
 */
export const captureMessages = {
  title: message({ id: 'tillbook_app.check_scan.capture.title', defaultMessage: 'Submit a check' }),
  frontLabel: message({ id: 'tillbook_app.check_scan.capture.front_label', defaultMessage: 'Front' }),
  backLabel: message({ id: 'tillbook_app.check_scan.capture.back_label', defaultMessage: 'Back' }),
  front: message({
    id: 'tillbook_app.check_scan.capture.front',
    defaultMessage: 'Capture front of check',
  }),
  back: message({ id: 'tillbook_app.check_scan.capture.back', defaultMessage: 'Capture back of check' }),
  retake: message({ id: 'tillbook_app.check_scan.capture.retake', defaultMessage: 'Retake' }),
  takePhoto: message({ id: 'tillbook_app.check_scan.capture.take_photo', defaultMessage: 'Take photo' }),
  chooseFromLibrary: message({
    id: 'tillbook_app.check_scan.capture.choose_from_library',
    defaultMessage: 'Choose from library',
  }),
  cameraDenied: message({
    id: 'tillbook_app.check_scan.capture.permission_denied',
    defaultMessage: 'Camera permission is required to scan checks.',
  }),
  libraryDenied: message({
    id: 'tillbook_app.check_scan.capture.library_permission_denied',
    defaultMessage: 'Photo library permission is required to upload check images.',
  }),
  continue: message({ id: 'tillbook_app.check_scan.capture.continue', defaultMessage: 'Continue' }),
}

/**
 * checkHalted and outcomeUnknown appear as a banner above the form, the amount texts below the
 * amount field. amountExceedsInvoice results from a comparison on the device, whereas
 * amountExceedsLimit follows a refusal by the server. outcomeUnknown makes a promise that the
 * deposit has to keep: a retry must repeat the unanswered request with the same idempotency key,
 * or the check could be deposited twice.
 */
export const reviewMessages = {
  title: message({ id: 'tillbook_app.check_scan.review.title', defaultMessage: 'Review check' }),
  frontLabel: message({ id: 'tillbook_app.check_scan.review.front_label', defaultMessage: 'Front' }),
  backLabel: message({ id: 'tillbook_app.check_scan.review.back_label', defaultMessage: 'Back' }),
  amountLabel: message({ id: 'tillbook_app.check_scan.review.amount_label', defaultMessage: 'Amount' }),
  customerLabel: message({ id: 'tillbook_app.check_scan.review.customer_label', defaultMessage: 'Customer' }),
  addCustomer: message({
    id: 'tillbook_app.check_scan.review.add_customer',
    defaultMessage: '+ Add customer',
  }),
  descriptionLabel: message({
    id: 'tillbook_app.check_scan.review.description_label',
    defaultMessage: 'Description (optional)',
  }),
  submit: message({ id: 'tillbook_app.check_scan.review.submit', defaultMessage: 'Submit check' }),
  submitting: message({ id: 'tillbook_app.check_scan.review.submitting', defaultMessage: 'Submitting...' }),
  verifying: message({ id: 'tillbook_app.check_scan.review.verifying', defaultMessage: 'Verifying...' }),
  checkHalted: message({
    id: 'tillbook_app.check_scan.review.error_check_halted',
    defaultMessage: 'Your check could not be verified. Ensure the check is clearly visible in your images.',
  }),
  amountExceedsLimit: message({
    id: 'tillbook_app.check_scan.review.error_amount_exceeds_limit',
    defaultMessage: 'The amount exceeds the transaction limit. Enter a lower amount.',
  }),
  amountExceedsInvoice: message({
    id: 'tillbook_app.check_scan.review.error_amount_exceeds_invoice',
    defaultMessage: 'Check amount must not exceed amount remaining on invoice.',
  }),
  outcomeUnknown: message({
    id: 'tillbook_app.check_scan.review.outcome_unknown',
    defaultMessage:
      'This check may have been deposited. Trying again is safe: it will not be deposited twice.',
  }),
}

/**
 * failureTitle stays general because the reason below it varies: it is either the server's own
 * message or one of failureTexts.
 */
export const resultMessages = {
  successTitle: message({ id: 'tillbook_app.check_scan.success.title', defaultMessage: 'Check submitted' }),
  successSubtitle: message({
    id: 'tillbook_app.check_scan.success.subtitle',
    defaultMessage:
      'Your check has been submitted for processing. Hold on to your check for 2 weeks. After that time, destroy it.',
  }),
  done: message({ id: 'tillbook_app.check_scan.success.done', defaultMessage: 'Done' }),
  failureTitle: message({
    id: 'tillbook_app.check_scan.failure.title',
    defaultMessage: 'Submission failed',
  }),
  close: message({ id: 'tillbook_app.check_scan.failure.close', defaultMessage: 'Close' }),
}

/** Why a check was not submitted, when the server gives no reason of its own. */
export const failureTexts = {
  image_upload_failed: message({
    id: 'tillbook_app.check_scan.review.error_upload_failed',
    defaultMessage: 'We could not upload the check image. Check your network connection and try again.',
  }),
  check_creation_failed: message({
    id: 'tillbook_app.check_scan.review.error_check_creation_failed',
    defaultMessage: 'We could not process the check. Verify that the images are clear and try again.',
  }),
  payment_failed: message({
    id: 'tillbook_app.check_scan.review.error_payment_failed',
    defaultMessage: 'The payment could not be created. Try again or contact support.',
  }),
  verification_failed: message({
    id: 'tillbook_app.check_scan.failure.error_verification_failed',
    defaultMessage:
      'Your check could not be verified. It may have already been submitted or is not eligible for deposit.',
  }),
  unknown: message({
    id: 'tillbook_app.check_scan.failure.default_error',
    defaultMessage: 'Your check could not be submitted. Check your network connection and try again.',
  }),
}

/**
 * Derived from the keys, so a new entry above adds its code by itself, and removing one turns
 * typed uses of that code into compile errors. The type does not exist at run time, where the code
 * travels to the failure screen as a route parameter.
 */
export type CheckScanErrorCode = keyof typeof failureTexts

/**
 * Kept outside the groups because the stack layout uses it, as the header title of the customer
 * picker.
 */
export const chooseCustomerTitle = message({
  id: 'tillbook_app.check_scan.choose_customer.title',
  defaultMessage: 'Customers',
})
