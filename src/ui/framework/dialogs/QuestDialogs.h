// Accepting quests, invitations to a party, and the lessons of the tutorial.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"
#include "ui/framework/Delegates.h"

class SceneObject;
enum class PartyUIState : int32_t;

class QuestDialogs {
public:
    void ConfirmWin_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
    void ConfirmWin_Party(PartyUIState state, const std::string& name, uint32_t unique);
    void Stop_ConfirmWin_Party(); // takes an invitation back that isn't shown yet
    // Begins a lesson of the tutorial as soon as its window is there.
    void TutorialStartCall(Delegate_ConfirmReceive_TutorialQuest dele, int mainquest, int order, int type);
    Routine TutorialStart(Delegate_ConfirmReceive_TutorialQuest dele, int mainquest, int order, int type);

    RunningRoutine Co_ConfirmWin_Party;
    Ref<SceneObject> _Tutorial_Blur;
};
