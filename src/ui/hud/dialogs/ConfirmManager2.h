// The second dialog of the older windows, for questions with more to look at. Its object is shown first.
#pragma once

#include "engine/Component.h"
#include "ui/framework/Delegates.h"

class ConfirmManager2 : public Component {
public:
    void SetConfirm_QuestAccept(int qidx, Delegate_ConfirmReceive dele);
};
