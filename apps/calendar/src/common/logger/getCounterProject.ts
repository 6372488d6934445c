import { Source } from '../../utils/source';
import { EZorvanProject } from './counterNames';

const projects = new Map<string, EZorvanProject>([
  [Source.TOUCH, EZorvanProject.CALENDAR_MOBILE_WEB],
  [Source.SUPERAPP, EZorvanProject.CALENDAR_SUPERAPP],
  [Source.WEBVIEW, EZorvanProject.CALENDAR_SUPERAPP],
  [Source.NEW_WEB, EZorvanProject.CALENDAR_NEW_WEB],
  [Source.KONVO_TOUCH, EZorvanProject.CALENDAR_KONVO_TOUCH],
  [Source.KONVO_DESKTOP, EZorvanProject.CALENDAR_KONVO_DESKTOP],
]);

/** Returns the counter project for the source that the client was opened from. */
export const getCounterProject = (source: string): EZorvanProject =>
  projects.get(source) ?? EZorvanProject.CALENDAR;
