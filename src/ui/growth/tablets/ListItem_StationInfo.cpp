#include "ui/growth/tablets/ListItem_StationInfo.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"

COMPONENT(ListItem_StationInfo, ListItem,
          FIELDS(Image_Icon, Image_Cost, Text_Name, Text_Owner, Text_CostTitle, Text_Cost, Text_ChanceTitle,
                 Text_Chance, Text_Ability, Obj_Cost, Obj_Chance),
          ACTIONS(SelectStation))

static std::string Percent(const NumberValue& value) {
    return FormatNumber(value, DEFINE::NumberFormat) + "%";
}

void ListItem_StationInfo::SetStationInfo(const stStationInfo_Client& data, int currentMapaeIdx) {
    const TextData_StationInfo& stations = TextDataHolder::GetTextData_StationInfo();
    const int index = data._i32StationIndex;
    const auto* grades = stations.m_dicTextData_StationInfo.Find(index);
    const auto* row = grades ? grades->Get(data._i32StationGrade) : nullptr;
    Object().SetActive(row && stations.m_dicTextData_StationInfo_Each.Contains(index));
    if (!Object().ActiveSelf()) return;
    iStationIndex = index;
    UIManager& windows = *UIManager::instance;
    for (const Ref<SceneObject>& line : {Obj_Cost, Obj_Chance}) ShowPart(line, true);
    const auto showCost = [&](bool isGold) {
        if (Image_Cost)
            Image_Cost->SetSprite(windows.GetSprite_Goods(isGold ? enum_CostType::Gold : enum_CostType::Coin));
    };
    if (Image_Icon)
        Image_Icon->SetSprite(
            windows.GetSprite(ReplaceAll(row->strStationIconName, "\r", ""), AtlasType::BundleUIAtlas));
    WriteText(Text_Name, LevelText(data._i32StationGrade) + " " + row->strStationName);
    WriteText(Text_ChanceTitle, GameMain::GetTranslationFile("UI.MAPAE.UPGRADE.SUCCESSPER"));
    if (row->iResetStation == 1) {
        WriteText(Text_CostTitle, GameMain::GetAutoTranslate("ListItem_StationInfo.SetStationInfo.38.39"));
        WriteText(Text_Cost, Amount(CP_MAPAE_UPGRADE::ResetPrice));
        WriteText(Text_Chance, "100%");
        WriteText(Text_Ability, "-");
        WriteText(Text_Owner, "-");
        return showCost(true);
    }
    WriteText(Text_Owner, data._wMunpaName.Text().empty() ? "-" : PlayerText(data._wMunpaName.Text()));
    WriteText(Text_Ability, Percent(row->iAbilityRate / Tablets::OnePercent));

    const Ref<UICon_Mapae> window = Tablets::Window();
    const int grade = GetGrade(currentMapaeIdx);
    const bool isChosen = Tablets::RowOf(currentMapaeIdx) != nullptr;
    const auto price = [&](const Array<int, 6>& costs, bool isGold) {
        return PriceLook::SumText(MapaeGrowUpCon::StationPrice(*row, data, costs.Has(grade) ? costs[grade] : 0),
                                  isGold ? enum_CostType::Gold : enum_CostType::Coin);
    };
    constexpr int Gold = 1;       // else coins
    ShowPart(Obj_Cost, isChosen); // each grade of tablets has its price
    if (window && window->GrowUpCon->bIsEvolutionTab && row->iEvolution == 1) {
        if (!isChosen) return ShowPart(Obj_Chance, false); // it depends on the grade, too
        WriteText(Text_CostTitle, GameMain::GetTranslationFile("UI.MAPAE.COST.EVOLUTION"));
        showCost(row->iEvolutionCostType == Gold);
        WriteText(Text_Cost, price(row->iEvolutionCost_Value, row->iEvolutionCostType == Gold));
        const int rate = row->iEvolutionRate.Has(grade) ? row->iEvolutionRate[grade] : 0;
        WriteText(Text_Chance, Percent(static_cast<float>(rate) / static_cast<float>(Tablets::OnePercent)));
    } else {
        WriteText(Text_CostTitle, GameMain::GetTranslationFile("UI.MAPAE.COST.UPGRADE"));
        showCost(row->iGrowthCostType == Gold);
        WriteText(Text_Cost, price(row->iGrowthCost_Value, row->iGrowthCostType == Gold));
        WriteText(Text_Chance, Percent(row->iGrowthRate / Tablets::OnePercent));
    }
}
int ListItem_StationInfo::GetGrade(int selectMapaeIdx) {
    const auto* row = Tablets::Held(selectMapaeIdx) ? Tablets::RowOf(selectMapaeIdx) : nullptr;
    return row ? row->iMapae_Rank - 1 : 0;
}
void ListItem_StationInfo::SelectStation() {
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->GrowUpCon->SetSelectedStation(this);
}
