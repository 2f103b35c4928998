// The red dots of the older menu. What the newer windows mark too, such as new items, is kept by BadgeManager_New.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

enum class QuestType : int32_t;

class BadgeManager : public Component {
public:
    void StartSet();   // once, when the menu is first opened; then it looks every ten seconds
    void CheckItems(); // whether the bag has new things, and whether something is lost

    // --- There is news
    void GetEightStone(int idx); // a new stone
    void GetSinSu(int id);       // a beast that the player never had
    void GetRelicTribute(int idx);
    void CheckEventAccessTime();    // a reward for playing long enough
    void CheckExchangeExpiration(); // an own sale is over
    void CheckQuest(QuestType type);
    void CheckMail(int mail, int notReadNoteCnt);

    // --- It was seen
    void AttendCheck();
    void DungeonUIOpen();
    void KillingBookOpen();
    void CheckExchangeBadge(); // unless another sale is over
    void EightStoneUIOff();
    void EventBadgeAllOff();
    void SinSuUIOff();
    void RelicUIOff();

    List<int> List_EightStoneBadgeIndex;                               // stones that are new
    List<int> list_Badge_EightStoneRedrawID, list_Badge_SinSuRedrawID; // what can be drawn again
    List<int> list_Badge_SinSuID, list_Badge_SinSuCollectionID;        // beasts and collections that are new
    List<int> list_Badge_RelicTributeID;                               // offerings that are new
    Ref<SceneObject> Image_Badge_Menu_Icon;
    List<Ref<SceneObject>> Image_Badge_InnerMenu_Icon; // by entry; some have none
    Ref<SceneObject> Image_Badge_Inven_Icon, Image_Badge_Restore_Icon;

    BadgeManager() : Component(Steps::None) {}

private:
    void Mark(int entry, bool on);
    void CheckMenuIcon();
    void Every10SecondsBadgeCheck();
};
Ref<BadgeManager> OlderBadges(); // none outside of play
