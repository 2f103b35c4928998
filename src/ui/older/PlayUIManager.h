// The root of the older windows of the game.
#pragma once

#include "engine/Component.h"

class BadgeManager;
class MainUIContainer;
class RelicUIContainer;
class SimpleAlarmManager;
class SinSuQuickUIContainer;
class SinSuUIContainer;

class PlayUIManager : public Component {
public:
    // Tells when an NPC comes, and which level opens what.
    void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS);
    void LevelScheduleProcess_Start();

    Ref<MainUIContainer> MainUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
    Ref<RelicUIContainer> RelicUIContainer_;
    Ref<SinSuUIContainer> SinSuUIContainer_;
    Ref<SinSuQuickUIContainer> SinSuQuickUIContainer_;
    Ref<BadgeManager> BadgeManager_;
};
