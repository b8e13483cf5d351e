import { Row, type RowProps } from './Row';

interface FormRowProps extends RowProps {
  /** Whether the value can't be changed here. The row then ignores presses, but isn't dimmed. */
  isLocked?: boolean;
}

/** A row of an editor. It shows a value and opens the screen that changes it. */
export const FormRow = ({ isLocked = false, ...row }: FormRowProps) => (
  <Row rightIconName="chevron-right" disable={isLocked} disableOpacity={1} {...row} />
);
