const TOUCH_ICON_SIZES = [
  '57x57',
  '60x60',
  '72x72',
  '76x76',
  '114x114',
  '120x120',
  '144x144',
  '152x152',
  '180x180',
];

const link = (rel: string, size: string, href: string, type?: string) => ({ rel, sizes: size, type, href });

/** Returns the `<head>` entries for the home-screen and browser icons, which show the day of the month. */
export function getPageIcons(dayOfMonth: number, baseUrl = '') {
  const folder = `${baseUrl}/static/icons/${dayOfMonth}`;
  return {
    links: [
      ...TOUCH_ICON_SIZES.map((size) => link('apple-touch-icon', size, `${folder}/apple-icon-${size}.png`)),
      link('icon', '192x192', `${folder}/android-icon-192x192.png`, 'image/png'),
      ...['32x32', '96x96', '16x16'].map((size) =>
        link('icon', size, `${folder}/favicon-${size}.png`, 'image/png'),
      ),
    ],
    /** Always from the page's own origin. */
    manifest: `/static/icons/${dayOfMonth}/manifest.json`,
    tileImage: `${folder}/ms-icon-144x144.png`,
  };
}
