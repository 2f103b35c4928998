// The red dots of the older windows: what the game's state tells, and what only these windows know. OlderBadge shows
// them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "ui/older/OlderBadge.h"

enum class QuestType : int32_t;

class BadgeManager : public Component {
public:
    bool IsLit(OlderDot dot, int place = 0) const;
    void Light(OlderDot dot, bool on, int place = 0);
    static Handlers<> Changed; // a dot came or went
    void Look();               // at the game's state, as after all news that the newer dots follow

    void StartSet();                    // once in the field
    void StartServerSet(uint32_t bits); // what has come while the player was away

    // --- There is news
    void GetEightStone(int idx);      // a new stone
    void GetSinSu(int id);            // a beast that the player never had
    void GetSinSuCollection(int idx); // a collection of beasts; only its tab tells, no dot outside of the window
    void GetRelic(int idx);           // it could be opened
    void GetRelicTribute(int idx);
    void SetDogamBadge();        // the item book or a collection can take something
    void CheckEventAccessTime(); // a reward for playing long enough
    void CheckQuest(QuestType type);
    void CheckCashShopBadge(); // by its tabs and its locker

    // --- It was seen
    void AttendCheck() { Light(OlderDot::Attendance, false); }
    void NoticeUIOpen() { Light(OlderDot::Notices, false); }
    void DungeonUIOpen() { Light(OlderDot::Dungeons, false); }
    void KillingBookOpen();
    void EventBadgeAllOff() { Light(OlderDot::Events, false); }
    void CheckExchangeBadge(); // unless another sale is over
    void EightStoneUIOff();
    void SinSuUIOff();
    void RelicUIOff();
    void ClickCashShopTab(int tab); // from 1

    List<int> List_EightStoneBadgeIndex;                               // stones that are new
    List<int> list_Badge_EightStoneRedrawID, list_Badge_SinSuRedrawID; // what can be drawn again
    List<int> list_Badge_SinSuID, list_Badge_SinSuCollectionID;        // beasts and collections that are new
    List<int> list_Badge_RelicID, list_Badge_RelicTributeID;           // relics to open, and offerings that are new

    BadgeManager() : Component(Steps::None) {}

private:
    bool IsAnySaleOver() const;
    void Every10SecondsBadgeCheck();
    void CheckRelics();

    std::set<std::pair<OlderDot, int>> lit;
    std::set<int> toldRelics;
    bool isStarted = false;
};
Ref<BadgeManager> OlderBadges(); // none outside of play
