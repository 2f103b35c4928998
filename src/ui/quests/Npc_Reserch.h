// The search for targets near the player. The quest tracker lists whom it finds, the nearest first; the player's
// options decide whom to look for. It runs when the player presses its button, or automatically again and again.
// Between two searches there is always a pause.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Clickable;
class CoolTimeImage;

class Npc_Reserch : public Component {
public:
    void ClickReserch(bool bAuto); // bAuto: false when the player has pressed the button
    void AutoReserch();            // starts the automatic search anew
    void CancelReserch();
    void SetSearch(); // one of these two, as the settings say

    Ref<CoolTimeImage> _SerchButtonCool;

    Npc_Reserch() : Component(Steps::None) {}

private:
    Routine IEAutoReserch_NoMiss();
    void TargetSortAndMark(List<std::pair<float, Ref<Clickable>>> found);
    void QuestTabChange();
    RunningRoutine _AutoReserch;
};
