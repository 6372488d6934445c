export type PrimaryDirection = 'top' | 'right' | 'bottom' | 'left';

type AlignedPlacement = 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight' | 'leftTop' | 'rightTop';

/** As the placement without "Corner", with an arrow that grows out of the overlay's corner. */
export type CornerPlacement = `${AlignedPlacement}Corner`;

/**
 * Where an overlay stands: the side of its underlay, then the edge at which both begin ("topLeft": above, from the
 * left edge on). Without a second word it is centred.
 */
export type Placement = PrimaryDirection | AlignedPlacement | CornerPlacement | 'customXY';

export const isPrimaryDirection = (placement: Placement | undefined): placement is PrimaryDirection =>
  placement === 'top' || placement === 'right' || placement === 'bottom' || placement === 'left';

export const isCornerDirection = (placement: Placement | undefined): placement is CornerPlacement =>
  placement?.includes('Corner') ?? false;

/** The placement with the same geometry that has no corner arrow. */
export const withoutCorner = (placement: Placement | undefined) =>
  placement?.replace('Corner', '') as Exclude<Placement, CornerPlacement> | undefined;
