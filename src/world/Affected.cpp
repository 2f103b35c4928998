/*
 * Keeps what works on a character at the moment: buffs, special skills and effects of items, each
 * kind in its own dictionary by index. Buffs and special skills can cause states, which
 * UpdateStateModifiersList gathers as bits in Debuff_Bit; HasDebuff and the StatesAgainst methods
 * read just that. After a change the bits are brought up to date first, and then DebuffProces is
 * called for the states concerned. News for the own character goes out when an entry is complete,
 * or before it is removed, so that listeners can still read it. End times are stored here, but no
 * entry is dropped because of them.
 */
#include "world/Affected.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/News.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "map/EffectEndEvent.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/FieldNews.h"

namespace {
int BitOf(e_StateModifiers state) {
    return static_cast<int>(_TextData_SpecialSkill::BitOf(state));
}

const _TextData_BuffInfo* RowOf(const csBuff_ApplyInfo& buff) {
    const _TextData_BuffInfo* row = nullptr;
    TextDataHolder::GetTextData_BuffInfo().GetTextData_BuffIndex_BaseLevel(row, buff._i32BuffIndex);
    return row;
}

// None for an unknown buff, which PlayerUpdate_Bybuff then passes over.
e_StateModifiers StateOf(int buff) {
    const _TextData_BuffInfo* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(buff);
    return row ? row->_e_StateModifiers : e_StateModifiers::None;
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
    // 90000 left of an item that lasts 60000 gives 60000. The max comes before the cast, as -1
    // would turn into 4294967295 and cut nothing.
    return std::min(remaining, static_cast<uint32_t>(std::max(item.iItem_DurationTime, 0)));
}

float EndOf(uint32_t milliseconds) {
    // Seconds on the real clock: 1500 at a time of 10 gives 11.5.
    return static_cast<float>(milliseconds) / 1000 + Clock::RealTime();
}

// Buffs, states, talismans and short effects of items pass here when they have come, and before they are removed. All
// lists and icons hear of it.
void TellPlayer(const Affected& who, const Handlers<int>& news, int id) {
    if (who.myType == CharacterType::YOU) news.Fire(id);
}

// The entry of an index, made when it is missing.
template <typename T>
T& EntryOf(Dictionary<int, std::shared_ptr<T>>& entries, int index) {
    // A present entry is handed back as it is, so a renewed buff keeps its objEffect.
    if (const std::shared_ptr<T>* present = entries.Find(index)) return **present;
    auto made = std::make_shared<T>();
    entries.Add(index, made);
    return *made;
}
} // namespace

// --- Buffs of skills

void Affected::DicAddApplyBuff(int sid, int Realid, int slv, float fStartT, float fEndT) {
    csBuff_ApplyInfo& buff = EntryOf(dicApplyBuff, sid);
    buff._IsActive = true;
    buff._fStartTime = fStartT;
    buff._fEndTime = fEndT;
    buff._i32BuffLevel = slv;
    buff._i32BuffIndex = sid;
    DicApplyRealBuff.insert(Realid);
    FollowBuff(sid, true);
    // Comes before PlayerUpdate_Bybuff, so that DebuffProces meets the new bits.
    UpdateStateModifiersList();
    if (Realid == ToInt(SubscriptionBuff::WithStorage)) News::Tell(Refresh::RemoteStorage);
    TellPlayer(*this, FieldNews::OwnBuffCame, sid);
    PlayerUpdate_Bybuff(StateOf(sid));
}

void Affected::DicRemoveApplyBuff(int sid, int Realid) {
    TellPlayer(*this, FieldNews::OwnBuffGoes, sid);
    if (std::shared_ptr<csBuff_ApplyInfo> buff = dicApplyBuff.Get(sid)) {
        if (buff->objEffect) buff->objEffect->CharPoolEffect("DicRemoveApplyBuff");
        buff->_IsActive = false;
        dicApplyBuff.Remove(sid);
        FollowBuff(sid, false);
    }
    // Several buffs can share a Realid. If 101 and 102 both have 10, removing 101 leaves 10 in the
    // set until 102 goes too.
    const bool hasOtherStrength = std::ranges::any_of(dicApplyBuff.Keys(), [&](int other) {
        const _TextData_BuffInfo* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(other);
        return row && row->iBuff_RealIndex == Realid;
    });
    if (!hasOtherStrength) DicApplyRealBuff.erase(Realid);
    UpdateStateModifiersList();
    if (Realid == ToInt(SubscriptionBuff::WithStorage)) News::Tell(Refresh::RemoteStorage);
    PlayerUpdate_Bybuff(StateOf(sid));
}

void Affected::PlayerUpdate_Bybuff(e_StateModifiers state) {
    if (state != e_StateModifiers::None && state != e_StateModifiers::End) DebuffProces(state);
}

// The effect is created after its buff, which may be gone by then.
void Affected::BuffEffectObjAdd(int sid, const Ref<EffectEndEvent>& effect) {
    if (!effect) {
        Log::Error("BuffEffectObjAdd obj Null Skill Index : {}", sid);
        return;
    }
    std::shared_ptr<csBuff_ApplyInfo> buff = dicApplyBuff.Get(sid);
    // The effect is kept only if its buff still works and has none yet; otherwise it goes straight
    // back to the pool, as no entry would return it later.
    if (buff && !buff->objEffect && buff->_IsActive)
        buff->objEffect = effect;
    else
        effect->CharPoolEffect("BuffEffectObjAdd");
}

// Drops the entries without returning their effects; in PoolAllEffects the base call has done that
// before.
void Affected::ForgetBuffs() {
    for (int buff : dicApplyBuff.Keys()) TellPlayer(*this, FieldNews::OwnBuffGoes, buff);
    for (const auto& [index, buff] : dicApplyBuff)
        buff->_IsActive = false; // an effect that is still being made for it won't stay either
    dicApplyBuff.Clear();
    DicApplyRealBuff.clear();
    // Taken before the bits are made anew, since EndStates needs both. A state that a special
    // skill still causes stays set and isn't ended.
    const int before = Debuff_Bit;
    UpdateStateModifiersList();
    EndStates(before);
}

void Affected::EndStates(int before) {
    // Bits that were set and no longer are: before 0110 and now 0010 leave 0100, so DebuffProces
    // is called for that one state.
    const int ended = before & ~Debuff_Bit;
    for (const EnumMember& member : MembersOf(e_StateModifiers{}))
        if (const e_StateModifiers state{member.Value}; (ended & BitOf(state)) != 0) DebuffProces(state);
}

// --- Special skills: states such as stun or sleep

void Affected::DicAddSpecialSkill(int sid, float fEndT) {
    const _TextData_SpecialSkill* row = SpecialSkillRow(sid);
    if (!row) return;
    ApplySpecialSkill& entry = EntryOf(dicApplySpecialSkill, sid);
    entry._i32SpcialSkillIndex = sid;
    entry._fEndTime = fEndT;
    TellPlayer(*this, FieldNews::OwnStateCame, sid);
    e_StateModifiers state = row->_eSpecialSkill_Effect;
    // Other states are kept and told of, but have no part in Debuff_Bit.
    if (!_TextData_SpecialSkill::IsUiUpdateType(state)) return;
    UpdateStateModifiersList();
    DebuffProces(state);
}

void Affected::DicRemoveSpecialSkillBuff(int sid) {
    TellPlayer(*this, FieldNews::OwnStateGoes, sid);
    std::shared_ptr<ApplySpecialSkill> entry = dicApplySpecialSkill.Get(sid);
    if (!entry) return;
    if (entry->objEffect) entry->objEffect->CharPoolEffect("DicRemoveSpecialSkillBuff");
    dicApplySpecialSkill.Remove(sid);
    const _TextData_SpecialSkill* row = SpecialSkillRow(sid);
    if (!row || !_TextData_SpecialSkill::IsUiUpdateType(row->_eSpecialSkill_Effect)) return;
    UpdateStateModifiersList(); // another special skill may still cause the same state
    DebuffProces(row->_eSpecialSkill_Effect);
}

void Affected::ClearDebuffProcess() {
    for (const auto& [index, state] : dicApplySpecialSkill) {
        TellPlayer(*this, FieldNews::OwnStateGoes, index);
        if (state->objEffect) state->objEffect->CharPoolEffect("ClearDebuffProcess");
    }
    dicApplySpecialSkill.Clear();
    // Debuff_Bit is 0 before EndStates runs, so every bit that was set counts as ended, and
    // DebuffProces finds it cleared.
    EndStates(std::exchange(Debuff_Bit, 0));
}

// --- What items do

template <typename T>
static void EndEffect(const Affected& who, Dictionary<int, std::shared_ptr<T>>& effects, int item) {
    // No news for an effect that isn't there; RemoveItemEffect relies on this.
    if (!effects.Contains(item)) return;
    TellPlayer(who, FieldNews::OwnItemEnds, item);
    effects.Remove(item);
}
template <typename T>
static void EndEffects(const Affected& who, Dictionary<int, std::shared_ptr<T>>& effects) {
    for (const auto& [item, effect] : effects) TellPlayer(who, FieldNews::OwnItemEnds, item);
    effects.Clear();
}

void Affected::DicAddApplyItemBuff(int bid, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = ItemRow(bid);
    if (!item) return;
    uint32_t remaining = CutToItem(remainT, *item);
    Buff_ApplyInfo& buff = EntryOf(dicApplyItemBuff, bid);
    buff.fEndTime = EndOf(remaining);
    buff.iOverLapNum = item->iOverLabGroupNum;
}

void Affected::DicRemoveApplyItemBuff(int bid) {
    dicApplyItemBuff.Remove(bid);
}

void Affected::ClearApplyItemBuff() {
    for (const auto& [index, buff] : dicApplyItemBuff)
        if (buff->objEffect) buff->objEffect->CharPoolEffect("ClearApplyBuff");
    dicApplyItemBuff.Clear();
}

void Affected::DicAddApplyShort(int bid, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = ItemRow(bid);
    if (!item) return;
    const uint32_t remaining = CutToItem(remainT, *item);
    Short_ApplyInfo& effect = EntryOf(dicApplyShort, bid);
    effect.fEndTime = EndOf(remaining);
    effect.iOverLapNum = item->iOverLabGroupNum;
    TellPlayer(*this, FieldNews::OwnItemWorks, bid);
}

void Affected::DicRemoveApplyShort(int bid) {
    EndEffect(*this, dicApplyShort, bid);
}

void Affected::ClearApplyShort() {
    EndEffects(*this, dicApplyShort);
}

void Affected::DicAddApplyBuJeog(int bid, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = ItemRow(bid);
    if (!item) return;
    // A repeated call replaces the end time; the times don't add up.
    EntryOf(dicApplyBuJeog, bid).fEndTime = EndOf(CutToItem(remainT, *item));
    TellPlayer(*this, FieldNews::OwnItemWorks, bid);
}

void Affected::DicRemoveApplyBuJeog(int bid) {
    EndEffect(*this, dicApplyBuJeog, bid);
}

// Asks for an entry, not for its time: a talisman counts until it is removed.
bool Affected::CheckApplyBuJeog() {
    return !dicApplyBuJeog.Empty();
}

void Affected::ClearApplyBujeog() {
    EndEffects(*this, dicApplyBuJeog);
}

// The caller needn't know which kind the item is, since the call that finds no entry does nothing.
void Affected::RemoveItemEffect(int item) {
    DicRemoveApplyBuJeog(item);
    DicRemoveApplyShort(item);
}
// A talisman goes before a short effect of the same index. 0 means that there is none or that its
// time is over.
float Affected::SecondsOfItem(int item) const {
    if (const auto talisman = dicApplyBuJeog.Get(item)) return std::max(0.f, talisman->SecondsLeft());
    if (const auto brief = dicApplyShort.Get(item)) return std::max(0.f, brief->SecondsLeft());
    return 0;
}
void Affected::ClearItemEffects() {
    ClearApplyBujeog();
    ClearApplyShort();
    ClearApplyItemBuff();
}

void Affected::PoolAllEffects() {
    // Special skills stay in their dictionary and lose just their effects. With the old pointers,
    // ClearDebuffProcess would return the same effects again later.
    Clickable::PoolAllEffects();
    // Other effects of items stay. Only the own character has any, and it never leaves the field.
    ClearApplyBujeog();
    // It was among the effects that went back to their pool.
    for (const auto& [index, state] : dicApplySpecialSkill) state->objEffect = nullptr;
    ForgetBuffs();
}

// --- Questions

bool Affected::DebuffCheck(int CleansLv) {
    // A cleansing reaches harmful buffs up to its own level: level 2 finds those of 1 and 2, but
    // not of 3. Buffs without a row are passed over.
    for (const auto& [index, buff] : dicApplyBuff)
        if (const _TextData_BuffInfo* row = RowOf(*buff); row && !row->Helps() && CleansLv >= row->CleansLv)
            return true;
    return false;
}

bool Affected::BuffCheck() {
    for (const auto& [index, buff] : dicApplyBuff) {
        const _TextData_BuffInfo* row = RowOf(*buff);
        // Here a buff without a row counts, unlike in DebuffCheck. A helping one counts only if it
        // comes from a skill.
        if (!row || (row->Helps() && row->iBuff_From == _TextData_BuffInfo::FromSkill)) return true;
    }
    return false;
}

// Builds everything anew, as one state can have several causes: if a buff and a special skill both
// stun, the end of one mustn't clear the bit. HashSet_BuffType holds the states of buffs alone,
// Debuff_Bit those of both, limited to the kinds that IsUiUpdateType accepts.
void Affected::UpdateStateModifiersList() {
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

// Two buffs with the same state give it once. A buff without a row is logged and left out.
List<e_StateModifiers> Affected::GetStateModifiersArr() {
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

bool Affected::HasDebuff(e_StateModifiers code) {
    return (Debuff_Bit & BitOf(code)) != 0;
}

// The result isn't just yes or no: its bits tell which states are in the way, and 0 means none.
int Affected::StatesAgainstChoosing() const {
    return static_cast<int>(static_cast<uint32_t>(Debuff_Bit) &
                            _TextData_SpecialSkill::BitsWith(&StateRules::Protects));
}

int Affected::StatesAgainstSteps() const {
    return static_cast<int>(_TextData_SpecialSkill::IsMakeCannotMove(static_cast<uint32_t>(Debuff_Bit)));
}

int Affected::StatesAgainstBlows() const {
    return static_cast<int>(_TextData_SpecialSkill::IsMakeCannotUseAttack(static_cast<uint32_t>(Debuff_Bit)));
}

int Affected::StatesAgainstSkills() const {
    return static_cast<int>(_TextData_SpecialSkill::IsMakeCannotUseSkill(static_cast<uint32_t>(Debuff_Bit)));
}

// Works from the bits as last gathered, so a state counts until its entry is removed, not until
// its end time.
int Affected::StatesAgainstPotions() const {
    return static_cast<int>(_TextData_SpecialSkill::IsMakeCannotUsePotion(static_cast<uint32_t>(Debuff_Bit)));
}
