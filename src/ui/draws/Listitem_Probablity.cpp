#include "ui/draws/Listitem_Probablity.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"

COMPONENT(Listitem_Probablity, ListItem, FIELDS(Text_Ablilty, Text_Probablity), ACTIONS())

namespace {
// Parts have their sign behind the number.
struct NamedStat {
    explicit NamedStat(int stat) {
        if (stat == 0) return;
        const std::string text = TextData_ItemInfo::GetItem_Stat(stat, "", false, false, false);
        if (Contains(text, "%")) Unit = "%";
        Name = Trim(ReplaceAll(text, "%", ""));
    }
    std::string Name, Unit;
};
} // namespace

std::string InGradeColor(int grade, const std::string& text) {
    return TextData_ItemInfo::GetItemHexColorCodes(grade) + text + "</color>";
}
std::optional<Outcome> OutcomeOf(GachaRateType kind, int index, bool isBound) {
    switch (kind) {
    case GachaRateType::ITEM:
        if (const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index))
            return Outcome{item->iItem_ItemRank, item->GetName(isBound)};
        break;
    case GachaRateType::MAPAE:
        if (const auto* row =
                TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo.Get(index))
            return Outcome{row->iMapaeCollection_Rank, row->strMapaeCollection_Name};
        break;
    case GachaRateType::PET:
        if (const auto* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index))
            return Outcome{row->iSinSu_Class, row->strSinSu_Name};
        break;
    case GachaRateType::EIGHTSTONE:
        if (const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index))
            return Outcome{row->iGrade, row->strZodiacName};
        break;
    case GachaRateType::TRANSFORM:
        if (const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index))
            return Outcome{row->iTransform_Class, row->strTransform_Name};
        break;
    case GachaRateType::GEM:
        if (const auto* row = TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(index))
            return Outcome{row->iRank, row->strName};
        break;
    case GachaRateType::EMBLEM:
        if (const auto* row = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index))
            return Outcome{row->iRank, row->strName};
        break;
    default: break;
    }
    return std::nullopt;
}

void Listitem_Probablity::Set(const std::string& abilityStr, const std::string& probStr) {
    Text_Ablilty->SetText(abilityStr);
    Text_Probablity->SetText(probStr);
}
void Listitem_Probablity::Set(const std::string& abilityStr, int probability) {
    Set(abilityStr, ShortestText(static_cast<float>(probability) / 10'000) + "%");
}
void Listitem_Probablity::Set(int statIndex, int minStat, int maxStat, int probablity) {
    const NamedStat stat(statIndex);
    Set(fmt::format("{} ({} ~ {}{})", stat.Name, minStat, maxStat, stat.Unit), probablity);
}
void Listitem_Probablity::Set(int statIndex, int value, int probablity) {
    const NamedStat stat(statIndex);
    Set(stat.Name + " " + StatAmount(value, stat.Unit), probablity);
}
void Listitem_Probablity::Set(int statIndex, int value, int probablity, const std::string& effName) {
    Set(statIndex, value, probablity);
    static constexpr const char* Grades[]{"UI_Sinsung_Normal", "UI_Sinsung_Middle", "UI_Sinsung_Superior",
                                          "UI_Sinsung_Rare",   "UI_Sinsung_Hero",   "UI_Sinsung_Legend"};
    const auto* grade = std::find(std::begin(Grades), std::end(Grades), effName);
    if (grade == std::end(Grades)) return;
    const auto color = static_cast<enum_TextColor>(ToInt(enum_TextColor::Rank_1) + (grade - std::begin(Grades)));
    TextColours::SetTextColor(color, Text_Ablilty);
    TextColours::SetTextColor(color, Text_Probablity);
}
void Listitem_Probablity::SetFortune(int statIndex, int value, int probablity) {
    const NamedStat stat(statIndex);
    Set(stat.Name + " " + StatAmount(value, stat.Unit), FormatNumber(static_cast<float>(probablity) / 1'000'000, "P4"));
}
void Listitem_Probablity::SetOutcome(GachaRateType kind, int index, int probability, bool isBound) {
    if (const std::optional<Outcome> outcome = OutcomeOf(kind, index, isBound))
        Set(InGradeColor(outcome->Grade, outcome->Name),
            FormatNumber(static_cast<float>(probability) / 1'000'000, "P4"));
}
