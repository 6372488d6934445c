/*
 * Turns the text typed by the user into a list of contacts from one of three sources, and brings
 * their different formats into one shape. `search` picks the source at each call, by the place the
 * client runs in and then by the user's features. The messenger and the address book are asked
 * through the shared `request` helper, which sends nothing until someone subscribes. The legacy
 * list works differently: it is loaded ahead of time, when the features change, and then filtered
 * locally.
 */
import { defer, map, type Observable, ReplaySubject } from 'rxjs';
import type { OAuthRequestConfig, OAuthService, TokenErrorTest } from '../common/oauth/types';
import { KONVO_SMART_SUGGEST, SMART_SUGGEST } from '../common/transport/zorvans';
import type { FeaturesService } from '../common/user/FeaturesService';
import { Feature } from '../common/user/features';
import {
  type AddressBookContact,
  type AddressBookListItem,
  type HubContact,
  hubUserContactDecoder,
  type KonvoContacts,
  konvoReqId,
  resultToContacts,
  searchContacts,
  simpleContactsMap,
  smartSuggestsMap,
  type UserContact,
} from '../helpers/contacts';
import { isKonvo } from '../utils/source';
import type { HubService } from './HubService';

/**
 * Limits both address book requests. The messenger isn't sent a limit.
 */
const LIMIT = 20;

interface AddressBookResponse<Item> {
  /**
   * `contacts` may be missing, which callers treat as an empty list.
   */
  body: { contacts?: Item[] };
}

/** Finds people for the attendee field of an event. */
export class ContactsService {
  /** The contact list of the legacy front end. Never emits if there is none. */
  readonly contacts = new ReplaySubject<HubContact[]>(1);

  constructor(
    private readonly email: string,
    private readonly oauthApiService: Pick<OAuthService, 'accessToken' | 'request'>,
    private readonly featuresService: Pick<FeaturesService, 'features' | 'has'>,
    private readonly hubService: Pick<HubService, 'request'>,
    private readonly source: string | undefined,
    private readonly konvoUrl: string,
  ) {
    // Each emission without the feature requests the list again, and `contacts` keeps the latest
    // one.
    featuresService.features.subscribe(() => {
      if (!featuresService.has(Feature.SMART_SUGGEST)) this.loadFromHub();
    });
  }

  /**
   * Inside the messenger, searches its contacts. Elsewhere, searches the address book or, without the suggestions
   * feature, the contact list of the legacy front end.
   */
  search(text: string): Observable<UserContact[]> {
    // Comes first, so the features don't matter inside the messenger. The text isn't trimmed here:
    // a single space is a search, not a request for the whole list.
    if (isKonvo(this.source)) {
      return text ? this.konvoOauthSmartSuggest(text) : this.konvoOauthContacts();
    }
    if (this.featuresService.has(Feature.SMART_SUGGEST)) {
      return text.trim() ? this.oauthSmartSuggest(text) : this.oauthContacts();
    }
    // Stays open, unlike the requests above: it waits for the first list and emits again when a
    // newer one arrives.
    return this.contacts.pipe(map((contacts) => searchContacts(text, contacts).map(hubUserContactDecoder)));
  }

  /**
   * The list is the first item of the event's data. Its shape isn't checked at runtime.
   */
  loadFromHub(): void {
    this.hubService
      .request(['contacts:loaded'], 'contacts:get')
      .subscribe(({ data: [contacts] }) => this.contacts.next(contacts as HubContact[]));
  }

  oauthSmartSuggest(text: string): Observable<UserContact[]> {
    // Blank text leaves `search` out of the parameters, since spreading an empty string adds
    // nothing.
    const search = text.trim();
    return this.request<AddressBookResponse<AddressBookContact>>({
      endpoint: 'api/v1/ab/smart/suggest',
      apiPrefix: SMART_SUGGEST,
      params: { limit: LIMIT, email: this.email, ...(search && { search }) },
      isTokenError: this.isTokenError,
    }).pipe(map(({ body }) => smartSuggestsMap(body.contacts ?? [])));
  }

  oauthContacts(): Observable<UserContact[]> {
    return this.request<AddressBookResponse<AddressBookListItem>>({
      endpoint: 'api/v1/ab/smart',
      apiPrefix: KONVO_SMART_SUGGEST,
      params: { limit: LIMIT, simple: true, email: this.email },
      isTokenError: this.isTokenError,
    }).pipe(map(({ body }) => simpleContactsMap(body.contacts ?? [])));
  }

  /**
   * Sends the text as typed, including spaces around it.
   */
  konvoOauthSmartSuggest(text: string): Observable<UserContact[]> {
    return this.requestKonvoContacts('/rapi/search', { params: { keyword: text } });
  }

  konvoOauthContacts(): Observable<UserContact[]> {
    return this.requestKonvoContacts('/rapi/contacts/get');
  }

  /** The address book always responds with HTTP status 200. The actual status is in the body. */
  isTokenError: TokenErrorTest = ({ response }) => {
    // `Object` turns a missing response or an empty body into an object without a status, so the
    // test returns false instead of throwing.
    const status: unknown = Object(response?.data).status;
    return status === 401 || status === 403;
  };

  /**
   * Passes no `isTokenError`, so the status in the body isn't examined. The token and `reqId` are
   * read when this is called, not on subscription, so subscribing again repeats the same values.
   */
  private requestKonvoContacts(
    endpoint: string,
    params?: Record<string, unknown>,
  ): Observable<UserContact[]> {
    return this.request<KonvoContacts | null>({
      baseUrl: this.konvoUrl,
      endpoint,
      apiPrefix: KONVO_SMART_SUGGEST,
      params: { plovrek: this.oauthApiService.accessToken, reqId: konvoReqId(), ...params },
    }).pipe(map((contacts) => resultToContacts(contacts)));
  }

  private request<Data>(config: Omit<OAuthRequestConfig, 'method' | 'authorizationType'>): Observable<Data> {
    // Sends one request per subscription, and turns a rejected promise into an error of the
    // observable.
    return defer(() =>
      this.oauthApiService.request({ ...config, method: 'POST', authorizationType: 'param' }),
    ).pipe(
      map((response) => {
        // The HTTP status is 200 even if the token was refused, so the response would look like an empty list.
        if (config.isTokenError?.({ response, error: null })) throw new Error('The token was refused');
        // The cast is unchecked: `Data` is what the caller expects, and may have to include null,
        // as for the messenger.
        return response.data as Data;
      }),
    );
  }
}
