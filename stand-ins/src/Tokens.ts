import { randomUUID } from 'node:crypto';

export type TokenScheme = 'Bearer' | 'KonvoToken';

interface Grant {
  scheme: TokenScheme;
  /** Scopes that the token grants. Messenger tokens grant all scopes. */
  scopes: string[];
}

/** The access tokens that all services of the stand-ins have issued. */
export class Tokens {
  private readonly grants = new Map<string, Grant>();

  issue(scheme: TokenScheme, scopes: string[] = []): string {
    const token = randomUUID().replaceAll('-', '');
    this.grants.set(token, { scheme, scopes });
    return token;
  }

  isValid(token: unknown, scope?: string): boolean {
    const grant = this.grants.get(String(token));
    return !!grant && (!scope || grant.scheme === 'KonvoToken' || grant.scopes.includes(scope));
  }

  /** Whether an Authorization header contains a valid token with the matching scheme. */
  allowsHeader(authorization = '', scope?: string): boolean {
    const [scheme, token = ''] = authorization.split(' ');
    return this.grants.get(token)?.scheme === scheme && this.isValid(token, scope);
  }
}
