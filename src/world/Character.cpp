/*
 * Carries a pooled character through its lives in the field and keeps the basic state that its
 * tasks build on. InitLiveData resets the live values; Init stops what an earlier use left
 * running, then either lays out a dead body or starts the first task; OnRemove releases the models
 * and clears debuffs. SetCurMovementStep turns a change of step into calls of the hooks for
 * standing by and for the end of acting, and then adjusts the animation; StanbyDelay leads there
 * at once or after a delay. The action counters end in NameEdit, which writes them over the name.
 */
#include "world/Character.h"

#include "engine/Audio.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Collider.h"
#include "game/GameOption.h"
#include "map/SimpleShaker.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/CharacterTask.h"
#include "world/FieldNews.h"
#include "world/Sockets.h"
#include "world/SpeechBubble.h"

COMPONENT(Character, Clickable,
          FIELDS(topPos, centerPos, bottomPos, attackPos, bodyTr, bodyTr2, Body, EffParents, Text_Name, Text_Order,
                 TeamIcon, _AudioSource, speechBubble, shaker, _HorseModelSocket, _FlagModelSocket, _fIdleTime),
          ACTIONS(StanbyDelayProcess, DelayIdle, DelayNextTask, InitTileLocation, SetAniControllerAfter))
// Clips in content packs call these by name.
OPTIONAL(Character, DelayIdle, DelayNextTask, InitTileLocation, SetAniControllerAfter)

namespace {
// Seconds until a character stands by after an action; none for the player's own one.
float StandbyDelta(const Character& character) {
    return character.myType == CharacterType::YOU ? 0 : TextDataHolder::GetTextData_Define()._fStandbyDelta;
}
} // namespace

void Character::Started() {
    if (!Text_Name) return; // made without a template
    // The effect is read, changed and written back, so its settings other than the outline stay as
    // they were.
    TextEffect outline = Text_Name->Effect();
    outline.Outline = 2;
    Text_Name->SetEffect(outline);
}

void Character::InitLiveData() {
    Clickable::InitLiveData();
    currentHP = currentShield = currentMP = 0;
    // The lower limit itself is a valid speed, so this passes SetAtkSpeed without an error in the
    // log.
    SetAtkSpeed(SlowestAttack);
    SetWorldTeam(0);
}

// Resets the looks of its models, and takes mount and flag away.
static void ResetModels(Character& character) {
    ModelSocket& model = *character._ModelSocket;
    model.SetColorOpacity(0);
    model.SetDissolveAmount(0);
    model.CutOutOnOff(false);
    model.SetRun(false);
    model.SetRunType(ModelSocket::Runs);
    character._AudioSource->Stop(); // the sound of its steps
    // Either socket may be missing. Only mount and flag are released; the body's model stays,
    // since the new life goes on using it.
    for (const Ref<ModelSocket>& socket : {character._HorseModelSocket, character._FlagModelSocket})
        if (socket) {
            socket->SetRunType(ModelSocket::Runs);
            socket->Release();
        }
}

// Characters are pooled, so everything that an earlier use has left is stopped first. Only then the new life begins,
// since its first task starts routines, too.
void Character::Init(const Newcomer& now) {
    Clickable::Init(now);
    StopSkillMove();
    _HorseIndex = OnFoot;
    ClearPlayerTarget();
    Stop(_DelayStopCoutine);
    _DelayStopCoutine = nullptr;
    ResetModels(*this);
    PlaceBody(OnFoot);
    SetColliderEnabled(true);
    StopHit();
    StopIdling();
    deadOrAlive = now.State;
    speechBubble->Hide();
    // The tile where it is shown starts out equal to its tile on the server, so no way is left
    // over from the earlier life.
    curtilexy = finaltilexy;
    taskQueue.Clear();
    // This uses the setter, so if the earlier life broke off while acting, OnStandby and
    // OnIsActingRelease are still called. The queue is already empty by then.
    SetCurMovementStep(MovementStep::StandBy);
    SetAnimationSpeed(1);
    StopRoutines();

    if (deadOrAlive == DeadOrAlive::DEAD) {
        // The collider was switched on above for everybody, so a dead body has to switch it off
        // again. No task is started for it.
        SetColliderEnabled(false);
        AlreadyDead(now.DissolvesIn);
    } else {
        _ModelSocket->SetAlive(true);
        OnNextTask();
    }
    liveSpeed = LiveSpeedOfPlayers; // the server sends that of NPCs
    nFadeIn = NotFading;
    shaker->StopAllAct();
    ResetCount();
}

void Character::OnRemove() {
    Clickable::OnRemove();
    ClearPlayerTarget();
    ForSockets(*this, [](ModelSocket& socket) { socket.Release(); });
    // This undoes the lift onto a mount but leaves _HorseIndex alone, which Init resets for the
    // next use.
    PlaceBody(OnFoot);
    ClearDebuffProcess();
}

void Character::PlaceBody(bool rides) {
    bodyTr2->SetLocalPosition(rides ? Vector3::Up : Vector3());
    bottomPos->SetLocalScale(Vector3::One * (rides ? 1.7f : 1));
    if (!rides) bodyTr->SetLocalPosition({}); // while it rides, this point follows the rider; see Step
}
void Character::SetRide(bool Horseindex, int) {
    _HorseIndex = Horseindex;
    PlaceBody(Horseindex);
    // Getting off also tells the model; for getting on, only the points of the body are moved
    // here.
    if (!IsHorse()) _ModelSocket->SetRide(false);
}

void Character::SetPlayer(bool bPlayer) {
    _bPlayer = bPlayer;
    ForSockets(*this, [&](ModelSocket& socket) { socket.SetPlayer(bPlayer); });
}

void Character::InitTileLocation() {
    curtilexy = WorldToCell(Object().Position());
    SetServerPosition(curtilexy);
    InitPosition(curtilexy);
}

void Character::SetColliderEnabled(bool enable) {
    _CapsuleCollider->SetEnabled(enable);
}

void Character::ChangeEightStone(int type) {
    if (!GameMain::Instance || (type != StoneBoard::Black && type != StoneBoard::White)) return;
    // The templates are really named with this blank.
    const char* name = type == StoneBoard::White ? "ETC_EFF_EightSton_ Activate_W" : "ETC_EFF_EightSton_ Activate_B";
    Game().GiveEffect(this, name, bottomPos->Position());
}

void Character::SetAniControllerAfter() {
    constexpr int Most = 30;
    static int SetAniControllerTime = 0; // changes since memory was last freed
    // The count is shared by all characters: calls 1 to 30 only raise it, and call 31 frees memory
    // and starts again from 0.
    if (++SetAniControllerTime <= Most) return;
    Game().MemoryClear();
    SetAniControllerTime = 0;
}

void Character::AlreadyDead(uint32_t) {
    // The fall is shown as already over, so the body just lies there, while DieNow plays the fall
    // itself.
    _ModelSocket->SetAnimationPlayed("Die", 1);
    _ModelSocket->SetAlive(false);
}

// This changes the state only; the fall is shown by DieNow.
void Character::OnDie() {
    ClearDebuffProcess();
    deadOrAlive = DeadOrAlive::DEAD;
    SetColliderEnabled(false);
}

void Character::DieNow(bool) {
    _ModelSocket->SetAnimation("Die", 0.1f);
    _ModelSocket->SetAlive(false);
}

float Character::GetDieTime() {
    // With the defaults this is 0.8 * 1 = 0.8 seconds.
    return DieProcesTime * DieProcessTimeMultyPliy;
}

void Character::OnDieFinished() {
    FieldNews::LiesDead.Fire(*this);
}

// --- Its body, and what stands over it

void Character::SetPos(const Vector3& top, const Vector3& center, const Vector3& bot) {
    topPos->SetLocalPosition(top);
    centerPos->SetLocalPosition(center);
    bottomPos->SetLocalPosition(bot);
}

void Character::SetBodySelfPos(float x, float y) {
    Body->SetLocalPosition({x, y, 0});
}

Ref<SceneObject> Character::GetObjChildEffect(SKILL_EFFECT_POS Pos) {
    switch (Pos) {
    case SKILL_EFFECT_POS::BOTTOM: return bottomPos;
    case SKILL_EFFECT_POS::CENTER: return centerPos;
    case SKILL_EFFECT_POS::TOP: return topPos;
    // Any other position means the character's own object, so the result isn't null for an unknown
    // value.
    default: return &Object();
    }
}

void Character::SetWorldTeam(int team) {
    // Team 0 hides the icon; any other team changes nothing here.
    if (team == 0) TeamIcon->Object().SetActive(false);
}

void Character::ReserchMarkOnOff(bool bOn, int iOrder) {
    Text_Order->Object().SetActive(bOn);
    if (bOn) Text_Order->SetText(std::to_string(iOrder));
}

void Character::OnSpeechBubble(const std::string& msg) {
    speechBubble->Show(msg);
}

// --- Step and speed

void Character::SetCurMovementStep(MovementStep value) {
    // A standby that is still waiting is dropped, or it would end a step that began during the
    // delay. The own character's delay is 0, so StanbyDelay leaves nothing waiting for it.
    if (StandbyDelta(*this) > 0) CancelDelayed("StanbyDelayProcess");
    // The new step is stored before the hooks run, so they already see it.
    MovementStep before = std::exchange(myMovementstep, value);
    // From Acting to StandBy both hooks run, OnStandby first; from Acting to Moving only
    // OnIsActingRelease; from StandBy to StandBy, or from any step to Acting, neither.
    if (value != MovementStep::Acting) {
        if (value == MovementStep::StandBy && before != MovementStep::StandBy) OnStandby();
        if (before == MovementStep::Acting) OnIsActingRelease();
    }
    // This comes last, so the animation fits the step even if a hook has changed it again.
    HandleAniLayers();
}

void Character::SetCurMovementType(MovementType value) {
    myMovementType = value;
    HandleAniLayers();
}

void Character::SetAtkSpeed(float value) {
    if (value < SlowestAttack || value > FastestAttack) Log::Error("attack speed exceeded limits : {}", value);
    // A value out of range is logged but still used, moved to the nearer limit: 0.1 becomes 0.27,
    // and 12 becomes 10.
    atkSpeed = std::clamp(value, SlowestAttack, FastestAttack);
}

void Character::StanbyDelay() {
    float delay = StandbyDelta(*this);
    if (delay > 0) {
        // A repeated call starts the delay anew, so it counts from the latest one and the step
        // changes only once.
        CancelDelayed("StanbyDelayProcess");
        After("StanbyDelayProcess", delay);
    } else
        SetCurMovementStep(MovementStep::StandBy);
}

void Character::StanbyDelayProcess() {
    SetCurMovementStep(MovementStep::StandBy);
}

// --- Counters

void Character::ResetCount() {
    counters.cp_AttackCount = counters.cp_MoveCount = 0;
    counters.sp_MoveCount = counters.sp_AttackCount = 0;
    counters.QMoveQueueCount = counters.QAttackQueueCount = 0;
    // The name is refreshed once after all six are 0, rather than after each as Count would do.
    // The latest times and speeds in counters are kept.
    NameEdit();
}
void Character::Count(int& counter, int more) {
    counter += more;
    NameEdit();
}

bool Character::AreCountersShown() {
    return GameMain::Instance && Game().gameOption && Game().gameOption->b_MoveTest_On_Name;
}
void Character::NameEdit() {
    // While the counters aren't shown, the name stays untouched, so Count can be called at any
    // time.
    if (!AreCountersShown()) return;
    // For the name A and the counts 1 to 4 this begins as A/1/2/3/4: attacks cp and sp, then moves
    // cp and sp. The values below follow, each behind its translated label.
    std::string text = fmt::format("{}/{}/{}/{}/{}", GetName(), counters.cp_AttackCount, counters.sp_AttackCount,
                                   counters.cp_MoveCount, counters.sp_MoveCount);
    const auto add = [&](const char* key, auto value) {
        text += fmt::format("{}{}", GameMain::GetAutoTranslate(key), value);
    };
    add("NPC.NameEdit.850.12", counters.QMoveQueueCount);
    add("NPC.NameEdit.850.40", counters.QAttackQueueCount);
    add("NPC.NameEdit.850.69", taskQueue.Count());
    add("NPC.NameEdit.851.12", counters.SumAttackTimeValue());
    add("NPC.NameEdit.851.48", counters.AttackTimeDiff);
    add("NPC.NameEdit.851.77", counters.LastAttackSpeed);
    add("NPC.NameEdit.851.112", counters.LastAttackReadyTime);
    add("NPC.NameEdit.852.12", counters.LastMoveSpeedLiveSpeed);
    add("NPC.NameEdit.852.57", counters.LastMoveMentSpeed);
    Text_Name->SetText(text);
}
