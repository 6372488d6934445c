const HOST_LABEL = '(?:[a-zA-Z0-9][a-zA-Z0-9-]+[a-zA-Z0-9]|[a-zA-Z0-9]+)';

/** Matches the beginning of a link: "https://host.xx" or "www.host.xx". The rest of the text isn't checked. */
export const URL_REG = new RegExp(
  `^(?:https?://(?:www\\.|(?!www))${HOST_LABEL}\\.\\S{2,}|www\\.${HOST_LABEL}\\.\\S{2,})`,
);

export const isUrl = (text: string): boolean => URL_REG.test(text);

/** An empty value is valid too. */
export const validateUrl = (value?: string | null): boolean => !value || isUrl(value);

export const getTextSizeInBytes = (text: string): number => new TextEncoder().encode(text).length;

export const validateTextMaxSizeInBytes = (value: string | null | undefined, maxSize: number): boolean =>
  !value || getTextSizeInBytes(value) < maxSize;
