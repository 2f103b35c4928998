// What follows from whatever acts on a character (Affected.h): some states hold it, so that it can't move.
#include "art/field/Figure.h"
#include "engine/Audio.h"
#include "game/News.h"
#include "game/records/BuffRecords.h"
#include "map/EffectEndEvent.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "world/Character.h"
#include "world/CharacterTask.h"
#include "world/FieldNews.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/auto/AutoManager.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

namespace {
// A character that is held stops what it was doing. A frozen one goes on with its way once it is free.
void FollowHold(PlayerControl& control, e_StateModifiers type, bool isHeld) {
    if (!RulesOf(type).Holds) return;
    constexpr float Soon = 0.1f;
    if (!isHeld) return control.DelayedContinueAct_Delay(Soon);
    if (const Ref<Clickable> target = control.GetClickedTarget()) {
        control.CheckAndRemoveTarget(target->unique);
    } else if (type != e_StateModifiers::Freeze) { // a frozen character walks on afterwards
        control.ClearAllAction();
    }
}
} // namespace

void Character::moveTypeChange(MovementType type, int iSkillIndex) {
    SetCurMovementType(type);
    moveSkillIndex = iSkillIndex;
    if (myType == CharacterType::YOU) News::Tell(Refresh::MoveType);
}

void Character::ClearApplyBuff() {
    for (const auto& [index, buff] : dicApplyBuff)
        if (buff->objEffect) buff->objEffect->CharPoolEffect("ClearApplyBuff");
    ForgetBuffs();
    moveTypeChange(MovementType::Walking, 0);
}

// --- What a change of state does to the body and on the screen

void Character::AddBuffTask(const std::shared_ptr<CharChangeTask_BuffAppear>& task) {
    taskQueue.Add(task);
    if (taskQueue.Count() < 2) OnNextTask();
}

static bool IsInStateThat(const Character& character, bool StateRules::*rule) {
    return (static_cast<uint32_t>(character.Debuff_Bit) & _TextData_SpecialSkill::BitsWith(rule)) != 0;
}
bool Character::IsHeldByState() const {
    return IsInStateThat(*this, &StateRules::Holds);
}
bool Character::DoFeetMove() const {
    return IsMoving() && !IsInStateThat(*this, &StateRules::StandsStill);
}
void Character::DebuffAnimProcess() {
    if (IsInStateThat(*this, &StateRules::StandsStill)) {
        OnStandby();
        const bool goesOnLater = HasDebuff(e_StateModifiers::Freeze); // it goes on with its step afterwards
        if (!goesOnLater) SetCurMovementStep(MovementStep::StandBy);
    } else if (IsHeldByState()) {
        StandByQuietly();
    }
}

void Character::SlowDownByStates() {
    const bool standsStill = IsInStateThat(*this, &StateRules::StandsStill);
    SetAnimation_Speed_Paremetor(standsStill ? 0 : _TextData_SpecialSkill::GetSlowSpeed(*this));
}

void Character::ShowStates() {
    const Ref<Model> body = _ModelSocket ? _ModelSocket->_Model : nullptr;
    const Ref<Figure> figure = body ? body->GetComponent<Figure>() : nullptr;
    if (!figure) return;
    figure->State = HasDebuff(e_StateModifiers::Stone) ? FigureState::OfStone : FigureState::Usual;
}

void Character::Debuff_UI_Update(e_StateModifiers type) {
    bool has = HasDebuff(type);
    Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    if (RulesOf(type).Protects && has && control) control->CheckAndRemoveTarget(unique);
    ShowStates();
    FieldNews::StateChanged.Fire(*this, type, has);
    if (myType != CharacterType::YOU) return;
    if (control) FollowHold(*control, type, has);
    if (has && type == e_StateModifiers::Curse && GameMain::Instance && Game().AutoManager_)
        Game().AutoManager_->PauseSkills();
}

// A hold begins or ends, maybe in the middle of a step.
static void HaltOrGoOn(Character& character) {
    character.MoveEffectCheck();
    if (!character.IsMoving() || !character.Equipable()) return;
    if (character.DoFeetMove())
        character.MoveSound(character.myType);
    else
        character._AudioSource->Stop();
}
void Character::DebuffProces(e_StateModifiers NewDebuff) {
    DebuffAnimProcess();
    if (RulesOf(NewDebuff).Holds) HaltOrGoOn(*this);
    SlowDownByStates();
    Debuff_UI_Update(NewDebuff);
}

void Character::SetAnimation_Speed_Paremetor(float Value) {
    Animation_Speed_Parameter = Value;
    SetAnimationSpeed(Origin_Animation_Speed_Parametor);
}
