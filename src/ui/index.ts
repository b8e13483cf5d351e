export { Button, ButtonIcon, ButtonLabel, ButtonLabelBorder, ButtonOverlay } from './buttons';
export { Checkbox } from './Checkbox';
export { Alert } from './dialog/Alert';
export { Input, InputPassword, InputPhoneCode } from './inputs';
export { KeyBoardScroll } from './keyboard/KeyBoardScroll';
export { Loading } from './Loading';
export { Row, RowInput, RowInput2, RowLabel, RowSwitch } from './rows';
