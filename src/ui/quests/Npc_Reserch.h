// The search for targets near the player. It lists whom the player's options admit, the nearest first, in the quest
// tracker; by itself again and again when the player wants that. Both ways share the time between two searches.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Clickable;
class CoolTimeImage;

class Npc_Reserch : public Component {
public:
    void ClickReserch(bool bAuto); // by the player, or by itself
    void AutoReserch();            // begins anew
    void CancelReserch();
    void SetSearch(); // takes over the stored options

    Ref<CoolTimeImage> _SerchButtonCool;

    Npc_Reserch() : Component(Steps::None) {}

private:
    Routine IEAutoReserch_NoMiss();
    void TargetSortAndMark(List<std::pair<float, Ref<Clickable>>> found);
    void QuestTabChange();
    RunningRoutine _AutoReserch;
};
