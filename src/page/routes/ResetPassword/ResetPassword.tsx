import { useState } from 'react';
import { useNavigate } from 'react-router';
import { ResetConfirmation } from './ResetConfirmation';
import { ResetForm } from './ResetForm';

/** Has the user sent instructions for a new password; the reset itself happens elsewhere. */
export const ResetPassword = () => {
  const [wasSent, setWasSent] = useState(false);
  const navigate = useNavigate();
  const goBack = () => navigate(-1);

  return wasSent ? (
    <ResetConfirmation onBack={goBack} />
  ) : (
    <ResetForm onSent={() => setWasSent(true)} onBack={goBack} />
  );
};
