// Auto-hunting: looks for the best target near its anchor, lets the act loop deal with it, and wanders on when there is
// none.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Clickable;
class FieldItem;
class NPC;
struct QuestData_Main;

class AutoPlay : public Component {
public:
    // --- The hunt (AutoPlay.cpp)
    static bool IsOn();
    bool StartAutoPlay();
    bool StopAutoPlay();      // false when it wasn't running
    void BeginAgain();        // on another map
    void Rest(float seconds); // as while somebody speaks to him; a fight that begins meanwhile goes on
    void StopCo();
    Routine AutoPlayLoop_New();
    Routine WaitforNextAct();
    void ToggleAct();                      // presses the button that fits the target
    bool FindTarget_New(bool ClearAction); // true gives up first what it was doing
    bool RandomMove(); // to where there may be prey, or anywhere near; false when it stays where it is
    void PathFailed(); // no way leads to the target
    void RemovePathFailed(uint32_t unique);
    bool AppointItem();                       // the rarest that the player may take
    Ref<Clickable> FindItem(int reach) const; // the same within so many tiles; none without one

    // --- Hunting for a quest (AutoPlay_Quests.cpp)
    // A hunt that begins where monsters of a quest live is for them until it has enough, then for those of the story if
    // they live on this map, too. Tells which it is now; none while the player hunts as he likes.
    std::shared_ptr<QuestData_Main> ChooseQuest();
    void SeekStory();                        // where nothing was hunted yet
    bool IsOnGround(const Int3& tile) const; // where there was prey

    // --- Which target (AutoPlay_TargetChoice.cpp)
    // The one after `preClick`, or the best: of all when the player presses for it, else of what is worth hunting.
    bool AppointNextTarget(const Ref<Clickable>& preClick, bool bFromStick);
    bool CheckValidTarget(const Ref<Clickable>& element, bool bFromStick);
    bool PassesBy(const Ref<Clickable>& object) const;
    // Whom the player has pressed is fought until he falls or another one is pressed, also after a step aside.
    void HoldOn(const Ref<Clickable>& foe);
    // What comes behind the ranks that the player has given.
    enum Priority { SacredObject = 6, Gate = 7, SiegePlayer = 8, FirstItem = 11, Nothing = 1000 };
    int CheckPriorityScore(int iPriority);
    bool AutoSettingCheck_Use(int key);
    int AutoSettingCheck_Order(int key);
    float CheckAttacker(uint32_t unique); // above 0: it has hit the own character
    bool CheckClickableOwner(const Ref<Clickable>& clickable);
    bool IsSpared(const Clickable& object); // blows or skills would be refused, so that the hunt would stand still

    bool autoPlaytoggle = false;             // it is on
    const bool& _bAutoPlay = autoPlaytoggle; // its other name
    bool pickUpItem = false;
    bool manner = true; // leaves the monsters of others alone
    static constexpr int UsualDistance = 7;
    int randomMoveDis = UsualDistance; // tiles to each side that it wanders
    RunningRoutine autoRoutine;
    struct FailedTarget {
        Ref<Clickable> Target;
        float Time; // game time
    };
    Dictionary<uint32_t, FailedTarget> failedFieldDic;
    float _Tooktime = 0; // seconds that the act under way has taken

private:
    Ref<Clickable> Pressed(); // none when he can't be fought now
    uint32_t pressed = 0;     // his number in the field; 0 nobody
    float restsUntil = 0;     // game time
    bool End();               // tells nobody
    // False in a castle's yard, and in a village for whoever has long outgrown what lives around it, unless a task
    // wants it. He hears where he can hunt.
    bool CanHuntHere();
    static int64_t SquaredDistance(const Int3& a, const Int3& b);
    std::optional<Int3> NextLeg(bool isLimited); // of a way that leads somewhere; none: he may walk as he likes
    std::optional<Int3> WayToUnseen();           // of the place that was entered; none anywhere else
    std::optional<Int3> WayBack();               // to where there was prey, when nothing comes any more
    void NotePrey(const Int3& place);

    // --- (AutoPlay_TargetChoice.cpp)
    struct Choice {
        Ref<Clickable> Object;
        int Score, Rarity;
        int64_t Distance;
    };
    // Others are hunted only while none of the quest's is in sight, and only where these live; or they have begun it. A
    // boss is left alone: he'd win.
    void LeaveOthersAlone(std::vector<Choice>& choices, const QuestData_Main& held);
    Ref<Clickable> NextToPress(const Ref<Clickable>& last); // none when there is nobody
    Ref<Clickable> NextToHunt(const Ref<Clickable>& last);
    static Ref<Clickable> ChoiceAfter(const Ref<Clickable>& last, const std::vector<Choice>& choices);
    int ScoreOf(const Ref<Clickable>& object, bool isCastle);
    std::vector<Choice> ChoicesAmong(const List<Ref<Clickable>>& candidates, bool isPressed); // the best first
    bool IsValidNpc(const NPC& npc, bool isPressed);
    bool IsValidItem(const Ref<FieldItem>& item);

    void HuntFor(const QuestData_Main* next); // (AutoPlay_Quests.cpp); null: as he likes

    int quest = 0;              // for which it hunts
    bool hasHunted = false;     // since the start
    float lastPreyAt = 0;       // game time; or when he was brought to where there should be some
    bool isLeavingTold = false; // that the bag takes no more, since then
    List<Int3> prey;            // some places, the next to be looked at first
    int preyMap = 0;            // where they are
    int vain = 0;               // steps without any prey
    List<Int3> seen;            // places from which he has looked around
    int seenMap = 0;            // where they are
};
