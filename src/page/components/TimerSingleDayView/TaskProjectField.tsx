import { type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import VirtualSelect, { type SelectInstance } from '@/ui/deprecated/VirtualSelect';
import type { useProjectsOptions } from '../../store/hooks';
import { ProjectColor, ProjectFieldWrapper } from './TaskModalForm.styles';

export type TaskProjectFieldHandle = Pick<SelectInstance, 'settle'> & { focus: () => void };

interface TaskProjectFieldProps {
  ref?: Ref<TaskProjectFieldHandle>;
  projectsOptions: ReturnType<typeof useProjectsOptions>;
  value: number;
  error?: string;
  /** 0 for none. `isSettled`: typed, and not chosen. */
  onChange: (projectId: number, isSettled?: boolean) => void;
  /** A truthy result keeps the list closed. */
  onFocus: () => boolean;
}

export const TaskProjectField = ({
  ref,
  projectsOptions,
  value,
  error,
  onChange,
  onFocus,
}: TaskProjectFieldProps) => {
  const groupedOptions = useMemo(
    () =>
      projectsOptions.map(({ name, options }) => ({
        name,
        options: options.map((option) => ({
          ...option,
          icon: <ProjectColor color={`#${option.color}`} />,
        })),
      })),
    [projectsOptions],
  );

  const wrapper = useRef<HTMLDivElement>(null);
  const select = useRef<SelectInstance>(null);
  useImperativeHandle(ref, () => ({
    focus: () => {
      const input = select.current?.inputRef.current;
      // The sheet may still be rising; scrolled to the field, it would jump.
      input?.focus({ preventScroll: true });
      // What is typed now looks for another project.
      input?.select();
    },
    settle: () => select.current?.settle(),
  }));

  return (
    <ProjectFieldWrapper ref={wrapper}>
      <VirtualSelect
        label="Project"
        placeholder=""
        value={value}
        errors={error ? [error] : undefined}
        groupedOptions={groupedOptions}
        creatable={false}
        hideClearIcon
        hideDropdownIcon
        hideSelectedIcon
        clearInputOnDropdownOpen={false}
        settlesText
        ellipsis
        visibleItems={6}
        containerRef={wrapper}
        vsRef={(instance) => {
          select.current = instance;
        }}
        onFocus={onFocus}
        onChange={(option, isSettled) => onChange(option ? Number(option.value) : 0, isSettled)}
      />
    </ProjectFieldWrapper>
  );
};
