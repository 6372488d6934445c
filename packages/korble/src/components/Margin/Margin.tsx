import HiddenResponsive from '../HiddenResponsive/HiddenResponsive';
import { useSizeX } from '../hooks/useSizeX';

type Height = number | string | null | undefined;

export interface MarginProps {
  /** Height on touch screens: px or a CSS length. */
  mobile?: number | string;
  /** Height on desktop screens. */
  desktop?: number | string;
  /** Heights in x-units. If one of these two props is passed, even as undefined, `mobile` and `desktop` are ignored. */
  mobileX?: number;
  desktopX?: number;
}

const Spacer = ({ testId, height }: { testId: string; height: Height }) => (
  <div data-test-id={testId} style={{ height: height ?? undefined }} />
);

/** A vertical gap with one height for touch screens and another for desktop ones. */
export default function Margin(props: MarginProps) {
  const mobileX = useSizeX(props.mobileX);
  const desktopX = useSizeX(props.desktopX);
  const isInUnits = 'mobileX' in props || 'desktopX' in props;
  return (
    <>
      <HiddenResponsive type="desktop">
        <Spacer testId="margin-mobile" height={isInUnits ? mobileX : props.mobile} />
      </HiddenResponsive>
      <HiddenResponsive type="mobile">
        <Spacer testId="margin-desktop" height={isInUnits ? desktopX : props.desktop} />
      </HiddenResponsive>
    </>
  );
}
