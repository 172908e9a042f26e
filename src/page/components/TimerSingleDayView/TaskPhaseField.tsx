import { getStringFromNumber } from '@/common/components/Schedule/form/numberTexts';
import type { PhaseOption } from '@/common/selectors/phases/phaseOptions';
import { legacyColors } from '@/libs/theme/legacyColors';
import { DropdownSelect } from '@/ui/deprecated/DropdownSelect';
import { PhaseColor } from './TaskModalForm.styles';

interface TaskPhaseFieldProps {
  options: readonly PhaseOption[];
  /** 0 for none. */
  value: number;
  projectColor?: string | null;
  onChange: (phaseId: number) => void;
}

export const TaskPhaseField = ({ options, value, projectColor, onChange }: TaskPhaseFieldProps) => {
  const chosen = options.find(({ phase_id }) => phase_id === value);
  const color = chosen?.color || projectColor;
  return (
    <DropdownSelect
      appearance="text"
      style={{ marginTop: 6, marginLeft: -3 }}
      buttonStyle={{ height: 28 }}
      value={getStringFromNumber(value)}
      options={options.map(({ phase_id, phase_name }) => ({ value: phase_id, label: phase_name }))}
      onChange={(option) => onChange(option.value)}
      tickSelectedOption
      tickRight
      showDownIconWhenNoValue
      showChildrenAsSelectedLabel
      withIconLeft
      truncateAt={220}
    >
      <PhaseColor color={color ? `#${color}` : legacyColors.grey} />
      {chosen?.phase_name ?? 'No phase'}
    </DropdownSelect>
  );
};
