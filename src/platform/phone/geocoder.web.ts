/** A browser can't look up addresses by itself. */
export { askMapsService as geocodeAddress } from './askMapsService';
