/*
 * Starts the server in development mode and prints the addresses of its pages, or exits with code
 * 1 if that fails.
 */
import { startStandIns } from './index';
import { kitPath } from './pages/Pages';

const port = Number(process.env.PORT ?? 5173);

try {
  const { origin } = await startStandIns({ port, mode: 'development' });
  const pages = [
    ['calendar in its host app', `${origin}/host/`],
    ['calendar alone', `${origin}/`],
    ['map screen', `${origin}/map/`],
    ['host page with pushes', `${origin}/push/`],
    ['kit', `${origin}${kitPath}`],
  ];
  // The longest label has 24 characters, so padding to 26 aligns the addresses.
  for (const [name = '', address] of pages) console.log(`${name.padEnd(26)}${address}`);
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken. Choose another one: PORT=${port + 1} npm start` : error);
  process.exit(1);
}
