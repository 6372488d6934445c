import type { AxiosInstance } from 'axios';
import { addGQLKeeperInterceptors, addKeeperInterceptors } from 'keeper/http/interceptors';
import { gqlResponseToStatus } from '../transport/gqlStatus';

interface DashboardOptions {
  plainInstances: readonly AxiosInstance[];
  gqlInstances: readonly AxiosInstance[];
}

/** Reports the duration and status of requests. The status of a GraphQL response is derived from its errors, if any. */
export function initQuillonCoreDashboard({ plainInstances, gqlInstances }: DashboardOptions): void {
  for (const instance of plainInstances) addKeeperInterceptors(instance);
  for (const instance of gqlInstances) addGQLKeeperInterceptors(instance, gqlResponseToStatus);
}
