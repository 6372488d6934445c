/** Undefined if the browser doesn't support service workers, and on insecure pages. */
export const findWorkerContainer = (): ServiceWorkerContainer | undefined => navigator.serviceWorker;

export const getWorkerContainer = (): ServiceWorkerContainer => {
  const container = findWorkerContainer();
  if (!container) throw new Error('Service Worker API is not available');
  return container;
};

/** Resolves with the page's registration once it has an active worker. */
export const getReadyRegistration = async (): Promise<ServiceWorkerRegistration> =>
  getWorkerContainer().ready;
