/*
 * Combines an editable or read-only place text with an optional map link built from the
 * coordinates. The text decides whether the row appears at all: a read-only row with empty text
 * renders nothing, even if coordinates exist. Showing the link is reported through `onRenderGeo`,
 * clicking it through `onClickGeo`.
 */
import type { EventLocation } from '@quillon/calendar-api';
import { Link } from '@quillon/korble';
import mapPin from '@tessaly/icons/navigation/outline/small/map-pin';
import clsx from 'clsx';
import { type KeyboardEventHandler, useEffect } from 'react';
import { FORM_TEST_IDS } from '../../helpers/testIds/form';
import { FormField } from './FormField';
import styles from './fields.module.css';
import { getMapUrl } from './getMapUrl';
import { MultilineInput, type MultilineInputProps } from './MultilineInput';

interface LocationIconInputProps
  extends Pick<MultilineInputProps, 'value' | 'isEditable' | 'withPaddingBottom' | 'onChange' | 'testId'> {
  geo?: EventLocation['geo'];
  onInputClick?: () => void;
  /**
   * Attached to key down, and called before the field handles Enter itself.
   */
  onKeyPress?: KeyboardEventHandler;
  onClickGeo?: () => void;
  /** Called once for each place that can be shown on a map. */
  onRenderGeo?: () => void;
}

/** The event's location, with a link that shows it on a map. */
export function LocationIconInput({
  value = '',
  geo,
  isEditable = true,
  onInputClick,
  onKeyPress,
  onClickGeo,
  onRenderGeo,
  ...inputProps
}: LocationIconInputProps) {
  const mapUrl = getMapUrl(geo?.latitude, geo?.longitude);
  const isShown = isEditable || value !== '';
  // Must stay above the early return, because React needs the same hooks in each render. It
  // reports again when the URL changes or a hidden row reappears, but not for a new callback
  // alone.
  useEffect(() => {
    if (mapUrl && isShown) onRenderGeo?.();
  }, [mapUrl, isShown]);

  if (!isShown) return null;
  return (
    <FormField icon={mapPin}>
      <MultilineInput
        {...inputProps}
        value={value}
        isEditable={isEditable}
        placeholder="Укажите место"
        className={clsx(styles.text, isEditable && styles.editable)}
        onClick={onInputClick}
        onKeyDown={onKeyPress}
      />
      {mapUrl && (
        <div className={styles.line}>
          <Link href={mapUrl} target="_blank" rel="noopener" testId={FORM_TEST_IDS.GEO} onClick={onClickGeo}>
            Показать на карте
          </Link>
        </div>
      )}
    </FormField>
  );
}
