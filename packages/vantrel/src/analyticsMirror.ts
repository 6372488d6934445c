import { settings } from './settings';

type Gtag = (...command: unknown[]) => void;

interface AnalyticsPage {
  gtag?: Gtag;
  dataLayer?: unknown[];
}

const page = globalThis as AnalyticsPage;

const loadTag = (trackingId: string): void => {
  const script = document.createElement('script');
  script.async = true;
  script.src = `${settings.analyticsTagUrl}/gtag/js?id=${encodeURIComponent(trackingId)}`;
  document.head.append(script);
  page.dataLayer ??= [];
  const { dataLayer } = page;
  page.gtag = function gtag() {
    // The tag only treats `arguments` objects as commands.
    // biome-ignore lint/complexity/noArguments: an array would be ignored
    dataLayer.push(arguments);
  };
  page.gtag('js', new Date());
};

/** Configures the analytics tag for a tracking id. Loads the tag if the page doesn't have it yet. */
export const initAnalytics = (trackingId: string): void => {
  if (typeof document === 'undefined') return;
  if (!page.gtag) loadTag(trackingId);
  page.gtag?.('config', trackingId, { send_page_view: false });
};

/** Sends an event whose name has the form "category_action_label". */
export const sendAnalyticsEvent = (trackingId: string, name: string, value: unknown): void => {
  const [first, second, ...rest] = name.split('_');
  const label = rest.join('_');
  page.gtag?.('event', second || first, {
    value,
    send_to: trackingId,
    ...(second && first ? { event_category: first } : {}),
    ...(label ? { event_label: label } : {}),
  });
};
