import { Row, type RowProps } from './Row';

interface ChoiceRowProps extends RowProps {
  /** Whether several rows of the list can be chosen. */
  isMultiple?: boolean;
}

/** A row that is one of several choices: a radio button or a check box. */
export const ChoiceRow = ({ isMultiple = false, ...row }: ChoiceRowProps) => (
  <Row role={isMultiple ? 'checkbox' : 'radio'} {...row} />
);
