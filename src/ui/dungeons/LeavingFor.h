// For a player who wants to go to another place while he is in a dungeon: asks him to leave it, and leads him to the
// other place once he is out. AskWhether is the question before leaving any place.
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/QuestionTexts.h"

#include <functional>

class LeavingFor {
public:
    // Asks whether to leave the present place: a dungeon, a battle, a training centre, an event. Without a place to go
    // to; what all these questions say or look like belongs here.
    static void AskWhether(const QuestionTexts& texts, Delegate_ConfirmReceive_Type1 answer);

    static bool Asks(std::function<void()> then);        // then: leads him on; false when he is in no dungeon
    static void Leave(const std::function<void()>& ask); // ask: sends the request to the server, which may refuse it
    static void Stays(); // forgets the other place, as he stays or leaves for another reason
};
