/** Leaves room for the rest of the metric name, whose length the counter service limits. */
export const CATEGORY_MAX_LEN = 24;

const HOST = /^(?:(?:https?:)?\/\/[^/?]+\/*|\/)/;
const QUERY = /\/*\?+.+$/;
const UID_SEGMENT = /(^|\/)[\da-f-]{2,}-[\da-f-]+(?=\/|$)/g;
const ID_SEGMENT = /(^|\/)(?:\d+|[a-z]*\d[a-z\d]{2,})(?=\/|$)/g;

/** "free-busy-slots" becomes "freebs", "calendar" becomes "clndr". */
const shortenWord = (word: string): string => {
  const short = word.includes('-')
    ? word.replace(/-([a-z])[a-z]*/g, '$1')
    : word.replace(/^([aeiou])[aeiou]*|[aeiou]+/g, '$1');
  return short.replace(/([^aeiou])\1+/, '$1');
};

/** Derives a short category from a URL. Drops host, query and ids, so that requests to the same endpoint share it. */
export const prepareCategoryByURL = (url?: string): string => {
  if (!url) return 'unk';
  const name = url
    .toLowerCase()
    .replace(HOST, '')
    .replace(QUERY, '')
    .replace(/api\/+v1\/+/g, '')
    .replace(/\/*cgi-bin/g, 'pl')
    .replace(UID_SEGMENT, '$1uid')
    .replace(ID_SEGMENT, '$1id')
    .replace(/[^%.a-z\d-]+/g, '_')
    .replace(/^api_v(?=\d)/, 'v')
    .replace(/golang/g, 'go')
    .replace(/graphql/g, 'gql')
    .replace(/(?:_u?id){2,}/g, '_id')
    .replace(/%[%._a-z\d]+/g, '_id');
  const short = name.length > CATEGORY_MAX_LEN ? name.replace(/[^_]{3,}/g, shortenWord) : name;
  return short.slice(0, CATEGORY_MAX_LEN).replace(/[_-]+/g, '_');
};
