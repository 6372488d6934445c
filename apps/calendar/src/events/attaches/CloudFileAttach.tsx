/*
 * Turns one attachment entry into a tile, deriving everything from the entry without state of its
 * own. The extension in the file name selects the type, and the type selects the icon. The picture
 * is then chosen by priority: a spinner while loading, else a thumbnail if the cloud can have one,
 * else the icon. Clicks hand the whole entry back to the parent, which opens or removes the file.
 */
import { Icon, Text, Tooltip } from '@quillon/korble';
import { calendar } from '@tarnwick/orvelui-tokens/themes/calendar';
import { memo, useMemo } from 'react';
import cross from '../../components/pictures/cross';
import { testIdProp } from '../../utils/testIds';
import { Attach } from '../attachTile/Attach';
import attachStyles from '../attachTile/Attach.module.css';
import { ATTACH_TYPE, MAP_EXT_TO_TYPE } from '../attachTile/attachTypes';
import { getAttachIcon } from '../attachTile/getAttachIcon';
import styles from './Attaches.module.css';
import type { CloudAttachEntry } from './CloudAttachEntry';
import { getFileExtension } from './cloudFileNames';
import { getThumbUrl } from './cloudPaths';
import { ImgWithFallbackIcon } from './ImgWithFallbackIcon';
import { Spinner } from './Spinner';

/** Extensions of the files for which the cloud creates thumbnails. */
const THUMB_EXTENSIONS = new Set(
  '3g2 3gp apng arw asf avi cr2 dng doc docx flv gif heic heif jpe jpeg jpg m2ts m2v m4v matroska mk3d mkv mov mp4 mp4v mpeg mpg mxf nef nrw ogv pdf png ppt pptx qt sr2 tif tiff ts tsa txt vob webm webp wmv wmx xls xlsm xlsx'.split(
    ' ',
  ),
);

interface CloudFileAttachProps {
  /**
   * Has to be replaced, not mutated, when it changes: `memo` compares it by reference and would
   * otherwise skip the render.
   */
  attach: CloudAttachEntry;
  isRemovable: boolean;
  onClick: (attach: CloudAttachEntry) => void;
  onRemoveClick: (attach: CloudAttachEntry) => void;
  /** The element to render the tooltip with the full file name into. */
  overlayContainer?: Element | null;
}

/** The tile of a file that is stored in the cloud or still being uploaded. */
export const CloudFileAttach = memo(function CloudFileAttach({
  attach,
  isRemovable,
  onClick,
  onRemoveClick,
  overlayContainer,
}: CloudFileAttachProps) {
  const { name, url, isLoading, error } = attach;
  // Comes in lower case, so `Photo.JPG` is looked up as `jpg` here and in the thumbnail set.
  const extension = getFileExtension(name) ?? '';
  const type = MAP_EXT_TO_TYPE.get(extension) ?? ATTACH_TYPE.UNKNOWN;
  const hasError = error !== undefined;
  // Passing `undefined` triggers the default parameter of `getAttachIcon`, which then uses the
  // type's own colour.
  const icon = useMemo(
    () => getAttachIcon(type, hasError ? calendar.colorIconNegative.normal : undefined),
    [type, hasError],
  );
  // The thumbnail's address is built from the name, not from `url`; the link only shows that the
  // file has been published.
  const hasThumb = url !== null && !hasError && THUMB_EXTENSIONS.has(extension);
  // `undefined` makes `Attach` fall back to its default picture, the icon; `null` would leave the
  // place empty.
  let picture = hasThumb ? <ImgWithFallbackIcon src={getThumbUrl(name)} icon={icon} /> : undefined;
  if (isLoading) picture = <Spinner size="small" />;
  return (
    <Tooltip onlyDesktop overlay={<Text mode="small" text={name} />} overlayContainer={overlayContainer}>
      <Attach
        icon={icon}
        picture={picture}
        isLoading={isLoading}
        hasError={hasError}
        testId={`file-attach-${name}`}
        onClick={() => onClick(attach)}
        endButton={
          isRemovable && (
            <button
              type="button"
              className={styles.remove}
              aria-label={`Удалить ${name}`}
              onClick={() => onRemoveClick(attach)}
              {...testIdProp('remove-attach')}
            >
              <Icon icon={cross} sizeX={4} />
            </button>
          )
        }
      >
        <span className={attachStyles.line}>
          <Text mode="small" text={name} />
        </span>
      </Attach>
    </Tooltip>
  );
});
