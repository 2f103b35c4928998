/*
 * Fills a page with a list of castles, the details of the chosen one and a part for its buildings.
 * Open asks for the castles if none are known, and CastleInfoResult builds the list and hands one
 * castle to ClickListItem, which fills in the details. Seleted_Castle_Index carries the choice
 * from one refresh to the next until Close resets it. The part for the buildings works from
 * Castle_Buff_Level in the page itself and not from the record of the castle.
 */
#include "ui/older/castles/CastleCon_Tax.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/castles/CastleOwner.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"

COMPONENT(ListItem_CastleCon_Tax, Component,
          FIELDS(Image_Castle, Text_Catle_Name, Text_Catle_State, Image_Munpa, Text_OwnerMunpa, Text_Tax,
                 Image_Selected),
          ACTIONS(ClickListItem))
COMPONENT(CastleCon_Tax, Component,
          FIELDS(listItem_CastleCon_Taxes, Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax,
                 Text_LocalTax, Text_SinMul, Text_GongJak, Text_Asur, Text_YuenMu, Text_Reward_Win_Gold,
                 Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money, CastleCon_Tax_ManageMent,
                 Text_Munpa_Gold, Text_Munpa_Money, Text_BuildingItem_Value, Text_Level_SinMul, Text_Level_Gongjak,
                 Text_Level_Asur, Text_Level_YuenMu, Image_Selected_Building, Text_Level_Selected,
                 Text_EffectLevel_Currunt, Text_EffectLevel_After, Text_UpgradePrice_Gold, Text_UpgradePrice_Structure),
          ACTIONS(Open, Close, Click_ManageMent, Click_ManageMent_Item, Click_Upgrade))

namespace {
std::string MakeCastleState(int defences) {
    // Below one defence there is a phrase without a number; from one on, the number stands before
    // the words.
    return defences < 1 ? Words("CastleCon_Tax.MakeCastleState.209.20")
                        : std::to_string(defences) + Words("CastleCon_Tax.MakeCastleState.205.38");
}
// One row for each building. The label is a pointer to a member of the page, so the table can be
// constant and is applied to a page with this->*.
struct ShownBuilding {
    const char *Name, *Label;          // keys of its name, alone and before its level
    Ref<Text> CastleCon_Tax::*Details; // its label on the page of the buildings
};
// The order must match enum_CastleBuffType. Click_ManageMent_Item uses the value of the enum as
// the index here, and Click_ManageMent pairs the rows with Castle_Buff_Level by position.
constexpr ShownBuilding shownBuildings[]{
    // by enum_CastleBuffType
    {"CastleCon_Tax.Click_ManageMent_Item.270.53", "CastleCon_Tax.Click_ManageMent.246.34",
     &CastleCon_Tax::Text_Level_SinMul},
    {"CastleCon_Tax.Click_ManageMent_Item.273.54", "CastleCon_Tax.Click_ManageMent.245.35",
     &CastleCon_Tax::Text_Level_Gongjak},
    {"CastleCon_Tax.Click_ManageMent_Item.276.51", "CastleCon_Tax.Click_ManageMent.244.32",
     &CastleCon_Tax::Text_Level_Asur},
    {"CastleCon_Tax.Click_ManageMent_Item.279.53", "CastleCon_Tax.Click_ManageMent.247.34",
     &CastleCon_Tax::Text_Level_YuenMu},
};
} // namespace

// --- The castles

void CastleCon_Tax::Open() {
    ShowPart(&Object(), true);
    // The part with the buildings may still be open from last time; closing it makes the page
    // start with the castle.
    Click_ManageMent(false);
    Game().networkMain->GetMunpaInfo(); // for the clan's money
    // Known castles are shown at once. Otherwise the page is filled when the answer leads to
    // CastleInfoResult.
    if (Game().dic_Castle.Empty())
        Game().networkMain->GetCastleInfo();
    else
        CastleInfoResult();
}
void CastleCon_Tax::Close() {
    // Forgets the choice, so that the next list isn't tied to the castle of the last visit.
    Seleted_Castle_Index = 0;
    ShowPart(&Object(), false);
}

// Rebuilds the list from dic_Castle, reusing the rows that exist, and then shows the details of
// one castle again.
void CastleCon_Tax::CastleInfoResult() {
    int next = 0;
    for (const auto& [index, castle] : Game().dic_Castle) {
        const _TextData_CastleInfo* row = CastleRowOf(index);
        // A castle without a row in the table is skipped and doesn't advance next, so the list has
        // no gaps: of three castles with the second unknown to the table, the first and third take
        // rows 0 and 1.
        if (!row) continue;
        // Must come before the row is taken from the list, which can be shorter than the number of
        // castles.
        UIManager::CheckAndCreateTab(listItem_CastleCon_Taxes, next);
        ListItem_CastleCon_Tax& item = *listItem_CastleCon_Taxes[next++];
        const bool isHeld = HasOwner(*castle);
        item.iCastleID = index;
        item.Text_Catle_Name->SetText(CastleUIContainer::GetCastleName(index));
        ShowCastlePicture(item.Image_Castle, *row);
        item.Text_Tax->SetText(fmt::format("{}% /  {} %", castle->iTaxRate, castle->iTaxRate_Tribute));
        item.Text_Catle_State->SetText(isHeld ? MakeCastleState(castle->iDefenseSucCnt) : "");
        ShowCastleOwner(*castle, item.Text_OwnerMunpa, item.Image_Munpa, "");
        ShowPart(&item.Object(), true);
    }
    // Rows left over from a longer list are hidden, not removed, and can be filled again later.
    for (int i = next; i < listItem_CastleCon_Taxes.Count(); ++i) ShowPart(listItem_CastleCon_Taxes[i], false);
    // Without this return, the fallback below would read a first row that was not filled.
    if (next == 0) return;
    // A refresh keeps the chosen castle while it is still known; otherwise the first row is
    // chosen.
    const bool isKnown = Game().dic_Castle.Contains(Seleted_Castle_Index);
    ClickListItem(isKnown ? Seleted_Castle_Index : listItem_CastleCon_Taxes[0]->iCastleID);
}
// The row knows just its castle; the page holds the choice and marks the rows.
void ListItem_CastleCon_Tax::ClickListItem() {
    OlderCastles()->CastleCon_Tax->ClickListItem(iCastleID);
}

// Fills in the details for a castle and marks its row. It serves both a press and the refresh in
// CastleInfoResult. If the record or the table's row is missing, the whole page closes.
void CastleCon_Tax::ClickListItem(int iCastleID) {
    const auto castle = Game().dic_Castle.Get(iCastleID);
    const _TextData_CastleInfo* row = CastleRowOf(iCastleID);
    if (!castle || !row) return Close();
    // Must be worked out before the next line overwrites the old choice. A refresh of the same
    // castle then leaves the part with the buildings open, while a change of castle closes it.
    const bool isOther = iCastleID != Seleted_Castle_Index;
    Seleted_Castle_Index = iCastleID;
    if (isOther) Click_ManageMent(false);
    for (const Ref<ListItem_CastleCon_Tax>& item : listItem_CastleCon_Taxes)
        ShowPart(item->Image_Selected, item->iCastleID == iCastleID);
    const bool isHeld = HasOwner(*castle);
    Text_CastleName->SetText(CastleUIContainer::GetCastleName(iCastleID));
    Text_DefenseCount->SetText(isHeld ? MakeCastleState(castle->iDefenseSucCnt) : NoneText);
    Text_MunpaName->SetText(isHeld ? MasterText(castle->m_MunpaSimpleInfo.strMasterName) : NoneText);
    Text_TradeTax->SetText(TaxText(castle->iTaxRate));
    Text_LocalTax->SetText(TaxText(castle->iTaxRate_Tribute));
    // The rewards are indexed by the number of the defence, so the first one is at 1 and not at 0.
    constexpr int First = 1, Second = 2; // the rewards for the first and for the second defence in a row
    Text_Reward_Win_Gold->SetText(MoneyText(row->iCastle_DefSucReward_Dia[First], enum_CostType::Gold));
    Text_Reward_Win_Money->SetText(MoneyText(row->iCastle_DefSucReward_Coin[First], enum_CostType::Coin));
    Text_Reward_KeepWin_Gold->SetText(MoneyText(row->iCastle_DefSucReward_Dia[Second], enum_CostType::Gold));
    Text_Reward_KeepWin_Money->SetText(MoneyText(row->iCastle_DefSucReward_Coin[Second], enum_CostType::Coin));
    // These four texts come from fixed keys and are the same whichever castle is chosen.
    Text_SinMul->SetText(Words("CastleCon_Tax.ClickListItem.192.28"));
    Text_GongJak->SetText(Words("CastleCon_Tax.ClickListItem.193.29"));
    Text_Asur->SetText(Words("CastleCon_Tax.ClickListItem.194.26"));
    Text_YuenMu->SetText(Words("CastleCon_Tax.ClickListItem.195.28"));
}

// --- The buildings. Nothing raises them, so each stays on its first level

void CastleCon_Tax::MunpaInfoResult() {
    ShowHeldByClan(Text_Munpa_Gold, enum_CostType::Gold);
    ShowHeldByClan(Text_Munpa_Money, enum_CostType::Coin);
    Text_BuildingItem_Value->SetText(Words("CastleCon_Tax.MunpaInfoResult.155.40"));
}
void CastleCon_Tax::Click_ManageMent() {
    // Asks the screen itself whether the part is open, so there is no separate flag to keep in
    // step.
    Click_ManageMent(!IsShown(CastleCon_Tax_ManageMent));
}
void CastleCon_Tax::Click_ManageMent(bool IsOn) {
    ShowPart(CastleCon_Tax_ManageMent, IsOn);
    if (!IsOn) return;
    // The index moves on within the call to at(), so label and level advance together. A building
    // without a level would make at() throw instead of reading past the array.
    for (size_t i = 0; const ShownBuilding& building : shownBuildings)
        (this->*building.Details)->SetText(Words(building.Label) + " " + std::to_string(Castle_Buff_Level.at(i++)));
    MunpaInfoResult();
    // Each opening starts with the first building, whichever was chosen before.
    Click_ManageMent_Item(enum_CastleBuffType::SinMol);
}
// Marks one building and shows its present and next level. Type is the index into the levels, the
// table of names and the list of marks, so these must have the same order.
void CastleCon_Tax::Click_ManageMent_Item(enum_CastleBuffType Type) {
    Seleted_BuffType = Type;
    const auto place = static_cast<size_t>(Type);
    const int level = Castle_Buff_Level.at(place);
    for (int i = 0; i < Image_Selected_Building.Count(); ++i) ShowPart(Image_Selected_Building[i], i == ToInt(Type));
    Text_Level_Selected->SetText(Words(shownBuildings[place].Name) + " " +
                                 StageText(level, "CastleCon_Tax.Click_ManageMent_Item.284.51"));
    Text_EffectLevel_Currunt->SetText(StageText(level, "CastleCon_Tax.Click_ManageMent_Item.285.49"));
    // Shows the level after the present one: at level 1 the line above says 1 and this one says 2.
    // No highest level is applied here.
    Text_EffectLevel_After->SetText(StageText(level + 1, "CastleCon_Tax.Click_ManageMent_Item.286.51"));
    Text_UpgradePrice_Gold->SetText(Words("CastleCon_Tax.Click_ManageMent_Item.287.39"));
    Text_UpgradePrice_Structure->SetText(Words("CastleCon_Tax.Click_ManageMent_Item.288.44"));
}
void CastleCon_Tax::Click_Upgrade() {
    Log::Info("{} 강화시도", ToInt(Seleted_BuffType));
}
