import { Component, useSyncExternalStore } from 'react';
import { isTouch } from '../assets/viewportStylesHelper';
import { useResponsive, useTheme } from '../theming/contexts';
import { watchMedia } from '../utils/media';
import DesktopSelect from './DesktopSelect';
import NativeSelect from './NativeSelect';
import type { SelectProps } from './SelectProps';

function ResponsiveSelect(props: SelectProps) {
  const contextMode = useResponsive();
  const theme = useTheme();
  const isTouchForm = useSyncExternalStore(watchMedia, () => isTouch(props.responsive ?? contextMode, theme));
  return isTouchForm ? <NativeSelect {...props} /> : <DesktopSelect {...props} />;
}

/** A select: the native picker on touch screens, the kit's menu elsewhere. A `ref` gets the component instance. */
export default class Select extends Component<SelectProps> {
  override render() {
    return <ResponsiveSelect {...this.props} />;
  }
}
