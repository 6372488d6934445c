import { getPageIcons } from '../helpers/pageIcons';
import { settings } from '../settings';
import { useCurrentTimeContext } from './CurrentTimeContext';

/** Home-screen and browser icons, which show the day on which the page was loaded. */
export function Helmet() {
  const { links, manifest, tileImage } = getPageIcons(useCurrentTimeContext().getDate(), settings.publicUrl);
  return (
    <>
      {links.map((link) => (
        <link key={link.href} {...link} />
      ))}
      <link rel="manifest" href={manifest} />
      <meta name="msapplication-TileImage" content={tileImage} />
    </>
  );
}
