export { Input } from './Input';
export { InputPassword } from './InputPassword';
export { InputPhoneCode } from './InputPhoneCode';
export { SearchInput } from './SearchInput';
