// Decides which red dots of the older windows are lit. Some follow from the game's state, others only these windows
// know. OlderBadge shows the dots.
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
    static Handlers<> Changed; // called when a dot was lit or put out
    void Look();               // sets the dots that follow from the game's state

    void StartSet(); // lights the dots with which a character begins, unless that was done already
    // The same, and adds what has happened while he was away. bits: MissedNews
    void StartServerSet(uint32_t bits);

    // --- There is something new
    // A stone or a beast was made that the player can still draw again before he keeps it. dot: Stones or Beasts
    void WaitsForChoice(OlderDot dot, int id);
    void GetEightStone(int idx);      // the player has got a new stone
    void GetSinSu(int id);            // the player has got a beast for the first time
    void GetSinSuCollection(int idx); // a collection is complete: a notice tells it, so the menu has no dot
    void GetRelic(int idx);           // a relic can be restored
    void GetRelicTribute(int idx);
    void CheckTributes();            // the offerings that the player has aren't the same any more
    void SetDogamBadge();            // the item book or a collection needs an item that the player has
    void CheckEventAccessTime();     // a reward for playing long enough is ready
    void CheckQuest(QuestType type); // a quest's reward waits. type: the main tab whose inner tabs are shown
    void CheckCashShopBadge();       // lit if one of the shop's tabs or its locker has a dot
    void CheckPoints();              // the player has spent points, spread them over his stats, or taken them back

    // --- The player has seen it
    void AttendCheck() { Light(OlderDot::Attendance, false); }
    void NoticeUIOpen() { Light(OlderDot::Notices, false); }
    void DungeonUIOpen() { Light(OlderDot::Dungeons, false); }
    void KillingBookOpen();
    void EventBadgeAllOff() { Light(OlderDot::Events, false); }
    void CheckExchangeBadge();      // puts out the dot, unless another sale is over
    void ClickCashShopTab(int tab); // tab: an OlderShopTab
    void ChoicesSeen(OlderDot dot); // those of WaitsForChoice; the menu's dot goes out when the window closes
    void RelicSeen(int relic);
    // The window of stones, beasts or relics has closed. What he hasn't seen (bSinSuTab) stays new.
    void EightStoneUIOff();
    void SinSuUIOff();
    void RelicUIOff();

    // --- What is new, for the windows that mark it
    List<int> List_EightStoneBadgeIndex;                               // new stones
    List<int> list_Badge_EightStoneRedrawID, list_Badge_SinSuRedrawID; // stones and beasts that can be drawn again
    List<int> list_Badge_RelicID;                                      // relics that can be restored
    // New beasts, collections of beasts and offerings, and whether the player has seen all of them since their window
    // opened. The window notes that when it shows their tab.
    List<int> list_Badge_SinSuID, list_Badge_SinSuCollectionID, list_Badge_RelicTributeID;
    bool bSinSuTab = false, bSinSuCollectionTab = false, bRelicOblationTab = false;

    BadgeManager() : Component(Steps::None) {}

private:
    bool IsAnyLit(OlderDot dot) const;                         // at whichever place
    void LightOnly(OlderDot dot, const std::set<int>& places); // puts out the dots of this kind at all other places
    bool IsAnySaleOver() const;
    void Every10SecondsBadgeCheck();
    void CheckRelics();
    void CheckRelicDots();              // called whenever the lists of relics or offerings have changed
    List<int>& ChoicesOf(OlderDot dot); // Stones or Beasts

    std::set<std::pair<OlderDot, int>> lit;
    struct {
        std::set<int> Relics; // those that were new once
        List<int> Tributes;   // the offerings that he had when CheckTributes looked last
    } known;
    bool isStarted = false;
};
Ref<BadgeManager> OlderBadges(); // null while the player isn't in the world
