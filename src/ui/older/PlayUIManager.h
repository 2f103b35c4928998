// The root of the older windows of the game.
#pragma once

#include "engine/Component.h"

class BadgeManager;
class ConfirmManager;
class DungeonUIContainer;
class MainUIContainer;
class MiniMapContainer;
class QuestUIContainer;
class RelicUIContainer;
class RestoreUIContainer;
class SimpleAlarmManager;
class SinSuQuickUIContainer;
class SinSuUIContainer;
class WorldMpaUIContainer;
struct Sprite;
enum class AtlasType : int32_t;

class PlayUIManager : public Component {
public:
    // Tells when an NPC comes, and which level opens what.
    void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS);
    void LevelScheduleProcess_Start();
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);
    uint64_t GetMapeUID(); // the tablet that is worn; 0 none

    Ref<MainUIContainer> MainUIContainer_;
    Ref<MiniMapContainer> MiniMapContainer_;
    Ref<WorldMpaUIContainer> WorldMpaUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
    Ref<RelicUIContainer> RelicUIContainer_;
    Ref<SinSuUIContainer> SinSuUIContainer_;
    Ref<SinSuQuickUIContainer> SinSuQuickUIContainer_;
    Ref<BadgeManager> BadgeManager_;
    Ref<DungeonUIContainer> DungeonUIContainer_;
    Ref<QuestUIContainer> QuestUIContainer_;
    Ref<ConfirmManager> ConfirmManager_;
    Ref<RestoreUIContainer> RestoreUIContainer_;
};
