import { type TouchEvent, useRef } from 'react';

/** Pixels. So far a finger may shake before its direction counts. */
const SLOP = 10;
/** A slow movement is a swipe from this distance on, a quick one earlier. */
const SWIPE_DISTANCE = 60;
const FLICK_DISTANCE = 20;
/** Pixels for each millisecond. */
const FLICK_SPEED = 0.3;

interface Gesture {
  x: number;
  y: number;
  startedAt: number;
  isHorizontal: boolean;
}

/**
 * Hears horizontal swipes over an element, which takes the handlers that come back. `onSwipe` gets how far the finger
 * went in pixels, less than 0 to the left. The first direction of a finger decides: once it scrolls, it never swipes. The
 * element's style must have `touch-action: pan-y`, so that browsers leave the other direction to the page.
 */
export function useSwipe(onSwipe: (distance: number) => void) {
  const gesture = useRef<Gesture>(null);
  const abandon = () => {
    gesture.current = null;
  };

  return {
    onTouchStart: ({ touches, timeStamp }: TouchEvent) => {
      const touch = touches.length === 1 ? touches[0] : undefined;
      gesture.current = touch
        ? { x: touch.clientX, y: touch.clientY, startedAt: timeStamp, isHorizontal: false }
        : null;
    },
    onTouchMove: ({ touches }: TouchEvent) => {
      const touch = touches[0];
      const current = gesture.current;
      if (!touch || !current || current.isHorizontal) return;
      const width = Math.abs(touch.clientX - current.x);
      const height = Math.abs(touch.clientY - current.y);
      if (Math.max(width, height) < SLOP) return;
      if (width > height) current.isHorizontal = true;
      else abandon();
    },
    onTouchEnd: ({ changedTouches, timeStamp }: TouchEvent) => {
      const touch = changedTouches[0];
      const current = gesture.current;
      abandon();
      if (!touch || !current?.isHorizontal) return;
      const distance = touch.clientX - current.x;
      const speed = Math.abs(distance) / (timeStamp - current.startedAt);
      const least = speed >= FLICK_SPEED ? FLICK_DISTANCE : SWIPE_DISTANCE;
      if (Math.abs(distance) >= least) onSwipe(distance);
    },
    onTouchCancel: abandon,
  };
}
