import type { Access, AttendeeStatus, InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import type { ReactNode, RefObject } from 'react';
import type { FormType } from '../../helpers/eventForm/formActions';
import type { HideableField } from './hideableFields';

export interface EventFormProps {
  mode: FormType;
  /** What the user may do with the event. */
  access: Access;
  /** The user's response to the invitation. */
  status?: AttendeeStatus;
  /** Called when the user submits the form and its values are valid. */
  onSubmit: () => void;
  onClose?: () => void;
  isExistCross?: boolean;
  /** Whether to show a link for writing an e-mail to all attendees. */
  isExistSendAll?: boolean;
  /** Whether Enter in the title submits the form. */
  submitOnEnter?: boolean;
  renderFooter: (form: { handleSubmit: () => void }) => ReactNode;
  formRef: RefObject<HTMLDivElement | null>;
  /** Disables the fields during a save, because changes made then would be lost. */
  isSaving?: boolean;
  hiddenFields?: readonly HideableField[];
  /** URI of the saved event. Absent for a new one. */
  eventUri?: string;
  isStaticRender?: boolean;
  /** Called when the user opens the e-mail that the event was created from. If absent, the e-mail isn't shown. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach, type: string) => void;
  testId?: string;
  className?: string;
}
