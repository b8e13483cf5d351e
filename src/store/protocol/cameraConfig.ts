/**
 * The settings of a camera, stored in the `config` of its device record. Any part may be missing. Cameras also send
 * fields that aren't listed here. They have to be sent back unchanged.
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

type NumericValue = number | string;

export interface StreamingChannel {
  Video?: VideoStream;
}

export interface VideoStream {
  videoResolutionWidth?: NumericValue;
  videoResolutionHeight?: NumericValue;
  /** "vbr" for a bitrate that varies, "cbr" for a constant one. */
  videoQualityControlType?: string;
  /** Only used while the bitrate varies. */
  fixedQuality?: NumericValue;
  /** The maximum bitrate for "vbr", in kbps. */
  vbrUpperCap?: NumericValue;
  /** The bitrate for "cbr", in kbps. */
  constantBitRate?: NumericValue;
  /** In hundredths of a frame per second. */
  maxFrameRate?: NumericValue;
  videoCodecType?: string;
}

interface SceneChangeDetection {
  enabled?: boolean;
  sensitivityLevel?: NumericValue;
}

/** A point in the picture. Both coordinates go from 0 to 1000 and start at the lower left corner. */
export interface PlanePoint {
  positionX: number;
  positionY: number;
}

/** Settings that intrusion detection and line detection have in common. */
export interface Detection {
  enabled?: boolean;
  sensitivityLevel?: NumericValue;
  /** "human" and "vehicle". */
  detectionTarget?: string[];
  EventTrigger?: { EventTriggerNotificationList?: { id: string; notificationMethod: string }[] };
}

export interface DetectionRegion extends Detection {
  RegionCoordinatesList?: { RegionCoordinates?: PlanePoint[] };
  /** Seconds. */
  timeThreshold?: NumericValue;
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
  /** In seconds. The string "0" if the user has cleared the field. */
  durationTime?: NumericValue;
  frequency?: string;
  brightness?: NumericValue;
}

export interface AudioAlarm {
  alarmTimes?: NumericValue;
  audioID?: NumericValue;
  audioVolume?: NumericValue;
  audioList?: { audioID: NumericValue; audioDescription?: string }[];
}
