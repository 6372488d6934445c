import type { AutoCompleteOptions } from '@quillon/korble/components/AutoComplete/AutoCompleteState';
import type { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import type { FormAttendee, FormAttendeeStatus } from '../../helpers/attendees/FormAttendee';

/** Overrides the default texts of the chips' tooltips, by attendee status. */
export type TooltipConfig = Readonly<Partial<Record<FormAttendeeStatus, string>>>;

type KitOptions = Pick<
  AutoCompleteOptions<FormAttendee>,
  | 'initPlaceholder'
  | 'initialDropdownIndex'
  | 'handleKeyboardKeys'
  | 'hideDropdownOnSelect'
  | 'checkEmailValidityOnEnter'
  | 'focusOnInputAfterDelete'
  | 'onPaste'
  | 'bindSuggestsUnderInput'
  | 'dropdownOverlayContainer'
  | 'dangerouslyApplyState'
>;

/** Pass stable handlers and test id functions to keep the chips from re-rendering. */
export interface AttendeesSelectProps extends KitOptions {
  /** The first chip. */
  organizer?: FormAttendee | null;
  /** The chosen attendees without the organizer. */
  selected: readonly FormAttendee[];
  /** The attendees that are suggested for the typed text. */
  options: readonly FormAttendee[];
  /** The typed text. */
  value?: string;
  /** Includes the organizer, and attendees that aren't loaded yet. */
  attendeesCount?: number;
  /** How many chips a closed picker shows, including the organizer's. */
  chipsShowLimit?: number;
  allowAdd?: boolean;
  /** If false, only `isEditable` attendees and those added since the form opened can be removed. */
  allowDelete?: boolean;
  userEmail?: string;
  /** The organizer's role, shown after the name. */
  organizerText?: string;
  tooltipConfig?: TooltipConfig;
  /** Called with the e-mail of the attendee whose free/busy times the user wants to show or hide. */
  onFreeBusyVisibleClick?: (email: string) => void;
  showVisibilityButtons?: boolean;
  /** The URL for writing an e-mail to all attendees. */
  sendAllUrl?: string;
  onSendToAllClick?: () => void;
  /** Thin scrollbars in the lists. */
  customScroll?: boolean;
  /** Opens the picker whenever it changes to true. */
  autoFocus?: boolean;
  onChange?: (text: string) => void;
  onSelect?: (attendee: FormAttendee) => void;
  /** Called with each e-mail address that is added from the typed text. */
  onEmailSelect?: (email: string) => void;
  onDelete?: (attendee: FormAttendee) => void;
  onOpen?: () => void;
  /** Can be called more than once when the picker closes. */
  onClose?: () => void;
  /** Called initially and on changes: with false if an incomplete entry is left in the input, otherwise with true. */
  onValidStateChange?: (isValid: boolean) => void;

  /** Whether an open list fetches the attendees that aren't loaded yet. */
  enableFetchMoreAttendees?: boolean;
  fetchMoreAttendees?: () => void;
  attendeesLoadingStatus?: AttendeesLoadingStatus;

  testId?: string;
  dropdownTestId?: string;
  dropdownOverlayTestId?: string;
  dropdownOptionTestId?: (id: string) => string;
  inputTestId?: string;
  /** Called with the e-mail, followed by "-organizer" for the organizer. */
  chipTestId?: (key: string) => string;
  chipTextTestId?: (email: string) => string;
  /** Called with the e-mail, or "organizer". */
  chipDeleteTestId?: (key: string) => string;
  inviteTextTestId?: string;
  hintTextTestId?: string;
  chipsContainerTestId?: string;
  loadErrorTestId?: string;
}
