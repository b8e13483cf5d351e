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
  /** Shown if the list is empty. */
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
  // Former members are listed, too, so that the user can remove them.
  const [firstChosen] = useState(chosen);
  const listed = [...new Set([...addresses, ...firstChosen])];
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
      {isExpanded && listed.length === 0 && <Row leftTitle={emptyText} />}
      {isExpanded &&
        listed.map((address) => {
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
