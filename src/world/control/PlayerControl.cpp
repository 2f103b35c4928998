/*
 * Holds the orders of the own character and the locks and stuns that keep it from acting, and
 * reads the input in each frame. Step turns held keys into a push of the stick, lets the stick
 * steer if the character can act, and then handles presses. ClearAllAction ends the orders but
 * leaves the locks; AllStateClear drops the locks as well, though not the stuns. Target changes
 * pass through SetTargetClickable and destinations through SetFinalDest, so the attack and pick-up
 * buttons, the outline and alterdest go with what they belonged to.
 */
#include "world/control/PlayerControl.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Pointer.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/rules/AttackRules.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/AStar.h"
#include "world/control/DevMarks.h"
#include "world/control/Gathering.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PlayerControl, Component, FIELDS(joystick, FindTarget_Obj), ACTIONS(DelayedContinueAct))

constinit Handlers<> PlayerControl::TargetChanged, PlayerControl::ButtonsChanged, PlayerControl::FightWanted,
    PlayerControl::Pressed;

PlayerControl::PlayerControl() : astar(std::make_shared<AStar>()) {}

// --- Giving up

void PlayerControl::Init() {
    ForgetOrders("Init");
}

void PlayerControl::AllStateClear() {
    ClearAllAction(); // first, while the target is still known
    ForgetOrders("AllStateClear");
    Log::Info("PlayerControl : All state clear called");
}

void PlayerControl::ForgetOrders(const char* by) {
    SetLock(false, by);
    networkLock = false;
    SetFinalDest({});
    // Ways are searched from requestedTile, and ActNext gives up when it is zero. So it goes back
    // to the tile of the own character, if there is one.
    requestedTile = {};
    const Ref<PC> own = OwnCharacter();
    if (own && own->finaltilexy != Int3()) requestedTile = own->finaltilexy;
    joystickclicked = false;
    keyInput = {};
    if (joystick) joystick->LetGo();
    ClearClickedTarget();
    if (own && own->bLifeAction) Gathering::Get().LifeActionCancel();
}

void PlayerControl::ClearAllAction() {
    // A retry that is still waiting would otherwise call ContinueAct after the orders have ended.
    CancelDelayed("DelayedContinueAct");
    SetActButton(false);
    SetFinalDest({});
    if (const Ref<PC> own = OwnCharacter()) own->StopIdling();
    if (targetclickable) Gathering::Get().LifeActionCheckTileItem(); // he has nothing else to do now
    ClearClickedTarget();
    ClearAstarPath();
}

void PlayerControl::ClearClickedTarget() {
    SetTargetClickable(nullptr);
}

void PlayerControl::CheckAndRemoveTarget(uint32_t unique) {
    // Whoever reports a target that has since been replaced must not end the orders for the new
    // one.
    if (!targetclickable || targetclickable->unique != unique) return;
    if (Game().autoPlay) Game().autoPlay->RemovePathFailed(unique);
    ClearAllAction();
}

// --- State and locks

void PlayerControl::SetClickNpc(const Ref<NPC>& npc) {
    if (ClickNpc && ClickNpc != npc) ClickNpc->OldLookAt();
    ClickNpc = npc;
}

void PlayerControl::SetLock(bool on, const char* by) {
    controlLock = on;
    Log::Info("controlLock : {} by {}", ToText(on), by);
}

void PlayerControl::SetTargetClickable(const Ref<Clickable>& target) {
    // Setting the same target again keeps its buttons, its outline and selectedAt, but
    // TargetChanged still fires.
    if (targetclickable != target) {
        // The pressed buttons and the ring belong to the target before: nobody fights the next one without a press.
        SetAttackButton(false);
        SetPickUpButton(false);
        if (targetclickable) targetclickable->HideOutLine();
        selectedAt = Clock::GameTime();
    }
    if (target) _IsTile = false; // he goes to the target now
    targetclickable = target;
    TargetChanged.Fire();
}

void PlayerControl::SetFinalDest(const Int3& tile) {
    finaldest = tile;
    alterdest = {};
}

void PlayerControl::SetAlterDest(const Int3& tile) {
    // GetCurrentDest prefers alterdest even to a target, so one without a ground destination would
    // lead him away from whom he is after. Zero is accepted, as it only clears.
    if (finaldest == Int3() && tile != Int3()) return Log::Error("Fatal Error : 땅클에서만 작동해야함");
    alterdest = tile;
}

void PlayerControl::StunNow(STUN value) {
    // STUN sets both flags, NONE clears both, and other values stop only the walking.
    stun = value == STUN::STUN;
    movestun = value != STUN::NONE;
    if (stun) ClearAllAction();
}

static bool IsInStateStun() {
    const Ref<PC> own = OwnCharacter();
    return own && own->HasDebuff(e_StateModifiers::Stun);
}
bool PlayerControl::IsStun() const {
    return stun || IsInStateStun();
}
bool PlayerControl::IsMoveStun() const {
    return movestun || IsInStateStun();
}

void PlayerControl::SetMyPC() {
    // These calls keep the act loop going: an arrival or the end of a blow leads to ContinueAct,
    // which takes the next step.
    OwnCharacter()->InitReceiver(
        {}, [this](bool failed) { MyPCOnArrived_New(failed); }, [this] { MyPCOnAttackFinished_New(); },
        [] { Gathering::Get().LookForWaterSoon(); });
    DevMarks::Get().OwnCharacterCame();
}

const char* PlayerControl::WhyNotAct() {
    // The own character has to exist here; InputProcess checks that before it asks.
    Character& own = *OwnCharacter();
    if (Test_MadValue != 0) return "held by a developer";
    if (controlLock) return "locked";
    if (networkLock) return "an attack waits for its answer";
    if (own.deadOrAlive == DeadOrAlive::DEAD) return "dead";
    if (IsStun() || own.IsHeldByState()) return "held by a stun or another state";
    // A stiffened character passes, since it may still steer its orders; MustWait and FollowStick
    // hold back its steps.
    return own.IsStandby() || own.IsStiffen() ? nullptr : "walks or acts already";
}

// --- Input

void PlayerControl::Step() {
    InputProcess();
}

// The player's keys and W, A, S, D lead the character, and push the stick to show it; but not while he types or can't
// touch the stick.
void PlayerControl::PushStickByKeys() {
    Vector2 way;
    if (!InputField::Focused()) {
        const auto& chosen = Game()._PlayData->_Shortcuts.ShortCutKeys;
        const auto held = [&](SHORTCUT_KEY shortcut, KeyCode letter) {
            const auto key = static_cast<KeyCode>(chosen[static_cast<int>(shortcut)]);
            // A letter leads only while no shortcut uses it: with A chosen for anything, A no
            // longer means left.
            const bool isFree = std::count(chosen.begin(), chosen.end(), static_cast<int16_t>(letter)) == 0;
            return static_cast<float>(Input::IsHeld(key) || (isFree && Input::IsHeld(letter)));
        };
        using enum SHORTCUT_KEY;
        // Opposite keys cancel out, as right and left give 1 - 1 = 0, while up and right together
        // give (1, 1), a diagonal.
        way = {held(RightArrow, KeyCode::D) - held(LeftArrow, KeyCode::A),
               held(UpArrow, KeyCode::W) - held(DownArrow, KeyCode::S)};
    }
    const bool pushes = way != Vector2() && !GameScreen::IsCovered();
    if (pushes) {
        keyInput = way;
        joystick->SetDirection(way);
    } else if (pushedByKeys) {
        joystick->LetGo();
    }
    pushedByKeys = pushes;
}

// The stick was let go: the character does what it was told before.
void PlayerControl::EndSteering() {
    joystickclicked = false;
    if (HaveWeActTarget() == NoTarget) return;
    // ActNext goes on at once, so a waiting retry would only come on top of it.
    CancelDelayed("DelayedContinueAct");
    ActNext();
}

void PlayerControl::InputProcess() {
    // GetJoyInput_New prefers keyInput to the stick, so a value left from the last frame would
    // keep him walking.
    keyInput = {};
    if (!GameMain::Instance || !GameScreen::HasControls()) return;
    if (!OwnCharacter()) return;
    // While this is set, presses are still announced, but nothing is steered or selected.
    if (Game()._bCamera_Action) return TellPresses();

    if (joystick) PushStickByKeys();
    // During a step CanAct is false, so joystickclicked stays set until he can act again, and only
    // then does EndSteering run.
    if (CanAct()) {
        const bool isSteered = FollowStick();
        if (!isSteered && joystickclicked) EndSteering();
    }
    // Touches that begin are noted first, so the marks are up to date when OnMouseUp_New runs.
    CheckOverGameObject();
    OnMouseUp_New();
}

void PlayerControl::TellPresses() {
    if (Input::WentButtonDown(PointerButton::Left)) Pressed.Fire();
    for (const Touch& touch : Input::Touches())
        if (touch.Phase == TouchPhase::Began) Pressed.Fire();
}

void PlayerControl::CheckOverGameObject() {
    TellPresses();
    const auto begins = [&](int mark, int pointer) {
        PointOverGameObjectList.erase(mark); // one from before a map was loaded may be left
        if (Pointer::IsOverInterface(pointer)) PointOverGameObjectList.insert(mark);
    };
    for (const Touch& touch : Input::Touches())
        if (touch.Phase == TouchPhase::Began) begins(touch.Finger, touch.Finger);
    // The mouse counts only without touches, and has a mark of its own beside the finger numbers.
    if (Input::Touches().Empty() && Input::WentButtonDown(PointerButton::Left))
        begins(MouseOverInterface, Input::Mouse);
}
