/*
 * Brings the dialog into view as it opens, and then calls for the opening sound.
 */
#include "ui/events/UICon_Confirm_ResetCheck.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"

COMPONENT(UICon_Confirm_ResetCheck, DialogWindow, FIELDS(), ACTIONS(Open))
OPTIONAL(UICon_Confirm_ResetCheck, Open)

void UICon_Confirm_ResetCheck::Open() {
    ComeIntoView(Object());
    OpenSound();
}
