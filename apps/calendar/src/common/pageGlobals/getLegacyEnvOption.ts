/** The options of the older page environment, the record `quillon.env`. */
export enum LegacyEnvOption {
  MAIL_HOST = 'MAIL_HOST',
}

export const getLegacyEnvOption = (option: LegacyEnvOption, defaultValue: string): string =>
  window.quillon?.env?.[option] || defaultValue;
