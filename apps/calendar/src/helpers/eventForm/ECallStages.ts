/** Status of the call link in a form. */
export enum ECallStages {
  /** A link is being created. */
  FETCH = 'fetch',
  /** The link couldn't be created. */
  ERROR = 'error',
  COMPLETE = 'complete',
  /** Submitting the form failed because the text isn't a link. */
  VALIDATION_ERROR = 'validationError',
  /** Empty, or being typed. */
  DEFAULT = 'default',
}
