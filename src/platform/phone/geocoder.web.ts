/** Browsers can't look up addresses themselves. */
export { geocodeWithMapsService as geocodeAddress } from './geocodeWithMapsService';
