export { CustomColumns } from './CustomColumns';
export { CustomForm } from './CustomForm';
export { areColumnsSaving, ClearSell, GetCell, SetCell } from './columnRequests';
