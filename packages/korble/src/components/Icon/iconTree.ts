export type { IconTree } from '@tessaly/icons/iconTree';
