export interface FoundPlace {
  position: { lat: number; lng: number };
  formattedAddress: string;
}

/** Looks up what somebody typed as an address. */
export type GeocodeAddress = (text: string) => Promise<FoundPlace[]>;
