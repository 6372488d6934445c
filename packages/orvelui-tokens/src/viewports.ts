/** Every viewport name, narrow to wide; themes sort their breakpoints by this order. */
export const viewports = ['touch', 'tablet', 'desktopS', 'desktopM', 'desktopL', 'desktopXL'] as const;

export type Viewport = (typeof viewports)[number];
