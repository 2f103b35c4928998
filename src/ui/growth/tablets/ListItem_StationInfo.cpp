/*
 * Fills a row with one station and with what the chosen tablet can do there. SetStationInfo looks
 * up the station by index and grade, writes what all stations share, and then takes one of two
 * paths: ShowReset for stations that only reset, ShowOffer for the others. Both end up in ShowCost
 * with a price and its currency. A click passes the row to the window's page for growing.
 */
#include "ui/growth/tablets/ListItem_StationInfo.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/clans/StationCon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"

COMPONENT(ListItem_StationInfo, ListItem,
          FIELDS(Image_Icon, Image_Cost, Text_Name, Text_Owner, Text_CostTitle, Text_Cost, Text_ChanceTitle,
                 Text_Chance, Text_Ability, Obj_Cost, Obj_Chance),
          ACTIONS(SelectStation))

void ListItem_StationInfo::SetStationInfo(const stStationInfo_Client& data, int currentMapaeIdx, bool toEvolve) {
    const TextData_StationInfo& stations = TextDataHolder::GetTextData_StationInfo();
    const int index = data._i32StationIndex;
    const auto* grades = stations.m_dicTextData_StationInfo.Find(index);
    const auto* row = grades ? grades->Get(data._i32StationGrade) : nullptr;
    // The station must be in both tables, by its grade and by its index alone. Otherwise the row
    // is hidden before any of its labels are touched.
    const bool isKnown = row && stations.m_dicTextData_StationInfo_Each.Contains(index);
    Object().SetActive(isKnown);
    if (!isKnown) return;
    iStationIndex = index;
    // Both lines are switched on again first, because ShowOffer may have hidden them when the row
    // was last filled.
    for (const Ref<SceneObject>& line : {Obj_Cost, Obj_Chance}) ShowPart(line, true);
    if (Image_Icon)
        Image_Icon->SetSprite(UIManager::instance->GetSprite(row->strStationIconName, AtlasType::BundleUIAtlas));
    WriteText(Text_Name, row->NameWithGrade());
    WriteText(Text_ChanceTitle, Words("UI.MAPAE.UPGRADE.SUCCESSPER"));
    // This has to come before the owner and the ability are written, since ShowReset puts its own
    // texts there.
    if (row->OnlyResets()) return ShowReset();
    WriteText(Text_Owner, ClanText(StationCon::ClanIn(data._wMunpaName), NoneText));
    WriteText(Text_Ability, row->AbilityText());
    // Evolving needs both the player's wish and a station that lets tablets evolve; otherwise the
    // row shows the offer for growing.
    ShowOffer(*row, data, currentMapaeIdx, toEvolve && row->LetsEvolve());
}

// Shows what it costs to let the tablet grow or evolve at this station, and how likely it succeeds.
void ListItem_StationInfo::ShowOffer(const _TextData_StationInfo& row, const stStationInfo_Client& data, int tablet,
                                     bool evolves) {
    const bool isChosen = Tablets::RowOf(tablet) != nullptr;
    ShowPart(Obj_Cost, isChosen);                                 // the price depends on the grade of the tablet
    if (evolves && !isChosen) return ShowPart(Obj_Chance, false); // so does the chance that it evolves
    // Without a chosen tablet GetGrade gives 0, so the chance of growing is taken from the first
    // place in the lists. That line stays visible, while the price is written but hidden.
    const MapaeGrowUpCon::StationOffer offer = MapaeGrowUpCon::OfferFor(GetGrade(tablet), row, data, evolves);
    WriteText(Text_CostTitle, Words(evolves ? "UI.MAPAE.COST.EVOLUTION" : "UI.MAPAE.COST.UPGRADE"));
    ShowCost(offer.Price, offer.Goods == enum_CoinType::Pay_Dia ? enum_CostType::Gold : enum_CostType::Coin);
    WriteText(Text_Chance, ChanceText(offer.Chance, {.Most = 3}));
}

// At this station a tablet goes back to level 1, which always succeeds.
void ListItem_StationInfo::ShowReset() {
    WriteText(Text_CostTitle, GameMain::GetAutoTranslate("ListItem_StationInfo.SetStationInfo.38.39"));
    WriteText(Text_Chance, ChanceText(1));
    WriteText(Text_Ability, NoneText);
    WriteText(Text_Owner, NoneText);
    ShowCost(CP_MAPAE_UPGRADE::ResetPrice, enum_CostType::Gold);
}

void ListItem_StationInfo::ShowCost(int price, enum_CostType currency) {
    if (Image_Cost) Image_Cost->SetSprite(UIManager::instance->GetSprite_Goods(currency));
    PriceLook::ShowPrice(Text_Cost, price, currency);
}

int ListItem_StationInfo::GetGrade(int selectMapaeIdx) {
    const auto* row = Tablets::Held(selectMapaeIdx) ? Tablets::RowOf(selectMapaeIdx) : nullptr;
    // Ranks count from 1 and the lists from 0: a tablet of rank 3 reads place 2. A tablet that
    // isn't held gives 0, the same place as rank 1, so the result can't tell whether there is a
    // tablet.
    return row ? row->iMapae_Rank - 1 : 0;
}
void ListItem_StationInfo::SelectStation() {
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->GrowUpCon->SetSelectedStation(this);
}
