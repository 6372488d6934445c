import { type SendAllOptions, useSendAllUrl } from './useSendAllUrl';

/** Begins a letter to everybody who takes part, in a window of its own. */
export function useSendAllCallback(options: SendAllOptions): () => void {
  const url = useSendAllUrl(options);
  return () => {
    window.open(url, '_blank', 'noopener,noreferrer');
  };
}
