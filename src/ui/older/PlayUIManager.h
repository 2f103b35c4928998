// The root of the older windows of the game.
#pragma once

#include "engine/Component.h"

class BadgeManager;
class ConfirmManager;
class MainUIContainer;
class RelicUIContainer;
class RestoreUIContainer;
class SimpleAlarmManager;
class SinSuQuickUIContainer;
class SinSuUIContainer;
struct Sprite;
enum class AtlasType : int32_t;

class PlayUIManager : public Component {
public:
    // Tells when an NPC comes, and which level opens what.
    void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS);
    void LevelScheduleProcess_Start();
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);

    Ref<MainUIContainer> MainUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
    Ref<RelicUIContainer> RelicUIContainer_;
    Ref<SinSuUIContainer> SinSuUIContainer_;
    Ref<SinSuQuickUIContainer> SinSuQuickUIContainer_;
    Ref<BadgeManager> BadgeManager_;
    Ref<ConfirmManager> ConfirmManager_;
    Ref<RestoreUIContainer> RestoreUIContainer_;
};
