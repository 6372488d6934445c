/** Where a form was opened from. */
export enum FormSource {
  createButton = 'create-button',
  eventGrid = 'event-grid',
  agenda = 'agenda',
  createParams = 'create-params',
}
