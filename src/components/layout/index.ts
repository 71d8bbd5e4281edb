export { CustomColumns } from './CustomColumns';
export { CustomForm } from './CustomForm';
export { ClearSell, GetCell, SetCell } from './columnRequests';
