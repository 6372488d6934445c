import clsx from 'clsx';
import { createElement, type ReactNode } from 'react';
import { type BaseProps, baseProps } from '../assets/baseProps';
import { useSizeX } from '../hooks/useSizeX';
import type { ClassOverrides } from '../theming/styleTypes';
import { useStyles } from './Icon.styles';
import type { IconTree } from './iconTree';

export interface IconProps extends BaseProps {
  icon: IconTree;
  /** Width and height in x-units; without it the picture keeps its own size. */
  sizeX?: number;
  /** Rotates the icon by 180 degrees, with an animation. */
  upsidedown?: boolean;
  classes?: ClassOverrides;
}

interface Drawing {
  attrs: Readonly<Record<string, string>>;
  children: ReactNode[];
}

/** Caches the prepared attributes and children of icon trees, which never change. */
const drawings = new WeakMap<IconTree, Drawing>();

function getDrawing(node: IconTree): Drawing {
  let drawing = drawings.get(node);
  if (!drawing) {
    const { viewportFill: _, class: __, ...attrs } = node.attrs;
    drawing = { attrs, children: (node.childs ?? []).map(draw) };
    drawings.set(node, drawing);
  }
  return drawing;
}

function draw(node: IconTree, key: number): ReactNode {
  if (node.text) return node.text;
  const { attrs, children } = getDrawing(node);
  return createElement(node.name, { ...attrs, key }, ...children);
}

/** Renders an icon tree. Screen readers skip it unless it has a title or reacts to clicks. */
export default function Icon(props: IconProps) {
  const { icon, sizeX, upsidedown, title, onClick } = props;
  const classes = useStyles(props);
  const size = useSizeX(sizeX);
  if (icon.text) return icon.text;

  const { attrs, children } = getDrawing(icon);
  return createElement(
    icon.name,
    {
      ...attrs,
      ...(title ? { role: 'img', 'aria-label': title } : { 'aria-hidden': onClick ? undefined : true }),
      ...baseProps(props),
      className: clsx(classes.base, upsidedown && classes.upsidedown),
      style: size ? { height: size, width: size } : undefined,
      'ie-style': (attrs['ie-style'] ?? '') + (size ? `height: ${size}; width:${size}` : ''),
    },
    ...children,
  );
}
