import { markerSize } from '../styleSheets';

/**
 * The inner element rotates and has no height, so its parts are centred on the middle of the container's top edge and
 * rotate around it. The marker's offset places that point on the user's position.
 */
export const currentLocationRules = `
.marker_current-location {
  width: ${markerSize}px;
  height: ${markerSize}px;
  background-position: center;
  background-repeat: no-repeat;
  background-size: contain;
  /* Its disc and its unseen parts lie over other markers, which are to get their taps. */
  pointer-events: none;
}
.marker__inner {
  transform: rotate(0deg);
}
.marker__bg,
.marker__point,
.marker__direction,
.marker__drive {
  position: absolute;
  top: 0;
  left: 50%;
  transform: translate(-50%, -50%);
}
.marker__bg,
.marker__point,
.marker__direction,
.marker__arrow {
  transition: width 0.2s, height 0.2s, opacity 0.2s;
}
.marker__inner svg {
  display: block;
}
.marker__bg {
  z-index: 1;
  box-sizing: border-box;
  width: 144px;
  height: 144px;
  border: 1px solid white;
  border-radius: 50%;
  background: rgba(31, 111, 249, 0.2);
}
.marker__direction {
  z-index: 2;
  padding-bottom: 60px;
}
.marker__arrow {
  position: absolute;
  z-index: 3;
  top: 0;
  left: 50%;
  transform: translate(-50%, -90%);
}
.marker__point {
  z-index: 4;
  box-sizing: content-box;
  width: 20px;
  height: 20px;
  padding: 2px;
  border-radius: 50%;
  background: #1f6ff9;
  box-shadow: inset 0 0 0 3px white;
}
.marker__drive {
  width: 92px;
  height: 92px;
  filter: drop-shadow(0 0 2px rgba(0, 0, 0, 0.08)) drop-shadow(0 0 24px rgba(0, 0, 0, 0.16));
}`;
