// Blows that a character deals and takes, the dash of its skills, what fights show over its head, and its death.
#include "engine/Random.h"
#include "game/Define.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "map/SkillManage.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_AttackTime.h"
#include "world/CharacterTask.h"
#include "world/DamageUI.h"
#include "world/FieldNews.h"
#include "world/FieldSounds.h"
#include "world/HudManage.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/Pet.h"
#include "world/Sockets.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

namespace {
// The tables can say "NONE" for no effect, so it counts like an empty name.
bool IsNamed(const std::string& effect) {
    return !effect.empty() && effect != "NONE";
}

// An effect on the character's body, turned to whoever strikes.
void ShowTowards(Character& character, const Ref<Clickable>& attacker, const std::string& name) {
    const Ref<EffectEndEvent> effect = Game().GiveEffect(&character, name, character.centerPos->Position());
    if (!effect || !attacker) return;
    const Vector3 from = attacker->Object().Position();
    // Looks at the attacker's X and Z but at the effect's own height, so that it turns sideways
    // without tilting up or down.
    effect->Object().LookAt({from.X, effect->Object().Position().Y, from.Z});
}

void ShowDefence(Character& character, const Ref<Clickable>& attacker) {
    ShowTowards(character, attacker, "EFF_Skill_Dosim_Defence");
    Game().GiveEffect(&character, "EFF_Skill_Dosim_Defence_Top", character.centerPos->Position(), {},
                      SKILL_EFFECT_POS::CENTER);
}

// Shows a text of this kind (HudManage) over the character's head, moved by `away`. None if no texts are shown now.
Ref<DamageUI> Float(const Character& character, const char* kind, const std::string& text, const Vector3& away = {},
                    const Color& color = Color::Clear) {
    constexpr float OverName = 1.5f;
    if (!GameMain::Instance || !Game()._HudManage) return nullptr;
    return Game()._HudManage->SetDamage(kind, text, color,
                                        character.topPos->Position() + Vector3::Up * OverName + away);
}
} // namespace

// --- Attack

Routine Character::AttackCo(Swing swing) {
    counters.MeasureAttack(Clock::GameTime());
    StopHit();
    SetAnimationSpeed(atkSpeed);
    _ModelSocket->EffectOn(swing.ModelEffect);
    OnAttack(swing.Animation);
    // The effects run as routines of their own beside this one. Their delay shrinks with attack
    // speed: a Timing of 0.4 at speed 2 gives 0.2 seconds.
    if (IsNamed(swing.ShotEffect)) Start(CastingEffectPlay(swing.ShotEffect, swing.Timing / atkSpeed));
    if (IsNamed(swing.Effect)) Start(AttackEffectPlay(swing.Effect, swing.Timing / atkSpeed));

    counters.LastAttackSpeed = atkSpeed;
    // The length of the whole swing: a normalAttackSpd of 1 at attack speed 2 gives 0.5 seconds.
    float ready = normalAttackSpd / atkSpeed;
    counters.LastAttackReadyTime = ready;
    constexpr float JustBeforeEnd = 0.01f;
    // Here Timing plus the option's offset is a share of the swing. With ready 0.8, Timing 0.5 and
    // offset 0.1 the sound comes after 0.48 seconds. With Timing 0.9 and offset 0.2 it would come
    // at 0.88, after the end, so it is pulled back to 0.79.
    float soundDelay = ready * (swing.Timing + Game().gameOption->fAttackTimingSoundValue);
    if (soundDelay > ready) soundDelay = ready - JustBeforeEnd;
    if (!swing.Sound.empty()) Start(SoundPlay(swing.Sound, soundDelay));
    co_await Seconds(ready);

    // The queue can change during the wait. Only a blow is taken off the front, so a task of
    // another kind that stands there by now isn't lost, and the counter drops only along with a
    // removal.
    if (!taskQueue.Empty() &&
        (taskQueue.First()->taskType == TaskType::Attack || taskQueue.First()->taskType == TaskType::UseSkill)) {
        taskQueue.RemoveAt(0);
        Count(counters.QAttackQueueCount, -1);
    }
    SetAnimationSpeed(1);
    // Cleared before OnNextTask, so that a routine which the next task may store here isn't wiped
    // afterwards. The body effects go off first for the same reason.
    _AttackRoutine = nullptr;
    _ModelSocket->EffectAllOff();
    OnNextTask();
    OnAttackFinished();
}

Routine Character::CastingEffectPlay(std::string effectName, float Delay) {
    co_await Seconds(Delay);
    // The position and angle are read after the wait, so the effect starts from where the
    // character is then.
    Game().OutPoolEffect(this, effectName, attackPos->Position(), _ModelSocket->GetModelAngle(), Vector3::One, false);
}

Routine Character::AttackEffectPlay(std::string effectName, float Delay) {
    co_await Seconds(Delay);
    Game().OutPoolEffect(this, effectName, GetObjChildEffect()->Position(), _ModelSocket->GetModelAngle(), Vector3::One,
                         false);
}

Routine Character::SoundPlay(std::string Sound, float Delay) {
    co_await Seconds(Delay);
    PlaySoundOf(*this, Sound);
}

// Leaves the task queue and the animation speed as they are and doesn't start the next task;
// whoever breaks off an attack has to see to these.
void Character::StopAttackCoroutine() {
    if (!_AttackRoutine) return;
    Stop(_AttackRoutine);
    _AttackRoutine = nullptr;
    _ModelSocket->EffectAllOff();
}

// --- When a blow lands

float Character::GetBaseTiming(int animNum, int dir) {
    // Stays -1 for whoever is neither a player nor an NPC with npcInfo; the table is asked all the
    // same.
    int index = -1;
    if (const NPC* npc = dynamic_cast<const NPC*>(this); npc && npc->npcInfo)
        index = npc->npcInfo->Index;
    else if (const PC* player = dynamic_cast<const PC*>(this))
        index = player->pcIndex;
    // Animation numbers outside 0 to 9 use the nearest end, so 12 reads the entry of 9.
    return TextDataHolder::GetTextData_AttackTime().GetAttackTiming(index, myType, std::clamp(animNum, 0, 9), dir);
}

float Character::GetAnimTiming(int animNum, int dir, float DiffBaseTiming) {
    // The sum is clamped before the division: 0.5 + 0.7 becomes 1, and at attack speed 2 the
    // result is 0.5 seconds. Below speed 1 the result can therefore exceed 1.
    return Clamp01(GetBaseTiming(animNum, dir) + DiffBaseTiming) / atkSpeed;
}

float Character::GetAnimTiming(int animNum, const Int3& DstTile) {
    return GetBaseTiming(animNum, GetNdirFromTile(DstTile)) / atkSpeed;
}

// --- The dash of skills, which isn't a task of the queue

void Character::SkillMove(const Int3& MovePos) {
    // An earlier dash ends first, so that two routines never pull at the body. The server position
    // is at the goal from the start, while the body gets there later.
    StopSkillMove();
    SetServerPosition(MovePos);
    Start(_SkillMoveCoroutine, SkillMoveCoroutine(MovePos));
}

Routine Character::SkillMoveCoroutine(Int3 EndPos) {
    constexpr float Crouches = 0.3f, length = 0.1f; // in seconds: before it leaps, and of the leap
    // Both ends are fixed before the crouch, so whatever shifts the body during it doesn't change
    // the path of the leap.
    Vector3 start = Object().Position().OnGround(), end = CelltoWorld(EndPos);
    co_await Seconds(Crouches);
    Game()._FieldObjectManage->CreateModelAfterimage(_ModelSocket);
    for (float elapsed = 0; elapsed < length; elapsed += Clock::FrameTime()) {
        // After 0.05 of the 0.1 seconds the body is halfway. The loop ends without reaching a
        // share of 1, which is why the goal is set exactly below.
        ForceMove(Vector3::Lerp(start, end, elapsed / length));
        co_await NextFrame();
    }
    // Until now curtilexy still holds its earlier value, even though the server position has
    // already changed.
    curtilexy = EndPos;
    ForceMove(end);
    _SkillMoveCoroutine = nullptr;
}

// Leaves the body wherever the dash has brought it; neither curtilexy nor the position is moved on
// to the goal.
void Character::StopSkillMove() {
    Stop(_SkillMoveCoroutine);
    _SkillMoveCoroutine = nullptr;
}

// --- The arrow over whom the player attacks

void Character::SetPlayerTarget() {
    // A repeated call starts the wait anew and keeps the arrow that is already there.
    Stop(_PlayerTargetCoroutine);
    _PlayerTargetCoroutine = nullptr;
    if (!_PlayerTargetEffect) {
        _PlayerTargetEffect =
            Game().OutPoolEffect(nullptr, "UI_arrow", _ModelSocket->Object().Position(), {}, Vector3::One, true);
        // Without an arrow there is nothing to take away later, so no timer is started.
        if (!_PlayerTargetEffect) return;
        SceneObject& arrow = _PlayerTargetEffect->Object();
        // As a child of the character the arrow moves along with it; the local position is then
        // zeroed to put it at the character's origin.
        arrow.SetParent(&Object());
        arrow.SetLocalPosition({});
        arrow.SetActive(true);
    }
    Start(_PlayerTargetCoroutine, PlayerTargetCoroutine());
}

void Character::ClearPlayerTarget() {
    Stop(_PlayerTargetCoroutine);
    _PlayerTargetCoroutine = nullptr;
    // The pool may hand the object out again, so the pointer must not outlive this.
    if (_PlayerTargetEffect) Game().EffectPoolManager->Pool(&_PlayerTargetEffect->Object());
    _PlayerTargetEffect = nullptr;
}

Routine Character::PlayerTargetCoroutine() {
    co_await Seconds(DEFINE::PlayerTargetDelay);
    // Cleared first, because ClearPlayerTarget stops whatever routine is stored here, and that
    // would be this one while it is still running.
    _PlayerTargetCoroutine = nullptr;
    ClearPlayerTarget();
}

// --- Being hit

void Character::Hit(const TakenHit& hit) {
    if (!GameMain::Instance) return;
    if (const _TextData_AttackInfo* row = hit.AttackInfo)
        ShowTowards(*this, hit.Attacker, hit.IsCritical ? row->_strAttack_CriHitEffect : row->_strAttack_HitEffect);
    if (hit.HasExtraEffect) Game().GiveEffect(this, "ETC_EFF_NPC_Hit", centerPos->Position());
    // A new blow restarts the flash at full strength instead of letting two routines set the
    // opacity.
    Stop(_HitRoutine);
    Start(_HitRoutine, HitCo());
    Game().SoundEffect(hit.Sound, Object().Position(), LoudInFight(hit.Attacker, this), SoundFrom::Field);
    if (DosimBuffCheck() && !SkillManage::AreHidden()) ShowDefence(*this, hit.Attacker);
    // The time is stamped only in PlayDamagedAnim. With a stamp of 10 and a cooldown of 1, a blow
    // at 10.8 stays silent and one at 11.2 is heard. Cries from the other branch below don't renew
    // the stamp, so they don't hold each other back.
    if (hit.IsMissed || Clock::GameTime() - _f_LastDamaged_DisplayTime <= Game().gameOption->F_CoolTime_Of_DamagedSound)
        return;
    // Who only stands there, maybe among many foes, cries out again after a moment. In a fight each cry tells the
    // player that a blow has hurt.
    if (!IsStandby() || HasDebuff(e_StateModifiers::Freeze) || HasDebuff(e_StateModifiers::Stone))
        Play_DamagedSound();
    else
        PlayDamagedAnim();
}

// The red flash, from full strength down.
Routine Character::HitCo() {
    constexpr float length = 0.5f;
    for (float played = 0; played < length; played += Clock::FrameTime()) {
        // Fades evenly: 1 at the start, 0.5 after a quarter of a second.
        ForSockets(*this, [&](ModelSocket& socket) { socket.SetColorOpacity(1 - played / length); });
        co_await NextFrame();
    }
    // The last frame of the loop leaves a remainder of colour, which this removes.
    ForSockets(*this, [](ModelSocket& socket) { socket.SetColorOpacity(0); });
    _HitRoutine = nullptr;
}

bool Character::DosimBuffCheck() {
    constexpr int Defence = 10; // the kind of this buff
    return DicApplyRealBuff.contains(Defence);
}

void Character::PlayDamagedAnim() {
    _f_LastDamaged_DisplayTime = Clock::GameTime();
    Play_DamagedSound();
}

void Character::Play_DamagedSound() {
    Log::Info("Base _ Play_DamagedSound");
}

// --- Texts over the head

void Character::DamageReport(bool IsCritical, const std::string& Reprot, CharacterType target, const Vector3& AddPos,
                             const Color& color) {
    if (target == CharacterType::NULL_ || !GameMain::Instance) return;
    const char* kind = IsCritical                     ? HudManage::Critical
                       : target == CharacterType::YOU ? HudManage::OwnDamage
                                                      : HudManage::Damage;
    // A small random shift keeps numbers that appear together from covering each other exactly.
    // The Z of AddPos isn't used.
    const float dx = Random::Range(-0.1f, 0.1f), dy = Random::Range(-0.1f, 0.1f);
    const Ref<DamageUI> number = Float(*this, kind, Reprot, {AddPos.X + dx, AddPos.Y + dy, 0}, color);
    // All heavy blows have the same letters, so those that the player takes have a rim in the colour of his damage.
    if (number && IsCritical && target == CharacterType::YOU) number->SetRim(Color::Bytes(200, 0, 200));
}

void Character::Miss() {
    Float(*this, HudManage::Missed, Words("UI.Battle.Display.Miss"));
}

void Character::Registance() {
    Float(*this, HudManage::Resisted, Words("UI.Battle.Display.Registance"));
}

// --- Breaking off poses

void Character::StopHit() {
    // Only a character whose current task is Stiffness is put back to standing. The task itself
    // stays in the queue.
    if (taskQueue.Empty() || taskQueue.First()->taskType != TaskType::Stiffness) return;
    Pose(*this, "Stand");
}

void Character::StopIdle() {
    if (!IdleRoutine) return;
    // The routine can be there while IsIdle is false; then the current pose is left alone.
    if (IsIdle) {
        Pose(*this, "Stand");
        IsIdle = false;
    }
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    Stop(IdleRoutine);
    IdleRoutine = nullptr;
}

void Character::StopIdling() {
    // OnIdleFinished is called even if no idle routine was running.
    StopIdle();
    OnIdleFinished();
}

// --- Death

void Character::StopRoutines() {
    // Also ends a death under way, so Die has to call this before it starts its own routine, or it
    // would stop the new one.
    StopIdle();
    StopAttackCoroutine();
    Stop(DieRoutine);
    StopFading();
}
void Character::Die(float fDelay, bool b_DieSound) {
    StopHit();
    StopIdling();
    StopRoutines();
    Start(DieRoutine, DieProcess(fDelay, b_DieSound));
    // Told at once, without waiting for fDelay, so that listeners learn of the death before the
    // body falls.
    FieldNews::NoLongerFought.Fire(*this);
    ClearPlayerTarget();
}

Routine Character::DieProcess(float fDelay, bool b_DieSound) {
    // Runs before the wait; the queue, the mount and the model are dealt with only after fDelay.
    OnDie();
    co_await Seconds(fDelay);
    _ModelSocket->SetRun(false);
    // Has to come before SetRide below, which takes the character off its mount.
    if (_HorseModelSocket) _HorseModelSocket->SetRun(false);
    SetAnimationSpeed(1);
    ClearTask();
    SetCurMovementStep(MovementStep::StandBy); // a step that was under way would be heard for ever
    SetRide(OnFoot, 0);
    ClearModel();
    DieNow(b_DieSound);
    // Counts from DieNow, not from the call of Die: with fDelay 0.5 and a die time of 2,
    // OnDieFinished comes after about 2.5 seconds.
    co_await Seconds(GetDieTime());
    OnDieFinished();
    ResetCount();
}
