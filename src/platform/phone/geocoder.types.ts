export interface FoundPlace {
  position: { lat: number; lng: number };
  formattedAddress: string;
}

/** Finds the places that match a typed address. */
export type GeocodeAddress = (text: string) => Promise<FoundPlace[]>;
