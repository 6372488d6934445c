import { MILLISEC_IN_SEC } from '@quillon/calendar-api';
import { withTimeout } from '../../../utils/withTimeout';

/** The parts of the social network's SDK, a script in the page, that the client uses. */
export interface OrvelSdk {
  init(options: { apiId: string }): void;
  getLoginStatus(callback: (result: LoginStatus) => void, isForced: boolean): void;
  login(callback: (result: LoginStatus) => void, scope: number): void;
  callApi(
    method: string,
    params: Record<string, unknown>,
    callback: (result: { response?: unknown; error?: unknown }) => void,
  ): void;
}

interface LoginStatus {
  status: string;
}

const API_VERSION = '5.81';
const CALLS_SCOPE = 4194304;
const CONNECTED = 'connected';

/** Response timeout, because the SDK never calls back if it can't reach its servers. */
const RESPONSE_TIMEOUT = 20 * MILLISEC_IN_SEC;
/** Login timeout. Long enough for the user to type a password. */
const LOGIN_TIMEOUT = 300 * MILLISEC_IN_SEC;

/** Creates calls in the social network on behalf of the user who is signed in there. */
export class OrvelCallsClient {
  private forceLoginStatus = false;

  constructor(private readonly sdk: OrvelSdk) {}

  init(apiId: string): void {
    this.sdk.init({ apiId });
  }

  async createLink(): Promise<string | undefined> {
    if ((await this.getLoginStatus()).status !== CONNECTED) await this.login();
    return this.fetch();
  }

  private async fetch(): Promise<string | undefined> {
    const call = (await this.callApi('messages.startCall')) as { join_link?: string } | undefined;
    return call?.join_link;
  }

  private async login(): Promise<void> {
    const requestLogin = () => new Promise<LoginStatus>((resolve) => this.sdk.login(resolve, CALLS_SCOPE));
    const { status } = await withTimeout(requestLogin, LOGIN_TIMEOUT)();
    if (status !== CONNECTED) throw new Error('Orvel login unsuccessful');
  }

  /** After a failure, forces the SDK to ask its server instead of returning a cached status. */
  private async getLoginStatus(): Promise<LoginStatus> {
    const isForced = this.forceLoginStatus;
    const requestStatus = () =>
      new Promise<LoginStatus>((resolve) => this.sdk.getLoginStatus(resolve, isForced));
    this.forceLoginStatus = true;
    const loginStatus = await withTimeout(requestStatus, RESPONSE_TIMEOUT)();
    this.forceLoginStatus = false;
    return loginStatus;
  }

  private callApi(method: string, params: Record<string, unknown> = {}): Promise<unknown> {
    const sendRequest = () =>
      new Promise((resolve, reject) =>
        this.sdk.callApi(method, { v: API_VERSION, ...params }, ({ response, error }) =>
          error ? reject(error) : resolve(response),
        ),
      );
    return withTimeout(sendRequest, RESPONSE_TIMEOUT)();
  }
}
