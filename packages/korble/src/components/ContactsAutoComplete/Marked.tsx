import { memo } from 'react';
import { splitByWords } from './splitByWords';

interface MarkedProps {
  text: string;
  words: readonly string[];
  /** The class of the marks. */
  className?: string;
}

/** A text in which the search words are marked. */
function Marked({ text, words, className }: MarkedProps) {
  return splitByWords(text, words).map((part) =>
    part.isFound ? (
      <mark key={part.start} className={className}>
        {part.text}
      </mark>
    ) : (
      part.text
    ),
  );
}

export default memo(Marked);
