import { type Converter, toText, toURLText } from './converters';

export type PlaceholderConverters = Readonly<Record<string, Converter<unknown>>>;

export type RenderTemplate = (values?: unknown) => string;

type Slot = (values: Record<string, unknown>) => string;

const PLACEHOLDER = /(\\?)(\$\{(\w+)\})/g;

const unescapeLiteral = (text: string): string => text.replace(/\\([${])/g, '$1');

const createSlot = (
  name: string,
  placeholder: string,
  convert: Converter<unknown> | undefined,
): string | Slot => {
  if (convert !== toText && convert !== toURLText) return placeholder;
  return (values) => {
    try {
      return String(convert(values[name] ?? '', null));
    } catch {
      return '';
    }
  };
};

/**
 * Parses a template with placeholders such as "${id}", which can be escaped with a backslash. Only placeholders with
 * one of the registry's text converters are replaced; others are kept as they are.
 */
export const createTemplate = (template: string, converters: PlaceholderConverters): RenderTemplate => {
  const parts: (string | Slot)[] = [];
  let end = 0;
  for (const match of template.matchAll(PLACEHOLDER)) {
    const [all, backslash, placeholder = '', name = ''] = match;
    parts.push(unescapeLiteral(template.slice(end, match.index)));
    parts.push(backslash ? placeholder : createSlot(name, placeholder, converters[name]));
    end = match.index + all.length;
  }
  parts.push(unescapeLiteral(template.slice(end)));

  return (values) => {
    const record = Object(values) as Record<string, unknown>;
    return parts.map((part) => (typeof part === 'string' ? part : part(record))).join('');
  };
};
