#include "ui/rewards/UICon_Confirm_StatReward.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/growth/MeditationTables.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/growth/TextData_SoulFire.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/relics/RelicEffects.h"

COMPONENT(UICon_Confirm_StatReward, UICon,
          FIELDS(_IconImage, _Text_Title, _Text_SubTitle, Obj_Stats, Text_StatName, Text_StatCount, Obj_StatsLast,
                 Text_StatLast),
          ACTIONS(CilckClose))

using Type = enum_StatRewardType;

UICon_Confirm_StatReward::UICon_Confirm_StatReward() : _Last_EnumType(Type::None) {}

namespace {
using Stats = UICon_Confirm_StatReward::Stats;

Stats AllOf(const Dictionary<int, int>& values) {
    Stats stats;
    for (const auto& [stat, value] : values) stats.Add({stat, value});
    return stats;
}
Stats OfRelic(int part, int outcome) {
    const _TextData_RelicPartsInfo* row =
        TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.Get(part);
    if (!row || outcome < 1 || outcome > RelicEffects::OutcomesOf(*row)) return {};
    return RelicEffects::StatsOf(*row, outcome);
}
Stats OfSoulFire(int group, int step) {
    const auto* steps = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(group);
    if (!steps || !steps->Has(step - 1)) return {};
    const auto& row = *(*steps)[step - 1];
    Stats stats;
    for (int i = 0; i < row.iStatType.Count(); ++i) stats.Add({row.iStatType[i], row.iStatValue[i]});
    return stats;
}
Stats OfSoulFireEnchant(int group, int level) {
    const auto* levels = TextDataHolder::GetTextData_SoulFireEnchantInfo().m_dicSoulFireEnchantInfoMapping.Find(group);
    if (!levels || !levels->Has(level - 1)) return {};
    Stats stats;
    stats.AddRange((*levels)[level - 1]->Stats());
    return stats;
}
// What a grade adds to the last lower grade that gives stats.
Stats OfSeason(int index) {
    const TextData_SeasonMonsterDogam& book = TextDataHolder::GetTextData_SeasonMonsterDogam();
    const _TextData_SeasonMonsterDogam* row = book.m_dicTextData_SeasonMonsterDogam.Get(index);
    if (!row) return {};
    const _TextData_SeasonMonsterDogam* lower = nullptr;
    for (int grade = row->iGrade - 1; grade >= 1 && !lower; --grade) {
        lower = book.GetSeasonMonsterDogam(row->iSeasonNum, row->iGroupIndex, grade);
        if (lower && lower->iRewardType != TableReward::Stat) lower = nullptr;
    }
    Stats stats;
    for (int i = 0; i < std::min(row->list_iRewardData.Count(), row->list_iRewardValue.Count()); ++i) {
        int before = lower && lower->list_iRewardValue.Has(i) ? lower->list_iRewardValue[i] : 0;
        stats.Add({row->list_iRewardData[i], row->list_iRewardValue[i] - before});
    }
    return stats;
}
// The stats of all steps after the one that was reached before. If there was none, only those of the last step.
Stats OfMeditation(int last, int before) {
    const int first = before > 0 ? before + 1 : last;
    Stats stats;
    for (const auto& [index, step] : TextDataHolder::GetTextData_MeditationInfo().m_dicTextData_MeditationInfo)
        if (index >= first && index <= last)
            for (const MeditationStatData& stat : step->List_MeditationStatData)
                stats.Add({stat.iStat_Index, stat.iStat_Value});
    return stats;
}
Stats OfItemDogam(int row) {
    const _TextData_ItemDogam* entry = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.Get(row);
    return entry ? Stats{{entry->iAbility, entry->iStat}} : Stats();
}
Stats OfItemSujib(int row) {
    const _TextData_SuJibInfo* set = TextDataHolder::GetTextData_SuJibInfo().Find(row);
    return set ? AllOf(set->dicSuJib_Reward) : Stats();
}
Stats OfSpiritSet(const SpiritSets& sets, int row) {
    const SpiritSet* set = sets.Rows.Get(row);
    return set ? AllOf(set->Stats) : Stats();
}

// What can give stats: how the window announces it, and where the stats stand.
struct Giver {
    enum_StatRewardType Type;
    const char *Picture, *Title, *SubTitle;
    Stats (*StatsOf)(const StatSource& source);
    bool AddsUp = false; // results that follow each other are shown as one sum, since the player often gains many
};
constexpr Giver Givers[]{
    {Type::Relic, "Icon_HardPulse", "UI.STAT_REWARD.RELIC_TITLE", "UI.STAT_REWARD.RELIC_TITLE_SUB",
     [](const StatSource& source) { return OfRelic(source.Row, source.Step); }},
    {Type::SoulFire, "Image_SoulFire_Brown", "UI.STAT_REWARD.SOUL_TITLE", "UI.STAT_REWARD.SOUL_TITLE_SUB",
     [](const StatSource& source) { return OfSoulFire(source.Row, source.Step); }},
    {Type::SoulFireEnchant, "Image_SoulFire_Brown", "UI.STAT_REWARD.SOULENCHANT_TITLE",
     "UI.STAT_REWARD.SOULENCHANT_TITLE_SUB",
     [](const StatSource& source) { return OfSoulFireEnchant(source.Row, source.Step); }},
    {Type::ItemDogam, "02-12_Icon-EquipIndex", "UI.ITEM_DOGAM.REGIST_SUCCESS", "UI.ITEM_DOGAM.REGIST_SUCCESS_CONTENT",
     [](const StatSource& source) { return OfItemDogam(source.Row); }},
    {Type::ItemSujib, "02-12_Icon-EquipIndex", "UI.ITEM_SUJIB.REGIST_SUCCESS", "UI.ITEM_SUJIB.REGIST_SUCCESS_CONTENT",
     [](const StatSource& source) { return OfItemSujib(source.Row); }},
    {Type::TransformSujib, "02-22_Icon-Transform_0", "UI.TRANSFORM_SUJIB.REGIST_SUCCESS",
     "UI.TRANSFORM_SUJIB.REGIST_SUCCESS_CONTENT",
     [](const StatSource& source) {
         return OfSpiritSet(TextDataHolder::GetTextData_TransformCollectionInfo(), source.Row);
     },
     true},
    {Type::SinsuSujib, "02-23_Icon-Pet_0", "UI.SINSU_SUJIB.REGIST_SUCCESS", "UI.SINSU_SUJIB.REGIST_SUCCESS_CONTENT",
     [](const StatSource& source) {
         return OfSpiritSet(TextDataHolder::GetTextData_SinSuCollectionInfo(), source.Row);
     },
     true},
    {Type::SeasonMonsterDogam, "02-12_Icon-EquipIndex", "UI.SeasonMonsterDogamList.Regist.Success",
     "UI.SeasonMonsterDogamList.Regist.Success.Content", [](const StatSource& source) { return OfSeason(source.Row); },
     true},
    {Type::Meditation, "Icon_Meditation", "UI.MEDITATION.SUCCESS_TITLE", "UI.MEDITATION.SUCCESS_CONTENT",
     [](const StatSource& source) { return OfMeditation(source.Row, source.Before); }, true},
};
static_assert(std::ssize(Givers) == ToInt(Type::None), "Each type needs a row");
const Giver* FindGiver(Type type) { // null for Type::None
    const auto* found = std::ranges::find(Givers, type, &Giver::Type);
    return found == std::end(Givers) ? nullptr : found;
}
} // namespace

UICon_Confirm_StatReward::Stats UICon_Confirm_StatReward::StatsOf(const StatSource& source) {
    const Giver* giver = FindGiver(source.Type);
    return giver ? giver->StatsOf(source) : Stats();
}

void UICon_Confirm_StatReward::Open(const StatSource& source) {
    const Giver* giver = FindGiver(source.Type);
    if (!giver) return;
    Begin(source.Type);
    const Stats gained = giver->StatsOf(source);
    if (giver->AddsUp)
        ShowSum(source.Type, gained);
    else
        Show(gained);
    PlayFirstSound();
    _Last_EnumType = source.Type;
}

void UICon_Confirm_StatReward::Open(enum_StatRewardType _StatRewardType, const List<int>& iStatIndex,
                                    const List<int>& iStatValue) {
    Begin(_StatRewardType);
    Stats stats;
    for (int i = 0; i < std::min(iStatIndex.Count(), iStatValue.Count()); ++i)
        stats.Add({iStatIndex[i], iStatValue[i]});
    Show(stats);
    PlayFirstSound();
}

void UICon_Confirm_StatReward::Close() {
    UICon::Close();
    _Last_EnumType = Type::None;
    isFirst = true;
}

void UICon_Confirm_StatReward::Begin(enum_StatRewardType type) {
    Open();
    for (const Ref<SceneObject>& row : Obj_Stats) ShowPart(row, false);
    ShowPart(Obj_StatsLast, false);
    const Giver* giver = FindGiver(type);
    _IconImage->SetSprite(
        UIManager::instance->GetSprite(giver ? giver->Picture : "Icon_Quest_1", AtlasType::BundleUIAtlas));
    _Text_Title->SetText(giver ? GameMain::GetTranslationFile(giver->Title) : "");
    _Text_SubTitle->SetText(giver ? GameMain::GetTranslationFile(giver->SubTitle) : "");
}
void UICon_Confirm_StatReward::PlayFirstSound() {
    if (isFirst) PlayFanfare();
    isFirst = false;
}

void UICon_Confirm_StatReward::Show(const Stats& stats) {
    int row = 0, left = 0;
    for (const auto& [stat, value] : stats) {
        if (stat == 0) continue;
        if (!Obj_Stats.Has(row)) {
            ++left;
            continue;
        }
        ShowPart(Obj_Stats[row], true);
        TextData_ItemInfo::GetStatData(stat, value, Text_StatName[row], Text_StatCount[row]);
        ++row;
    }
    ShowPart(Obj_StatsLast, left > 0);
    WriteText(Text_StatLast,
              ReplaceAll(GameMain::GetTranslationFile("UI.STAT_REWARD.OR_STAT"), "#", std::to_string(left)));
}
void UICon_Confirm_StatReward::ShowSum(enum_StatRewardType type, const Stats& gained) {
    if (_Last_EnumType != type) Dic_Stat.Clear();
    for (const auto& [stat, value] : gained)
        if (stat != 0) Dic_Stat.Ensure(stat) += value;
    Show(AllOf(Dic_Stat));
}
