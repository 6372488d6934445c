export type PrimaryDirection = 'top' | 'right' | 'bottom' | 'left';

type AlignedPlacement = 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight' | 'leftTop' | 'rightTop';

/** Like the placement without "Corner", but with an arrow that starts at the overlay's corner. */
export type CornerPlacement = `${AlignedPlacement}Corner`;

/**
 * The position of an overlay: first the side of the underlay, then the edge at which both are aligned ("topLeft": above
 * the underlay, with aligned left edges). Without a second word the overlay is centred.
 */
export type Placement = PrimaryDirection | AlignedPlacement | CornerPlacement | 'customXY';

export const isPrimaryDirection = (placement: Placement | undefined): placement is PrimaryDirection =>
  placement === 'top' || placement === 'right' || placement === 'bottom' || placement === 'left';

export const isCornerDirection = (placement: Placement | undefined): placement is CornerPlacement =>
  placement?.includes('Corner') ?? false;

/** Returns the placement with the same side and alignment, but without a corner arrow. */
export const withoutCorner = (placement: Placement | undefined) =>
  placement?.replace('Corner', '') as Exclude<Placement, CornerPlacement> | undefined;
