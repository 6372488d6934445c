/** A picture as a tree of SVG elements. Attribute names are those of React. Nobody changes a stored tree. */
export interface IconTree {
  readonly name: string;
  readonly attrs: Readonly<Record<string, string>>;
  readonly childs?: readonly IconTree[];
  /** Text content; a node that has it is drawn as that text alone. */
  readonly text?: string;
}
