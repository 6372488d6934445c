/** Whether the full-day check box has anything to offer or to tell. */
export const showFullDay = (isEditable: boolean, showDateTo: boolean, fullDay: boolean): boolean =>
  fullDay ? isEditable || showDateTo : isEditable && !showDateTo;
