/*
 * Applies the shared field validation to an internal note: a missing or empty note passes, and one
 * over 100 characters yields `max_length_exceeded`.
 */
import { createValidator, maxLength } from '../../validation/validators'
import { type FieldValidationOptions, useFieldValidation } from './useFieldValidation'

type Note = string | null | undefined

export const INTERNAL_NOTE_MAX_LENGTH = 100

/**
 * Built once, because a new identity on each render would check the note again.
 */
const validator = createValidator<Note>(['max_length_exceeded', maxLength(INTERNAL_NOTE_MAX_LENGTH)])

export const useInternalNoteFieldValidation = ({
  value,
  ...options
}: { value: Note } & Pick<FieldValidationOptions<Note>, 'onChange' | 'onValidate'>) =>
  useFieldValidation(value, { ...options, validator })
