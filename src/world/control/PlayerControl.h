// What the player makes the own character do: touches, the stick and the action buttons set a target or a destination,
// and the act loop then walks and acts step by step until there is nothing left to do. What stands beside it, such as
// gathering and long ways, is named in BesideControl.h.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "engine/world/Ray.h"
#include "protocol/enums/World.h"

class AStar;
class Clickable;
class Joystick;
class NPC;
class _TextData_NPCInfo_New;

class PlayerControl : public Component {
public:
    // --- State and locks (PlayerControl.cpp)
    void Init();           // forgets the orders and the locks
    void ClearAllAction(); // ends what the character is doing; the locks stay
    void AllStateClear();  // calls both
    void ClearClickedTarget();
    Ref<Clickable> GetClickedTarget() const { return targetclickable; }
    void CheckAndRemoveTarget(uint32_t unique);
    void StunNow(STUN value); // STUN::STUN also ends what it is doing
    void SetMyPC();           // hears of the own character's steps from now on
    const char* WhyNotAct();  // what keeps the character from acting, in words for the log; null if it can act
    bool CanAct() { return !WhyNotAct(); }
    void InputProcess();
    void CheckOverGameObject(); // notes which touches begin over the interface

    bool IsLock() const { return controlLock; }
    void SetLock(bool on, const char* by); // by: who asks for it, for the log
    // After an attack has been sent, the character can't act until something is heard of it. So each answer to a blow
    // or a skill calls AttackAnswered, and so do a refusal, a step that the server confirms or refuses, and a warp. If
    // nothing comes, CombatRequests calls it after ten seconds.
    void AttackSent() { networkLock = true; }
    void AttackAnswered() { networkLock = false; }
    bool IsNetworkLock() const { return networkLock; }
    bool IsStun() const { return stun == STUN::STUN; }
    bool IsMoveStun() const { return movestun != STUN::NONE || stun != STUN::NONE; }
    // Whether the character can't fight, or can't walk, because of an order or a state such as sleep. Who is bound can
    // still fight. (PlayerControl_ActLoop.cpp)
    bool AreHandsHeld() const;
    bool AreFeetHeld() const;
    void SetJoyStickClicked(bool on);
    void SetFinalDest(const Int3& tile); // also clears alterdest
    void SetAlterDest(const Int3& tile); // only for a ground destination

    // --- Choosing a target or a tile (PlayerControl_TargetSelect.cpp)
    void OnMouseUp_New();
    void ProcessMouseUp(const Ray& ray, const Vector2& point);
    // What a touch there means. Asking changes nothing, so it can be asked before the touch, too.
    struct Meaning {
        Ref<Clickable> Who;       // whom to fight or talk to, or what to pick up
        std::optional<Int3> Tile; // without anybody: where to go
    };
    Meaning MeantBy(const Ray& ray, const List<RayHit>& hits);
    static List<RayHit> HitsAt(const Ray& ray, const Vector2& point); // what stands there
    Ref<Clickable> FindRaybyScore(const List<RayHit>& hits); // the object that a touch means; never the own character
    // What a touch on somebody or something does. Asking changes nothing, as with MeantBy. Fight, Gather, PickUp: the
    // first touch selects it and the second one begins, unless AttackRules::WhyNot or the like has a reason against it.
    // Select: an ally, whom nobody talks to.
    enum class Deed { None, Fight, Gather, PickUp, Select, Talk, GoThere };
    Deed DeedOn(const Ref<Clickable>& target);
    void ProcessObjClick(const Ref<Clickable>& clickable); // a touch on it: carries out DeedOn
    void ProcessObjClick_FromOut(const Ref<Clickable>& clickable) { ProcessObjClick(clickable); } // without a touch
    void ProcessTileClick(const Int3& tile);
    // Carries out what the touch has ordered; true: not while the stick is used.
    void ProcessMouseUp_AfterAct(bool bCheckJoystick);

    // --- The target (PlayerControl_TargetSelect.cpp)
    // Selects it and drops all other orders. If it is selected already, it's acted on, if `attackable`. Neither happens
    // while a state protects it.
    void SetClickedTarget_New(const Ref<Clickable>& target, bool attackable);
    void SetClickedTarget(const Ref<Clickable>& target); // selects it in any case: a walk that is under way goes on
    // The same by its row of the search panel, which selects it in any case. The second press attacks at once.
    void ReserchTarget(const Ref<Clickable>& target);
    void AttackNow(const Ref<Clickable>& target); // selects it and attacks at once; a rider gets off first
    enum TargetType { NoTarget, TileTarget, CharacterTarget, ItemTarget, LifeActionTarget };
    TargetType GetTargetType();
    const _TextData_NPCInfo_New* _NpcInfo() const; // the target's row, if it is an NPC; else null
    // The player may take it, or take part in the fight. Monsters that others fight he only leaves alone if a setting
    // says so (`manner` in AutoPlay.h).
    bool isTargetMine(const Ref<Clickable>& target);
    // The same without that setting: somebody else fights the monster, or the thing lies there for him. What is for
    // everybody, such as some bosses and all monsters of a siege, belongs to nobody.
    bool BelongsToOthers(const Ref<Clickable>& target);
    bool IsNPCOurSide(const Ref<NPC>& npc);
    bool CheckOwner(const Ref<Clickable>& target); // it belongs to nobody, to him or to his party
    bool CheckPartyUnique(uint32_t unique);        // the player with this id is in his party
    void FindNextTarget_New();                     // the player has pressed for the next target
    void FindNextTarget();                         // the same, but not while the control is locked
    bool SelectNearest();                          // selects the nearest in sight that may be attacked
    // Whether an attack means whoever is selected, and nobody else: a foe, or any player. If he can't be fought now,
    // the attack itself tells why.
    bool HasFoe();

    // --- The act loop (PlayerControl_ActLoop.cpp)
    void ContinueAct();                           // looks again at what the player wants, and does the next step of it
    void DelayedContinueAct();                    // the same, called by its name after a delay
    void DelayedContinueAct_Delay(float seconds); // the same after so many seconds
    void ActNext();                               // takes one step of the way or, at its end, acts
    bool StepTo(const Int3& tile);                // tile: one beside its own; false while it can't walk
    void MyPCOnArrived_New(bool failed);          // true: the server has refused the step
    void MyPCOnAttackFinished_New();              // a blow is over
    TargetType HaveWeActTarget();                 // what the player walks to or acts on; NoTarget without an order
    bool CheckArrived_New();                      // it is near enough for what it is to do
    enum class Dest { Real, Reachable };          // Reachable: or else the nearest to it that can be reached
    Int3 GetCurrentDest(Dest which);
    Int3 GetValidMyPos();                             // the tile to which it goes, or where it stands
    int GetGoalSize(const Ref<Clickable>& clickable); // how many tiles it reaches beyond its own
    int GetGoalSize();                                // the target's
    int GetDistanceForAction();                       // tiles from which the target can be acted on
    static bool CheckDIstance(const Int3& origin, const Int3& target, int n); // within a square
    bool CheckDistance(const Ref<Clickable>& target, int distance); // the own character is no further from it than that
    Int3 FindPath_New(const Int3& from, const Int3& dest);          // the next tile; none without a way
    bool AstarProcess(const Int3& from, const Int3& dest, int distance); // finds `path`; false without a way
    void ClearAstarPath();                                               // forgets `path`
    void Attack_new();                                                   // strikes, casts or picks up, as the target is
    bool GetJoyInput_New();                  // true while the stick is used, even against a wall
    bool ProcessJoyInput_New(int direction); // the same, for this direction of the stick
    // Finds the tile that the stick leads to; false if there is none.
    bool GetFinalJoyTarget(int direction, const Int3& pos, const Int3& next, Int3& final);

    // --- The action buttons (PlayerControl_ActionButtons.cpp)
    // The player presses the button to attack, or to pick up, and the character does it; false: he lets it go.
    void AttackToggle_New(bool toggle);
    static void GetOffToFight(const char* key); // a rider can't fight, is told so with this text, and gets off
    void ItemPickUpToggle(bool toggle);
    void SetActButton(bool press); // presses the one that fits the target, or lets it go
    // Only whether each button is pressed, which the main screen shows. AttackToggle_New also begins. The first two go
    // off with the target for which they were pressed, whatever ends or replaces it (SetTargetClickable).
    void SetAttackButton(bool isPressed); // a rider is told why he can't attack
    void SetPickUpButton(bool isPressed);
    void SetLifeActionButton(bool isPressed);
    void ReleaseButton() { SetAttackButton(false); }
    void ReleasePickUpButton() { SetPickUpButton(false); }
    void ReleaseLifeActionButton() { SetLifeActionButton(false); }
    bool AttackButtonStatus() const { return IsAttackButtonPressed; }
    bool PickUpButtonStatus() const { return IsPickUpButtonPressed; }
    bool LifeActionButtonStatus() const { return IsLifeActionButtonPressed; }
    bool ItemPickUp_Check(const Ref<Clickable>& clickable); // false for an item of a rank that he doesn't pick up
    void SetDestTile(const Int3& tile);                     // drops all other orders and goes there

    // --- Casting (PlayerControl_Casting.cpp)
    // Whether the skill can be used now on what is selected. The player isn't told why not.
    static bool CanUseNow(int skill);
    // Casts the skill that waits for the next blow, at the target if there is one. False if that can't be used now:
    // then it waits no longer.
    bool CastReserved();
    // True if the skill is cast, or waits for the next blow.
    bool CastFromBar(int index);  // for a press of the player, who is told why it fails
    bool CastByItself(int index); // for automatic skills that have cooled down: if it helps now, without messages

    // --- Events: whoever wants to hear of them adds a handler, as with FieldNews
    static Handlers<> TargetChanged;  // to another one, or to none
    static Handlers<> ButtonsChanged; // the buttons to attack, pick up and gather
    static Handlers<> FightWanted;    // the player wants to fight the target, or no longer
    static Handlers<> Pressed;        // a touch has begun anywhere on the screen, or has ended on the field

    // --- Target and destination: see the setters above
    Ref<Clickable> targetclickable;
    float selectedAt = 0;          // game time; hunting counts from its own start
    uint32_t foughtBeforeHold = 0; // the foe that a stun or the like has parted it from; 0: none
    Int3 finaldest;
    Int3 alterdest;      // the nearest that can be reached instead of finaldest
    Int3 requestedTile;  // the last one asked of the server
    float lastMoveT = 0; // real time of the last step that it has confirmed
    List<Vector3> path;  // found for the last step, its next tile last; each step finds its own
    std::shared_ptr<AStar> astar;
    bool _IsTile = false; // he goes to a tile that the player has pressed, and no hunt leads him off his way
    Ref<NPC> ClickNpc;    // turned to the player for a talk, and turns back when the player leaves

    // --- Input
    Ref<Joystick> joystick;
    bool joystickclicked = false;          // it has moved the character since the player took it
    bool groundTouch = true;               // touches on the ground set a destination
    Vector2 keyInput;                      // where keys lead in this frame, instead of the stick; 0 without one
    std::set<int> PointOverGameObjectList; // fingers that began over the interface, and MouseOverInterface
    List<RayHit> rayHits;                  // of the last touch

    // --- Locks
    bool controlLock = false; // see SetLock
    STUN stun{}, movestun{};  // orders to stand still; a stun by a skill is a state, see AreHandsHeld
    int Test_MadValue = 0;    // not 0: a developer holds the character

    Ref<SceneObject> FindTarget_Obj; // marks a place that the direction arrow points to

    PlayerControl();

protected:
    // --- (PlayerControl.cpp)
    void Step() override;

private:
    static constexpr int MouseOverInterface = -1000;

    void ForgetOrders(const char* by);
    void Select(const Ref<Clickable>& target); // drops all other orders (PlayerControl_TargetSelect.cpp)
    void ActOnSelected();                      // a second touch on it (PlayerControl_TargetSelect.cpp)
    void SetTargetClickable(const Ref<Clickable>& target);
    void PushStickByKeys();
    void TellPresses();
    bool FollowStick();            // true when it has moved the character (PlayerControl_ActLoop.cpp)
    static bool MustWait();        // the character can't walk for now (PlayerControl_ActLoop.cpp)
    void WalkTo(const Int3& tile); // takes a step and tells the server (PlayerControl_ActLoop.cpp)

    bool networkLock = false; // see AttackSent
    bool pushedByKeys = false;
    bool IsAttackButtonPressed = false, IsPickUpButtonPressed = false, IsLifeActionButtonPressed = false;
};
