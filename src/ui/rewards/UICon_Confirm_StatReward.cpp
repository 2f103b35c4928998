#include "ui/rewards/UICon_Confirm_StatReward.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_Confirm_StatReward, UICon,
          FIELDS(_IconImage, _Text_Title, _Text_SubTitle, Obj_Stats, Text_StatName, Text_StatCount, Obj_StatsLast,
                 Text_StatLast),
          ACTIONS(CilckClose))

using Type = enum_StatRewardType;

UICon_Confirm_StatReward::UICon_Confirm_StatReward() : _Last_EnumType(Type::None) {}

namespace {
// How the window announces what has given the stats.
struct Giver {
    enum_StatRewardType Type;
    const char *Picture, *Title, *SubTitle;
    bool AddsUp = false; // results that follow each other are shown as one sum, since the player often gains many
};
constexpr Giver Givers[]{
    {Type::Relic, "Icon_HardPulse", "UI.STAT_REWARD.RELIC_TITLE", "UI.STAT_REWARD.RELIC_TITLE_SUB"},
    {Type::SoulFire, "Image_SoulFire_Brown", "UI.STAT_REWARD.SOUL_TITLE", "UI.STAT_REWARD.SOUL_TITLE_SUB"},
    {Type::SoulFireEnchant, "Image_SoulFire_Brown", "UI.STAT_REWARD.SOULENCHANT_TITLE",
     "UI.STAT_REWARD.SOULENCHANT_TITLE_SUB"},
    {Type::ItemDogam, "02-12_Icon-EquipIndex", "UI.ITEM_DOGAM.REGIST_SUCCESS", "UI.ITEM_DOGAM.REGIST_SUCCESS_CONTENT"},
    {Type::ItemSujib, "02-12_Icon-EquipIndex", "UI.ITEM_SUJIB.REGIST_SUCCESS", "UI.ITEM_SUJIB.REGIST_SUCCESS_CONTENT"},
    {Type::TransformSujib, "02-22_Icon-Transform_0", "UI.TRANSFORM_SUJIB.REGIST_SUCCESS",
     "UI.TRANSFORM_SUJIB.REGIST_SUCCESS_CONTENT", true},
    {Type::SinsuSujib, "02-23_Icon-Pet_0", "UI.SINSU_SUJIB.REGIST_SUCCESS", "UI.SINSU_SUJIB.REGIST_SUCCESS_CONTENT",
     true},
    {Type::SeasonMonsterDogam, "02-12_Icon-EquipIndex", "UI.SeasonMonsterDogamList.Regist.Success",
     "UI.SeasonMonsterDogamList.Regist.Success.Content", true},
    {Type::Meditation, "Icon_Meditation", "UI.MEDITATION.SUCCESS_TITLE", "UI.MEDITATION.SUCCESS_CONTENT", true},
};
static_assert(std::ssize(Givers) == ToInt(Type::None), "Each type needs a row");
const Giver* FindGiver(Type type) { // null for Type::None
    const auto* found = std::ranges::find(Givers, type, &Giver::Type);
    return found == std::end(Givers) ? nullptr : found;
}
} // namespace

void UICon_Confirm_StatReward::Open(const GainedStats& gained) {
    const Giver* giver = FindGiver(gained.Type);
    if (!giver) return;
    Begin(gained.Type);
    if (giver->AddsUp)
        ShowSum(gained);
    else
        Show(gained.Stats);
    PlayFirstSound();
    _Last_EnumType = gained.Type;
}

void UICon_Confirm_StatReward::Open(enum_StatRewardType _StatRewardType, const List<int>& iStatIndex,
                                    const List<int>& iStatValue) {
    Begin(_StatRewardType);
    GainedStats::Values stats;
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

void UICon_Confirm_StatReward::Show(const GainedStats::Values& stats) {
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
void UICon_Confirm_StatReward::ShowSum(const GainedStats& gained) {
    if (_Last_EnumType != gained.Type) Dic_Stat.Clear();
    for (const auto& [stat, value] : gained.Stats)
        if (stat != 0) Dic_Stat.Ensure(stat) += value;
    GainedStats::Values sum;
    for (const auto& [stat, value] : Dic_Stat) sum.Add({stat, value});
    Show(sum);
}
