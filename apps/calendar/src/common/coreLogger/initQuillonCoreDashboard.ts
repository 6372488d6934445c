import type { AxiosInstance } from 'axios';
import { addGQLKeeperInterceptors, addKeeperInterceptors } from 'keeper/http/interceptors';
import { gqlResponseToStatus } from '../transport/gqlStatus';

interface DashboardOptions {
  plainInstances: readonly AxiosInstance[];
  gqlInstances: readonly AxiosInstance[];
}

/** Times every request. GraphQL answers count by their errors, not by their HTTP status. */
export function initQuillonCoreDashboard({ plainInstances, gqlInstances }: DashboardOptions): void {
  for (const instance of plainInstances) addKeeperInterceptors(instance);
  for (const instance of gqlInstances) addGQLKeeperInterceptors(instance, gqlResponseToStatus);
}
