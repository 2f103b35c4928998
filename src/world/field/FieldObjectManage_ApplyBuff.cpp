// Buffs, states, changes of look and guardians. The server sends each with the id of the character that has it.
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/TimeConvert.h"
#include "game/records/BuffRecords.h"
#include "game/records/Hunting.h"
#include "game/rules/SiegeRules.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {

const _TextData_BuffInfo* BuffRow(int index) {
    return TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(index);
}

bool BringsState(const _TextData_BuffInfo& row) {
    return row._e_StateModifiers != e_StateModifiers::None && row._e_StateModifiers != e_StateModifiers::End;
}
// A contract, what a siege brings and what the system gives for good last until the server takes them back.
bool LastsUntilTold(const _TextData_BuffInfo& row) {
    const auto contract = static_cast<SubscriptionBuff>(row.iBuff_RealIndex);
    return contract == SubscriptionBuff::WithStorage || contract == SubscriptionBuff::Plain ||
           SiegeRules::IsSiegeBuff(row.iBuff_Index) || row.iBuff_From == _TextData_BuffInfo::FromSystemForGood;
}

// Whether it should have ended long enough ago for the server to report it.
bool IsOverdue(const _TextData_BuffInfo& row, csBuff_ApplyInfo& buff) {
    constexpr float WaitsForWord = 1;
    const bool hasEnd = BringsState(row) || (buff._fEndTime > buff._fStartTime && !LastsUntilTold(row));
    return hasEnd && buff.SecondsLeft() < -WaitsForWord;
}

// --- Foods and charms: the own character also remembers the item, as others of its group take its place.

bool PutsOn(const _TextData_ItemInfo_New* item, int buff) {
    return item && item->iSpecialIndex == buff && item->IsBuffItem();
}

void RememberItem(int buff, uint32_t milliseconds) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const int used = Game().iBuffIndex;
    if (PutsOn(items.Find(used), buff)) return Game().AddApplyItemBuff(used, milliseconds);
    for (const auto& [index, item] : items.m_dicTextData_ItemInfo_New)
        if (PutsOn(item, buff)) return Game().AddApplyItemBuff(index, milliseconds);
}

void ForgetItem(Character& own, int buff) {
    for (int item : own.dicApplyItemBuff.Keys())
        if (PutsOn(TextDataHolder::GetTextData_ItemInfo().Find(item), buff)) own.DicRemoveApplyItemBuff(item);
}
} // namespace

void FieldObjectManage::AddApplyBuff(int i32BuffTextDataIndex, uint32_t target, uint32_t remainTime) {
    const Ref<Character> character = liveFieldDic.Get(target).As<Character>();
    if (!character) return;
    const _TextData_BuffInfo* row = BuffRow(i32BuffTextDataIndex);
    if (!row) return Log::Error("GameMain AddApplyBuff Error : NoneHasData {}", i32BuffTextDataIndex);
    const float seconds = (remainTime == 0 ? row->iBuff_Time : static_cast<float>(remainTime)) / row->S_F_Tick;
    const float start = TimeConvert::realtimeSinceStartup_FromUnixEpoch();
    character->DicAddApplyBuff(row->iBuff_Index, row->iBuff_RealIndex, 1, start, start + seconds);
    if (character->myType == CharacterType::YOU)
        RememberItem(row->iBuff_Index, TruncateToInt<uint32_t>(seconds * row->S_F_Tick));
}

void FieldObjectManage::RemeveApplyBuff(int buff, uint32_t target) {
    const Ref<Character> character = liveFieldDic.Get(target).As<Character>();
    if (!character) return Log::Error("GameMain RemeveApplyBuff Error : Not Include liveFieldDic : {}", target);
    const _TextData_BuffInfo* row = BuffRow(buff);
    if (!row) return Log::Error("GameMain RemeveApplyBuff Error : Not Include TextDataIndex : {}", buff);
    if (character->myType == CharacterType::YOU) {
        ForgetItem(*character, row->iBuff_Index);
        if (row->iBuff_RealIndex == ToInt(SubscriptionBuff::WithStorage) && Game().autoDecompData)
            Game().autoDecompData->ChooseNothing();
    }
    character->DicRemoveApplyBuff(row->iBuff_Index, row->iBuff_RealIndex);
}

// Talismans and short effects of the own character end without a message, too.
static void EndItemEffects(Character& own) {
    for (int item : own.dicApplyBuJeog.Keys())
        if (own.dicApplyBuJeog[item]->SecondsLeft() < 0) own.DicRemoveApplyBuJeog(item);
    for (int item : own.dicApplyShort.Keys())
        if (own.dicApplyShort[item]->SecondsLeft() < 0) own.DicRemoveApplyShort(item);
}

// The server reports the end of buffs, while states end by time. If that message never comes, this makes sure that
// nobody stays stunned for good, and that no icon stays for a buff that is long over.
void FieldObjectManage::CheckRemeveApplyBuff() {
    for (uint32_t unique : liveFieldDic.Keys()) ApplyBuffReleaseCheck(unique);
}
void FieldObjectManage::ApplyBuffReleaseCheck(uint32_t target) {
    const Ref<Character> character = liveFieldDic.Get(target).As<Character>();
    if (!character) return;
    if (character->myType == CharacterType::YOU) EndItemEffects(*character);
    for (int skill : character->dicApplySpecialSkill.Keys())
        if (character->dicApplySpecialSkill[skill]->SecondsLeft() < 0) RemeveSpecialSkillBuff(skill, target);
    for (int buff : character->dicApplyBuff.Keys())
        if (const _TextData_BuffInfo* row = BuffRow(buff); row && IsOverdue(*row, *character->dicApplyBuff[buff]))
            RemeveApplyBuff(buff, target);
}

void FieldObjectManage::RemeveSpecialSkillBuff(int state, uint32_t target) {
    const Ref<Character> character = liveFieldDic.Get(target).As<Character>();
    if (character) character->DicRemoveSpecialSkillBuff(state);
}

void FieldObjectManage::CharTransform(uint32_t target, const LookChange& change) {
    const PCGrade_2914K grade = change.NewGrade.value_or(PCGrade_2914K::NULL_);
    const bool keepsGrade = grade == PCGrade_2914K::NULL_;
    if (keepsGrade && !TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Contains(change.Form))
        return;
    const Ref<PC> player = liveFieldDic.Get(target).As<PC>();
    if (!player) return;
    player->showTrans = !player->IsSeenPlainly();
    if (!player->showTrans) return;
    player->transformInfo->iAwakenStep = change.Awakening;
    player->CharTransform(change.Form, change.Skin, target, change.Body, grade, change.IsAtOnce);
}

void FieldObjectManage::RevertCharTransform(uint32_t target, int RevertPcindex) {
    const Ref<PC> player = liveFieldDic.Get(target).As<PC>();
    if (!player) return;
    player->showTrans = false;
    player->RevertCharTransform(target, RevertPcindex);
}

void FieldObjectManage::AddApply_SinSu(int beast, int skinindex, uint32_t target, int DataArr, SinsuType sinsuType,
                                       int iAwaken) {
    const Ref<PC> player = liveFieldDic.Get(target).As<PC>();
    if (!player) return;
    // All places show the same beast, whose awakening the first one keeps.
    player->Arr_SummonSinSu[0]._i32SinsuAwaken = iAwaken;
    player->SetSummonSinSu_New(beast, skinindex, DataArr, sinsuType);
}
