import { type TouchEvent, useRef } from 'react';

/** How far a finger must move before its direction counts, in px. */
const DIRECTION_THRESHOLD = 10;
/** Minimum distance of a slow swipe, in px. A quick one only needs `FLICK_DISTANCE`. */
const SWIPE_DISTANCE = 60;
const FLICK_DISTANCE = 20;
/** In px per ms. */
const FLICK_SPEED = 0.3;

interface Gesture {
  x: number;
  y: number;
  startedAt: number;
  isHorizontal: boolean;
}

/**
 * Detects horizontal swipes on the element that gets the returned handlers. `onSwipe` is called with the distance in
 * px, which is negative for a swipe to the left. A touch that starts as a scroll never becomes a swipe. The element
 * needs `touch-action: pan-y`, so that the browser doesn't handle horizontal movements itself.
 */
export function useSwipe(onSwipe: (distance: number) => void) {
  const gesture = useRef<Gesture>(null);
  const clearGesture = () => {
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
      if (Math.max(width, height) < DIRECTION_THRESHOLD) return;
      if (width > height) current.isHorizontal = true;
      else clearGesture();
    },
    onTouchEnd: ({ changedTouches, timeStamp }: TouchEvent) => {
      const touch = changedTouches[0];
      const current = gesture.current;
      clearGesture();
      if (!touch || !current?.isHorizontal) return;
      const distance = touch.clientX - current.x;
      const speed = Math.abs(distance) / (timeStamp - current.startedAt);
      const least = speed >= FLICK_SPEED ? FLICK_DISTANCE : SWIPE_DISTANCE;
      if (Math.abs(distance) >= least) onSwipe(distance);
    },
    onTouchCancel: clearGesture,
  };
}
