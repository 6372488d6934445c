export {
  cookieCleaner,
  createArgCleeaner,
  createCleaner,
  createPropCleaner,
  defaultCleaners,
  emailCleaner,
  secretCleaner,
  tokenCleaner,
} from './cleaners';
export { saveLogAsBlob } from './saveLogAsBlob';
