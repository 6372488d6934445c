import type { Access, AttendeeStatus, InviteMessageAttach, InviteMessageInfo } from '@quillon/calendar-api';
import type { ReactNode, RefObject } from 'react';
import type { FormType } from '../../helpers/eventForm/formActions';
import type { HideableField } from './hideableFields';

export interface EventFormProps {
  mode: FormType;
  /** What the user may do with the event. */
  access: Access;
  /** The user's own answer to the invitation. */
  status?: AttendeeStatus;
  /** Called with a form that can be saved. */
  onSubmit: () => void;
  onClose?: () => void;
  isExistCross?: boolean;
  /** Whether a letter to all attendees can be begun. */
  isExistSendAll?: boolean;
  /** Enter in the title saves the form. */
  submitOnEnter?: boolean;
  renderFooter: (form: { handleSubmit: () => void }) => ReactNode;
  formRef: RefObject<HTMLDivElement | null>;
  /** A save is under way: what somebody typed now would be lost. */
  isSaving?: boolean;
  hiddenFields?: readonly HideableField[];
  /** The address under which the form knows a saved event. */
  eventUri?: string;
  isStaticRender?: boolean;
  /** Without them the letter that the event was made from doesn't show. */
  onOpenMessage?: (message: InviteMessageInfo) => void;
  onOpenAttach?: (attach: InviteMessageAttach, type: string) => void;
  testId?: string;
  className?: string;
}
