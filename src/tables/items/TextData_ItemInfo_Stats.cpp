// What an item gives, as texts and as lines that can be compared.
#include "tables/items/TextData_ItemInfo.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_EnchantAddInfo.h"
#include "tables/quests/TextData_QuestInfo.h"

// Names of the item stats in the numbering of the older item windows: the number, and the line and column of the text's
// key.
struct StatNameRow {
    int Stat, Line, Column;
};
static const StatNameRow statNames[] = {
    {1, 935, 31},    {2, 936, 31},    {3, 937, 31},    {4, 938, 31},    {5, 939, 31},    {6, 940, 31},
    {7, 941, 31},    {8, 942, 31},    {9, 943, 31},    {10, 944, 32},   {11, 945, 32},   {12, 948, 31},
    {13, 954, 31},   {14, 958, 32},   {15, 959, 32},   {16, 960, 32},   {17, 961, 32},   {18, 963, 32},
    {19, 964, 32},   {20, 965, 32},   {21, 966, 32},   {22, 967, 32},   {23, 968, 32},   {24, 969, 32},
    {25, 970, 32},   {26, 971, 32},   {27, 972, 32},   {28, 973, 32},   {29, 974, 32},   {51, 976, 32},
    {52, 977, 32},   {53, 978, 32},   {54, 979, 32},   {55, 980, 32},   {56, 981, 32},   {57, 982, 32},
    {58, 985, 31},   {59, 991, 31},   {60, 995, 32},   {61, 996, 32},   {62, 997, 32},   {63, 998, 32},
    {64, 999, 32},   {65, 1000, 32},  {66, 1001, 32},  {67, 1002, 32},  {68, 1003, 32},  {69, 1004, 32},
    {70, 1005, 32},  {71, 1007, 32},  {72, 1008, 32},  {73, 1009, 32},  {74, 1010, 32},  {75, 1011, 32},
    {76, 1012, 32},  {77, 1013, 32},  {78, 1014, 32},  {79, 1016, 32},  {80, 1017, 32},  {81, 1018, 32},
    {82, 1019, 32},  {83, 1020, 32},  {84, 1021, 32},  {85, 1022, 32},  {86, 1023, 32},  {101, 1025, 33},
    {102, 1026, 33}, {103, 1028, 33}, {104, 1029, 33}, {105, 1030, 33}, {106, 1031, 33}, {107, 1032, 33},
    {108, 1033, 33}, {151, 1035, 33}, {201, 1036, 33}, {202, 1037, 33}, {203, 1038, 33}, {204, 1039, 33},
    {205, 1040, 33}, {206, 1041, 33}, {207, 1042, 33}, {208, 1043, 33}, {209, 1044, 33}, {210, 1049, 31},
};

std::string TextData_ItemInfo::GetStatName(int iStat, int var, int index) {
    enum { Life = 12, Energy = 13, LifeRate = 58, EnergyRate = 59, NoValue1 = 101, NoValue2 = 102, QuestGiven = 210 };
    if (iStat == QuestGiven)
        if (const auto* quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(var))
            return quest->strQuest_Name + GameMain::GetAutoTranslate("TextData_ItemInfo.GetStatName.1047.115");
    const StatNameRow* found = std::find_if(std::begin(statNames), std::end(statNames),
                                            [=](const StatNameRow& row) { return row.Stat == iStat; });
    int line = found == std::end(statNames) ? 0 : found->Line;
    // Potions name what they restore; on other items the same stats make potions work better.
    const bool isLife = iStat == Life || iStat == LifeRate, isEnergy = iStat == Energy || iStat == EnergyRate;
    constexpr int LifePotion = 10001, EnergyPotion = 11001, Potions = 5; // so many in a row
    const int firstPotion = isLife ? LifePotion : EnergyPotion;
    if ((isLife || isEnergy) && (index < firstPotion || index >= firstPotion + Potions)) line += 2;
    const std::string text =
        line ? GameMain::GetAutoTranslate(fmt::format("TextData_ItemInfo.GetStatName.{}.{}", line, found->Column)) : "";
    return var < 0 || iStat == NoValue1 || iStat == NoValue2 || iStat == QuestGiven ? text
                                                                                    : fmt::format("{}: {}", text, var);
}

// --- Patterns: "#" stands for the value, a percent sign for a rate.

std::string TextData_ItemInfo::GetItem_Stat(int statIndex, const std::string& Value, bool NeedPer, bool NeedPerChange,
                                            bool bTextCt) {
    if (statIndex == 0) return {};
    std::string name = EnumName(static_cast<Item_Option>(statIndex));
    name = name.starts_with("ITO_") ? name.substr(4) : name;
    bool known = false;
    std::string pattern = GameMain::GetTranslationFile("Data.Item.ItemOption." + name, known);
    return GetItem_Stat(known ? pattern : "", Value, NeedPer, NeedPerChange, bTextCt);
}
// Takes the pattern itself. The flags keep the mark of a rate, move it behind the value, and join both with a colon.
std::string TextData_ItemInfo::GetItem_Stat(const std::string& statIndex, const std::string& Value, bool NeedPer,
                                            bool NeedPerChange, bool bTextCnt) {
    std::string text = statIndex, mark = "(%)", shown = Value;
    if (text.empty()) {
        text = "UnKnownStr_# %";
        mark = "%";
        if (bTextCnt) shown = ":" + Value;
    } else if (bTextCnt)
        shown = ":" + Value;
    else if (!Value.empty())
        shown = " + " + Value;
    text = ReplaceAll(bTextCnt ? text : ReplaceAll(text, " #", "#"), "#", shown);
    if (!NeedPer) text = ReplaceAll(text, mark, "");
    return NeedPerChange ? ReplaceAll(text, Value + mark, Value + "%") : text;
}

static std::string WithoutMarks(const std::string& pattern) {
    return ReplaceAll(ReplaceAll(pattern, "%", ""), "#", "");
}
std::string TextData_ItemInfo::GetStatData(int iStatIndex) {
    return WithoutMarks(GameNames::StatPattern(iStatIndex));
}
std::string TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue) {
    std::string pattern = GameNames::StatPattern(iStatIndex);
    return Trim(WithoutMarks(pattern)) + " " + StatAmount(iStatValue, Contains(pattern, "%") ? "%" : "");
}
void TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat) {
    Text_Stat->SetText(GetStatData(iStatIndex, iStatValue));
}
void TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat,
                                    const Ref<Text>& Text_Value) {
    std::string pattern = GameNames::StatPattern(iStatIndex);
    Text_Stat->SetText(WithoutMarks(pattern));
    Text_Value->SetText(StatAmount(iStatValue, Contains(pattern, "%") ? "%" : ""));
}
std::string TextData_ItemInfo::GetUI_ItemInfo(const std::string& FindValue, const std::string& Value1,
                                              const std::string& Value2) {
    std::string text = GameMain::GetTranslationFile(FindValue);
    if (!Value1.empty()) text = ReplaceAll(text, "$", Value1);
    if (!Value2.empty()) text = ReplaceAll(text, "@", Value2);
    return ReplaceAll(text, "\\n", "\n");
}

// --- Values

static float QualityFactor(int quality) {
    static constexpr float factors[] = {1, 1, 0.95f, 0.9f, 0.85f};
    return quality >= 0 && quality < 5 ? factors[quality] : 0.8f;
}

// The base value, scaled by quality, and what the enhancement adds to it.
std::pair<int, int> TextData_ItemInfo::GetItem_EffectValue_int32(int itemindex, int EffectIndex, int _Reinforce,
                                                                 int Quality) const {
    const Row* row = Find(itemindex);
    const List<int>* values = row ? row->dicItem_Stats.Find(EffectIndex) : nullptr;
    if (!values || values->Empty()) return {0, 0};
    int base = RoundToInt(QualityFactor(Quality) * static_cast<float>((*values)[0]));
    bool grows = _Reinforce >= 1 && EffectIndex == row->iFirstStat && values->Has(_Reinforce);
    return {base, grows ? (*values)[_Reinforce] - base : 0};
}

std::string TextData_ItemInfo::GetItem_BaseEffectExplain(int i32ItemIndex, int i32Reinforce, int i32Quality,
                                                         int i32TypeWhen_NoEffect) const {
    const Row* row = Find(i32ItemIndex);
    if (!row) return {};
    switch (static_cast<ItemDetailType>(row->iItem_DetailType)) {
    case ItemDetailType::Transform_Confirmation:
    case ItemDetailType::Suho_Confirmation:
    case ItemDetailType::Eightstone_Confirmation:
    case ItemDetailType::SummonBox: return {};
    default: break;
    }
    if (row->iFirstStat >= 1 && row->iFirstStat != ToInt(Item_Option::ITO_OptionTrade)) {
        auto [base, added] = GetItem_EffectValue_int32(i32ItemIndex, row->iFirstStat, i32Reinforce, i32Quality);
        Item_GetStr_Diff line(row->iFirstStat, base + added, 0);
        return fmt::format("{} {}{}", line.GetKey_Str(), line.GetValue_Str(), line.IsNeedPerkey() ? "%" : "");
    }
    constexpr int Explanation = 1; // anything else: what kind of item it is
    if (i32TypeWhen_NoEffect != Explanation) return GetString_DetailType(row->iItem_DetailType);
    return row->strItem_Explain == "0" ? "" : row->GetExplain();
}

TextData_ItemInfo::StatLines TextData_ItemInfo::GetItem_StatDiff_New(int itemindex, int Quality,
                                                                     int UpgradeValue) const {
    StatLines lines;
    if (Quality < 0 || Quality > 5)
        Log::Error("아이템 효과 구하기 에러 - TextData_ItemInfo_ GetItem_StatDiff_New : Quility Not ValidValue : "
                   "아이템의 품질값은 1~5까지만이 설정값입니다 {}",
                   Quality);
    const Row* row = Find(itemindex);
    if (!row) return lines;
    bool isSpecial = row->CheckUniqueIndexUseSpecialTextData();
    for (const auto& [stat, values] : row->dicItem_Stats) {
        // An enhancement beyond the table gives what its last step gives.
        int base = values[0], now = values[std::clamp(UpgradeValue, 0, values.Count() - 1)];
        int scaled = static_cast<int>(std::ceil(QualityFactor(Quality) * static_cast<float>(base)));
        lines.Add(stat, isSpecial ? Item_GetStr_Diff(stat, now - base + scaled, 0)
                                  : Item_GetStr_Diff(stat, scaled, now - base));
    }
    bool exact = false;
    const _TextData_EnchantAddInfo* bonus = nullptr;
    if (UpgradeValue > 0 && row->CheckUseAddInfo())
        bonus = TextDataHolder::Get_TextData_EnchantAddInfo().GetBaseTextData(exact, row->iSpecialIndex, UpgradeValue);
    if (!bonus) return lines;
    for (const auto& [stat, value] : bonus->Dic_Enchant_Effect) {
        if (Item_GetStr_Diff* line = lines.Find(stat))
            line->AddStat(value);
        else
            lines.Add(stat, Item_GetStr_Diff(stat, value, 0));
    }
    return lines;
}
TextData_ItemInfo::StatLines TextData_ItemInfo::GetItem_StatDiff_New(const ItemLiveData_New& livedata,
                                                                     bool AddHitrate) const {
    StatLines lines = GetItem_StatDiff_New(livedata.index, livedata._iQuelity, livedata.reinforcement);
    const Row* row = Find(livedata.index);
    int avoid = ToInt(Item_Option::ITO_Avoid);
    if (AddHitrate && row && row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_NECKLACE))
        lines.Set(avoid, Item_GetStr_Diff(avoid, livedata.HitRate, 0));
    return lines;
}
