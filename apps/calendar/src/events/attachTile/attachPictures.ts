/*
 * Holds two lookup tables keyed by file type: one gives the icon tree, the other a fill colour.
 * `getAttachIcon` reads both with the same key and falls back to the theme's secondary icon colour
 * when the second table has no entry. So `PDF` becomes the pdf icon filled with `#fc2c38`, while
 * `ARCHIVE` has no colour here and gets the fallback. A failed file keeps its type's icon, because
 * `CloudFileAttach` passes an error colour that takes precedence over this table.
 */
import type { IconTree } from '@quillon/korble';
import androidPackage from '@tessaly/icons/src/quillon/attachments/android-package';
import archive from '@tessaly/icons/src/quillon/attachments/archive';
import audio from '@tessaly/icons/src/quillon/attachments/audio';
import calendar from '@tessaly/icons/src/quillon/attachments/calendar';
import chart from '@tessaly/icons/src/quillon/attachments/chart';
import doc from '@tessaly/icons/src/quillon/attachments/doc';
import ebook from '@tessaly/icons/src/quillon/attachments/ebook';
import exe from '@tessaly/icons/src/quillon/attachments/exe';
import fileVirus from '@tessaly/icons/src/quillon/attachments/file_virus';
import html from '@tessaly/icons/src/quillon/attachments/html';
import json from '@tessaly/icons/src/quillon/attachments/json';
import mail from '@tessaly/icons/src/quillon/attachments/mail';
import markdown from '@tessaly/icons/src/quillon/attachments/markdown';
import pdf from '@tessaly/icons/src/quillon/attachments/pdf';
import pic from '@tessaly/icons/src/quillon/attachments/pic';
import playlist from '@tessaly/icons/src/quillon/attachments/playlist';
import presentation from '@tessaly/icons/src/quillon/attachments/presentation';
import psd from '@tessaly/icons/src/quillon/attachments/psd';
import sketch from '@tessaly/icons/src/quillon/attachments/sketch';
import source from '@tessaly/icons/src/quillon/attachments/source';
import spreadsheet from '@tessaly/icons/src/quillon/attachments/spreadsheet';
import text from '@tessaly/icons/src/quillon/attachments/text';
import unknown from '@tessaly/icons/src/quillon/attachments/unknown';
import vcard from '@tessaly/icons/src/quillon/attachments/vcard';
import video from '@tessaly/icons/src/quillon/attachments/video';
import webFeed from '@tessaly/icons/src/quillon/attachments/web-feed';
import type { ATTACH_TYPE } from './attachTypes';

/**
 * `Record` makes this table complete: a type added to `ATTACH_TYPE` doesn't compile until it has
 * an icon here. The colour table is `Partial`, so a missing colour goes unnoticed by the compiler.
 * Several types may share one icon, as `EXCEL_ONLINE` and `SPREADSHEET` do; such pairs need
 * matching colours too if they are to look alike.
 */
export const MAP_TYPE_TO_ICON: Readonly<Record<ATTACH_TYPE, IconTree>> = {
  ANDROID_PACKAGE: androidPackage,
  ARCHIVE: archive,
  AUDIO: audio,
  CALEDAR: calendar,
  CARD: vcard,
  CHART: chart,
  DOCUMENT: doc,
  EBOOK: ebook,
  EMAIL: mail,
  EXCEL_ONLINE: spreadsheet,
  EXE: exe,
  HTML: html,
  JSON: json,
  MARKDOWN: markdown,
  PDF: pdf,
  PHOTOSHOP: psd,
  PICTURE: pic,
  PLAIN_TEXT: text,
  PLAYLIST: playlist,
  POWERPOINT_ONLINE: presentation,
  PRESENTATION: presentation,
  SOURCE: source,
  SPREADSHEET: spreadsheet,
  UNKNOWN: unknown,
  VIDEO: video,
  WEB_FEED: webFeed,
  VIRUS: fileVirus,
  WORD_ONLINE: doc,
  SKETCH: sketch,
};

/** Colours of the file types that users recognise by colour. */
export const MAP_TYPE_TO_ICON_COLOR: Readonly<Partial<Record<ATTACH_TYPE, string>>> = {
  DOCUMENT: '#00abf2',
  EXCEL_ONLINE: '#aee113',
  PDF: '#fc2c38',
  SPREADSHEET: '#aee113',
  WORD_ONLINE: '#00abf2',
};
