/*
 * Renders a titled section with an optional description and a preview of a link, which gets the
 * copy callback and the disabled flag.
 */
import { Text } from '@quillon/korble';
import { LinkPreview } from '../../components/LinkPreview/LinkPreview';
import styles from './CalendarForm.module.css';

interface LinkSectionProps {
  title: string;
  /**
   * An empty string counts as absent, so no empty text element is rendered.
   */
  description?: string;
  link: string;
  onCopyClick?: () => void;
  /** The link can only be copied, not opened. */
  isDisabled?: boolean;
  testId?: string;
}

export const LinkSection = ({
  title,
  description,
  link,
  onCopyClick,
  isDisabled = false,
  testId,
}: LinkSectionProps) => (
  <div className={styles.section}>
    <div className={styles.heading}>
      <Text mode="h5" text={title} />
    </div>
    {description && <Text mode="control" secondary text={description} />}
    <LinkPreview url={link} disabled={isDisabled} onCopyClick={onCopyClick} testId={testId} />
  </div>
);
