// What acts on a character: buffs of skills, states such as a stun, and the effects of items. Some states hold the
// character, so that it can't move.
#include "art/field/Figure.h"
#include "game/News.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "map/EffectEndEvent.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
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
int BitOf(e_StateModifiers state) {
    return static_cast<int>(_TextData_SpecialSkill::BitOf(state));
}
// Goes on with the target that was chosen meanwhile, else with the foe from before the hold.
void GoOnAfterHold(PlayerControl& control) {
    constexpr float Soon = 0.1f;
    const Ref<Character> foe = Game()._FieldObjectManage->liveFieldDic.Get(control.foughtBeforeHold).As<Character>();
    control.foughtBeforeHold = 0;
    if (foe && foe->deadOrAlive == DeadOrAlive::ALIVE && control.GetTargetType() == PlayerControl::NoTarget) {
        control.SetClickedTarget(foe);
        control.SetActButton(true);
    }
    control.DelayedContinueAct_Delay(Soon);
}

// A character that is held stops what it was doing, and goes on with it once it is free.
void FollowHold(PlayerControl& control, e_StateModifiers type, bool isHeld) {
    if (!RulesOf(type).Holds) return;
    if (!isHeld) return GoOnAfterHold(control);
    if (const Ref<Clickable> target = control.GetClickedTarget()) {
        if (control.AttackButtonStatus()) control.foughtBeforeHold = target->unique;
        control.CheckAndRemoveTarget(target->unique);
    } else if (type != e_StateModifiers::Freeze) { // a frozen character walks on afterwards
        control.ClearAllAction();
    }
}

const _TextData_BuffInfo* RowOf(const csBuff_ApplyInfo& buff) {
    const _TextData_BuffInfo* row = nullptr;
    TextDataHolder::GetTextData_BuffInfo().GetTextData_BuffIndex_BaseLevel(row, buff._i32BuffIndex);
    return row;
}

const _TextData_SpecialSkill* SpecialSkillRow(int index) {
    return TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Get(index);
}

const _TextData_ItemInfo_New* ItemRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(index);
}

// The remaining milliseconds, but no more than the item lasts. For foods the tables say that twice: a test compares
// them.
uint32_t CutToItem(uint32_t remaining, const _TextData_ItemInfo_New& item) {
    return std::min(remaining, static_cast<uint32_t>(std::max(item.iItem_DurationTime, 0)));
}

float EndOf(uint32_t milliseconds) {
    return static_cast<float>(milliseconds) / 1000 + Clock::RealTime();
}

// Buffs, states, talismans and short effects of items pass here before they are removed, and all icons hear of it.
void TellOfEnd(const Character& who, const Handlers<int>& news, int id) {
    if (who.myType == CharacterType::YOU) news.Fire(id);
}
// Ends what followed from states that it has no longer. before: the Debuff_Bit with them.
void EndStates(Character& character, int before) {
    const int ended = before & ~character.Debuff_Bit;
    for (const EnumMember& member : MembersOf(e_StateModifiers{}))
        if (const e_StateModifiers state{member.Value}; (ended & BitOf(state)) != 0) character.DebuffProces(state);
}
// Removes all buffs at once, with the states that they bring. Their effects go back to the pool in other ways.
void ForgetBuffs(Character& character) {
    for (int buff : character.dicApplyBuff.Keys()) TellOfEnd(character, FieldNews::OwnBuffGoes, buff);
    for (const auto& [index, buff] : character.dicApplyBuff)
        buff->_IsActive = false; // an effect that is still being made for it won't stay either
    character.dicApplyBuff.Clear();
    character.DicApplyRealBuff.clear();
    const int before = character.Debuff_Bit;
    character.UpdateStateModifiersList();
    EndStates(character, before);
}

// The entry of an index, made when it is missing.
template <typename T>
T& EntryOf(Dictionary<int, std::shared_ptr<T>>& entries, int index) {
    if (const std::shared_ptr<T>* present = entries.Find(index)) return **present;
    auto made = std::make_shared<T>();
    entries.Add(index, made);
    return *made;
}
} // namespace

// --- Buffs of skills

void Character::DicAddApplyBuff(int sid, int Realid, int slv, float fStartT, float fEndT) {
    csBuff_ApplyInfo& buff = EntryOf(dicApplyBuff, sid);
    buff._IsActive = true;
    buff._fStartTime = fStartT;
    buff._fEndTime = fEndT;
    buff._i32BuffLevel = slv;
    buff._i32BuffIndex = sid;
    DicApplyRealBuff.insert(Realid);
    FollowBuff(sid, true);
    UpdateStateModifiersList();
    if (Realid == ToInt(SubscriptionBuff::WithStorage)) News::Tell(Refresh::RemoteStorage);
}

void Character::DicRemoveApplyBuff(int sid, int Realid) {
    TellOfEnd(*this, FieldNews::OwnBuffGoes, sid);
    if (std::shared_ptr<csBuff_ApplyInfo> buff = dicApplyBuff.Get(sid)) {
        if (buff->objEffect) buff->objEffect->CharPoolEffect("DicRemoveApplyBuff");
        buff->_IsActive = false;
        dicApplyBuff.Remove(sid);
        FollowBuff(sid, false);
    }
    const bool hasOtherStrength = std::ranges::any_of(dicApplyBuff.Keys(), [&](int other) {
        const _TextData_BuffInfo* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(other);
        return row && row->iBuff_RealIndex == Realid;
    });
    if (!hasOtherStrength) DicApplyRealBuff.erase(Realid);
    UpdateStateModifiersList();
    if (Realid == ToInt(SubscriptionBuff::WithStorage)) News::Tell(Refresh::RemoteStorage);
}

void Character::PlayerUpdate_Bybuff(e_StateModifiers state) {
    if (state != e_StateModifiers::None && state != e_StateModifiers::End) DebuffProces(state);
}

void Character::moveTypeChange(MovementType type, int iSkillIndex) {
    SetCurMovementType(type);
    moveSkillIndex = iSkillIndex;
    if (myType == CharacterType::YOU) News::Tell(Refresh::MoveType);
}

// The effect is created after its buff, which may be gone by then.
void Character::BuffEffectObjAdd(int sid, const Ref<EffectEndEvent>& effect) {
    if (!effect) {
        Log::Error("BuffEffectObjAdd obj Null Skill Index : {}", sid);
        return;
    }
    std::shared_ptr<csBuff_ApplyInfo> buff = dicApplyBuff.Get(sid);
    if (buff && !buff->objEffect && buff->_IsActive)
        buff->objEffect = effect;
    else
        effect->CharPoolEffect("BuffEffectObjAdd");
}

void Character::ClearApplyBuff() {
    for (const auto& [index, buff] : dicApplyBuff)
        if (buff->objEffect) buff->objEffect->CharPoolEffect("ClearApplyBuff");
    ForgetBuffs(*this);
    moveTypeChange(MovementType::Walking, 0);
}

// --- Special skills: states such as stun or sleep

void Character::DicAddSpecialSkill(int sid, float fEndT) {
    const _TextData_SpecialSkill* row = SpecialSkillRow(sid);
    if (!row) return;
    ApplySpecialSkill& entry = EntryOf(dicApplySpecialSkill, sid);
    entry._i32SpcialSkillIndex = sid;
    entry._fEndTime = fEndT;
    e_StateModifiers state = row->_eSpecialSkill_Effect;
    if (!_TextData_SpecialSkill::IsUiUpdateType(state)) return;
    UpdateStateModifiersList();
    DebuffProces(state);
}

void Character::DicRemoveSpecialSkillBuff(int sid) {
    TellOfEnd(*this, FieldNews::OwnStateGoes, sid);
    std::shared_ptr<ApplySpecialSkill> entry = dicApplySpecialSkill.Get(sid);
    if (!entry) return;
    if (entry->objEffect) entry->objEffect->CharPoolEffect("DicRemoveSpecialSkillBuff");
    dicApplySpecialSkill.Remove(sid);
    const _TextData_SpecialSkill* row = SpecialSkillRow(sid);
    if (!row || !_TextData_SpecialSkill::IsUiUpdateType(row->_eSpecialSkill_Effect)) return;
    UpdateStateModifiersList(); // another special skill may still cause the same state
    DebuffProces(row->_eSpecialSkill_Effect);
}

void Character::ClearDebuffProcess() {
    for (const auto& [index, state] : dicApplySpecialSkill) {
        TellOfEnd(*this, FieldNews::OwnStateGoes, index);
        if (state->objEffect) state->objEffect->CharPoolEffect("ClearDebuffProcess");
    }
    dicApplySpecialSkill.Clear();
    EndStates(*this, std::exchange(Debuff_Bit, 0));
}

// --- What items do

template <typename T>
static void EndEffect(const Character& who, Dictionary<int, std::shared_ptr<T>>& effects, int item) {
    if (!effects.Contains(item)) return;
    TellOfEnd(who, FieldNews::OwnItemEnds, item);
    effects.Remove(item);
}
template <typename T>
static void EndEffects(const Character& who, Dictionary<int, std::shared_ptr<T>>& effects) {
    for (const auto& [item, effect] : effects) TellOfEnd(who, FieldNews::OwnItemEnds, item);
    effects.Clear();
}

void Character::DicAddApplyItemBuff(int bid, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = ItemRow(bid);
    if (!item) return;
    uint32_t remaining = CutToItem(remainT, *item);
    Buff_ApplyInfo& buff = EntryOf(dicApplyItemBuff, bid);
    buff.fEndTime = EndOf(remaining);
    buff.iOverLapNum = item->iOverLabGroupNum;
}

void Character::DicRemoveApplyItemBuff(int bid) {
    dicApplyItemBuff.Remove(bid);
}

void Character::ClearApplyItemBuff() {
    for (const auto& [index, buff] : dicApplyItemBuff)
        if (buff->objEffect) buff->objEffect->CharPoolEffect("ClearApplyBuff");
    dicApplyItemBuff.Clear();
}

void Character::DicAddApplyShort(int bid, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = ItemRow(bid);
    if (!item) return;
    const uint32_t remaining = CutToItem(remainT, *item);
    Short_ApplyInfo& effect = EntryOf(dicApplyShort, bid);
    effect.fEndTime = EndOf(remaining);
    effect.iOverLapNum = item->iOverLabGroupNum;
}

void Character::DicRemoveApplyShort(int bid) {
    EndEffect(*this, dicApplyShort, bid);
}

void Character::ClearApplyShort() {
    EndEffects(*this, dicApplyShort);
}

void Character::DicAddApplyBuJeog(int bid, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = ItemRow(bid);
    if (!item) return;
    EntryOf(dicApplyBuJeog, bid).fEndTime = EndOf(CutToItem(remainT, *item));
}

void Character::DicRemoveApplyBuJeog(int bid) {
    EndEffect(*this, dicApplyBuJeog, bid);
}

bool Character::CheckApplyBuJeog() {
    return !dicApplyBuJeog.Empty();
}

void Character::ClearApplyBujeog() {
    EndEffects(*this, dicApplyBuJeog);
}

void Character::RemoveItemEffect(int item) {
    DicRemoveApplyBuJeog(item);
    DicRemoveApplyShort(item);
}
float Character::SecondsOfItem(int item) const {
    if (const auto talisman = dicApplyBuJeog.Get(item)) return std::max(0.f, talisman->SecondsLeft());
    if (const auto brief = dicApplyShort.Get(item)) return std::max(0.f, brief->SecondsLeft());
    return 0;
}
void Character::ClearItemEffects() {
    ClearApplyBujeog();
    ClearApplyShort();
    ClearApplyItemBuff();
}

void Character::PoolAllEffects() {
    Clickable::PoolAllEffects();
    // Other effects of items stay. Only the own character has any, and it never leaves the field.
    ClearApplyBujeog();
    // It was among the effects that went back to their pool.
    for (const auto& [index, state] : dicApplySpecialSkill) state->objEffect = nullptr;
    ForgetBuffs(*this);
}

// --- Questions

bool Character::DebuffCheck(int CleansLv) {
    for (const auto& [index, buff] : dicApplyBuff)
        if (const _TextData_BuffInfo* row = RowOf(*buff); row && !row->Helps() && CleansLv >= row->CleansLv)
            return true;
    return false;
}

bool Character::BuffCheck() {
    for (const auto& [index, buff] : dicApplyBuff) {
        const _TextData_BuffInfo* row = RowOf(*buff);
        if (!row || (row->Helps() && row->iBuff_From == _TextData_BuffInfo::FromSkill)) return true;
    }
    return false;
}

void Character::UpdateStateModifiersList() {
    HashSet_BuffType.clear();
    for (e_StateModifiers state : GetStateModifiersArr()) HashSet_BuffType.insert(state);
    Debuff_Bit = 0;
    const auto count = [this](e_StateModifiers state) {
        if (_TextData_SpecialSkill::IsUiUpdateType(state)) Debuff_Bit |= BitOf(state);
    };
    for (e_StateModifiers state : HashSet_BuffType) count(state);
    for (const auto& [index, skill] : dicApplySpecialSkill)
        if (const _TextData_SpecialSkill* row = SpecialSkillRow(index)) count(row->_eSpecialSkill_Effect);
}

List<e_StateModifiers> Character::GetStateModifiersArr() {
    List<e_StateModifiers> states;
    for (const auto& [index, buff] : dicApplyBuff) {
        const _TextData_BuffInfo* row = RowOf(*buff);
        if (!row)
            Log::Error("NetworkProcess - Debuff_UI_Update Error : Not Contains TextData - Buff Index  : {} / Buff "
                       "Level{}",
                       buff->_i32BuffIndex, buff->_i32BuffLevel);
        else if (!states.Contains(row->_e_StateModifiers))
            states.Add(row->_e_StateModifiers);
    }
    return states;
}

bool Character::HasDebuff(e_StateModifiers code) {
    return (Debuff_Bit & BitOf(code)) != 0;
}

int Character::StatesAgainstChoosing() const {
    return static_cast<int>(static_cast<uint32_t>(Debuff_Bit) &
                            _TextData_SpecialSkill::BitsWith(&StateRules::Protects));
}

int Character::StatesAgainstSkills() const {
    return static_cast<int>(_TextData_SpecialSkill::IsMakeCannotUseSkill(static_cast<uint32_t>(Debuff_Bit)));
}

int Character::StatesAgainstPotions() const {
    return static_cast<int>(_TextData_SpecialSkill::IsMakeCannotUsePotion(static_cast<uint32_t>(Debuff_Bit)));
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
void Character::DebuffAnimProcess() {
    if (IsInStateThat(*this, &StateRules::StandsStill)) {
        OnStandby();
        const bool goesOnLater = HasDebuff(e_StateModifiers::Freeze); // it goes on with its step afterwards
        if (!goesOnLater) SetCurMovementStep(MovementStep::StandBy);
    } else if (IsHeldByState()) {
        myMovementstep = MovementStep::StandBy;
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

void Character::DebuffProces(e_StateModifiers NewDebuff) {
    DebuffAnimProcess();
    if (IsHeldByState()) MoveEffectCheck();
    SlowDownByStates();
    Debuff_UI_Update(NewDebuff);
}

void Character::SetAnimation_Speed_Paremetor(float Value) {
    Animation_Speed_Parameter = Value;
    SetAnimationSpeed(Origin_Animation_Speed_Parametor);
}
