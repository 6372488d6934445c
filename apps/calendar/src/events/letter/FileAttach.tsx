import { Text } from '@quillon/korble';
import { useMemo } from 'react';
import { Attach } from './Attach';
import styles from './Attach.module.css';
import type { ATTACH_TYPE } from './attachTypes';
import { readFileName } from './fileName';
import { getAttachIcon } from './getAttachIcon';

interface FileAttachProps<File extends { name: string }> {
  attach: File;
  onClick?: (attach: File, type: ATTACH_TYPE) => void;
}

/** The tile of a letter's file. However long its name, the extension shows. */
export function FileAttach<File extends { name: string }>({ attach, onClick }: FileAttachProps<File>) {
  const { base, extension, type } = readFileName(attach.name);
  const icon = useMemo(() => getAttachIcon(type), [type]);
  return (
    <Attach icon={icon} testId={`file-attach-${attach.name}`} onClick={() => onClick?.(attach, type)}>
      <span className={styles.name}>
        <span className={styles.line}>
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
