/** Whether to show the full-day checkbox. */
export const showFullDay = (isEditable: boolean, showDateTo: boolean, fullDay: boolean): boolean =>
  fullDay ? isEditable || showDateTo : isEditable && !showDateTo;
