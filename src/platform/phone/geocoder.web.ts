/** Browsers have no geocoder of their own, so only the web service is used. */
export { geocodeWithMapsService as geocodeAddress } from './geocodeWithMapsService';
