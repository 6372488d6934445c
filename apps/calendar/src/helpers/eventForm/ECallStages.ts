/** How far the call link of a form is. */
export enum ECallStages {
  /** A link is being created. */
  FETCH = 'fetch',
  /** It could not be created. */
  ERROR = 'error',
  COMPLETE = 'complete',
  /** A refused submit found that the text is no link. */
  VALIDATION_ERROR = 'validationError',
  /** Empty, or being typed. */
  DEFAULT = 'default',
}
