// Leaving a place, such as a dungeon, a battle, a training centre or an event: the question before it, and the place to
// which the player goes on once he is out.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/QuestionTexts.h"

// How a place is left.
struct LeavingWay {
    QuestionTexts Question;
    Callback<void()> Leave; // asks the server to lead the player out, which it may refuse
    std::string Again;      // a second question; can be empty
    bool IsAnswered = true; // false if the server's answer comes too late to wait for it
};

class LeavingFor {
public:
    // Only asks whether to leave the present place. What all these questions say or look like belongs here.
    static void AskWhether(const QuestionTexts& texts, Delegate_ConfirmReceive_Type1 answer);

    // Asks, and leaves after a yes. then: leads the player on once he is out; forgotten if he stays.
    static void Ask(const LeavingWay& way, std::function<void()> then = nullptr);
    // The same for a player who wants to go to another place while he is in a dungeon; false if he is in none.
    static bool Asks(std::function<void()> then);
};
