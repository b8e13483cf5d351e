/*
 * Shows one switch for each security class in the hub's report and hands over the chosen names
 * when the user continues. Meanwhile a timer runs that cancels on the user's behalf, and
 * unmounting the dialog stops it.
 */
import { useEffect, useRef, useState } from 'react';
import type { JoinStatus } from '@/store/actions/statusActions';
import { deviceStrings } from '@/strings';
import { RowSwitch } from '@/ui';
import { JoinDialog } from './JoinDialog';

interface SelectSecurityLevelDialogProps {
  report: JoinStatus;
  onSelectSecurityLevel: (classes: string[]) => void;
  /** Called when the user cancels or doesn't decide in time. */
  onCancelSelectLevel: () => void;
}

const DEFAULT_TIMEOUT_MS = 20_000;

/** Lets the user choose which of the offered security classes a joining device gets. */
export function SelectSecurityLevelDialog({
  report: { value },
  onSelectSecurityLevel,
  onCancelSelectLevel,
}: SelectSecurityLevelDialogProps) {
  const offered = value?.securitySupport ?? [];
  // Only the first offered class starts switched on, and an empty offer gives an empty choice. The
  // initial value counts at mount only, so a later report doesn't reset the choice.
  const [chosen, setChosen] = useState(offered.slice(0, 1));

  // Holds the callback of the first render, so that the effect doesn't depend on it and a new
  // function from the parent doesn't restart the timer.
  const cancel = useRef(onCancelSelectLevel);
  // `||` also replaces a duration of 0, which would otherwise cancel at once.
  const timeoutMs = value?.duration || DEFAULT_TIMEOUT_MS;
  useEffect(() => {
    const timer = setTimeout(() => cancel.current(), timeoutMs);
    return () => clearTimeout(timer);
  }, [timeoutMs]);

  return (
    <JoinDialog
      heading={deviceStrings.infomationSecurity}
      text={deviceStrings.warningSelectLevelSecurity}
      doneText={deviceStrings.continue}
      onDone={() => onSelectSecurityLevel(chosen)}
      onCancel={onCancelSelectLevel}
    >
      {offered.map((name) => (
        <RowSwitch
          key={name}
          backgroundColor="transparent"
          leftTitle={name}
          isCheck={chosen.includes(name)}
          onChange={({ checked }) => {
            // Removing the name first rules out duplicates. A class that is switched on goes to
            // the end, so the list follows the order of switching, not that of the offer.
            const others = chosen.filter((other) => other !== name);
            setChosen(checked ? [...others, name] : others);
          }}
        />
      ))}
    </JoinDialog>
  );
}
