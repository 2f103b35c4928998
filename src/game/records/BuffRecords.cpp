/*
 * Answers what the buff bar and the buff window ask about an entry: picture, name, texts, kind and
 * time. Entries hold little more than a number and times; the rest is looked up at each call in
 * the tables, the texts or the own character, and a missing table row gives an empty text or
 * picture. Two clocks meet here: most end times are on the clock of TimeConvert, states keep
 * theirs on Clock::RealTime, and item effects keep none and ask the own character for the seconds
 * left.
 */
#include "game/records/BuffRecords.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/TimeConvert.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/FightRanks.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The part of the time between start and end that has passed: with start 100, end 160 and the
// clock at 115 it is 0.25. Equal times, as in an entry whose times were never set, give 0 instead
// of a division by zero.
float PartGone(float start, float end) {
    if (start == end) return 0;
    return std::clamp((TimeConvert::realtimeSinceStartup_FromUnixEpoch() - start) / (end - start), 0.f, 1.f);
}

using BuffRow = _TextData_BuffInfo;
bool HasPictureOfSkill(const BuffRow& buff) { // the atlas of skills has it
    return buff.iBuff_From == BuffRow::FromSkill || buff.iBuff_From == BuffRow::FromSystem ||
           buff.iBuff_From == BuffRow::AlsoFromSystem;
}
const _TextData_BuffInfo* RowOf(const csBuff_ApplyInfo& buff) {
    return TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(buff._i32BuffIndex);
}
const _TextData_SpecialSkill* RowOf(const ApplySpecialSkill& state) {
    return TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Get(state._i32SpcialSkillIndex);
}
const _TextData_SinSuInfo* RowOf(const csSinsu_ApplyInfo& beast) {
    return TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(beast._i32SinsuIndex);
}
const _TextData_TransformInfo* RowOf(const csTransform_ApplyInfo& transform) {
    return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(transform._i32TransformIndex);
}

// A line for each stat of a guardian or a transform; if the player owns it, with what its engraving and its
// awakening add.
template <typename Holding>
std::string StatLines(const List<class_SinSuEff>& effects, const std::shared_ptr<Holding>& holding,
                      enum_AwakenType kind, int index) {
    // Keyed by stat, so that values of the same stat add up to one line: 10 and 15 from two
    // effects and 5 from the engraving show as 30.
    Dictionary<int, int> stats;
    for (const class_SinSuEff& effect : effects) stats.Ensure(effect.iStat) += effect.iVer;
    if (holding) {
        for (const auto& [stat, value] : holding->dic_SinSungStat) stats.Ensure(stat) += value;
        const TextData_AwakeningInfo& awakenings = TextDataHolder::GetTextData_AwakeningInfo();
        // The kind goes along with the index because guardians and transforms share this lookup;
        // the step comes from what the player holds.
        for (const auto& [stat, value] : awakenings.GetAwakenStat(ToInt(kind), index, holding->_i32AwakeStep))
            stats.Ensure(stat) += value;
    }
    List<std::string> lines;
    for (const auto& [stat, value] : TextData_ItemInfo::GetSortCritical(stats))
        lines.Add(TextData_ItemInfo::GetStatData(stat, value));
    return Join(lines, "\n");
}
} // namespace

// Follows from the virtual BuffType, so a class that reports another kind also changes its answer
// here.
bool IBuff_Base::Helps() {
    const enum_SmallBuffType kind = BuffType();
    return kind != enum_SmallBuffType::SpecialSkill && kind != enum_SmallBuffType::PK_GwangSal_Debuff;
}
// Get_EndTime has to be on the clock of TimeConvert for this to be right. The result isn't
// clamped, and GetText_Time relies on seeing it below 0.
float IBuff_Base::SecondsLeft() {
    return Get_EndTime() - TimeConvert::realtimeSinceStartup_FromUnixEpoch();
}
std::string IBuff_Base::GetText_Time() {
    if (bPassive()) return "";
    const float left = SecondsLeft();
    if (left < 0) return NoneText;
    constexpr float Day = 86400;
    const bool isLastSecond = left > 0 && left < 1; // the buff still works for a part of a second
    // With 0.4 seconds left the text is made for 1 second, while exactly 0 stays 0. From 86400
    // seconds on, the time is given in words; 86399 still shows as a clock.
    return TimeLeftText(isLastSecond ? 1 : left, left < Day ? TimeForm::Clock : TimeForm::InWords);
}

// --- Buffs of the table

enum_SmallBuffType csBuff_ApplyInfo::BuffType() {
    // A harmful buff takes the same kind as the penalty of wanted players, which makes Helps
    // return false for it.
    return IsBuff() ? enum_SmallBuffType::Buff : enum_SmallBuffType::PK_GwangSal_Debuff;
}
BuffPicture csBuff_ApplyInfo::GetSprite() {
    const _TextData_BuffInfo* row = RowOf(*this);
    if (!row) return {};
    return {row->strBuff_Icon, HasPictureOfSkill(*row) ? AtlasType::BundleSkill : AtlasType::BundleIconAtlas};
}
std::string csBuff_ApplyInfo::GetName() {
    const _TextData_BuffInfo* row = RowOf(*this);
    return row ? row->GetName() : "";
}
std::string csBuff_ApplyInfo::GetText_Time() {
    const _TextData_BuffInfo* row = RowOf(*this);
    // bPassive is false for these buffs too, so without this case the base class would make a text
    // from their end time. A buff without a row still gets its time.
    return row && row->iBuff_From == BuffRow::FromSystemForGood ? "" : IBuff_Base::GetText_Time();
}
std::string csBuff_ApplyInfo::GetNameAndLevel() {
    const _TextData_BuffInfo* row = RowOf(*this);
    if (!row) return "";
    return row->iBuff_From == BuffRow::FromSkill ? SkillText(row->GetName(), row->iBuff_Level) : row->GetName();
}
bool csBuff_ApplyInfo::bHasBuff() {
    // Looks for the number among the own character's buffs and not for this very object, so it
    // stays true when another record of the same buff has taken its place. The end time plays no
    // part.
    const Ref<PC> own = OwnCharacter();
    return own && own->dicApplyBuff.Contains(_i32BuffIndex);
}
float csBuff_ApplyInfo::fNomarized_RemainTime() {
    return PartGone(_fStartTime, _fEndTime);
}
std::string csBuff_ApplyInfo::GetExplain() {
    const _TextData_BuffInfo* row = RowOf(*this);
    return row ? row->GetExplanation() : "";
}
std::string csBuff_ApplyInfo::Get_BuffEffect() {
    const _TextData_BuffInfo* row = RowOf(*this);
    return row ? row->Get_BuffEffect() : "";
}
bool csBuff_ApplyInfo::IsBuff() {
    const _TextData_BuffInfo* row = RowOf(*this);
    // A buff without a row counts as helpful.
    return !row || row->Helps();
}

// --- Talismans and short effects

namespace {
const _TextData_ItemInfo_New* ItemOf(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(index);
}
BuffPicture PictureOf(int item) {
    const _TextData_ItemInfo_New* row = ItemOf(item);
    return row ? BuffPicture{row->strItem_Sprite, AtlasType::BundleIconAtlas} : BuffPicture();
}
float LeftOf(int item) {
    const Ref<PC> own = OwnCharacter();
    // Without an own character nothing is left, so that bHasBuff is false.
    return own ? own->SecondsOfItem(item) : 0;
}
} // namespace

enum_SmallBuffType ItemEffect::BuffType() {
    const Ref<PC> own = OwnCharacter();
    // Only the own character's talismans are Dogam; everything else, also when there is no own
    // character, is Buff. Helps is true for both.
    return own && own->dicApplyBuJeog.Contains(item) ? enum_SmallBuffType::Dogam : enum_SmallBuffType::Buff;
}
BuffPicture ItemEffect::GetSprite() {
    return PictureOf(item);
}
std::string ItemEffect::GetName() {
    const _TextData_ItemInfo_New* row = ItemOf(item);
    return row ? row->GetName() : "";
}
bool ItemEffect::bHasBuff() {
    return LeftOf(item) > 0;
}
float ItemEffect::fNomarized_RemainTime() {
    const _TextData_ItemInfo_New* row = ItemOf(item);
    // The table has milliseconds: 600000 is 600 seconds, and with 150 of them left the part gone
    // is 0.75. No row or no duration gives 0, which also avoids dividing by zero.
    const float whole = row ? static_cast<float>(row->iItem_DurationTime) / 1000 : 0;
    return whole > 0 ? 1 - Clamp01(LeftOf(item) / whole) : 0;
}
std::string ItemEffect::GetExplain() {
    const _TextData_ItemInfo_New* row = ItemOf(item);
    return row ? row->strItem_Explain : "";
}
float ItemEffect::Get_EndTime() {
    // Worked out from the seconds left at each call, so that the base class's SecondsLeft, which
    // subtracts the clock again, comes back to about the same number.
    return TimeConvert::realtimeSinceStartup_FromUnixEpoch() + LeftOf(item);
}

// --- States

enum_SmallBuffType ApplySpecialSkill::BuffType() {
    return enum_SmallBuffType::SpecialSkill;
}
BuffPicture ApplySpecialSkill::GetSprite() {
    const _TextData_SpecialSkill* row = RowOf(*this);
    return row ? BuffPicture{row->_strIcon_Name, AtlasType::BundleIconAtlas} : BuffPicture();
}
std::string ApplySpecialSkill::GetName() {
    const _TextData_SpecialSkill* row = RowOf(*this);
    return row ? row->_strName : "";
}
bool ApplySpecialSkill::bHasBuff() {
    const Ref<PC> own = OwnCharacter();
    // Being in the character's list isn't enough: a state also counts as over once its own time is
    // up, even if it is still listed.
    return own && own->dicApplySpecialSkill.Contains(_i32SpcialSkillIndex) && SecondsLeft() > 0;
}
float ApplySpecialSkill::fNomarized_RemainTime() {
    const _TextData_SpecialSkill* row = RowOf(*this);
    // A state has no start time, so the table's duration stands for the whole: 1 second left of 4
    // gives 0.75. If more is left than the table says, the part gone stays at 0.
    const float whole = row ? row->GetDurateTime_For_Second() : 0;
    return whole > 0 ? 1 - Clamp01(SecondsLeft() / whole) : 0;
}
std::string ApplySpecialSkill::GetExplain() {
    const _TextData_SpecialSkill* row = RowOf(*this);
    return row ? row->GetEffectExplain_At_OnePoint() : "";
}
// This override is needed twice over: _fEndTime is on another clock than the base class expects,
// and Get_EndTime below calls SecondsLeft, so with the base version the two would call each other
// without end.
float ApplySpecialSkill::SecondsLeft() {
    return _fEndTime - Clock::RealTime();
}
float ApplySpecialSkill::Get_EndTime() {
    return TimeConvert::realtimeSinceStartup_FromUnixEpoch() + SecondsLeft();
}

// --- The special ability of the player's class

enum_SmallBuffType ClassAbility::BuffType() {
    return enum_SmallBuffType::CharAblilty;
}
int ClassAbility::i32Index() {
    const Ref<PC> own = OwnCharacter();
    // 0 means that there is no ability to show, and bHasBuff tests for just that. The job is read
    // at each call, so the entry follows the own character.
    return own && Game().bcharAblilty ? static_cast<int>(own->_Job) : 0;
}
BuffPicture ClassAbility::GetSprite() {
    return {Game().GetJobIcon(PCJob{i32Index()}), AtlasType::BundleUIAtlas};
}
std::string ClassAbility::GetName() {
    return Game().GetJobString(i32Index());
}
std::string ClassAbility::GetExplain() {
    return ReplaceAll(Game().GetJobExplain(i32Index()), "\n", " "); // on one line of the list
}

// --- The penalty of wanted players

enum_SmallBuffType csBuff_Villain::BuffType() {
    return enum_SmallBuffType::PK_GwangSal_Debuff;
}
BuffPicture csBuff_Villain::GetSprite() {
    return {"VILLAINDEBUFFICON0001", AtlasType::BundleSkill};
}
std::string csBuff_Villain::GetName() {
    // The rank is part of the text's key: rank 3 looks up UI.VILLAIN.DEBUFF.NAME.RANK3.
    return Localization::Translate(fmt::format("UI.VILLAIN.DEBUFF.NAME.RANK{}", _i32Index));
}
std::string csBuff_Villain::GetExplain() {
    const std::string text = Localization::Translate(fmt::format("UI.VILLAIN.DEBUFF.LIST.RANK{}", _i32Index));
    // In the translated text, # stands for the figure of additional damage at this rank, and | for
    // a line break.
    return ReplaceAll(ReplaceAll(text, "#", ToText(MoreDamageToVillain(_i32Index))), "|", "\n");
}

float csBuff_Villain::fNomarized_RemainTime() {
    return PartGone(_fStartTime, _fEndTime);
}
// Counts from the moment of the call, so calling it again starts the bar anew: 1500 milliseconds
// put the end 1.5 seconds after now. The rank isn't touched; while _i32Index is 0, bHasBuff stays
// false whatever the times are.
void csBuff_Villain::Lasts(uint32_t milliseconds, bool isGrace) {
    _fStartTime = TimeConvert::realtimeSinceStartup_FromUnixEpoch();
    _fEndTime = _fStartTime + static_cast<float>(milliseconds) / 1000;
    _isGrace = isGrace;
}

// --- Talismans for a guardian or a transform

enum_SmallBuffType TalismanBuff::BuffType() {
    return enum_SmallBuffType::Buff;
}
BuffPicture TalismanBuff::GetSprite() {
    return PictureOf(talisman);
}
std::string TalismanBuff::GetName() {
    return Localization::Translate(nameKey);
}
bool TalismanBuff::bHasBuff() {
    return OwnCharacter() != nullptr; // when the effect ends, the server says so, and the entry is removed
}
float TalismanBuff::fNomarized_RemainTime() {
    return PartGone(_fStartTime, _fEndTime);
}

std::string csSinsu_ApplyInfo::GetNameAndLevel() {
    const _TextData_SinSuInfo* row = RowOf(*this);
    // Adds no level: the grade shows only as the colour of the name. GetExplain returns this text
    // too.
    return row ? InGradeColor(row->iSinSu_Class, row->GetName()) : "";
}
std::string csSinsu_ApplyInfo::Get_BuffEffect() {
    const _TextData_SinSuInfo* row = RowOf(*this);
    if (!row) return "";
    // The number is looked up among the guardians that the player holds; for one that he doesn't
    // own, only the table's own stats are listed.
    return StatLines(row->List_SinSuEff, Game().dicSinSu_HoldData.Get(_i32SinsuIndex), enum_AwakenType::Sinsu,
                     _i32SinsuIndex);
}

std::string csTransform_ApplyInfo::GetNameAndLevel() {
    const _TextData_TransformInfo* row = RowOf(*this);
    return row ? InGradeColor(row->iTransform_Class, row->GetName()) : "";
}
std::string csTransform_ApplyInfo::Get_BuffEffect() {
    const _TextData_TransformInfo* row = RowOf(*this);
    if (!row) return "";
    // The holdings and the awakening kind have to change together: with the guardian's kind, the
    // transform's number would be looked up among the guardians' awakenings.
    return StatLines(row->List_TransformEff, Game().dicTransform_HoldData.Get(_i32TransformIndex),
                     enum_AwakenType::Transform, _i32TransformIndex);
}
