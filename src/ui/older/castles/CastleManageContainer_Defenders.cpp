// Those who defend a castle: each has a level, which the clan's master can raise for money of the clan.
#include "ui/older/castles/CastleManageContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "tables/quests/TextData_NPCEnchantInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/OlderSieges.h"

namespace {
// Looks in two steps, first for the defender and then for its level. The result is null when the
// table has no levels for the defender, and both callers also treat it as missing when the level
// isn't there, so test it before use.
const _TextData_NPCEnchantInfo* LevelOf(int npc, int level) {
    const auto* levels = TextDataHolder::GetTextData_NPCEnchantInfo().m_dicTextData_NPCEnchantInfo.Find(npc);
    return levels ? levels->Get(level) : nullptr;
}
// What raising a defender costs is paid from the clan's money, in one of two currencies.
struct DefenderMoney {
    CostType Kind;
    // HeldByClan and PriceLook take this one, while the icon and the dialog take Kind. The two
    // must name the same currency, or the price would be compared with the wrong money.
    enum_CostType OfClan;                                        // the same currency, as the clan's money is counted
    const char *Price, *PriceInDialog, *HeldInDialog, *Question; // keys of texts
};
// The result refers to constants that last as long as the program, so callers may keep the
// reference.
const DefenderMoney& CurrencyOf(const _TextData_NPCEnchantInfo& level) {
    static constexpr DefenderMoney Coins{
        .Kind = CostType::Coin,
        .OfClan = enum_CostType::Coin,
        .Price = "CastleManageContainer.ClickNpc.368.31",
        .PriceInDialog = "CastleManageContainer.ClickUpgrade.499.79",
        .HeldInDialog = "CastleManageContainer.ClickUpgrade.499.208",
        .Question = "CastleManageContainer.ClickUpgrade.499.186",
    };
    static constexpr DefenderMoney Gold{
        .Kind = CostType::Dia,
        .OfClan = enum_CostType::Gold,
        .Price = "CastleManageContainer.ClickNpc.373.31",
        .PriceInDialog = "CastleManageContainer.ClickNpc.373.31",
        .HeldInDialog = "CastleManageContainer.ClickUpgrade.501.209",
        .Question = "CastleManageContainer.ClickUpgrade.501.187",
    };
    // A type of cost other than Coins counts as gold, so a new currency in the table would be
    // shown and compared as gold until it gets a case here.
    return level.iNPC_UpType == level.Coins ? Coins : Gold;
}
} // namespace

// What was chosen in a castle shown before is dropped first, so its defender can't be raised from
// this panel by mistake. Levels that are already known are shown at once. Otherwise they are asked
// for, and UpgradeDataResult has to run again when they have come.
void CastleManageContainer::Open_MainTab(int castleID) {
    if (!Choose(castleID)) return;
    // The first row is the one that UpgradeDataResult will choose.
    ClickedNpcArr = 0;
    DeselectNpc();
    UpgradeDataResult();
    if (!Game().dic_CastleUpgradeInfo.Contains(castleID)) Game().networkMain->GetCastleUpgradeInfo(castleID);
}
// Builds the list anew from the stored levels. All rows are hidden first, because this castle may
// have fewer defenders than the one before: with 5 rows filled earlier and 3 defenders now, rows 3
// and 4 would otherwise stay.
void CastleManageContainer::UpgradeDataResult() {
    for (const Ref<ListItem_CastleUpgrade>& row : list_ListItem_CastleUpgrade) ShowPart(row, false);
    // No castle may have been chosen yet, or its levels may not be known. Then the rows stay
    // hidden and the panel isn't opened from here.
    const auto* levels = _CastleData ? Game().dic_CastleUpgradeInfo.Find(_CastleData->iCastleID) : nullptr;
    if (!levels) return;
    ShowPart(CastleUpgradeObj, true);
    int next = 0;
    // Defenders beyond the last row of the list are left out. A defender that the tables lack
    // still uses up its row, which leaves a gap, so a row's place is its place among the levels.
    for (const auto& [npc, level] : *levels)
        if (list_ListItem_CastleUpgrade.Has(next)) SetUpgradeListItem(next++, npc, level);
    // The chosen row is hidden when the tables lack its defender. Then none is chosen.
    if (list_ListItem_CastleUpgrade.Has(ClickedNpcArr) && IsShown(list_ListItem_CastleUpgrade[ClickedNpcArr]))
        ClickNpc(list_ListItem_CastleUpgrade[ClickedNpcArr]);
    ShowHeldByClan(Text_MunpaDia, enum_CostType::Gold);
    ShowHeldByClan(Text_MunpaCoin, enum_CostType::Coin);
}
// The caller has made sure that the row exists and has hidden it. It is shown in the last step, so
// an early return leaves it hidden.
void CastleManageContainer::SetUpgradeListItem(int arr, int npcID, int Up) {
    const _TextData_NPCInfo_New* npc = TextDataHolder::GetTextData_NPCInfo().Find(npcID);
    if (!npc || !LevelOf(npcID, Up)) return;
    ListItem_CastleUpgrade& row = *list_ListItem_CastleUpgrade[arr];
    row.npcID = npcID;
    row.npcUpgrade = Up;
    row.Array = arr;
    row.Image_NpcIcon->SetSprite(UIManager::instance->GetSprite(npc->strNPC_Icon, AtlasType::BundleIconAtlas));
    row.Text_Name->SetText(LevelText(Up, LevelForm::Short) + " " + npc->GetNPCName());
    row.Text_Explain->SetText(npc->strNPC_Role);
    ShowPart(&row.Object(), true);
}
void ListItem_CastleUpgrade::ClickListItem() {
    OlderCastles()->CastleManageContainer->ClickNpc(this);
}

// Clearing _NPCEInfo is what stops ClickUpgrade. _NPCInfo and ClickedNpcArr keep their values, so
// don't take them alone as a sign that a defender is chosen.
void CastleManageContainer::DeselectNpc() {
    ShowPart(Image_Selected_Npc, false);
    Text_NpcName->SetText(NoneText);
    Text_NpcExplain->SetText(NoneText);
    Text_CostT->SetText("");
    Text_Cost->SetText("");
    ShowPart(Image_CostIcon, false);
    _NPCEInfo = nullptr;
    SetUsableUnless(Button_Type1_Upgrade, "UI.CASTLE.CHOOSE_DEFENDER");
}
// Runs on a click, and again after the levels have been told, so that the texts and the price
// follow the new level of the same row.
void CastleManageContainer::ClickNpc(const Ref<ListItem_CastleUpgrade>& listItem) {
    const int npc = listItem->npcID, level = listItem->npcUpgrade;
    const _TextData_NPCEnchantInfo* row = LevelOf(npc, level);
    if (!row) return DeselectNpc();
    ClickedNpcArr = listItem->Array;
    _NPCEInfo = row;
    _NPCInfo = TextDataHolder::GetTextData_NPCInfo().Find(npc);
    MoveMark(Image_Selected_Npc, &listItem->Object(), &Object());

    const auto& table = TextDataHolder::GetTextData_NPCEnchantInfo();
    // At the highest level there is no next one, so the stats of level + 1 and the price are left
    // out below.
    const bool canRise = level < _TextData_CastleInfo::HighestDefender;
    const DefenderMoney& currency = CurrencyOf(*row);
    std::string stats = Words("CastleManageContainer.ClickNpc.362.26") + "\n" + table.GetStatsExplain(npc, level);
    if (canRise)
        stats += "\n" + Words("CastleManageContainer.ClickNpc.380.30") + "\n" + table.GetStatsExplain(npc, level + 1);
    Text_NpcName->SetText(listItem->Text_Name->GetText());
    Text_NpcExplain->SetText(stats);
    Text_CostT->SetText(Words(currency.Price));
    ShowPart(Image_CostIcon, true);
    Image_CostIcon->SetSprite(
        UIManager::instance->GetSprite(PlayUIManager::GetCostIconStr(currency.Kind), AtlasType::BundleUIAtlas));
    const int64_t price = row->PriceOfNext();
    // The last argument tells whether the clan can pay: with a price of 500, 500 held is enough
    // and 499 isn't. At the highest level it is true, as there is nothing to pay.
    PriceLook::ShowPrice(Text_Cost, canRise ? PriceLook::CostText(price, currency.OfClan) : NoneText,
                         !canRise || HeldByClan(currency.OfClan) >= price);
    // The first reason that holds is given: at the highest level even the master reads that it is
    // the maximum. Null leaves the button usable.
    SetUsableUnless(Button_Type1_Upgrade, !canRise ? "UI.ALREADY.MAXIMUM" : !IsClanMaster() ? MasterOnly : nullptr);
}

void CastleManageContainer::ClickUpgrade() {
    // Nothing is chosen after DeselectNpc, and the table of names may lack the defender.
    if (!_NPCEInfo || !_NPCInfo) return;
    if (SiegeOf(enum_CastleType{_CastleInfo->iCastle_Type}) == enum_CastleState::War)
        return ToastWords("CastleManageContainer.ClickUpgrade.493.73");
    const DefenderMoney& currency = CurrencyOf(*_NPCEInfo);
    // The answer comes later, when another row or castle may have been chosen. The numbers of the
    // castle and the defender are therefore copied into the callback, which doesn't touch this
    // panel.
    OlderDialog().SetConfirm_Cost(
        {.Kind = currency.Kind,
         .strCostT = Words(currency.PriceInDialog),
         .cost = _NPCEInfo->PriceOfNext(),
         .strMyCoin = Words(currency.HeldInDialog),
         .myCoin = HeldByClan(currency.OfClan)},
        [castle = _CastleData->iCastleID, npc = _NPCInfo->iNPC_Index](bool confirm) {
            if (confirm) CastleOrders::RaiseDefender(castle, npc);
        },
        _NPCInfo->GetNPCName() + Words(currency.Question));
}
