import { useEffect, useRef, useState } from 'react';
import { handleEvent } from '../assets/handleEvent';
import Popup, { type PopupProps } from '../Popup/Popup';
import { useResponsive } from '../theming/contexts';
import type { ResponsiveMode } from '../theming/responsiveMode';
import type { ClassOverrides } from '../theming/styleTypes';
import { Responsive } from '../theming/theming';
import { useStyles } from './FramePopup.styles';
import { type FrameSize, getOrigin, getSizeRequests, MessageTypes, parseFrameMessage } from './frameMessages';

export { MessageTypes };

type ForwardedPropName =
  | 'testId'
  | 'show'
  | 'container'
  | 'onShow'
  | 'onHide'
  | 'backdrop'
  | 'onEscapeKeyUp'
  | 'onBackdropClick'
  | 'closeByEsc'
  | 'autoFocus'
  | 'enforceFocus'
  | 'restoreFocus'
  | 'manager'
  | 'closeByBackdropClick';

export interface FramePopupProps extends Pick<PopupProps, ForwardedPropName>, FrameSize {
  /** URL of the framed page. Only messages from the initial URL's origin and from this page's origin are handled. */
  src: string;
  initialWidth?: FrameSize['width'];
  initialHeight?: FrameSize['height'];
  /** Called with each size that the framed page requests, even if `width` or `height` override it. */
  onSizeChange?: (size: FrameSize) => void;
  /** Called with every accepted message, after it has been handled. */
  onMessage?: (event: MessageEvent) => void;
  iframeScrolling?: string;
  allowFullScreen?: boolean;
  responsive?: ResponsiveMode;
  classes?: ClassOverrides;
}

/** Drops absent and empty values from a requested size, but keeps zero. */
const omitEmptyLengths = (size: FrameSize): FrameSize =>
  Object.fromEntries(Object.entries(size).filter(([, length]) => length || typeof length === 'number'));

/** Shows another page in a popup. That page can close and resize the popup through `postMessage`. */
export default function FramePopup(props: FramePopupProps) {
  const { src, initialWidth, initialHeight, width, height, onSizeChange, onMessage } = props;
  const { iframeScrolling, allowFullScreen, responsive, classes: _, ...popupProps } = props;
  const classes = useStyles(props);
  const contextMode = useResponsive();
  const [origin] = useState(() => getOrigin(src));
  const [requestedSize, setRequestedSize] = useState<FrameSize>({
    width: initialWidth,
    height: initialHeight,
  });

  const handleMessage = (event: MessageEvent) => {
    if (event.origin !== origin && event.origin !== window.location.origin) return;
    const message = parseFrameMessage(event.data);
    if (!message) return;
    for (const size of getSizeRequests(message)) {
      handleEvent(onSizeChange, size);
      setRequestedSize((current) => ({ ...current, ...omitEmptyLengths(size) }));
    }
    if (message.type === MessageTypes.CLOSE) handleEvent(props.onHide);
    handleEvent(onMessage, event);
  };
  const latestHandler = useRef(handleMessage);
  useEffect(() => {
    latestHandler.current = handleMessage;
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => latestHandler.current(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const size = { width: width || requestedSize.width, height: height || requestedSize.height };
  return (
    <Responsive mode={responsive ?? contextMode}>
      <Popup {...popupProps} {...size}>
        <div className={classes.wrapper} style={size}>
          <iframe
            data-test-id="frame-popup-iframe"
            title="Содержимое окна"
            className={classes.iframe}
            src={src}
            scrolling={iframeScrolling || 'auto'}
            allowFullScreen={allowFullScreen}
          />
        </div>
      </Popup>
    </Responsive>
  );
}
