/** The page's side of service workers; undefined where the browser or an insecure page has none. */
export const findWorkerContainer = (): ServiceWorkerContainer | undefined => navigator.serviceWorker;

export const getWorkerContainer = (): ServiceWorkerContainer => {
  const container = findWorkerContainer();
  if (!container) throw new Error('Service Worker API is not available');
  return container;
};

/** The page's registration, once it has an active worker. */
export const getReadyRegistration = async (): Promise<ServiceWorkerRegistration> =>
  getWorkerContainer().ready;
