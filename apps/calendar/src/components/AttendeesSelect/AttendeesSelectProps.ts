import type { AutoCompleteOptions } from '@quillon/korble/components/AutoComplete/AutoCompleteState';
import type { AttendeesLoadingStatus } from '../../helpers/attendees/AttendeesLoadingStatus';
import type { FormAttendee, FormAttendeeStatus } from '../../helpers/attendees/FormAttendee';

/** What the hint beside a chip says about the attendee's status, where it differs from the usual texts. */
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

/** Handlers and makers of test ids that stay the same keep the chips from being drawn anew. */
export interface AttendeesSelectProps extends KitOptions {
  /** The first chip. */
  organizer?: FormAttendee | null;
  /** The chosen attendees without the organizer. */
  selected: readonly FormAttendee[];
  /** Who is offered for the typed text. */
  options: readonly FormAttendee[];
  /** The typed text. */
  value?: string;
  /** The organizer included; can exceed the list. */
  attendeesCount?: number;
  /** How many chips show at rest, the organizer's included. */
  chipsShowLimit?: number;
  allowAdd?: boolean;
  /** Without it only those can be removed who were added since the form opened. */
  allowDelete?: boolean;
  userEmail?: string;
  /** What the organizer is called. */
  organizerText?: string;
  tooltipConfig?: TooltipConfig;
  /** Called with the e-mail of the attendee whose busy time is to be hidden or shown. */
  onFreeBusyVisibleClick?: (email: string) => void;
  showVisibilityButtons?: boolean;
  /** Where a letter to everybody begins. */
  sendAllUrl?: string;
  onSendToAllClick?: () => void;
  /** Thin scrollbars in the lists. */
  customScroll?: boolean;
  /** Opens the picker when it turns on. */
  autoFocus?: boolean;
  onChange?: (text: string) => void;
  onSelect?: (attendee: FormAttendee) => void;
  /** The typed text was accepted as an e-mail. */
  onEmailSelect?: (email: string) => void;
  onDelete?: (attendee: FormAttendee) => void;
  onOpen?: () => void;
  /** Can be called more than once for one closing. */
  onClose?: () => void;
  /** Called with false when the user leaves text behind that stands for nobody, and with true when it is taken up again. */
  onValidStateChange?: (isValid: boolean) => void;

  /** Whether an open list asks for the attendees that are not loaded yet. */
  enableFetchMoreAttendees?: boolean;
  fetchMoreAttendees?: () => void;
  attendeesLoadingStatus?: AttendeesLoadingStatus;

  testId?: string;
  dropdownTestId?: string;
  dropdownOverlayTestId?: string;
  dropdownOptionTestId?: (id: string) => string;
  inputTestId?: string;
  /** Gets the e-mail, followed by "-organizer" for the organizer. */
  chipTestId?: (key: string) => string;
  chipTextTestId?: (email: string) => string;
  /** Gets the e-mail, or "organizer". */
  chipDeleteTestId?: (key: string) => string;
  inviteTextTestId?: string;
  hintTextTestId?: string;
  chipsContainerTestId?: string;
  loadErrorTestId?: string;
}
