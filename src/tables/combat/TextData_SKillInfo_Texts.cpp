// What windows tell players of skills: first what a row says of itself, then what the table says of a skill that is
// only known by its number.
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Formulas.h"
#include "protocol/KnownNumbers.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillproficiencyInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- What a row does

double _TextData_SKillInfo_New::GetFormulaValue(const SkillEffect& effect) {
    // The formula is calculated anew on each call, as nothing here keeps the result.
    return EvaluateFormula(effect._EffectFormula);
}

// An effect can raise another skill. The table has that skill, and by how much, in one number.
struct RaisedSkill {
    // The upper 16 bits of the packed number.
    int Index; // 0: all skills
    // The lower 16 bits, in steps of a hundredth of a percent, so it can't exceed 6.5535.
    double By; // 1 is 100 percent
    // For example, 328680 is 5 * 65536 + 1000: skill 5 is raised by 1000 / 10000 = 0.1, which is
    // 10 percent.
    explicit RaisedSkill(int packed) : Index(packed >> 16), By((packed & 0xFFFF) / 10000.0) {}
    std::string Name() const {
        if (Index == 0) return Words("UI.SKILLINFO.ALLSKILL");
        // The name is taken from the row of level 1. Without such a row only the general word for
        // a skill is left.
        const _TextData_SKillInfo_New* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(Index, 1);
        return (skill ? skill->Skill_Name : std::string()) + Words("UI.SKILLINFO.SKILL");
    }
};

static RaisedSkill RaisedBy(const SkillEffect& effect) {
    // The formula gives a double, but the two halves can only be split by shifting and masking a
    // whole number.
    return RaisedSkill(TruncateToInt<int>(_TextData_SKillInfo_New::GetFormulaValue(effect)));
}
// The value as EffectText needs it.
static double ValueOf(const SkillEffect& effect) {
    // This kind must not reach ShownValue with its raw result, because the number of the raised
    // skill is packed into it. Only the share is a strength.
    if (effect._EffectType == EffectKind::RaisesSkill) return RaisedBy(effect).By;
    return ShownValue(effect._EffectType, _TextData_SKillInfo_New::GetFormulaValue(effect), EffectOwner::Skill);
}

// Effects are compared by their position in the two lists, so the rows of a skill's levels have to
// name their effects in the same order for a change to show. Get_SkillEffect() passes the row
// itself as the earlier one, which makes both values of each line equal.
std::string _TextData_SKillInfo_New::Get_SkillEffect(const _TextData_SKillInfo_New& before) const {
    std::string text;
    for (int i = 0; i < SkillEffectList.Count(); ++i) {
        const SkillEffect& effect = SkillEffectList[i];
        const Skill_Option_Harvolen kind = effect._EffectType;
        // Ends the whole text, not just this line: effects that stand behind this one in the list
        // are left out, too. What the additional skills do is told by GetSpecialEffectData.
        if (kind == EffectKind::AnotherSkill) break;
        if (!text.empty()) text += '\n';
        // EffectText gets only the kind and the numbers, so the name of the raised skill has to be
        // put in front of it here.
        if (kind == EffectKind::RaisesSkill) text += TextData_SKillInfo::InWordsOfOwnJob(RaisedBy(effect).Name());
        // If the earlier row has no effect at this place, or one of another kind, its value can't
        // be compared. The present value then stands for both, as in a text without comparison.
        const bool isNew = !before.SkillEffectList.Has(i) || before.SkillEffectList[i]._EffectType != kind;
        text += EffectText(kind, ValueOf(isNew ? effect : before.SkillEffectList[i]), ValueOf(effect));
    }
    return text;
}

// --- What a learned skill brings all the time, for the window of buffs

// For the two passive skills by which potions help more.
static std::string PotionText(int skill, const char* key) {
    // Without a raised row for the skill there is no text at all, rather than one that promises
    // 0.00.
    if (!HeldSkills::RaisedRow(skill)) return {};
    const int charm = Game()._PlayData->_Stat.PlayerStat(CHARACTER_STAT::CHA);
    return ReplaceAll(Words(key), "<SKILL_VALUE>", FormatNumber(HeldSkills::MoreOfPotions(skill, charm), "F2"));
}

// Passive skills tell their effects, except for the two that strengthen potions, whose value also
// depends on the player's charm. All other skills tell only what their proficiency adds, and
// nothing if they aren't learned or have no proficiency row.
std::string _TextData_SKillInfo_New::Get_SkillEffectBuffUI() const {
    if (_SkillDetailType == SkillType_New::Passive) {
        if (iSkill_Index == KnownSkill::MoreLife) return PotionText(iSkill_Index, "UI.BUFF_SKILL.HP_ITEM_INCREASE");
        if (iSkill_Index == KnownSkill::MoreEnergy) return PotionText(iSkill_Index, "UI.BUFF_SKILL.MP_ITEM_INCREASE");
        return Get_SkillEffect();
    }
    const auto learned = Game().holdSkill.Get(iSkill_Index);
    const _TextData_SkillproficiencyInfo* proficiency =
        TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo.Get(iSkill_Index);
    // Proficiency levels count from 1 and the list from 0, so level 3 needs entry 2. This has to
    // be checked before MoreHarmAt is asked below.
    if (!proficiency || !learned || !proficiency->iEachSkill_Damage.Has(learned->iSkillProficiencyLevel - 1)) return {};
    std::string text = TextColours::RichTextColor(enum_TextColor::White, Words("UI.SKILL_UPGRADE.STEP_EFF"));
    text = ReplaceAll(text, "<SKILL_NAME>", proficiency->strSkillName);
    return ReplaceAll(text, "<SKILL_VALUE>", ToText(proficiency->MoreHarmAt(learned->iSkillProficiencyLevel)));
}

// --- What a skill does at a level

List<TextData_SKillInfo::SkillEffectSet> TextData_SKillInfo::GetSkillEffecive_New(int _index, int LevelSkill) const {
    // Unlike Get_SkillEffect this doesn't stop at AnotherSkill, so the list has an entry for each
    // effect of the row. For an effect that raises a skill, Value is the share alone; which skill
    // it is gets lost. An unknown skill or level gives an empty list.
    List<SkillEffectSet> effects;
    if (const _TextData_SKillInfo_New* skill = GetBasicSkillData(_index, LevelSkill))
        for (const SkillEffect& effect : skill->SkillEffectList)
            effects.Add({ToInt(effect._EffectType), ValueOf(effect)});
    return effects;
}

std::string TextData_SKillInfo::GetSkillEffecive(int _index, int LevelSkill) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(_index, LevelSkill);
    return skill ? skill->Get_SkillEffect() : std::string();
}

std::string TextData_SKillInfo::GetSideAbilityExplain(int index, int level) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(index, level);
    const List<int> besides = skill ? skill->SkillsBesides() : List<int>();
    // If several skills may happen in addition, only the last is described, at the level of the
    // main skill.
    return besides.Empty() ? std::string() : GetSkillEffecive(besides.Last(), level);
}

std::string TextData_SKillInfo::GetSkillAbilityExplain(int SkillIndex, int SkillLevel) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(SkillIndex, SkillLevel);
    return skill ? skill->Skill_Explain : std::string();
}

// --- What an effect is called

std::string TextData_SKillInfo::GetSkillEffectLocalizationKey(Skill_Option_Harvolen EffectKey) {
    // Names in C++ can't contain a dot, so the enum writes "_P_" in its place: "A_P_B" becomes the
    // key "A.B".
    return ReplaceAll(EnumName(EffectKey), "_P_", ".");
}

// Such as "피해 #%", where # stands for the value.
static std::string EffectWords(Skill_Option_Harvolen effect) {
    // Two keys are tried: the one made from the enum's name, then one below
    // "Data.Skill.SkillOption.". An empty label under the first counts as missing, but under the
    // second it is returned as it is. The error is logged only if the second key is unknown.
    std::string key = TextData_SKillInfo::GetSkillEffectLocalizationKey(effect);
    const std::string* label = Localization::Find(key);
    if (!label || label->empty()) {
        key = "Data.Skill.SkillOption." + EnumName(effect);
        label = Localization::Find(key);
    }
    if (label) return *label;
    Log::Error("TextData_SkillInfo _ GetSkillEfect_Stat TranslazionResult is Null : {} / {}", EnumName(effect), key);
    return "";
}
std::string TextData_SKillInfo::GetSkillEfect_Stat(Skill_Option_Harvolen EstatIndex, const std::string& Value,
                                                   bool NeedPer) {
    const std::string words = EffectWords(EstatIndex);
    // Without a value only the name in front of the mark is wanted: "피해 #%" becomes "피해". A text
    // without a mark is kept whole, since find then returns npos.
    if (Value.empty()) return Trim(words.substr(0, words.find('#')));
    // Some effects have no number to show; their text stays the same whatever the value is.
    if (!Contains(words, "#")) return words;
    // The space before the mark is removed first, because the replacement brings its own.
    // Otherwise "피해 #%" would get two spaces, while "피해#%" would get one.
    std::string text = ReplaceAll(ReplaceAll(words, " #", "#"), "#", " " + StatSign() + Value);
    // Takes out every percent sign, including one that came with Value.
    return NeedPer ? text : ReplaceAll(text, "%", "");
}

// --- What may happen in addition

std::string TextData_SKillInfo::GetSpecialEffectData(int SkillIndex, int SkillLevel, int LevelBefore) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(SkillIndex, SkillLevel);
    if (!skill || !skill->IsGetSpecialEffIndex()) return "";

    // The chance belongs to the buff of the main skill's row at that level, not to the additional
    // skill. It is empty if the row or its buff doesn't exist, and the line about the chance is
    // dropped if both levels have none.
    const auto chanceAt = [&](int level) -> std::string {
        const _TextData_SKillInfo_New* row = GetBasicSkillData(SkillIndex, level);
        const auto* buff =
            row ? TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(row->BuffInfo_Index) : nullptr;
        return buff ? ChanceText(buff->Probability(), {.All = true}) : "";
    };
    std::string text;
    if (const std::string chance = BeforeAndAfter(chanceAt(LevelBefore), chanceAt(SkillLevel)); !chance.empty())
        text = ReplaceAll(Words("UI.SKILL_SPECIAL_EFF.PROBABILITY"), "%f", chance);
    for (const int special : skill->SkillsBesides())
        if (const _TextData_SKillInfo_New* other = GetBasicSkillData(special, SkillLevel)) {
            // Additional skills are read at the main skill's level. One without a row at the
            // earlier level is compared with itself, so it shows no change.
            const _TextData_SKillInfo_New* before = GetBasicSkillData(special, LevelBefore);
            text += '\n' + other->Get_SkillEffect(before ? *before : *other);
        }
    return text;
}

std::string TextData_SKillInfo::GetStringPassiveEffect(int index1, int index2, int iType) {
    // Indexed by pair, which is only checked against SkillBars::Pairs: a new pair needs its term
    // here, at the same place as in SkillBars.
    static constexpr const char* terms[] = {"UI.CHARINFO.CRITICAL", "UI.CHARINFO.TAB.DEFENCE", "UI.CHARINFO.AVOIDRATE"};
    // Callers count from 1, so iType 1 is the first term. Anything out of range gives "0".
    const int pair = iType - 1;
    if (pair < 0 || pair >= SkillBars::Pairs) return "0";
    const auto levelOf = [](int skill) {
        const auto held = Game().holdSkill.Get(skill);
        // A skill that isn't learned counts as level 0, so one skill of the pair is enough for a
        // text.
        return held ? held->iSkillLevel : 0;
    };
    return fmt::format("{}\n+{}{}", TextColours::RichTextColor(TextColours::Bright, Words(terms[pair])),
                       SkillBars::GivenBy(pair, levelOf(index1), levelOf(index2)),
                       pair == SkillBars::Defence ? "" : "%");
}

// --- What kind of skill it is, and for whom

std::string TextData_SKillInfo::GetSkillType(int _index) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(_index);
    if (!skill) return {};
    // The key is made from the enum's name, so a further kind needs both a case here and a text
    // under that name.
    switch (skill->_SkillDetailType) {
    case SkillType_New::Attack:
    case SkillType_New::Special:
    case SkillType_New::ETC:
    case SkillType_New::Passive:
    case SkillType_New::Tranning: return Words("TextData.Skillinfo.SkillType." + EnumName(skill->_SkillDetailType));
    default: return {};
    }
}

std::string TextData_SKillInfo::GetSkillJob(int _index) const {
    const _TextData_SKillInfo_New* skill = GetBasicSkillData(_index);
    if (!skill) return {};
    std::string jobs = Game().GetJobName_Bit(skill->iSkill_Job);
    Ref<PC> own = OwnCharacter();
    // Without an own character nothing can be checked, and the classes are red as well.
    return own && skill->CheckJob(own->_Job) ? jobs : TextColours::RichTextColor(enum_TextColor::Red, jobs);
}

std::string TextData_SKillInfo::GetTargetString(int iTarget, int type) {
    switch (SkillTarget{iTarget}) {
    case SkillTarget::Passive: return Words("TextData_SKillInfo.GetTargetString.1161.51");
    case SkillTarget::Anybody: return Words("TextData_SKillInfo.GetTargetString.1162.51");
    case SkillTarget::OnlyMyself: // what strengthens the player is said to work around him
        // A type of 10, Strengthens and Weakens, has the bit 2 and takes the first text; a type of
        // 4, Attacks, takes the second.
        return Words(type & _TextData_SKillInfo::Strengthens ? "TextData_SKillInfo.GetTargetString.1165.18"
                                                             : "TextData_SKillInfo.GetTargetString.1167.18");
    case SkillTarget::PC_or_NPC: return Words("TextData_SKillInfo.GetTargetString.1169.53");
    case SkillTarget::Myself_or_PC: return Words("TextData_SKillInfo.GetTargetString.1170.56");
    case SkillTarget::Other_PC: return Words("TextData_SKillInfo.GetTargetString.1171.52");
    case SkillTarget::Other_NPC: return Words("TextData_SKillInfo.GetTargetString.1172.53");
    default: return {};
    }
}

// Fighting classes have one word for skills, and classes that cast spells have another.
std::string TextData_SKillInfo::InWordsOfOwnJob(const std::string& text) {
    // Keys of words to replace, and of what they become.
    using Renamed = std::array<std::pair<const char*, const char*>, 2>;
    // Keys are kept instead of words, so that the words are looked up on each call. In each pair
    // the first is searched for and the second put in its place.
    static constexpr Renamed ofFighters{
        {{"UICon_Mugong_New.SetSkillText.616.29", "UICon_Mugong_New.SetSkillText.616.35"},
         {"UICon_Mugong_New.SetSkillText.617.29", "UICon_Mugong_New.SetSkillText.617.35"}}};
    static constexpr Renamed ofCasters{
        {{"UICon_Mugong_New.SetSkillText.622.29", "UICon_Mugong_New.SetSkillText.622.35"},
         {"UICon_Mugong_New.SetSkillText.623.29", "UICon_Mugong_New.SetSkillText.623.35"}}};
    const Ref<PC> own = OwnCharacter();
    // Without a character, or while his class still has the value 0, it isn't known which words
    // fit, so the text stays as it is.
    if (!own || own->Job() == PCJob()) return text;
    std::string changed = text;
    for (const auto& [others, becomes] : HeldSkills::AreMagic() ? ofCasters : ofFighters)
        changed = ReplaceAll(changed, Words(others), Words(becomes));
    return changed;
}
