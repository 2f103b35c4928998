#include "ui/older/castles/CastleCon_Tax.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/OlderSieges.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/castles/CastleOwner.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_CastleCon_Tax, Component,
          FIELDS(Image_Castle, Text_Catle_Name, Text_Catle_State, Image_Munpa, Text_OwnerMunpa, Text_Tax,
                 Image_Selected),
          ACTIONS(ClickListItem))
COMPONENT(CastleCon_Tax, Component,
          FIELDS(listItem_CastleCon_Taxes, Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax,
                 Text_LocalTax, Text_SinMul, Text_GongJak, Text_Asur, Text_YuenMu, Text_Reward_Win_Gold,
                 Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money, Button_ManageMent,
                 CastleCon_Tax_ManageMent, Text_Munpa_Gold, Text_Munpa_Money, Text_BuildingItem_Value,
                 Text_Level_SinMul, Text_Level_Gongjak, Text_Level_Asur, Text_Level_YuenMu, Image_Selected_Building,
                 Text_Level_Selected, Text_EffectLevel_Currunt, Text_EffectLevel_After, Text_UpgradePrice_Gold,
                 Text_UpgradePrice_Structure, Button_Upgrade),
          ACTIONS(Open, Close, Click_ManageMent, Click_ManageMent_Item, Click_Upgrade))

using Building = CastleCon_Tax::enum_CastleBuffType;

namespace {
std::string MakeCastleState(int defences) {
    return defences < 1 ? Words("CastleCon_Tax.MakeCastleState.209.20")
                        : std::to_string(defences) + Words("CastleCon_Tax.MakeCastleState.205.38");
}
struct ShownBuilding {
    Building Kind;
    const char* Name;
    Ref<Text> CastleCon_Tax::*Step;    // its label beside the castle's taxes
    Ref<Text> CastleCon_Tax::*Details; // its label on the page of the buildings
};
constexpr ShownBuilding shownBuildings[]{
    {Building::SinMol, "CastleCon_Tax.Click_ManageMent_Item.270.53", &CastleCon_Tax::Text_SinMul,
     &CastleCon_Tax::Text_Level_SinMul},
    {Building::GongJak, "CastleCon_Tax.Click_ManageMent_Item.273.54", &CastleCon_Tax::Text_GongJak,
     &CastleCon_Tax::Text_Level_Gongjak},
    {Building::Asur, "CastleCon_Tax.Click_ManageMent_Item.276.51", &CastleCon_Tax::Text_Asur,
     &CastleCon_Tax::Text_Level_Asur},
    {Building::YuenMu, "CastleCon_Tax.Click_ManageMent_Item.279.53", &CastleCon_Tax::Text_YuenMu,
     &CastleCon_Tax::Text_Level_YuenMu},
};
static_assert(std::size(shownBuildings) == TextData_CastleBuildingInfo::Buildings);
std::string NameOf(Building building) {
    return Words(std::ranges::find(shownBuildings, building, &ShownBuilding::Kind)->Name);
}
const _TextData_CastleBuildingInfo* RowOf(Building building, int level) {
    return TextData_CastleBuildingInfo::Table().Find(ToInt(building), level);
}
// "3단계": how far a building has come.
std::string BuildingStageText(int level, const char* unit = "CastleCon_Tax.Click_ManageMent_Item.284.51") {
    return StageText(level, unit);
}
std::string GainOf(Building building, int level) {
    const auto* row = RowOf(building, level);
    return row ? TextData_ItemInfo::GetStatData(row->iStat, row->iStatValue) : NoneText;
}
std::string EffectOf(Building building, int level) { // such as "3단계", with what that level gives
    if (!RowOf(building, level)) return NoneText;
    return BuildingStageText(level, "CastleCon_Tax.Click_ManageMent_Item.285.49") + "\n" + GainOf(building, level);
}
} // namespace

// --- The castles

void CastleCon_Tax::Open() {
    ShowPart(&Object(), true);
    Click_ManageMent(false);
    Game().networkMain->GetMunpaInfo(); // for the clan's money
    if (Game().dic_Castle.Empty())
        Game().networkMain->GetCastleInfo();
    else
        CastleInfoResult();
}
void CastleCon_Tax::Close() {
    Seleted_Castle_Index = 0;
    ShowPart(&Object(), false);
}

void CastleCon_Tax::CastleInfoResult() {
    int next = 0;
    for (const auto& [index, castle] : Game().dic_Castle) {
        const _TextData_CastleInfo* row = CastleRowOf(index);
        if (!row) continue;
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
    for (int i = next; i < listItem_CastleCon_Taxes.Count(); ++i) ShowPart(listItem_CastleCon_Taxes[i], false);
    if (next == 0) return;
    const bool isKnown = Game().dic_Castle.Contains(Seleted_Castle_Index);
    ClickListItem(isKnown ? Seleted_Castle_Index : listItem_CastleCon_Taxes[0]->iCastleID);
}
void ListItem_CastleCon_Tax::ClickListItem() {
    OlderCastles()->CastleCon_Tax->ClickListItem(iCastleID);
}

void CastleCon_Tax::ClickListItem(int iCastleID) {
    const auto castle = Game().dic_Castle.Get(iCastleID);
    const _TextData_CastleInfo* row = CastleRowOf(iCastleID);
    if (!castle || !row) return Close();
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
    constexpr int First = 1, Second = 2; // the rewards for the first and for the second defence in a row
    Text_Reward_Win_Gold->SetText(MoneyText(row->iCastle_DefSucReward_Dia[First], enum_CostType::Gold));
    Text_Reward_Win_Money->SetText(MoneyText(row->iCastle_DefSucReward_Coin[First], enum_CostType::Coin));
    Text_Reward_KeepWin_Gold->SetText(MoneyText(row->iCastle_DefSucReward_Dia[Second], enum_CostType::Gold));
    Text_Reward_KeepWin_Money->SetText(MoneyText(row->iCastle_DefSucReward_Coin[Second], enum_CostType::Coin));
    for (const ShownBuilding& building : shownBuildings) (this->*building.Step)->SetText(NoneText);
    ShowPart(Button_ManageMent, IsOwn());
    CastleOrders::TellBuildings(iCastleID);
}
bool CastleCon_Tax::IsOwn() const {
    const auto castle = Game().dic_Castle.Get(Seleted_Castle_Index);
    return castle && IsOwnCastle(*castle);
}

// --- The buildings

void CastleCon_Tax::BuildingsResult(int castle, const Levels& levels, int newMaterial) {
    if (castle != Seleted_Castle_Index) return;
    Castle_Buff_Level = levels;
    material = newMaterial;
    ShowLevels();
    if (IsShown(CastleCon_Tax_ManageMent)) Click_ManageMent_Item(Seleted_BuffType);
}
int CastleCon_Tax::LevelOf(Building building) const {
    return Castle_Buff_Level[static_cast<size_t>(building)];
}
void CastleCon_Tax::ShowLevels() {
    for (const ShownBuilding& building : shownBuildings) {
        const int level = LevelOf(building.Kind);
        (this->*building.Step)->SetText(BuildingStageText(level));
        (this->*building.Details)
            ->SetText(fmt::format("{} {}\n<size=20>{}</size>", Words(building.Name), BuildingStageText(level),
                                  GainOf(building.Kind, level)));
    }
}
void CastleCon_Tax::MunpaInfoResult() {
    ShowHeldByClan(Text_Munpa_Gold, enum_CostType::Gold);
    ShowHeldByClan(Text_Munpa_Money, enum_CostType::Coin);
}

void CastleCon_Tax::Click_ManageMent() {
    Click_ManageMent(!IsShown(CastleCon_Tax_ManageMent));
}
void CastleCon_Tax::Click_ManageMent(bool IsOn) {
    ShowPart(CastleCon_Tax_ManageMent, IsOn && IsOwn());
    if (!IsShown(CastleCon_Tax_ManageMent)) return;
    MunpaInfoResult();
    Click_ManageMent_Item(Building::SinMol);
}
void CastleCon_Tax::Click_ManageMent_Item(Building Type) {
    Seleted_BuffType = Type;
    const int level = LevelOf(Type);
    for (int i = 0; i < Image_Selected_Building.Count(); ++i) ShowPart(Image_Selected_Building[i], i == ToInt(Type));
    const auto* row = RowOf(Type, level);
    const bool canRise = row && level < TextData_CastleBuildingInfo::HighestLevel;
    Text_Level_Selected->SetText(NameOf(Type) + " " + BuildingStageText(level));
    Text_EffectLevel_Currunt->SetText(EffectOf(Type, level));
    Text_EffectLevel_After->SetText(EffectOf(Type, level + 1));
    const auto price = [canRise](const Ref<Text>& label, int64_t cost, enum_CostType currency, int64_t has) {
        PriceLook::ShowPrice(label, canRise ? PriceLook::CostText(cost, currency) : NoneText, !canRise || has >= cost);
    };
    price(Text_UpgradePrice_Gold, row ? row->Gold() : 0, enum_CostType::Gold, HeldByClan(enum_CostType::Gold));
    price(Text_UpgradePrice_Structure, row ? row->Material() : 0, enum_CostType::Null, material);
    Text_BuildingItem_Value->SetText(Amount(material));
    const bool canOrder = canRise && IsClanMaster();
    SetUsable(Button_Upgrade, canOrder);
    SetWhyDead(Button_Upgrade, Words(canRise ? "SYSTEM.MUNPA_MASTER.ONLY_ERROR" : "UI.ALREADY.MAXIMUM"));
}
void CastleCon_Tax::Click_Upgrade() {
    OlderQuestion(NameOf(Seleted_BuffType) + Words("CastleCon_Tax.Click_Upgrade"),
                  [castle = Seleted_Castle_Index, building = Seleted_BuffType](bool confirm) {
                      if (confirm) CastleOrders::RaiseBuilding(castle, ToInt(building));
                  });
}
