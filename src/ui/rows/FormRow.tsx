import { Row, type RowProps } from './Row';

interface FormRowProps extends RowProps {
  /** What the row shows can't be changed here: it stays readable and leads nowhere. */
  isLocked?: boolean;
}

/** A row of an editor that leads on, with the present value at its right. */
export const FormRow = ({ isLocked = false, ...row }: FormRowProps) => (
  <Row rightIconName="chevron-right" disable={isLocked} disableOpacity={1} {...row} />
);
