/*
 * Answers questions about the player's skills by combining his own records in Game().holdSkill
 * with the rows of the skill tables. Most answers start at Find, which gives the record, and go on
 * to the row of the learned level or of the level raised by items and gems. The record supplies
 * levels, experience and the end times of cool-downs; the rows supply lengths and effects. Nothing
 * is kept between calls, so an answer holds only until the records change. The few functions that
 * change something write straight into Game(), to the records, the shortcut places or the
 * awakening cool-downs.
 */
#include "game/rules/HeldSkills.h"

#include "engine/Clock.h"
#include "engine/Numbers.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "game/texts/Words.h"
#include "protocol/ClassKinds.h"
#include "protocol/Items.h"
#include "protocol/SkillTerms.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace HeldSkills {

std::shared_ptr<SkillData> Find(int skill) {
    return Game().holdSkill.Get(skill);
}

// Null has two causes, a skill that isn't learned and a level without a row. A row that isn't null
// therefore proves that Find succeeds, too.
const _TextData_SKillInfo_New* Row(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    return held ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(held->iSkillIndex, held->iSkillLevel)
                : nullptr;
}

const _TextData_SKillInfo_New* RaisedRow(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    if (!held) return nullptr;
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const int last = skills.m_dicTextData_SKillInfo_LastLevel.Get(held->iSkillIndex);
    const int level = LevelWithAdded(held->iSkillLevel, held->iSkillAddLevel, last);
    const _TextData_SKillInfo_New* raised = skills.GetBasicSkillData(held->iSkillIndex, level);
    // If the table has no row for the raised level, the learned row stands in. So this is null
    // only where Row is null as well, and SavedCoolTime relies on that.
    return raised ? raised : Row(skill);
}

int MoreOfPotions(int skill, int charm) {
    const _TextData_SKillInfo_New* raised = RaisedRow(skill);
    if (!raised || raised->SkillEffectList.Empty()) return 0;
    // Only the first effect of the row counts. The product is cut, not rounded: a formula value of
    // 0.25 with a charm of 10 gives 2.
    return TruncateToInt<int>(_TextData_SKillInfo_New::GetFormulaValue(raised->SkillEffectList[0]) * charm);
}

// Takes the learned row from the caller, so that CoolDownsOf needn't look it up twice. RaisedRow
// may be dereferenced because it falls back to this same row. Pauses of 10000 ms learned and 8500
// ms raised save 1500.
static int SavedCoolTime(int skill, const _TextData_SKillInfo_New* learned) {
    return learned ? learned->PauseMs() - RaisedRow(skill)->PauseMs() : 0;
}
int SavedCoolTime(int skill) {
    return SavedCoolTime(skill, Row(skill));
}

float CoolDown::Left() const {
    return std::max(End - Clock::RealTime(), 0.f);
}
static float InSeconds(int milliseconds) {
    return static_cast<float>(milliseconds) / 1000;
}
// End times come from the record and lengths from the row. Without a row Left still works, but a
// length of 0 must not be used as a divisor.
CoolDowns CoolDownsAsStored(const SkillData& held, const _TextData_SKillInfo_New* row) {
    return {.Own = {held.fEndTime_OwnCool, row ? InSeconds(row->PauseMs()) : 0},
            .Kind = {held.fEndTime_TypeCool, row ? InSeconds(row->Skill_Type_CoolTime) : 0},
            .Whole = {held.fEndTime_WholeCool, SkillData::WholeCool}};
}
CoolDowns CoolDownsOf(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    if (!held) return {};
    const _TextData_SKillInfo_New* learned = Row(skill);
    CoolDowns waits = CoolDownsAsStored(*held, learned);
    const float saved = InSeconds(SavedCoolTime(skill, learned));
    // End and length shrink by the same amount, so the moment at which the cool-down began stays
    // put. With an end of 100, a length of 10 and 1.5 saved, it ends at 98.5 after 8.5 seconds,
    // and the start is still 90. The cool-downs of the kind and of the whole are not shortened.
    waits.Own.End -= saved;
    waits.Own.Length -= saved;
    return waits;
}
float ReadyAt(int skill) {
    const CoolDowns waits = CoolDownsOf(skill);
    // These are end times, not remaining ones, so for a skill that is ready the result can lie in
    // the past. Compare it with Clock::RealTime.
    return std::max({waits.Own.End, waits.Kind.End, waits.Whole.End});
}

const _TextData_SkillproficiencyInfo* Training(int skill) {
    return TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo.Get(skill);
}
float StageDone(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    const _TextData_SkillproficiencyInfo* training = Training(skill);
    // The stage must be in the table before it is used as a key below. A stage that isn't listed
    // counts as no progress.
    if (!held || !training || !training->iEachSkill_NeedExp.Has(held->iSkillProficiencyLevel)) return 0;
    const int need = training->iEachSkill_NeedExp[held->iSkillProficiencyLevel];
    // A need of 0 would divide by zero. With 30 points of experience out of 120 the result is
    // 0.25.
    return need > 0 ? static_cast<float>(held->iSkillExp) / static_cast<float>(need) : 0;
}

int AddedLevels(int skill) {
    const _TextData_SKillInfo_New* row = Row(skill);
    // Find can't be null here, since a row exists only for a learned skill.
    return row && !row->IsAwakening() ? Find(skill)->iSkillAddLevel : 0;
}

bool AreMagic() {
    const Ref<PC> own = OwnCharacter();
    // Without a character this is false, so the titles below then use the keys for martial arts.
    return own && AttackOfClass(own->Job()) == WayToAttack::Sorcery;
}

std::string Title() {
    return Words(AreMagic() ? "UI.MAIN.ICON.SKILL" : "UI.MAIN.ICON.SKILL.2");
}
std::string TrainingTitle() {
    return Words(AreMagic() ? "UI.SkillUpgrade.Title.2" : "UI.SkillUpgrade.Title");
}

std::string InWordsOfOwnClass(const std::string& martial, const std::string& magic, const std::string& other) {
    const Ref<PC> own = OwnCharacter();
    // This has to come before AreMagic, which also says false without a character and would lead
    // to the martial text.
    if (!own || own->Job() == PCJob()) return other;
    return AreMagic() ? magic : martial;
}

float JoinCoolDown(int skill) {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    const _TextData_SKillInfo_New* own = skills.GetBasicSkillData(skill);
    if (!own || !own->IsAwakening()) return 0;
    auto& running = Game().Dic_AwakenSkillCoolTime;
    float shared = 0;
    // The first awakening skill of the same kind decides, and the search stops there. That is
    // enough as long as each skill joined through here and so has the end of its group. An entry
    // of the skill itself can match, too.
    for (const auto& [other, end] : running) {
        const _TextData_SKillInfo_New* row = skills.GetBasicSkillData(other);
        if (!row || !row->IsAwakening() || row->Skill_CoolType != own->Skill_CoolType) continue;
        shared = end;
        break;
    }
    // Recorded even if it is 0, so that later skills of this kind find an entry. It is written
    // after the loop, so the dictionary doesn't change while it is being walked.
    return running.Set(skill, shared);
}

const char* WhyNotRaise(int skill, int planned) {
    const std::shared_ptr<SkillData> held = Find(skill);
    if (!held) return KeyOfRefusal(ENUM_ALL_ERROR_SKILL_EXP_NOT_SKILL);
    // Asks about the state after all planned points and one more. At level 4 with 2 planned, level
    // 7 must be allowed and 3 points must be unspent, so the caller must not have deducted the
    // planned ones from BonusSkillPoint.
    switch (LackForRise({.Level = held->iSkillLevel + planned + 1,
                         .MostLevel = TextDataHolder::GetTextData_SKillInfo().GetMaxLevel(skill),
                         .Points = planned + 1,
                         .Unspent = Game()._PlayData->_Stat.BonusSkillPoint()})) {
    case RiseLack::Nothing: break;
    case RiseLack::Level: return "UI.ALREADY.MAXIMUM";
    case RiseLack::Points: return KeyOfRefusal(ENUM_ALL_ERROR_SKILL_UPGRADE_POINT);
    }
    return nullptr;
}
bool CanStillGrowCheaply() {
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    for (const auto& [index, held] : Game().holdSkill)
        if (held->iSkillLevel < std::min<int>(DEFINE::SKILL_LV_Need_Item, skills.GetMaxLevel(index))) return true;
    return false;
}

void ForgetLevels() {
    // The records stay, so the skills remain learned. Added levels and training are left as they
    // are.
    for (const auto& [skill, held] : Game().holdSkill) held->iSkillLevel = 1;
}

void EmptySkillBar() {
    // Each place gets a new, empty object instead of having the old one cleared, so a pointer
    // taken earlier no longer shows what is on the bar.
    for (int place = 0; place < SkillBars::Places; ++place)
        Game().quickSlotItem.Set(SkillBars::FirstPlace + place, std::make_shared<QuickSlot_Info>());
}
void Lose(int skill) {
    // Must be read before the removal, because Row looks into holdSkill and would find nothing
    // afterwards. Without a row the skill counts as an ordinary one, and its places are emptied.
    const _TextData_SKillInfo_New* row = Row(skill);
    const bool comesAgain = row && row->IsAwakening();
    Game().holdSkill.Remove(skill);
    if (comesAgain) return;
    // The type is compared as well as the index, because these places also hold items, whose
    // indexes are numbers of their own.
    for (const auto& [place, slot] : Game().quickSlotItem)
        if (slot && slot->iType == SlotContent::Skill && slot->iIndex == skill) slot->ToNone();
}

// --- Places

int OnPlace(int place) {
    // Passive places are stored from 0 in their own dictionary, so place ActivePlaces + 3 is
    // passive place 3. Active ones share quickSlotItem with other shortcuts and start at
    // FirstPlace there.
    if (place >= ActivePlaces) return Game().quickSlotPassiveSkill.Get(place - ActivePlaces);
    const std::shared_ptr<QuickSlot_Info> slot = Game().quickSlotItem.Get(SkillBars::FirstPlace + place);
    return slot ? slot->iIndex : 0;
}
bool CanBePassive(int skill) {
    const std::shared_ptr<SkillData> held = Find(skill);
    // The learned level decides; levels added by items and gems don't help.
    return held && held->iSkillLevel >= DEFINE::SKILL_LV_CAN_PASSIVLIZE;
}
std::string GivenByPair(int pair) {
    const auto& passive = Game().quickSlotPassiveSkill;
    // Pairs count from 0 here but are passed on counting from 1: pair 0 reads places 0 and 1 and
    // is handed over as 1.
    const int first = SkillBars::PlacesOfPair * pair;
    return TextData_SKillInfo::GetStringPassiveEffect(passive.Get(first), passive.Get(first + 1), pair + 1);
}

SkillLack LackFor(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    const Ref<PC> own = OwnCharacter();
    // Without a character the level counts as 0. For the earlier skill it is enough to have a
    // record, at whatever level.
    return LackOf(terms, {.Level = own ? own->level : 0, .KnowsBefore = Find(terms.Before) != nullptr});
}

} // namespace HeldSkills
