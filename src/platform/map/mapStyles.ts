/**
 * The part of the map library's style sheet that the maps need, added when the first map opens. An imported style sheet
 * would be loaded whenever the app starts.
 */
const RULES = `
.leaflet-container { overflow: hidden; touch-action: none; font: 10px sans-serif; }
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-pane > svg {
  position: absolute; top: 0; left: 0;
}
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-tile { visibility: hidden; user-select: none; max-width: none; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-overlay-pane svg { max-width: none; pointer-events: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: grabbing; }
.leaflet-control-container > * { position: absolute; right: 0; bottom: 0; z-index: 800; }
.leaflet-control-attribution { padding: 1px 5px; background: rgba(255, 255, 255, 0.8); }
.leaflet-control-attribution:empty { display: none; }
`;

let isAdded = false;

export function addMapStyles(): void {
  if (isAdded) return;
  isAdded = true;
  document.head.appendChild(document.createElement('style')).textContent = RULES;
}
