import { useEffect } from 'react';

interface WatchedQuery<Data> {
  loading: boolean;
  data?: Data;
  error?: unknown;
}

interface AnswerHandlers<Data> {
  onCompleted?: (data: Data) => void;
  onError?: (error: unknown) => void;
}

/** Reports each finished answer of a watched query: the first one, from the cache too, polls and refetches. */
export function useQueryAnswers<Data>(
  { loading, data, error }: WatchedQuery<Data>,
  { onCompleted, onError }: AnswerHandlers<Data>,
): void {
  const hasOutcome = Boolean(error || data);
  // The data and the handlers may change without a new answer.
  useEffect(() => {
    if (loading || !hasOutcome) return;
    if (error) onError?.(error);
    else onCompleted?.(data as Data);
  }, [loading, hasOutcome]);
}
