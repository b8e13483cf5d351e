/**
 * The settings of a camera, as its device on the hub keeps them. Groups and sections exist only where the hub delivers
 * them, and each has more fields than the app knows: all go back as they came.
 */
export interface CameraConfig {
  StreamConfig?: { StreamingChannel?: StreamingChannel };
  SecurityConfig?: {
    SceneChangeDetection?: SceneChangeDetection;
    FieldDetection?: FieldDetection;
    LineDetection?: LineDetection;
  };
  TriggerConfig?: { WhiteLightAlarm?: WhiteLightAlarm; AudioAlarm?: AudioAlarm };
}

type Level = number | string;

export interface StreamingChannel {
  Video?: VideoStream;
}

export interface VideoStream {
  videoResolutionWidth?: Level;
  videoResolutionHeight?: Level;
  /** "vbr" for a bitrate that varies, "cbr" for a constant one. */
  videoQualityControlType?: string;
  /** Counts while the bitrate varies. */
  fixedQuality?: Level;
  /** Kbps, the first for "vbr" and the second for "cbr". */
  vbrUpperCap?: Level;
  constantBitRate?: Level;
  /** A hundredth of a frame a second. */
  maxFrameRate?: Level;
  videoCodecType?: string;
}

interface SceneChangeDetection {
  enabled?: boolean;
  sensitivityLevel?: Level;
}

/** From 0 to 1000, counted from the lower left corner of the picture. */
export interface PlanePoint {
  positionX: number;
  positionY: number;
}

/** What intrusions and crossed lines have in common. */
export interface Detection {
  enabled?: boolean;
  sensitivityLevel?: Level;
  /** "human" and "vehicle". */
  detectionTarget?: string[];
  EventTrigger?: { EventTriggerNotificationList?: { id: string; notificationMethod: string }[] };
}

export interface DetectionRegion extends Detection {
  RegionCoordinatesList?: { RegionCoordinates?: PlanePoint[] };
  /** Seconds. */
  timeThreshold?: Level;
}

interface FieldDetection {
  enabled?: boolean;
  FieldDetectionRegionList?: { FieldDetectionRegion?: DetectionRegion[] };
}

export interface LineItem extends Detection {
  CoordinatesList?: { Coordinates?: PlanePoint[] };
  /** "any", "left-right" or "right-left". */
  directionSensitivity?: string;
}

interface LineDetection {
  enabled?: boolean;
  LineItemList?: { LineItem?: LineItem[] };
}

export interface WhiteLightAlarm {
  /** Seconds; "0" as a text when the user has cleared it. */
  durationTime?: Level;
  frequency?: string;
  brightness?: Level;
}

export interface AudioAlarm {
  alarmTimes?: Level;
  audioID?: Level;
  audioVolume?: Level;
  audioList?: { audioID: Level; audioDescription?: string }[];
}
