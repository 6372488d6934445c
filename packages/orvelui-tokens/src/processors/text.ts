export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

const snakeCaseCache = new Map<string, string>();

/** `sizeBadgeXL` → "size_badge_x_l". Cached, because themes use the same few hundred names repeatedly. */
export const convertCamelToSnake = (text: string) => {
  let snake = snakeCaseCache.get(text);
  if (snake === undefined) {
    snake = text.replace(/[A-Z]/g, '_$&').replace(/^_/, '').toLowerCase();
    snakeCaseCache.set(text, snake);
  }
  return snake;
};
