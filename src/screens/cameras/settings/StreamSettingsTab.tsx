/*
 * Edits the video settings of a camera inside a tab. Until the first change the tab shows the
 * channel from its props; that change puts an edited copy into the state, which is shown and saved
 * from then on. The rows share one sheet from `useChoiceSheet`, and each chosen option is applied
 * to the latest copy.
 */
import { useState } from 'react';
import type { StreamingChannel, VideoStream } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { SaveButton, SettingsTab } from './SettingsPage';
import {
  bitrateTypeOptions,
  codecOptions,
  frameRateOptions,
  getBitrate,
  getOptionTitle,
  maxBitrateOptions,
  qualityOptions,
  resolutionOptions,
  withBitrate,
} from './streamOptions';

interface StreamSettingsTabProps {
  /** Read by the `TabView` around the page. */
  tabLabel: string;
  /**
   * Undefined if no channel is stored. The tab then shows its empty message.
   */
  stored?: StreamingChannel;
  onSave: (channel: StreamingChannel) => void;
}

/** Settings of the camera's video. Reports from the hub don't overwrite the user's unsaved changes. */
export function StreamSettingsTab({ tabLabel, stored, onSave }: StreamSettingsTabProps) {
  // Undefined means that nothing was edited, so new values of `stored` still show. Saving doesn't
  // reset it.
  const [editedChannel, setEditedChannel] = useState<StreamingChannel>();
  const channel = editedChannel ?? stored;
  const { choose, sheet } = useChoiceSheet();
  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!channel) return <SettingsTab tabLabel={tabLabel} />;

  const video = channel.Video ?? {};
  // The default parameter applies while the state is undefined, so the first change starts from
  // the stored channel and later ones from the edited copy. Only `Video` is replaced; the
  // channel's other fields are kept and sent along.
  const change = (edit: (latest: VideoStream) => VideoStream) =>
    setEditedChannel((latest = channel) => ({ ...latest, Video: edit(latest.Video ?? {}) }));
  /** Returns a press handler that offers the options in a sheet and applies the chosen one. */
  const createChoiceHandler =
    <Option extends { title: string }>(
      options: readonly Option[],
      edit: (latest: VideoStream, option: Option) => VideoStream,
    ) =>
    () =>
      choose(
        options.map((option) => ({
          title: option.title,
          // Runs when the option is pressed, which can be some renders after the sheet opened, so
          // `edit` builds on the edited copy of that moment if there is one.
          onPress: () => change((latest) => edit(latest, option)),
        })),
      );

  // The type decides which field holds the bitrate, so changing it moves the rate. For "vbr" with
  // a `vbrUpperCap` of 2048, choosing "cbr" drops that field and sets `constantBitRate` to 2048.
  const { videoResolutionWidth, videoResolutionHeight, videoQualityControlType } = video;
  // Otherwise the quality row is dimmed, disabled and without a value. `fixedQuality` stays in the
  // stream, so it shows again after a switch back to "vbr".
  const isVariable = videoQualityControlType === 'vbr';
  return (
    <SettingsTab tabLabel={tabLabel}>
      <RowGroup>
        <FormRow
          leftTitle={cameraStrings.resolution}
          rightTitle={videoResolutionWidth && `${videoResolutionWidth}x${videoResolutionHeight}`}
          onPress={createChoiceHandler(resolutionOptions, (latest, { width, height }) => ({
            ...latest,
            videoResolutionWidth: width,
            videoResolutionHeight: height,
          }))}
        />
        <FormRow
          leftTitle={cameraStrings.videoQuality}
          rightTitle={
            isVariable
              ? qualityOptions().find(({ value }) => String(value) === String(video.fixedQuality))?.title
              : undefined
          }
          disable={!isVariable}
          disableOpacity={0.4}
          onPress={createChoiceHandler(qualityOptions(), (latest, { value }) => ({
            ...latest,
            fixedQuality: value,
          }))}
        />
        <FormRow
          leftTitle={cameraStrings.frameRate}
          rightTitle={getOptionTitle(frameRateOptions, video.maxFrameRate, 'fps')}
          onPress={createChoiceHandler(frameRateOptions, (latest, { value }) => ({
            ...latest,
            maxFrameRate: value,
          }))}
        />
        <FormRow
          leftTitle={cameraStrings.bitrateType}
          rightTitle={getOptionTitle(bitrateTypeOptions(), videoQualityControlType)}
          onPress={createChoiceHandler(bitrateTypeOptions(), (latest, { value }) =>
            withBitrate(latest, value, getBitrate(latest)),
          )}
        />
        <FormRow
          leftTitle={cameraStrings.maxBitrate}
          rightTitle={getOptionTitle(maxBitrateOptions, getBitrate(video), ' Kbps')}
          onPress={createChoiceHandler(maxBitrateOptions, (latest, { value }) =>
            withBitrate(latest, latest.videoQualityControlType, value),
          )}
        />
        <FormRow
          leftTitle={cameraStrings.videoEncodeing}
          rightTitle={getOptionTitle(codecOptions, video.videoCodecType)}
          onPress={createChoiceHandler(codecOptions, (latest, { value }) => ({
            ...latest,
            videoCodecType: value,
          }))}
        />
      </RowGroup>
      <SaveButton onPress={() => onSave(channel)} />
      {sheet}
    </SettingsTab>
  );
}
