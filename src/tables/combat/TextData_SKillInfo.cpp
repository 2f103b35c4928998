/*
 * Reads the skills, files them by number and level, and answers what the player can do with them:
 * learn them, pay for them, strengthen them or place them in a quick slot. The table gives the
 * fixed values, while learned skills, items and stats come from Game() and the class from the own
 * character, so many answers change during play. Most questions fetch a row through
 * GetBasicSkillData and must cope with null. The methods of a row then work on its values, with
 * costs and reach adjusted by the player's stats.
 */
#include "tables/combat/TextData_SKillInfo.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "protocol/ClassMask.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Pauses.h"
#include "protocol/SkillTerms.h"
#include "tables/TableReader.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_SKillInfo& TextDataHolder::GetTextData_SKillInfo() {
    return Held<TextData_SKillInfo>();
}
static const TableResource skillInfo("Harvolen_SkillInfo", TextDataHolder::GetTextData_SKillInfo,
                                     &TextData_SKillInfo::ReadTextData_New);

// The reset matters for the first and last levels too: File compares with the stored values, so
// those of an earlier reading would live on.
bool TextData_SKillInfo::ReadTextData_New(std::string_view text) {
    *this = {};
    ++Readings;
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Skill = 1, CoolOfType = 15, OwnCool, Icon = 19, Effect1 = 21, Buff = 36 };
        auto* skill = NewRow<_TextData_SKillInfo_New>();
        row.Read(Skill, skill->iSkill_Index, skill->iSkill_Level, skill->iSkill_MaxLevel, skill->iSkill_Grade,
                 skill->iSkill_Job, skill->_SkillBaseType, skill->_SkillDetailType, skill->iSkill_Target,
                 skill->iAutoUse, skill->iUseCondition, skill->iUseConditionValue, skill->Skill_RangeTile,
                 skill->Skill_Cost_Mana, skill->Skill_CoolType);
        // A cell without a number counts as 0 here.
        skill->Skill_Type_CoolTime = ParseNumberOr(row[CoolOfType].Text(), 0);
        row.Read(OwnCool, skill->Skill_Own_CoolTime);
        row.Read(Icon, skill->Skill_Icon, skill->SkillInfo_Name);
        // Read returns the column after the last one read. An effect takes three columns, so the
        // passes start at 21, 24, 27, 30 and 33 and end at 36. Empty effects are left out, so a
        // position in the list isn't the number of the slot.
        for (int column = Effect1; column < Buff;) {
            SkillEffect effect;
            column = row.Read(column, effect._EffectType, effect._EffectTime, effect._EffectFormula);
            if (effect._EffectType != Skill_Option_Harvolen::NONE) skill->SkillEffectList.Add(effect);
        }
        row.Read(Buff, skill->BuffInfo_Index, skill->ShowUI, skill->Skill_AwakeningSkill);
        // Both steps need the number and the level, which have been read by now.
        Name(*skill);
        File(skill);
    });
}
void TextData_SKillInfo::Name(_TextData_SKillInfo_New& skill) {
    const int index = skill.iSkill_Index, level = skill.iSkill_Level;
    const std::string ofAllLevels = fmt::format("SkillInfo.SkillDesc.{}", index);
    std::string ofThisLevel = fmt::format("{}.{}", ofAllLevels, level);
    constexpr int LevelOfSecondText = 10;
    // For this one skill, the key gets a further part: level 9 ends in ".9.1" and level 10 in
    // ".10.2".
    if (index == KnownSkill::WithTwoTexts) ofThisLevel += level < LevelOfSecondText ? ".1" : ".2";
    skill.Skill_Name = Localization::Translate(fmt::format("TextData.SkillInfo.SkillName.{}", index));
    skill.Skill_Explain = Localization::NameOfRow(ofThisLevel, ofAllLevels);
}
void TextData_SKillInfo::File(_TextData_SKillInfo_New* skill) {
    const int index = skill->iSkill_Index, level = skill->iSkill_Level;
    auto& levels = m_dicTextData_SKillInfo_New.Ensure(index);
    // Of two rows with the same number and level, the first one stays.
    if (levels.Contains(level))
        Log::Error("스킬의 인덱스와 레벨이 중복되는것이 있는것 같습니다 인덱스 : {} / 레벨 {}", index, level);
    else
        levels.Add(level, skill);
    // The level itself is the default, so a skill's first row sets both bounds. Rows with the
    // levels 3, 1 and 2 end with first 1 and last 3.
    const int first = m_dicTextData_SKillInfo_FirstLevel.Get(index, level);
    m_dicTextData_SKillInfo_FirstLevel.Set(index, std::min(first, level));
    const int last = m_dicTextData_SKillInfo_LastLevel.Get(index, level);
    m_dicTextData_SKillInfo_LastLevel.Set(index, std::max(last, level));
    // A skill has a row for each level but is to appear once in the list of its grade.
    List<int>& grade = m_dicTextData_SKillInfo_Grade.Ensure(skill->iSkill_Grade);
    if (!grade.Contains(index)) grade.Add(index);
    if (index == KnownSkill::GiftOfHeaven)
        m_dicTextData_Specific_SKillInfo_New.Set(enum_Specific_Skill::_3Low_Chunshin, index);
    if (index == KnownSkill::GiftOfGhosts)
        m_dicTextData_Specific_SKillInfo_New.Set(enum_Specific_Skill::_3Low_Ghishin, index);
}

// --- Rows

const _TextData_SKillInfo_New* TextData_SKillInfo::GetBasicSkillData(int TargetSkill_Index, int SKillLevel) const {
    // FirstLevel stands for the lowest level in the table, whatever its number is. File notes that
    // level for each skill it files, so the lookup finds it once levels is found. An unknown skill
    // or level gives null.
    const auto* levels = m_dicTextData_SKillInfo_New.Find(TargetSkill_Index);
    if (!levels) return nullptr;
    return levels->Get(SKillLevel == FirstLevel ? m_dicTextData_SKillInfo_FirstLevel[TargetSkill_Index] : SKillLevel);
}

// A skill that isn't learned yet is shown with the values of its lowest level.
const _TextData_SKillInfo_New* TextData_SKillInfo::GetMyBasicSkillData(int TargetSkill_Index) const {
    const auto learned = Game().holdSkill.Get(TargetSkill_Index);
    return GetBasicSkillData(TargetSkill_Index, learned ? learned->iSkillLevel : FirstLevel);
}

// The maximum is taken from the row of level 1, so a skill without that row gives 0. The questions
// below that ask for level 1 depend on it in the same way.
int TextData_SKillInfo::GetMaxLevel(int SkillIndex) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(SkillIndex, 1);
    return skill ? skill->iSkill_MaxLevel : 0;
}

// --- Questions

static int OwnJobBit() {
    // Without an own character there is no bit, so the tests with & fail for all classes.
    Ref<PC> own = OwnCharacter();
    return own ? static_cast<int>(own->_JobBit()) : 0;
}

bool TextData_SKillInfo::IsSkillCorrectJob(int index) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(index, 1);
    // This compares the whole mask. A skill for two classes matches neither of them here, whereas
    // IsCanLearn accepts both, as it tests a single bit.
    return skill && (skill->iSkill_Job == EveryClass || skill->iSkill_Job == OwnJobBit());
}

bool TextData_SKillInfo::IsSkillShowUI(int index) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(index, 1);
    return skill && skill->IsListed();
}

bool TextData_SKillInfo::IsCanRegistQuickSlot(int iSkillindex) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(iSkillindex, 1);
    return skill && skill->_SkillBaseType != SkillBaseType::Passive;
}

bool TextData_SKillInfo::IsCanLearn(int _SkillIndex) const {
    const auto* levels = m_dicTextData_SKillInfo_New.Find(_SkillIndex);
    // The first entry will do, whatever its level. There is one, because File adds a level
    // whenever it creates the dictionary of a skill.
    return levels && (levels->begin()->Value->iSkill_Job & OwnJobBit()) != 0;
}

static SkillMaterial MaterialFor(const _TextData_SKillInfo_New* skill, const ItemLiveData_New& owned) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(owned.index);
    // Null for the skill is allowed, so the callers pass on what they found without a test.
    if (!skill || !item || !owned.MayBeSpent()) return SkillMaterial::None;
    return MaterialOf({.Item = item->iItem_Index,
                       .Kind = ItemDetailType{item->iItem_DetailType},
                       .Rank = item->iItem_ItemRank,
                       .Special = item->iSpecialIndex},
                      skill->iSkill_Index, skill->iSkill_Grade);
}
List<uint64_t> TextData_SKillInfo::Get_UpgradeAbleUnique(int SKillIndex) const {
    List<uint64_t> uniques;
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(SKillIndex);
    // The result holds the numbers of single items in the inventory, not those of their kinds.
    for (const auto& [unique, owned] : Game().inventoryItems_New)
        if (MaterialFor(skill, *owned) != SkillMaterial::None) uniques.Add(unique);
    return uniques;
}
uint64_t TextData_SKillInfo::StoneTakenUnasked(int index) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(index);
    // The wanted materials form the outer loop, so their order decides and not that of the
    // inventory. If the second material lies before the first in the inventory, the first is still
    // taken. 0 means that none is there.
    for (const SkillMaterial wanted : TakenUnasked)
        for (const auto& [unique, owned] : Game().inventoryItems_New)
            if (MaterialFor(skill, *owned) == wanted) return unique;
    return 0;
}

bool TextData_SKillInfo::IsFighterOrGunnerModeSkill(int index) {
    return std::ranges::count(KnownSkill::Stances, index) > 0;
}
bool TextData_SKillInfo::IsFighterModeSpecial(int index) {
    // Both ends belong to the range, so the numbers of these skills have to stay consecutive.
    return index >= KnownSkill::FirstOfFlurries && index <= KnownSkill::LastOfFlurries;
}

bool TextData_SKillInfo::ArePointsToldLater(SkillBaseType kind) {
    return kind != SkillBaseType::Passive;
}

MovementType TextData_SKillInfo::MovementType_From_SkillEffect() {
    return MovementType::Walking;
}

// --- One row

JOB_TYPE _TextData_SKillInfo_New::ePcJob() const {
    for (int job = 2; job < static_cast<int>(JOB_TYPE::COUNT); job++)
        if (iSkill_Job == BitOfClass(job)) return static_cast<JOB_TYPE>(job);
    return JOB_TYPE::SWORDMAN; // the result for skills of several classes, too
}

bool _TextData_SKillInfo_New::CheckJob(JOB_TYPE eJob) const {
    return HasClass(iSkill_Job, static_cast<int>(eJob));
}
bool _TextData_SKillInfo_New::CheckJob(PCJob ePCJob) const {
    // The cast relies on both enumerations numbering the classes alike.
    return CheckJob(static_cast<JOB_TYPE>(ePCJob));
}

bool _TextData_SKillInfo_New::IsAttackTypeSkill() const {
    // Debuffs count as attacks, so Reach lengthens their range too.
    return _SkillDetailType == SkillType_New::Attack || _SkillDetailType == SkillType_New::Tranning ||
           _SkillDetailType == SkillType_New::Debuff;
}

bool _TextData_SKillInfo_New::IsBuffTypeSkill() const {
    switch (_SkillDetailType) {
    case SkillType_New::Berserk:
    case SkillType_New::Special:
    case SkillType_New::Buff:
    case SkillType_New::Sinmul:
    case SkillType_New::Buff_New: return true;
    // A skill of this base type counts as a buff even if its detail type isn't in the list.
    default: return _SkillBaseType == SkillBaseType::lightness_Skill;
    }
}

bool _TextData_SKillInfo_New::MakesAllWait() const {
    constexpr int SparesOthers = 2;
    return Skill_CoolType != SparesOthers;
}

bool _TextData_SKillInfo_New::IsCanAutoAble() const {
    // IsGradePassiveSkill needs no test of its own here, since its base type None is already ruled
    // out.
    return _SkillBaseType != SkillBaseType::None && _SkillBaseType != SkillBaseType::Passive &&
           !IsSecondGradePassiveSkill();
}

bool _TextData_SKillInfo_New::IsGradePassiveSkill() const {
    return _SkillBaseType == SkillBaseType::None && _SkillDetailType == SkillType_New::Passive;
}

bool _TextData_SKillInfo_New::IsSecondGradePassiveSkill() const {
    return _SkillDetailType == SkillType_New::_3st_lowcheon || _SkillDetailType == SkillType_New::_3st_lowgwi;
}

List<int> _TextData_SKillInfo_New::SkillsBesides() const {
    List<int> skills;
    // As with buffs, the formula of such an effect gives the number of the other skill.
    for (const SkillEffect& effect : SkillEffectList)
        if (effect._EffectType == EffectKind::AnotherSkill) skills.Add(TruncateToInt<int>(GetFormulaValue(effect)));
    return skills;
}

// NeedMP and PauseMs both take their part from this result, so a change here affects energy and
// pause alike. It needs the player's data to be loaded.
static SkillCost CostOf(const _TextData_SKillInfo_New& skill) {
    return CostOfSkill({.Energy = skill.Skill_Cost_Mana, .PauseMs = skill.Skill_Own_CoolTime},
                       Game()._PlayData->_Stat.DecreaseConsumMp());
}
int _TextData_SKillInfo_New::NeedMP() const {
    return CostOf(*this).Energy;
}
bool _TextData_SKillInfo_New::HasEnergy() const {
    // The own character must exist, as it is used without a test. If the buff of a stance is
    // active, using the skill ends the stance, and the energy doesn't matter.
    const PC& own = *OwnCharacter();
    const bool endsStance =
        TextData_SKillInfo::IsFighterOrGunnerModeSkill(iSkill_Index) && own.dicApplyBuff.Contains(BuffInfo_Index);
    return endsStance || own.currentMP >= NeedMP();
}
int _TextData_SKillInfo_New::PauseMs() const {
    return CostOf(*this).PauseMs;
}
int _TextData_SKillInfo_New::Reach() const {
    // With a range of 5 and an offset of 2, an attack reaches 7 tiles and any other skill 5.
    return Skill_RangeTile + (IsAttackTypeSkill() ? Game()._PlayData->_Stat.SkillAttackRangeOffset() : 0);
}

int _TextData_SKillInfo_New::GetSortScore() const {
    // Each step outweighs all smaller ones as long as skill numbers stay below 10,000,000. A
    // learned skill 1234 of the own class and grade 2 has 1,000,000,000 + 100,000,000 + 7 *
    // 10,000,000 + 1234 = 1,170,001,234. Grade 1 adds 80,000,000, still less than the own class
    // does, and the sum fits into an int. Grade 0 adds nothing and so ranks with grade 9.
    constexpr int Learned = 1'000'000'000, OfOwnClass = 100'000'000, EachGrade = 10'000'000, Grades = 9;
    int score = iSkill_Index;
    if (Game().holdSkill.Contains(iSkill_Index)) score += Learned;
    if (iSkill_Job != EveryClass && (iSkill_Job & OwnJobBit())) score += OfOwnClass;
    if (iSkill_Grade != 0) score += (Grades - iSkill_Grade) * EachGrade; // lower grades first
    return score;
}

// --- What it takes to learn a skill, for the older windows

int _TextData_SKillInfo::iSkill_NeedCharLv() const {
    // Only level 1 asks for a character level; for higher ones the answer is 0.
    return iSkill_Level == 1 ? TextData_SkillTeaching::Table().For(iSkill_Index).Level : 0;
}
int _TextData_SKillInfo::iSkill_NeedHoldSIDX() const {
    return TextData_SkillTeaching::Table().For(iSkill_Index).Before;
}
Dictionary<int, int> _TextData_SKillInfo::dicSkill_NeedItem() const {
    // BookOf is asked only if the skill takes a book, and it may still give 0. Both cases return
    // an empty dictionary, otherwise one copy of the book is needed.
    const bool takesBook = TextData_SkillTeaching::Table().For(iSkill_Index).TakesBook;
    const int book = takesBook ? TextData_SkillTeaching::BookOf(iSkill_Index) : 0;
    if (book == 0) return {};
    return {{book, 1}};
}
int _TextData_SKillInfo::iSkill_NeedCoin() const {
    return TextData_SkillTeaching::Table().For(iSkill_Index).Coins;
}
