// The red dots of the older windows.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

enum class QuestType : int32_t;

class BadgeManager : public Component {
public:
    void GetRelicTribute(int idx); // a new offering
    void CheckMail(int mail, int notReadNoteCnt);
    void CheckQuest(QuestType type);
    void AttendCheck();          // the player has attended
    void DungeonUIOpen();        // the dungeons were seen
    void KillingBookOpen();      // the fights were seen
    void CheckExchangeBadge();   // an own sale is over or sold
    void GetEightStone(int idx); // a new stone
    void EightStoneUIOff();      // the stones were seen
    void EventBadgeAllOff();     // the events were seen
    void GetSinSu(int id);       // a beast that the player never had
    void SinSuUIOff();           // the beasts were seen

    List<uint64_t> List_InvenBadgeUnique;                              // items that are new
    List<int> List_EightStoneBadgeIndex;                               // stones that are new
    List<int> list_Badge_EightStoneRedrawID, list_Badge_SinSuRedrawID; // what can be drawn again
    List<int> list_Badge_SinSuID, list_Badge_SinSuCollectionID;        // beasts and collections that are new
    Ref<SceneObject> Image_Badge_Menu_Icon;
    List<Ref<SceneObject>> Image_Badge_InnerMenu_Icon;
    Ref<SceneObject> Image_Badge_Restore_Icon, Image_Badge_RestoreItemTab_Icon;
    Ref<SceneObject> Image_Badge_SkillPointText, Image_Badge_StatTab, Image_Badge_StatText; // points are left
};
Ref<BadgeManager> OlderBadges(); // none outside of play
