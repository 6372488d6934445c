import { createProjectMethods, type HostMethods } from './projectMethods';
import { SWBoxImpl } from './SWBoxImpl';

/** Starts the library for a page. `email` is the page's current account. */
export const createServiceWorker = (host: HostMethods & { email: string }): SWBoxImpl => {
  const instance = new SWBoxImpl(host.email, createProjectMethods(host));
  Object.assign(window, { __SWBOX__lastInstance: instance });
  return instance;
};
