// What the player makes the own character do: touches, the stick and the action buttons set a target or a destination,
// and the act loop then walks and acts step by step until there is nothing left to do. What stands beside it, such as
// gathering, is named in BesideControl.h.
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
    // --- The target: whom it fights or talks to, or what it picks up (PlayerControl_TargetSelect.cpp)
    Ref<Clickable> GetClickedTarget() const { return targetclickable; }
    // Selects it and drops all other orders. Nobody can be selected whom a state protects.
    void SetClickedTarget_New(const Ref<Clickable>& target);
    // The player has pressed its row of the search panel. That selects it in any case, and the second press attacks.
    void ReserchTarget(const Ref<Clickable>& target);
    void FindNextTarget(); // the player has pressed for the next target
    // The player may take it, or take part in the fight. Monsters that others fight he only leaves alone if a setting
    // says so (`manner` in AutoPlay.h).
    bool isTargetMine(const Ref<Clickable>& target);
    // The same without that setting: somebody else fights the monster, or the thing lies there for him. What is for
    // everybody, such as some bosses and all monsters of a siege, belongs to nobody.
    bool BelongsToOthers(const Ref<Clickable>& target);
    enum TargetType { NoTarget, TileTarget, CharacterTarget, ItemTarget, LifeActionTarget };
    TargetType GetTargetType(); // what there is to walk to or to act on; a pressed tile comes before the target

    // --- Walking and acting (PlayerControl_ActLoop.cpp)
    void SetDestTile(const Int3& tile);                // drops all other orders and goes there
    Int3 GetFinalDest() const { return finaldest; }    // where it goes, unless it goes to a target; zero: nowhere
    void ContinueAct();                                // looks again at what the player wants, and does the next step
    void DelayedContinueAct_Delay(float seconds);      // the same after so many seconds
    void DelayedContinueAct();                         // what is called then, by its name
    bool IsSteered() const { return joystickclicked; } // the stick has moved it since the player took it
    TargetType HaveWeActTarget(); // what it walks to or acts on; for a target, the fitting button has to be pressed
    bool CheckArrived_New();      // it is near enough for what it is to do
    Int3 GetValidMyPos();         // the tile to which it goes, or where it stands
    bool CheckDistance(const Ref<Clickable>& target, int distance); // the own character is no further from it than that
    // Finds the tile that the stick leads to; false if there is none.
    bool GetFinalJoyTarget(int direction, const Int3& pos, const Int3& next, Int3& final);

    // --- Giving up, and a new beginning (PlayerControl.cpp)
    void ClearAllAction();                      // ends what the character is doing; the locks stay
    void CheckAndRemoveTarget(uint32_t unique); // the same if its target has this id
    void Init();                                // forgets the orders and the locks
    void AllStateClear();                       // calls both
    void SetMyPC();                             // hears of the own character's steps from now on

    // --- The action buttons (PlayerControl_ActionButtons.cpp)
    // The player presses the button to attack, or to pick up, and the character does it; false: he lets it go.
    void AttackToggle_New(bool toggle);
    void ItemPickUpToggle(bool toggle);
    // Only whether each button is pressed, which the main screen shows. The first two go off with the target for which
    // they were pressed, whatever ends or replaces it (SetTargetClickable).
    bool AttackButtonStatus() const { return IsAttackButtonPressed; }
    bool PickUpButtonStatus() const { return IsPickUpButtonPressed; }
    bool LifeActionButtonStatus() const { return IsLifeActionButtonPressed; }
    void SetActButton(bool press); // presses the one that fits the target, or lets it go
    void SetLifeActionButton(bool isPressed);
    void ReleaseButton() { SetAttackButton(false); }
    void ReleasePickUpButton() { SetPickUpButton(false); }
    void ReleaseLifeActionButton() { SetLifeActionButton(false); }

    // --- Casting (PlayerControl_Casting.cpp)
    // Whether the skill can be used now on what is selected. The player isn't told why not.
    static bool CanUseNow(int skill);
    // True if the skill is cast, or waits for the next blow.
    bool CastFromBar(int index);  // for a press of the player, who is told why it fails
    bool CastByItself(int index); // for automatic skills that have cooled down: if it helps now, without messages

    // --- Presses in the field (PlayerControl_TargetSelect.cpp)
    void ProcessMouseUp(const Ray& ray, const Vector2& point); // a touch has ended there
    // A button, a quest or the like presses somebody or something for the player, which is the same as a touch on it.
    void ProcessObjClick_FromOut(const Ref<Clickable>& clickable);
    void ProcessTileClick(const Int3& tile); // a touch on the ground: it is to go there
    // Begins what a touch has ordered; true: not while the stick is used.
    void ProcessMouseUp_AfterAct(bool bCheckJoystick);
    // What a touch there means. Asking changes nothing, so it can be asked before the touch, too.
    struct Meaning {
        Ref<Clickable> Who;       // whom to fight or talk to, or what to pick up
        std::optional<Int3> Tile; // without anybody: where to go
    };
    Meaning MeantBy(const Ray& ray, const Vector2& point);
    Ref<Clickable> FindRaybyScore(const List<RayHit>& hits); // the object that a touch means; never the own character
    // What a touch on somebody or something does. Asking changes nothing, as with MeantBy. Fight, Gather, PickUp: the
    // first touch selects it and the second one begins, unless AttackRules::WhyNot or the like has a reason against it.
    // Select: an ally, whom nobody talks to.
    enum class Deed { None, Fight, Gather, PickUp, Select, Talk };
    Deed DeedOn(const Ref<Clickable>& target);

    // This NPC has turned to the player for a talk, and whoever has done so before turns back; null: the player leaves.
    // (PlayerControl.cpp)
    void SetClickNpc(const Ref<NPC>& npc);

    // --- What keeps it from acting (PlayerControl.cpp)
    const char* WhyNotAct(); // in words for the log; null if it can act
    bool CanAct() { return !WhyNotAct(); }
    void SetLock(bool on, const char* by); // by: who asks for it, for the log
    bool IsLock() const { return controlLock; }
    // After an attack has been sent, the character can't act until something is heard of it. So each answer to a blow
    // or a skill calls AttackAnswered, and so do a refusal, a step that the server confirms or refuses, and a warp. If
    // nothing comes, CombatRequests calls it after ten seconds.
    void AttackSent() { networkLock = true; }
    void AttackAnswered() { networkLock = false; }
    bool IsNetworkLock() const { return networkLock; }
    // An order to stand still, until STUN::NONE; STUN::STUN also keeps it from acting, and ends what it is doing.
    void StunNow(STUN value);
    // Such an order holds it, or the state Stun. Then the player can't use or change things, cast or ride; nor can he
    // be led elsewhere, which IsMoveStun tells.
    bool IsStun() const;
    bool IsMoveStun() const;

    // --- Events: whoever wants to hear of them adds a handler, as with FieldNews
    static Handlers<> TargetChanged;  // to another one, or to none
    static Handlers<> ButtonsChanged; // the buttons to attack, pick up and gather
    static Handlers<> FightWanted;    // the player wants to fight the target, or no longer
    static Handlers<> Pressed;        // a touch has begun anywhere on the screen, or has ended on the field

    // --- What others keep here
    Int3 requestedTile;   // the last one asked of the server, or where the server has put it since
    float lastMoveT = 0;  // real time of the last step that the server has confirmed
    float selectedAt = 0; // game time since when it has its target; hunting counts from its own start
    bool _IsTile = false; // he goes to a tile that the player has pressed, and no hunt leads him off his way
    Ref<NPC> ClickNpc;    // see SetClickNpc
    Ref<Joystick> joystick;
    bool groundTouch = true;         // touches on the ground set a destination
    Ref<SceneObject> FindTarget_Obj; // marks a place that the direction arrow points to
    int Test_MadValue = 0;           // not 0: a developer holds the character

    PlayerControl();

protected:
    void Step() override;

private:
    // --- Orders and their ends (PlayerControl.cpp)
    void ForgetOrders(const char* by);
    void ClearClickedTarget();
    void SetTargetClickable(const Ref<Clickable>& target); // whatever changes the target passes here
    void SetFinalDest(const Int3& tile);                   // also clears alterdest
    void SetAlterDest(const Int3& tile);                   // only for a ground destination

    // --- Input (PlayerControl.cpp)
    void InputProcess();
    void PushStickByKeys();
    void EndSteering();
    void TellPresses();
    void CheckOverGameObject(); // notes which touches begin over the interface

    // --- Touches and the target (PlayerControl_TargetSelect.cpp)
    void OnMouseUp_New();
    void ProcessObjClick(const Ref<Clickable>& clickable); // carries out DeedOn; ProcessMouseUp_AfterAct goes on
    void SetClickedTarget(const Ref<Clickable>& target);   // with its ring; all other orders stay
    void ActOnSelected();                                  // a second touch on it
    const _TextData_NPCInfo_New* _NpcInfo() const;         // the target's row, if it is an NPC; else null
    void FindNextTarget_New();

    // --- The act loop (PlayerControl_ActLoop.cpp)
    void ActNext();                      // takes one step of the way or, at its end, acts
    void MyPCOnArrived_New(bool failed); // true: the server has refused the step
    void MyPCOnAttackFinished_New();     // a blow is over
    static bool MustWait();              // the character can't walk for now
    void WalkTo(const Int3& tile);       // takes a step and tells the server
    enum class Dest { Real, Reachable }; // Reachable: or else the nearest to it that can be reached
    Int3 GetCurrentDest(Dest which);
    int GetGoalSize();                                     // how many tiles the target reaches beyond its own
    int GetDistanceForAction();                            // tiles from which the target can be acted on
    Int3 FindPath_New(const Int3& from, const Int3& dest); // the next tile; none without a way
    bool AstarProcess(const Int3& from, const Int3& dest, int distance); // finds `path`; false without a way
    void ClearAstarPath();                                               // forgets `path`
    void Attack_new();                                                   // strikes, casts or picks up, as the target is
    void StrikeWithReserved(const Ref<Clickable>& target);
    bool FollowStick();                      // true when it has moved the character
    bool GetJoyInput_New();                  // true while the stick is used, even against a wall
    bool ProcessJoyInput_New(int direction); // the same, for this direction of the stick

    // --- The action buttons (PlayerControl_ActionButtons.cpp)
    void SetAttackButton(bool isPressed); // a rider is told why he can't attack
    void SetPickUpButton(bool isPressed);
    bool ItemPickUp_Check(const Ref<Clickable>& clickable); // false for an item of a rank that he doesn't pick up

    // --- Casting (PlayerControl_Casting.cpp)
    // Casts the skill that waits for the next blow, at the target if there is one. False if that can't be used now:
    // then it waits no longer.
    bool CastReserved();

    Ref<Clickable> targetclickable;
    Int3 finaldest;
    Int3 alterdest;     // the nearest that can be reached instead of finaldest
    List<Vector3> path; // found for the last step, its next tile last; each step finds its own
    std::shared_ptr<AStar> astar;

    bool joystickclicked = false; // see IsSteered
    Vector2 keyInput;             // where keys lead in this frame, instead of the stick; 0 without one
    bool pushedByKeys = false;    // the stick, in the last frame
    static constexpr int MouseOverInterface = -1000;
    std::set<int> PointOverGameObjectList; // fingers that began over the interface, and MouseOverInterface

    bool controlLock = false;            // see SetLock
    bool networkLock = false;            // see AttackSent
    bool stun = false, movestun = false; // see StunNow: it can't act, it can't walk
    bool IsAttackButtonPressed = false, IsPickUpButtonPressed = false, IsLifeActionButtonPressed = false;
};
