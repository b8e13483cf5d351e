import { Row, type RowProps } from './Row';

interface ChoiceRowProps extends RowProps {
  /** More than one of the rows may be chosen. */
  isMultiple?: boolean;
}

/** One of the rows of a list to choose from. */
export const ChoiceRow = ({ isMultiple = false, ...row }: ChoiceRowProps) => (
  <Row role={isMultiple ? 'checkbox' : 'radio'} {...row} />
);
