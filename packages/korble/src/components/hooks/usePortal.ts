import { useLayoutEffect, useState } from 'react';

const portalIdMap = new Map<string | undefined, HTMLElement>();

function getPortal(id: string | undefined): HTMLElement {
  let element = portalIdMap.get(id);
  if (!element) {
    element = document.createElement('div');
    element.style.position = 'absolute';
    element.style.display = 'none';
    if (id !== undefined) element.id = id;
    portalIdMap.set(id, element);
  }
  return element;
}

interface PortalOptions {
  id?: string;
  container?: HTMLElement;
}

/** Returns a hidden element, one per id. The component that added it to the page removes it on unmount. */
export function usePortal({ id, container = document.body }: PortalOptions = {}): HTMLElement {
  const [element] = useState(() => getPortal(id));

  useLayoutEffect(() => {
    if (id !== undefined && container.querySelector(`#${CSS.escape(id)}`)) return;
    container.appendChild(element);
    return () => element.remove();
  }, [container, id]);

  return element;
}
