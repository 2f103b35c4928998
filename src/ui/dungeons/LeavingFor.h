// Leaving a place, such as a dungeon, a battle, a training centre or an event, and the question before it.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/QuestionTexts.h"

// How a place is left.
struct LeavingWay {
    QuestionTexts Question;
    Callback<void()> Leave; // asks the server to lead the player out, which it may refuse
    std::string Again;      // a second question; can be empty
};

class LeavingFor {
public:
    // Only asks whether to leave the present place.
    static void AskWhether(const QuestionTexts& texts, Delegate_ConfirmReceive_Type1 answer);
    static void Ask(const LeavingWay& way); // asks, and leaves after a yes
};
