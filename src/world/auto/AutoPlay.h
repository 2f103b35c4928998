// Auto-hunting: looks for the best target near the place where the hunt began, lets the act loop (PlayerControl) fight
// it, and wanders on if there is none.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "world/auto/HuntPlaces.h"

class Clickable;
class NPC;
struct QuestData_Main;
enum class SettingBit_Control_BattleTargeting : int32_t;

class AutoPlay : public Component {
public:
    // --- The hunt (AutoPlay.cpp)
    static bool IsOn();
    static bool LeavesLoot(); // the bag is so full that automatic hunting leaves things lying
    void StartAutoPlay();     // from here; a hunt that is on begins anew
    bool StopAutoPlay();      // every end of the hunt passes here; false when it wasn't running
    void BeginAgain();        // on another map
    // Pauses, for example while somebody talks to the player; a fight that begins meanwhile goes on.
    void Rest(float seconds);
    bool FindTarget_New(bool ClearAction); // ClearAction: first gives up what it was doing
    void PathFailed();                     // no way leads to the target
    void RemovePathFailed(uint32_t unique);
    // Chooses the rarest item that lies there for the player or for everybody. What his party lets him take besides
    // (PlayerControl::BelongsToOthers) is left to its owner.
    bool AppointItem();
    Ref<Clickable> FindItem(int reach) const; // the same within so many tiles; null if there is none

    // --- Hunting for a quest (AutoPlay_Quests.cpp)
    // A hunt that begins where monsters of a quest live is for that quest until it has enough, and then for the story's
    // quest, if that has monsters on this map.
    std::shared_ptr<QuestData_Main> TurnToQuest(); // the hunt is for that one from now on, and begins there

    // --- Which target (AutoPlay_TargetChoice.cpp)
    // Selects the best target worth hunting. bFromStick: the player has pressed for it, so all targets count, and he
    // gets the one after `preClick`, if that is given.
    bool AppointNextTarget(const Ref<Clickable>& preClick, bool bFromStick);
    // A foe that the player has pressed is fought until it dies or he presses another one, also after a step aside.
    void HoldOn(const Ref<Clickable>& foe);
    // The player can prefer kinds of targets, such as AutoBattlePriority_QuestNpc, and put them in order.
    static bool AutoSettingCheck_Use(SettingBit_Control_BattleTargeting kind);  // whether he prefers this kind
    static int AutoSettingCheck_Order(SettingBit_Control_BattleTargeting kind); // its rank, 0 for the first
    static int CheckPriorityScore(int iPriority);                               // what a target of that rank counts
    bool CheckAttacker(uint32_t unique);                                        // it has hit the own character

    bool autoPlaytoggle = false;            // the hunt is on
    bool huntsOnArrival = false;            // after a death: it begins anew when the character appears again (HuntHere)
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
    bool RandomMove();        // to where monsters may be, or anywhere near; false if it stays where it is
    bool End();               // like StopAutoPlay, but without an event
    // False in a castle's yard and, for players of a high level, in a village. Automatic quests may always hunt. The
    // player is told where else he can hunt.
    std::optional<Int3> NextLeg(bool isLimited); // the next part of a way to some goal; none if it can wander freely

    RunningRoutine autoRoutine;
    float restsUntil = 0; // game time
    int randomMoveDis = UsualDistance;
    struct FailedTarget {
        Ref<Clickable> Target;
        float Time; // game time
    };
    Dictionary<uint32_t, FailedTarget> failedFieldDic; // those that no way led to lately, by their id

    // --- (AutoPlay_TargetChoice.cpp)
    struct Choice {
        Ref<Clickable> Object;
        int Score, Rarity;
        int64_t Distance;
    };
    // Removes monsters that the quest doesn't need, unless they have attacked. If none of the needed ones is in sight,
    // others near their places stay, but no boss, who would win.
    void LeaveOthersAlone(std::vector<Choice>& choices, const QuestData_Main& held);
    Ref<Clickable> NextToPress(const Ref<Clickable>& last); // null if there is nobody
    Ref<Clickable> NextToHunt();
    static Ref<Clickable> ChoiceAfter(const Ref<Clickable>& last, const std::vector<Choice>& choices);
    int ScoreOf(const Ref<Clickable>& object);
    std::vector<Choice> InOrder(const List<Ref<Clickable>>& targets); // the best first
    // Whether one of those around may be a target at all. The next three say whose.
    bool CheckValidTarget(const Ref<Clickable>& element);
    // Whether the player may select it with a press for the next target; whether the hunt may go on with the foe to
    // which HoldOn keeps it, and whether it may choose that one by itself.
    bool MayPress(const Ref<Clickable>& object);
    bool MayHold(const Ref<Clickable>& foe);
    bool MayHunt(const Ref<Clickable>& object);
    bool WasOutOfReach(uint32_t unique);               // no way led to it a moment ago
    bool IsValidNpc(const Ref<NPC>& npc);              // of those that the player may choose
    bool PassesBy(const Ref<Clickable>& object) const; // a training dummy, while there is something better to hunt
    bool CheckClickableOwner(const Ref<Clickable>& clickable); // the player may take it
    bool IsSpared(const Clickable& object);                    // attacks on it would be refused, and hold up the hunt
    void LeaveLootWithoutRoom(std::vector<Choice>& choices);   // tells the player once why things stay lying

    uint32_t heldFoe = 0; // the id of the foe to which HoldOn keeps the hunt; 0 for none
    void ForgetFallenFoe();
    Ref<Clickable> HeldFoe(); // null if it can't be fought now

    // --- (AutoPlay_Quests.cpp)
    struct Errand {
        std::shared_ptr<QuestData_Main> Quest; // null: the hunt is for none
        std::optional<Int3> Start;             // where the hunt has to begin anew for it; none: it goes on where it is
    };
    Errand QuestToHuntFor() const;
    void SeekStory();                        // if nothing was hunted yet, the hunt moves to the monsters of the story
    bool IsOnGround(const Int3& tile) const; // near a place of the quest's monsters

    HuntPlaces places;
    int quest = 0;              // the quest that it hunts for; 0 for none
    bool hasHunted = false;     // since the start of the hunt
    bool isLeavingTold = false; // he was told since then that the bag has no more room
};
