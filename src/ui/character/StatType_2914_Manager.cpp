/*
 * Looks up the stats of the own character for small panels: its values in GetStatValue, their
 * names in GetStatKey. Both take a StatType2914K, and the weapon skill is first resolved through
 * the character's class.
 */
#include "ui/character/StatType_2914_Manager.h"

#include "game/texts/Words.h"
#include "protocol/ClassKinds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Without a character, or for a class that isn't known, the result is Null.
StatType2914K StatType_2914_Manager::GetStatType_Whepone(const Ref<PC>& pC) {
    const ClassKind* kind = pC ? KindOfClass(pC->Job()) : nullptr;
    return kind ? kind->WeaponSkill : StatType2914K::Null;
}

// Only the three listed stats have a value here. The 0 for the rest also makes CharInfo_Ability
// hide rows that are for swordsmen.
int StatType_2914_Manager::GetStatValue(StatType2914K statType) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return 0;
    switch (statType) {
    case StatType2914K::Level: return own->level;
    case StatType2914K::MyungHo: return own->myunghoindex;
    case StatType2914K::Grade: return ToInt(own->grade_2914K);
    default: return 0;
    }
}

namespace {
struct StatWords {
    StatType2914K Type;
    const char *Pure, *Usual; // text keys: the word alone for questions and messages, and the name for labels
};
// A stat needs a row here to have a name. Where both keys are equal, NeedPureMsg makes no
// difference.
constexpr StatWords statWords[]{
    {StatType2914K::Level, "UI.CHARINFO.EXP", "UI.CHARINFO.EXP"},
    {StatType2914K::Him, "SYSTEM.BASIC.STR", "UI.CHARINFO.STR"},
    {StatType2914K::Min, "SYSTEM.BASIC.AG", "UI.CHARINFO.AGI"},
    {StatType2914K::Con, "SYSTEM.BASIC.CON", "UI.CHARINFO.CON"},
    {StatType2914K::Sword, "SYSTEM.BASIC.SWORDPRO", "UI.CHARINFO.SWORDPRO"},
    {StatType2914K::Knife, "SYSTEM.BASIC.KNIFEPRO", "UI.CHARINFO.KNIFEPRO"},
    {StatType2914K::Spear, "SYSTEM.BASIC.SPEARPRO", "UI.CHARINFO.SPEARPRO"},
    {StatType2914K::Claw, "SYSTEM.BASIC.CLAWPRO", "UI.CHARINFO.CLAWPRO"},
    {StatType2914K::MyungHo, "UI.CHARINFO.MYEONGHO", "UI.CHARINFO.MYEONGHO"},
    {StatType2914K::Grade, "SYSTEM.BASIC.GRADE", "SYSTEM.BASIC.GRADE"},
};
} // namespace

// Returns the text itself, not its key. Whepone is replaced by the skill of the class, so no class
// may name Whepone as its WeaponSkill, or this would call itself forever.
std::string StatType_2914_Manager::GetStatKey(StatType2914K statType, bool NeedPureMsg) {
    // The weapon skill of the own class; its name is always the usual one.
    if (statType == StatType2914K::Whepone) return GetStatKey(GetStatType_Whepone(OwnCharacter()), false);
    const auto* words = std::ranges::find(statWords, statType, &StatWords::Type);
    // Null has no row, so a missing character ends here with an empty name.
    if (words == std::end(statWords)) return "";
    return Words(NeedPureMsg ? words->Pure : words->Usual);
}
