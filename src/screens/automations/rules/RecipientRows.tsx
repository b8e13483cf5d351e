import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { ChoiceRow, Row, RowGroup } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';

interface RecipientRowsProps {
  title: string;
  /** The addresses of the home's members. */
  addresses: string[];
  /** May contain addresses of former members. */
  chosen: string[];
  isLocked: boolean;
  /** Shown instead of the list if there are no addresses. */
  emptyText: string;
  onChange: (chosen: string[]) => void;
}

const palette = common();

/** A kind of notification, such as email, with a collapsible list of its recipients. */
export function RecipientRows({
  title,
  addresses,
  chosen,
  isLocked,
  emptyText,
  onChange,
}: RecipientRowsProps) {
  const [isExpanded, setIsExpanded] = useState(chosen.length > 0);
  const toggleExpanded = () => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setIsExpanded(!isExpanded);
  };
  return (
    <RowGroup>
      <Row
        leftTitle={title}
        rightIconName={isExpanded ? 'keyboard_arrow_down' : 'chevron-right'}
        isActive={chosen.length > 0}
        onPress={toggleExpanded}
      />
      {isExpanded && addresses.length === 0 && <Row leftTitle={emptyText} />}
      {isExpanded &&
        addresses.map((address) => {
          const isChosen = chosen.includes(address);
          return (
            <ChoiceRow
              key={address}
              isMultiple
              leftTitle={address}
              isActive={isChosen}
              backgroundColorActive={palette.CARD_BACKGROUND_COLOR}
              colorTextActive={palette.COLOR_TEXT_NORMAL}
              rightIconName={isChosen ? 'check' : undefined}
              rightIconColor={palette.BACKGROUND_COLOR_BUTTON_ACTIVE}
              disable={isLocked}
              onPress={() =>
                onChange(isChosen ? chosen.filter((other) => other !== address) : [...chosen, address])
              }
            />
          );
        })}
    </RowGroup>
  );
}
