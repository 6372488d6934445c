/*
 * Starts the app: the query string decides whether this page is a single preview or the shell that
 * embeds previews.
 */
import { createRoot } from 'react-dom/client';
import { Preview } from './Preview';
import { readPreview } from './previewAddress';
import { Shell } from './Shell';

const preview = readPreview(window.location.search);

createRoot(document.getElementById('root')!).render(preview ? <Preview {...preview} /> : <Shell />);
