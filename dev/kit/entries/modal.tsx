import { type ReactNode, useState } from 'react';
import { Button } from '@/ui/deprecated/Button/Button';
import { Input } from '@/ui/deprecated/Input';
import { Modal, ModalContentPlaceholder } from '@/ui/deprecated/Modal';
import { StyledModalDialog } from '@/ui/deprecated/Modal/dialogStyles';
import type { ModalProps } from '@/ui/deprecated/Modal/Modal';
import { type ConfirmOperations, withConfirm } from '@/ui/deprecated/Modal/withConfirm';
import ProgressModal from '@/ui/deprecated/ProgressBar/ProgressModal';
import { Popover } from '@/ui/deprecated/Tooltip/Popover';
import type { Entry } from '../Entry';
import { Openable } from '../Openable';

/** The dialog's box alone, where it can be seen beside others. */
const Box = ({ width = 420, children }: { width?: number; children: ReactNode }) => (
  <StyledModalDialog
    style={{ width, margin: 16 }}
    $fitContent
    $width={width}
    $marginTop={0}
    $noAnimation
    $hasBackground
  >
    {children}
  </StyledModalDialog>
);

const Actions = ({ onClose }: { onClose?: () => void }) => (
  <Modal.Actions>
    <Button size="small" appearance="danger" onClick={onClose}>
      Delete
    </Button>
    <Button size="small" appearance="secondary" onClick={onClose}>
      Cancel
    </Button>
  </Modal.Actions>
);

type OpenerProps = ModalProps & { label: string };

const Opener = ({ label, children, ...props }: OpenerProps) => (
  <Openable label={label}>
    {(close) => (
      <Modal isOpen onClose={close} {...props}>
        <Modal.Header>
          <Modal.Title>{label}</Modal.Title>
        </Modal.Header>
        <Modal.Body>{children}</Modal.Body>
        <Actions onClose={close} />
      </Modal>
    )}
  </Openable>
);

const Asker = withConfirm(({ confirm }: ConfirmOperations) => {
  const [answer, setAnswer] = useState('');
  const ask = () =>
    confirm({
      title: 'Delete time entry?',
      onConfirm: () => setAnswer('deleted'),
      onCancel: () => setAnswer('kept'),
    });
  return (
    <>
      <Button appearance="secondary" onClick={ask}>
        Ask
      </Button>
      <Input
        ariaLabel="Ask by Enter"
        placeholder="Enter asks too"
        onKeyDown={(event) => event.key === 'Enter' && ask()}
      />
      <output>{answer}</output>
    </>
  );
});

/** The same key opens a dialog here and submits there. */
const EnterField = () => {
  const [isOpen, setIsOpen] = useState(false);
  const [count, setCount] = useState(0);
  return (
    <>
      <Input
        ariaLabel="Task"
        placeholder="Task, then Enter"
        onKeyDown={(event) => event.key === 'Enter' && setIsOpen(true)}
      />
      <output>{count > 0 && `added ${count}`}</output>
      <Modal
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        onEnter={() => {
          setIsOpen(false);
          setCount(count + 1);
        }}
      >
        <Modal.Body>Enter adds it, Escape doesn’t.</Modal.Body>
        <Actions onClose={() => setIsOpen(false)} />
      </Modal>
    </>
  );
};

/** A menu asks, and the answer asks again: each goes when the next comes. */
const Steps = () => {
  const [step, setStep] = useState(0);
  const goOn = () => setStep((step + 1) % 4);
  return (
    <>
      <Popover
        open={step === 1}
        onOpenChange={(isOpen) => setStep((last) => (last > 1 ? last : Number(isOpen)))}
        content={
          <button type="button" onClick={goOn}>
            Archive
          </button>
        }
      >
        <Button appearance="secondary">More</Button>
      </Popover>
      {step > 1 && (
        <Modal key={step} isOpen width={288} onClose={() => setStep(0)}>
          <Modal.Body>{step === 2 ? 'Its tasks too?' : 'For everybody?'}</Modal.Body>
          <Modal.Actions>
            <Button onClick={goOn}>Yes</Button>
          </Modal.Actions>
        </Modal>
      )}
    </>
  );
};

const ProgressOpener = () => {
  const [progress, setProgress] = useState(0);
  const start = () => {
    setProgress(10);
    setTimeout(() => setProgress(100), 1500);
    setTimeout(() => setProgress(0), 2000);
  };
  return (
    <>
      <Button appearance="secondary" onClick={start}>
        Save photo
      </Button>
      {progress > 0 && <ProgressModal title="Update profile photo" progress={progress} />}
    </>
  );
};

export default {
  title: 'Modal',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'title, body, actions': (
      <Box width={288}>
        <Modal.Header>
          <Modal.Title style={{ fontSize: 18, fontWeight: 600, lineHeight: '24px' }}>
            Delete time entry?
          </Modal.Title>
        </Modal.Header>
        <Modal.Body style={{ fontSize: 14 }}>
          This will remove the entry from your logged time.
        </Modal.Body>
        <Actions />
      </Box>
    ),
    'close icon, grey section': (
      <Box>
        <Modal.Header withCloseIcon style={{ paddingRight: 24 }}>
          <Modal.Title>Log time</Modal.Title>
        </Modal.Header>
        <Modal.Body>
          <Modal.TopGreySection>Page templates, 01:15pm to 02:03pm</Modal.TopGreySection>
          <p>The first paragraph of the text.</p>
          <p>The second one.</p>
          <Actions />
        </Modal.Body>
      </Box>
    ),
    loading: (
      <Box>
        <Modal.Header>
          <Modal.Title>Projects</Modal.Title>
        </Modal.Header>
        <Modal.Body isLoading />
      </Box>
    ),
    'empty list, placeholder': (
      <Box>
        <Modal.EmptyMessage>No projects yet</Modal.EmptyMessage>
        <ModalContentPlaceholder isCentered>Choose a project first</ModalContentPlaceholder>
      </Box>
    ),
    'in use': (
      <>
        <Opener label="Notes">
          <textarea aria-label="Text" />
        </Opener>
        <Opener label="Centred" center width={288} focusFirstEl>
          <Input ariaLabel="Name" />
          <Opener label="Another">On top of it.</Opener>
        </Opener>
        <Asker />
        <Steps />
        <ProgressOpener />
        <EnterField />
      </>
    ),
  },
} satisfies Entry;
