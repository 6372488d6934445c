import { randomBytes } from 'node:crypto';
import type { EventAttach } from '@quillon/calendar-api';

/** Storage that every user gets for free, in bytes. */
const QUOTA = 8 * 1024 ** 3;
const MAX_NAME_LENGTH = 255;
const CALENDAR_FOLDER = '/Календарь';

interface Item {
  kind: 'folder' | 'file';
  size: number;
  /** Public link to the file, once it is published. */
  url?: string;
}

/** Error response of the cloud. The message is the cloud's own error code. */
export class CloudError extends Error {
  constructor(
    readonly status: number,
    code: string,
  ) {
    super(code);
  }
}

const parentOf = (path: string): string => path.slice(0, path.lastIndexOf('/')) || '/';
const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);

/** The user's file cloud. Only stores the names and sizes of files, not their contents. */
export class FileCloud {
  /** Whether the user has accepted the licence agreement. Without it they have no storage. */
  hasLicense: boolean;
  /** By path: "/folder/file". */
  private readonly items = new Map<string, Item>([['/', { kind: 'folder', size: 0 }]]);

  /** `attached` are the files that the user's events link to. */
  constructor(
    private readonly origin: string,
    attached: readonly EventAttach[],
  ) {
    this.hasLicense = attached.length > 0;
    if (this.hasLicense) this.createFolder(CALENDAR_FOLDER);
    for (const { filename, size, url } of attached) {
      this.items.set(`${CALENDAR_FOLDER}/${filename}`, { kind: 'file', size, url });
    }
  }

  get freeSpace(): number {
    return [...this.items.values()].reduce((free, { size }) => free - size, QUOTA);
  }

  has(path: string): boolean {
    return this.items.has(path);
  }

  /** Returns a folder with its contents, or a file. */
  list(path: string) {
    const list = [...this.items.keys()].filter((inner) => inner !== '/' && parentOf(inner) === path);
    const views = list.map((inner) => this.view(inner));
    const count = (kind: Item['kind']) => views.filter((view) => view.kind === kind).length;
    return { ...this.view(path), counts: { folders: count('folder'), files: count('file') }, list: views };
  }

  createFolder(path: string) {
    this.checkNewPath(path);
    if (this.has(path)) throw new CloudError(409, 'CONDITION/EXISTS');
    this.items.set(path, { kind: 'folder', size: 0 });
    return this.view(path);
  }

  /** Doesn't overwrite files: if the name is taken, adds a number to it. */
  createFile(path: string, size: number) {
    this.checkNewPath(path);
    if (size > this.freeSpace) throw new CloudError(507, 'CONDITION/OVERQUOTA');
    const [, base = '', extension = ''] = /^(.*?[^/])(\.[^./]+)?$/.exec(path) ?? [];
    let free = path;
    for (let copy = 1; this.has(free); copy++) free = `${base} (${copy})${extension}`;
    this.items.set(free, { kind: 'file', size });
    return this.view(free);
  }

  /** Returns the public link, which stays the same on later calls. */
  publish(path: string) {
    const item = this.find(path);
    item.url ??= `${this.origin}/cloud/public/${randomBytes(2).toString('hex')}/${randomBytes(5).toString('hex')}`;
    return this.view(path).link;
  }

  remove(path: string) {
    const view = this.view(path);
    for (const inner of this.items.keys()) {
      if (inner === path || inner.startsWith(`${path}/`)) this.items.delete(inner);
    }
    return view;
  }

  findPublished(pathname: string) {
    const found = [...this.items].find(([, { url }]) => url === this.origin + pathname);
    return found && this.view(found[0]);
  }

  private checkNewPath(path: string): void {
    if (!this.hasLicense) throw new CloudError(403, 'CONDITION/BLOCKED');
    if (nameOf(path).length > MAX_NAME_LENGTH) throw new CloudError(400, 'CONDITION/NAMETOOLONG');
    this.find(parentOf(path));
  }

  private find(path: string): Item {
    const item = this.items.get(path);
    if (!item) throw new CloudError(404, 'CONDITION/NOTEXISTS');
    return item;
  }

  private view(path: string) {
    const { kind, size, url } = this.find(path);
    return {
      name: nameOf(path) || '/',
      path,
      type: kind,
      kind,
      size,
      flags: { favorite: false },
      link: url ? { url, id: url.split('/public/')[1], mode: 'r' } : null,
    };
  }
}
