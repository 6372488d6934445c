/*
 * Shows an attached file as a clickable tile with an icon chosen by file type. The name is parsed
 * once, and the result feeds the icon, the two text parts and the type handed to `onClick`.
 */
import { Text } from '@quillon/korble';
import { useMemo } from 'react';
import { Attach } from '../attachTile/Attach';
import tileStyles from '../attachTile/Attach.module.css';
import type { ATTACH_TYPE } from '../attachTile/attachTypes';
import { getAttachIcon } from '../attachTile/getAttachIcon';
import { parseFileName } from './fileNameAsWritten';
import styles from './Letter.module.css';

/**
 * Generic, so that `onClick` gets back the caller's own attachment type and not just an object
 * with a name.
 */
interface FileAttachProps<File extends { name: string }> {
  attach: File;
  onClick?: (attach: File, type: ATTACH_TYPE) => void;
}

/** The tile of an e-mail attachment. Always shows the extension, even if the name is too long. */
export function FileAttach<File extends { name: string }>({ attach, onClick }: FileAttachProps<File>) {
  // For "archive.tar.gz" the base is "archive.tar" and the extension "gz". For "README" or "memo."
  // the extension is empty, so neither it nor the dot is rendered.
  const { base, extension, type } = parseFileName(attach.name);
  const icon = useMemo(() => getAttachIcon(type), [type]);
  return (
    <Attach icon={icon} testId={`file-attach-${attach.name}`} onClick={() => onClick?.(attach, type)}>
      <span className={styles.name}>
        <span className={tileStyles.line}>
          <Text mode="small" text={base} />
        </span>
        {extension && (
          <span className={styles.extension}>
            .<Text mode="small" text={extension} />
          </span>
        )}
      </span>
    </Attach>
  );
}
