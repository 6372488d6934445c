/** An icon as a tree of SVG elements, with React's attribute names. Trees must not be mutated. */
export interface IconTree {
  readonly name: string;
  readonly attrs: Readonly<Record<string, string>>;
  readonly childs?: readonly IconTree[];
  /** Text content. If set, the node is rendered as this text only. */
  readonly text?: string;
}
