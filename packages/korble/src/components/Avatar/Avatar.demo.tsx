/*
 * Shows avatars in three rows: shapes and sizes of a picture, then kinds of content, then badges.
 * The size flags come from the shared list `sizes`, so a size added there appears here too.
 */
import camera from '@tessaly/icons/categories/outline/small/camera';
import done from '@tessaly/icons/src/quillon/status/done';
import { sizes } from '../common/size';
import { fillIcon } from '../helpers/fillIcon';
import Text from '../Text/Text';
import Avatar from './Avatar';

/**
 * The colours contain "#", which would start the fragment of the URL and cut off the picture if it
 * weren't encoded.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path fill="#9EDBFF" d="M0 0h8v8H0z"/><circle cx="4" cy="3" r="1.5" fill="#fff"/><circle cx="4" cy="8" r="3" fill="#fff"/></svg>',
)}`;
const white = fillIcon(camera, { fill: '#fff' });
/**
 * `Badged` derives the background of the badge from this icon.
 */
const badge = fillIcon(done, { fill: '#0DC268' });

/**
 * `as const` keeps values such as "wrap" literal, as the type of `style` requires.
 */
const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 16, margin: '16px 0' } as const;

/**
 * The image "data:," is empty and fails to load, which makes that avatar show its fallback.
 */
export default function AvatarDemo() {
  return (
    <>
      <div style={row}>
        <Avatar image={picture} />
        {sizes.map((size) => (
          <Avatar key={size} image={picture} {...{ [size]: true }} />
        ))}
        <Avatar image={picture} sizeX={7} />
      </div>
      <div style={row}>
        <Avatar image={picture} square />
        <Avatar image={picture} bordered />
        <Avatar image={picture} overlay="question" />
        <Avatar image={picture} overlay="cross" />
        <Avatar image="data:," imageFallback={picture} />
        <Avatar icon={camera} />
        <Avatar icon={white} success />
        <Avatar icon={white} warning />
        <Avatar>
          <Text>АБ</Text>
        </Avatar>
      </div>
      <div style={row}>
        <Avatar image={picture} badgeIcon={badge} />
        {sizes.map((size) => (
          <Avatar key={size} image={picture} badgeIcon={badge} {...{ [size]: true }} />
        ))}
        <Avatar image={picture} badgeIcon={badge} badgeSizeX={6} />
      </div>
    </>
  );
}
