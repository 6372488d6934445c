import {
  type Converter,
  createEnumConverter,
  createURLConverter,
  toBoolean,
  toDuration,
  toFloat,
  toInt,
  toJSON,
  toRegExp,
  toText,
  toURLText,
  type URLOptions,
} from './converters';
import { type Feature, Source } from './Feature';
import { rearrangeGroups, sortGroups } from './groups';
import { createTemplate, type PlaceholderConverters, type RenderTemplate } from './template';

type Predicate = (feature: Feature, key: string) => boolean;

const SOURCES: readonly unknown[] = Object.values(Source);

const createSalt = (): string => `-${Math.random().toString(36).slice(2, 7)}`;

/** Throws an error asynchronously, so that it is reported without interrupting the caller. */
const throwAsync = (error: unknown): void => {
  setTimeout(() => {
    throw error;
  }, 1);
};

/** Feature flags with their data. They are kept in a map, because external names could match built-in properties. */
export class Features {
  readonly list = new Map<string, Feature>();
  readonly filters = new Map<string, Predicate>();
  featuresToSalt: readonly string[] = [];
  /** Incremented on every import. */
  updateId = 0;
  updateCallbacks: readonly (() => void)[] = [];

  readonly String = toText;
  readonly URLString = toURLText;
  readonly Int = toInt;
  readonly Float = toFloat;
  readonly Boolean = toBoolean;
  readonly Duration = toDuration;
  readonly JSON = toJSON;
  readonly URL = createURLConverter;
  readonly Enum = createEnumConverter;

  readonly sortGroups = sortGroups;
  readonly rearrangeGroups = rearrangeGroups;

  /** Adds features, or merges fields into existing ones. */
  extend(
    features: Readonly<Record<string, boolean | Partial<Feature>>>,
    callback?: (feature: Feature, key: string, sources?: Source[]) => void,
  ): void {
    for (const [key, value] of Object.entries(features)) {
      const fields = typeof value === 'boolean' ? { state: value } : value;
      const feature: Feature = { state: false, ...this.list.get(key), ...fields, name: fields.name ?? key };
      callback?.(feature, key, feature.source);
      this.list.set(key, feature);
    }
  }

  /** Imports flags from text ("on with:data -off"), or from a record of names and data, whose flags are all on. */
  import(flags: string | Readonly<Record<string, unknown>>, source: Source): void {
    if (!SOURCES.includes(source)) {
      console.error(`Source ${source} not supported`);
      return;
    }
    if (typeof flags === 'string') {
      this.importFromString(flags, source);
    } else {
      for (const [name, data] of Object.entries(flags)) {
        const sources = this.get(name)?.source ?? [];
        sources.unshift(source);
        this.extend(Object.fromEntries([[name, { state: true, name, data, source: sources }]]));
      }
    }
    this.afterImport();
  }

  importFromString(flags: string, source: Source): void {
    for (const token of flags.split(/\s+/)) {
      const [, name, data = null] = /([\w.-]+)(?::(.*))?/.exec(token) ?? [];
      if (name) this.importToken(name, data, source);
    }
  }

  private importToken(name: string, data: string | null, source: Source): void {
    const saltedName = this.salt(name);
    const state = !saltedName.startsWith('-');
    const key = state ? saltedName : saltedName.slice(1);
    const feature = this.get(key);
    if (!feature) {
      this.list.set(key, { state, data, name, dataArray: [data], source: [source] });
      return;
    }
    feature.data = data;
    feature.dataArray = [...(feature.dataArray ?? []), data];
    feature.state = state;
    feature.source = [source, ...(feature.source ?? [])];
  }

  /** Adds a random suffix to names in `featuresToSalt`, so that these features can't be found by name. */
  private salt(name: string): string {
    return this.featuresToSalt.includes(name) ? name + createSalt() : name;
  }

  setFeaturesToSalt(names: readonly string[]): void {
    this.featuresToSalt = names;
  }

  afterImport(): void {
    this.updateId++;
    for (const callback of this.updateCallbacks) callback();
  }

  /** Calls the callback after every import. Returns the unsubscribe function. */
  onUpdate(callback: () => void): () => void {
    this.updateCallbacks = [...this.updateCallbacks, callback];
    return () => {
      this.updateCallbacks = this.updateCallbacks.filter((other) => other !== callback);
    };
  }

  get(name: string): Feature | undefined {
    return this.list.get(this.salt(name));
  }

  getSource(name: string): Source[] | undefined {
    return this.get(name)?.source;
  }

  /** Whether the feature exists and isn't blocked, e.g. by its dependencies. If strict, it must also be on. */
  isAvailable(name: string, strict = false): boolean {
    return this.check(name, strict, []);
  }

  /** Whether the feature is on. */
  has(name: string): boolean {
    return this.isAvailable(name, true);
  }

  /** Circular dependencies don't block features. */
  private check(name: string, strict: boolean, dependents: readonly string[]): boolean {
    const feature = this.get(name);
    if (!feature) return false;
    if (feature.data === false && feature.source?.includes(Source.Varnel)) return false;
    const chain = [...dependents, name];
    const isBlocked = feature.depends?.some(
      (other) => !chain.includes(other) && !this.check(other, true, chain),
    );
    return !isBlocked && (!strict || feature.state || feature.menu === true);
  }

  getDataOrDefault(name: string, defaultValue?: unknown): unknown {
    return this.has(name) ? (this.get(name)?.data ?? defaultValue) : defaultValue;
  }

  /** Returns the feature's converted data, or the default value, which is converted as well. */
  getAs<Result>(converter: Converter<Result>, name: string, defaultValue?: unknown): Result {
    const result = this.has(name) ? converter(this.get(name)?.data, null) : null;
    return result ?? converter(defaultValue, null);
  }

  getAsString(name: string, defaultValue?: unknown): string {
    return this.getAs(toText, name, defaultValue);
  }

  /** Returns false for a feature that is on, but has no data. */
  getAsBoolean(name: string, defaultValue?: unknown): boolean {
    return this.getAs(toBoolean, name, defaultValue);
  }

  getAsInt(name: string, defaultValue?: unknown): number {
    return this.getAs(toInt, name, defaultValue);
  }

  getAsFloat(name: string, defaultValue?: unknown): number {
    return this.getAs(toFloat, name, defaultValue);
  }

  getAsJSON(name: string, defaultValue?: unknown): unknown {
    return this.getAs(toJSON, name, defaultValue);
  }

  getAsRegExp(name: string, defaultValue?: unknown): RegExp | null {
    return this.getAs(toRegExp, name, defaultValue);
  }

  /** Seconds. */
  getAsDuration(name: string, defaultValue: unknown = 0): number {
    return this.getAs(toDuration, name, defaultValue);
  }

  getDuration(name: string, defaultValue?: unknown): number {
    return this.getAsDuration(name, defaultValue);
  }

  getAsURL<Default>(name: string, defaultValue: Default, options?: URLOptions): string | Default {
    return this.getAs(createURLConverter(options), name, defaultValue) ?? defaultValue;
  }

  getAsEnum<Item>(
    name: string,
    allowed: ArrayLike<Item> | Converter<Item | null>,
    defaultValue?: unknown,
  ): Item | null {
    const converter = typeof allowed === 'function' ? allowed : createEnumConverter(allowed ?? []);
    return this.getAs(converter, name, defaultValue);
  }

  /** Returns an empty list for a feature that is on, but has no data. */
  getAsArray(name: string, defaultValue: unknown[] = [], separator: unknown = ','): unknown[] {
    if (!this.has(name)) return defaultValue;
    const data = this.get(name)?.data;
    if (data === null || data === undefined) return [];
    if (typeof data !== 'object') return String(data).split(typeof separator === 'string' ? separator : ',');
    const isList = Object.keys(data).every((key, index) => Number(key) === index);
    return isList ? Object.values(data) : defaultValue;
  }

  /** With a list of converters, the result has one element for each of them. */
  getAsTypedArray<Item>(
    name: string,
    converters: Converter<Item> | readonly Converter<Item>[],
    defaultValue: Item[] = [],
    separator?: string,
  ): Item[] {
    if (!this.has(name)) return defaultValue;
    const values = this.getAsArray(name, defaultValue, separator);
    return typeof converters === 'function'
      ? values.map((value) => converters(value, null))
      : converters.map((converter, index) => converter(values[index], null));
  }

  getAsTemplate(name: string, converters: PlaceholderConverters, defaultTemplate: string): RenderTemplate {
    try {
      return createTemplate(this.getAsString(name, defaultTemplate), converters);
    } catch (error) {
      throwAsync(error);
      return () => defaultTemplate;
    }
  }

  /** Renders the feature's template. If the result isn't a web URL, uses the default template, then the fallback. */
  getAsURLTemplate<Fallback>(
    name: string,
    converters: PlaceholderConverters,
    defaultTemplate = '',
    options?: URLOptions,
    fallback?: Fallback,
  ): (values?: unknown) => string | Fallback | undefined {
    try {
      const check = createURLConverter(options);
      const renderDefault = createTemplate(defaultTemplate, converters);
      const render = createTemplate(this.getAsString(name), converters);
      return (values) => check(render(values), null) ?? check(renderDefault(values), null) ?? fallback;
    } catch (error) {
      throwAsync(error);
      return () => fallback;
    }
  }

  /** Returns the features that match a predicate, or the filter with the given name. */
  filter(predicate?: Predicate | string, receiver?: unknown): Feature[] {
    const test = typeof predicate === 'string' ? (this.filters.get(predicate) ?? (() => false)) : predicate;
    return [...this.list]
      .filter(([key, feature]) => !test || test.call(receiver, feature, key))
      .map(([, feature]) => feature);
  }

  /** Calls the feature's `use` function if the feature is on. The first argument after the name isn't passed on. */
  use(name: string, _first?: unknown, ...args: unknown[]): boolean {
    const feature = this.has(name) ? this.get(name) : undefined;
    if (typeof feature?.use !== 'function') return false;
    feature.use(feature, ...args);
    return true;
  }
}
