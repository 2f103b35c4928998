// Auto-hunting: looks for the best target near the place where the hunt began, lets the act loop (PlayerControl) fight
// it, and wanders on if there is none.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Clickable;
class NPC;
enum class SettingBit_Control_BattleTargeting : int32_t;

class AutoPlay : public Component {
public:
    // --- The hunt (AutoPlay.cpp)
    static bool IsOn();
    static bool LeavesLoot();              // the bag is so full that automatic hunting leaves things lying
    void StartAutoPlay();                  // from here; a hunt that is on begins anew
    bool StopAutoPlay();                   // every end of the hunt passes here; false when it wasn't running
    void BeginAgain();                     // from another place
    bool FindTarget_New(bool ClearAction); // ClearAction: first gives up what it was doing
    void PathFailed();                     // no way leads to the target
    void RemovePathFailed(uint32_t unique);
    // Chooses the nearest item that lies there for the player or for everybody. What his party lets him take besides
    // (PlayerControl::BelongsToOthers) is left to its owner.
    bool AppointItem();

    // --- Which target (AutoPlay_TargetChoice.cpp)
    // Selects the best target worth hunting. bFromStick: the player has pressed for it, so all targets count, and he
    // gets the one after `preClick`, if that is given.
    bool AppointNextTarget(const Ref<Clickable>& preClick, bool bFromStick);
    // The player can prefer kinds of targets, such as AutoBattlePriority_QuestNpc, and put them in order.
    static bool AutoSettingCheck_Use(SettingBit_Control_BattleTargeting kind);  // whether he prefers this kind
    static int AutoSettingCheck_Order(SettingBit_Control_BattleTargeting kind); // its rank, 0 for the first
    static int CheckPriorityScore(int iPriority);                               // what a target of that rank counts
    bool CheckAttacker(uint32_t unique);                                        // it has hit the own character

    bool autoPlaytoggle = false;            // the hunt is on
    bool pickUpItem = false;                // things on the ground can come before foes; AutoManager switches it on
    bool manner = true;                     // leaves the monsters of others alone
    static constexpr int UsualDistance = 7; // tiles to each side that it wanders
    // Seconds since the act under way began, or since the server last confirmed a blow or a skill of it.
    float _Tooktime = 0;

private:
    Routine AutoPlayLoop_New();
    void StopCo();            // ends only the loop, not the hunt
    Routine WaitforNextAct(); // until the act under way is over
    void ToggleAct();         // presses the button that fits the target
    bool RandomMove();        // to a free tile nearby; false if there is none

    RunningRoutine autoRoutine;
    int randomMoveDis = UsualDistance;
    struct FailedTarget {
        Ref<Clickable> Target;
        float Time; // game time
    };
    Dictionary<uint32_t, FailedTarget> failedFieldDic; // those that no way led to lately, by their id

    // --- (AutoPlay_TargetChoice.cpp)
    struct Choice {
        Ref<Clickable> Object;
        int Score;
        int64_t Distance;
    };
    Ref<Clickable> NextToPress(const Ref<Clickable>& last); // null if there is nobody
    Ref<Clickable> NextToHunt();
    static Ref<Clickable> ChoiceAfter(const Ref<Clickable>& last, const std::vector<Choice>& choices);
    int ScoreOf(const Ref<Clickable>& object);
    std::vector<Choice> InOrder(const List<Ref<Clickable>>& targets); // the best first
    // Whether one of those around may be a target at all; the next two say whose.
    bool CheckValidTarget(const Ref<Clickable>& element);
    bool MayPress(const Ref<Clickable>& object);               // the player may select it with a press for the next one
    bool MayHunt(const Ref<Clickable>& object);                // the hunt may choose it by itself
    bool WasOutOfReach(uint32_t unique);                       // no way led to it a moment ago
    bool CheckClickableOwner(const Ref<Clickable>& clickable); // the player may take it
    bool IsSpared(const Clickable& object);                    // attacks on it would be refused, and hold up the hunt
    void LeaveLootWithoutRoom(std::vector<Choice>& choices);   // tells the player once why things stay lying

    bool isLeavingTold = false; // the player was told since the start of the hunt that the bag has no more room
};
