/*
 * Opens a popup whose framed page resizes and closes it by posting messages. The page is built
 * from a string and served through a blob URL, so the demo needs no server. `FramePopup` keeps no
 * open state itself: a CLOSE message calls `onHide`, which sets `isOpen` to false here.
 */
import { useMemo, useState } from 'react';
import Button from '../Button/Button';
import FramePopup from './FramePopup';

const page = `<!doctype html><meta charset="utf-8"><body style="font-family: sans-serif; background: white">
<p>Страница управляет окном:</p>
<button onclick="ask({ type: 'SET_HEIGHT', height: 360 })">Выше</button>
<button onclick="ask({ type: 'SET_HEIGHT', height: 160 })">Ниже</button>
<button onclick="ask({ type: 'CLOSE' })">Закрыть</button>
<script>const ask = (message) => parent.postMessage(JSON.stringify(message), '*');</script>`;

export default function FramePopupDemo() {
  const [isOpen, setIsOpen] = useState(false);
  // Memoised so that `src` stays the same when `isOpen` changes; a new URL would load the page
  // again.
  const src = useMemo(() => URL.createObjectURL(new Blob([page], { type: 'text/html' })), []);
  return (
    <div style={{ minHeight: 480 }}>
      <Button text="Открыть" onClick={() => setIsOpen(true)} />
      <FramePopup
        show={isOpen}
        src={src}
        initialWidth={320}
        initialHeight={160}
        closeByBackdropClick
        onHide={() => setIsOpen(false)}
      />
    </div>
  );
}
