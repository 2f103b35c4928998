/*
 * Announces permanently gained stats in a popup whose picture, title and stat rows depend on what
 * gave them. Open looks the giver up in a fixed table, adds the new values to Dic_Stat or starts
 * it afresh, and then ShowStats draws from that dictionary alone. Whether results add up hangs on
 * the last type, which Close resets, so a sum lasts no longer than the window stays open. Close
 * also lets the fanfare play again.
 */
#include "ui/rewards/UICon_Confirm_StatReward.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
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
// Type::None has to stay last in the enum, as its number serves as the count of types. The lookup
// goes by Type, so the order of the rows is free.
static_assert(std::ssize(Givers) == ToInt(Type::None), "Each type needs a row");
} // namespace

void UICon_Confirm_StatReward::Open(const GainedStats& gained) {
    const auto giver = std::ranges::find(Givers, gained.Type, &Giver::Type);
    // An unknown type, None included, leaves before the window opens or the running sum is
    // touched.
    if (giver == std::end(Givers)) return;
    Open();
    _IconImage->SetSprite(UIManager::instance->GetSprite(giver->Picture, AtlasType::BundleUIAtlas));
    _Text_Title->SetText(Words(giver->Title));
    _Text_SubTitle->SetText(Words(giver->SubTitle));
    // Two meditation results of 5 and 3 for one stat show 8; two relic results show only the
    // second, because relics lack AddsUp.
    if (!giver->AddsUp || _Last_EnumType != gained.Type) Dic_Stat.Clear();
    for (const auto& [stat, value] : gained.Stats) Dic_Stat.Ensure(stat) += value;
    _Last_EnumType = gained.Type;
    ShowStats();
    if (isFirst) PlayFanfare();
    isFirst = false;
}
void UICon_Confirm_StatReward::ShowStats() {
    for (const Ref<SceneObject>& row : Obj_Stats) ShowPart(row, false);
    int row = 0;
    for (const auto& [stat, value] : Dic_Stat) {
        if (!Obj_Stats.Has(row)) break;
        ShowPart(Obj_Stats[row], true);
        TextData_ItemInfo::GetStatData(stat, value, Text_StatName[row], Text_StatCount[row]);
        ++row;
    }
    // With 7 stats and 5 rows the loop stops at row 5 and left is 2, which replaces the # in the
    // text.
    const int left = Dic_Stat.Count() - row;
    ShowPart(Obj_StatsLast, left > 0);
    WriteText(Text_StatLast, ReplaceAll(Words("UI.STAT_REWARD.OR_STAT"), "#", std::to_string(left)));
}

void UICon_Confirm_StatReward::Close() {
    UICon::Close();
    // Dic_Stat keeps its old values here; None matches no giver, so the next Open clears it.
    _Last_EnumType = Type::None;
    isFirst = true;
}
