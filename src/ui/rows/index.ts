export { ChoiceRow } from './ChoiceRow';
export { FormRow } from './FormRow';
export { Row } from './Row';
export { RowInput } from './RowInput';
export { RowInput2 } from './RowInput2';
export { RowLabel } from './RowLabel';
export { RowSwitch } from './RowSwitch';
export { SmartSwipeRow } from './SmartSwipeRow';
