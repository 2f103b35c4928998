// Opens the dialogs for accepting quests and for invitations to a party, and the lessons of the tutorial.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"
#include "ui/framework/Delegates.h"

class SceneObject;
enum class PartyUIState : int32_t;

class QuestDialogs {
public:
    void ConfirmWin_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
    // Opens what `state` says, about the player or clan `name`. Invitations and requests to join aren't shown, but
    // answered at once, if the player's settings say how. unique: the clan, or the leader whom the player has asked.
    void ConfirmWin_Party(PartyUIState state, const std::string& name, uint32_t unique);
    void Stop_ConfirmWin_Party(); // cancels an invitation that isn't shown yet
    // --- The tutorial. It leads through the steps of a quest, beginning with the step `order`, and calls the function
    // after the last one
    void TutorialStartCall(int mainquest, int order, Delegate_ConfirmReceive_TutorialQuest dele = nullptr);
    Routine TutorialStart(int mainquest, int order, Delegate_ConfirmReceive_TutorialQuest dele = nullptr);
    Routine LoadTutorial(); // only loads the window

    RunningRoutine Co_ConfirmWin_Party;
    Ref<SceneObject> _Tutorial_Blur;
};
