/** Where flags come from. */
export enum Source {
  GetParam = 'getParam',
  /** The remote configuration. */
  Varnel = 'varnel',
  Tamsor = 'tamsor',
  Slot = 'slot',
  Manual = 'manual',
}

export interface Feature {
  state: boolean;
  /** The name as first imported, including the "-" of a feature that was switched off. */
  name: string;
  data?: unknown;
  /** The data of every import from text, the oldest first. */
  dataArray?: (string | null)[];
  /** The sources that have set the feature, the latest first. */
  source?: Source[];
  /** Features that must be on for this one. */
  depends?: readonly string[];
  /** If true, the feature counts as on, regardless of `state`. */
  menu?: boolean;
  /** Makes the feature the header of a group in a flat list. */
  children?: readonly unknown[];
  use?: (feature: Feature, ...args: unknown[]) => unknown;
  [field: string]: unknown;
}
