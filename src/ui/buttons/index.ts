export { Button } from './Button';
export { ButtonIcon } from './ButtonIcon';
export { ButtonLabel } from './ButtonLabel';
export { ButtonLabelBorder } from './ButtonLabelBorder';
export { ButtonOverlay } from './ButtonOverlay';
export { IrRoundButton } from './IrRoundButton';
