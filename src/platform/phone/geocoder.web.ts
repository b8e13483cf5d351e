/** Browsers can't look up addresses themselves. */
export { askMapsService as geocodeAddress } from './askMapsService';
