import { type SendAllOptions, useSendAllUrl } from './useSendAllUrl';

/** Returns a function that opens a new e-mail to all attendees in a new window. */
export function useSendAllCallback(options: SendAllOptions): () => void {
  const url = useSendAllUrl(options);
  return () => {
    window.open(url, '_blank', 'noopener,noreferrer');
  };
}
