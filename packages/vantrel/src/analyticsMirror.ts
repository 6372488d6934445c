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
    // The tag tells commands from other entries by their being an arguments object.
    // biome-ignore lint/complexity/noArguments: a list would be ignored
    dataLayer.push(arguments);
  };
  page.gtag('js', new Date());
};

/** Makes the analytics tag ready for a tracking id, and loads it when the page has none. */
export const initAnalytics = (trackingId: string): void => {
  if (typeof document === 'undefined') return;
  if (!page.gtag) loadTag(trackingId);
  page.gtag?.('config', trackingId, { send_page_view: false });
};

/** Sends one event; its name "category_action_label" is taken apart. */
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
