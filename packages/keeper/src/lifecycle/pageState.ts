/** What the page has come to, for the reports at its end. */
export const pageState = {
  /** True once the application is ready; the error that kept it from that. */
  application: false as unknown,
  /** How often the page was found visible. */
  views: 0,
  /** Sends the traffic up to the application's being ready; set when traffic is measured. */
  sendReadyTraffic: undefined as (() => void) | undefined,
};
