import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import type { Detection } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';
import { ChoiceRow, FormRow, RowGroup } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';

interface DetectionRowsProps {
  detection: Detection;
  onChange: (changed: Detection) => void;
}

/** Rows for the detected targets and for the camera's reactions. */
export function DetectionRows({ detection, onChange }: DetectionRowsProps) {
  const targets = detection.detectionTarget ?? [];
  const triggers = detection.EventTrigger?.EventTriggerNotificationList ?? [];

  const toggleTarget = (id: string) => {
    const others = targets.filter((target) => target !== id);
    // At least one target has to stay selected.
    if (!targets.includes(id)) onChange({ detectionTarget: [...targets, id] });
    else if (others.length > 0) onChange({ detectionTarget: others });
  };
  const toggleTrigger = (id: string) => {
    const others = triggers.filter((trigger) => trigger.id !== id);
    onChange({
      EventTrigger: {
        ...detection.EventTrigger,
        EventTriggerNotificationList:
          others.length < triggers.length ? others : [...triggers, { id, notificationMethod: id }],
      },
    });
  };
  return (
    <>
      <Choices
        title={cameraStrings.detectionTarget}
        options={[
          { id: 'human', title: cameraStrings.human },
          { id: 'vehicle', title: cameraStrings.vehicle },
        ]}
        chosen={targets}
        onToggle={toggleTarget}
      />
      <Choices
        title={cameraStrings.trigger}
        options={[
          { id: 'whiteLight', title: cameraStrings.flashingLight },
          { id: 'beep', title: cameraStrings.audioAlarm },
        ]}
        chosen={triggers.map(({ id }) => id)}
        onToggle={toggleTrigger}
      />
    </>
  );
}

interface ChoicesProps {
  title: string;
  options: readonly { id: string; title: string }[];
  chosen: readonly string[];
  onToggle: (id: string) => void;
}

/** Row that lists the selected options and expands to change them. */
function Choices({ title, options, chosen, onToggle }: ChoicesProps) {
  const [isOpen, setIsOpen] = useState(false);
  const titles = chosen.flatMap((id) => options.find((option) => option.id === id)?.title ?? []);
  return (
    <RowGroup>
      <FormRow
        leftTitle={title}
        rightTitle={titles.join(',')}
        rightIconName={isOpen ? 'keyboard_arrow_down' : 'chevron-right'}
        onPress={() => {
          LayoutAnimation.configureNext(CustomLayoutLinear);
          setIsOpen(!isOpen);
        }}
      />
      {isOpen &&
        options.map((option) => (
          <ChoiceRow
            key={option.id}
            isMultiple
            leftTitle={option.title}
            isActive={chosen.includes(option.id)}
            onPress={() => onToggle(option.id)}
          />
        ))}
    </RowGroup>
  );
}
