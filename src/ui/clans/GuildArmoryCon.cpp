/*
 * Shows the clan's armories in two tabs, a list and their benefits, and runs the popup that opens
 * a new armory. Choosing a tab redraws the rows and starts a loop that asks the server for the
 * armories every second; ReceiveGuildArmoryUpdate then redraws them after a short wait. The popup
 * works on the group in iGuildArmoryGroupIndex: drawing it compares the price with what is held
 * and leaves the reason for a refusal in shortage, which the confirm button shows. Changes of
 * rank, power or clan money redraw just the part they touch.
 */
#include "ui/clans/GuildArmoryCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/KnownNumbers.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clans/Armories.h"
#include "ui/clans/ListItem_GuildArmory.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/GuildArmoryPanels.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(GuildArmoryCon, UICon,
          FIELDS(Text_SubTab, Obj_SubTabSelected, ScrollRect_GuildArmory, ListItem_GuildArmorys, Obj_GuildArmoryStat,
                 Text_GuildArmoryPower, Text_GuildArmoryState_Title, Text_GuildArmoryStat, Obj_GuildArmory_Open,
                 Text_GuildArmory_OpenMainTitle, Text_GuildArmoryOpen_NeedContent, Text_GuildArmoryOpen_MyContent,
                 Obj_GuildArmoryOpen_NeedItem_Root, Obj_GuildArmoryOpen_MyItem_Root, ItemIconNew_GuildArmoryOpen_Item,
                 ItemIconNew_GuildArmoryOpen_MyItem, Text_GuildArmoryOpen_NeedItemCount,
                 Text_GuildArmoryOpen_MyItemCount, Obj_GuildArmoryOpen_NeedCoin_Root,
                 Obj_GuildArmoryOpen_MyNeedCoin_Root, Image_GuildArmoryOpen_NeedCoin, Image_GuildArmoryOpen_MyCoin,
                 Text_GuildArmoryOpen_NeedCoinCount, Text_GuildArmoryOpen_MyCoin, Obj_GuildArmoryBenefit_Open,
                 Obj_GuildArmoryContribution_Open, Obj_GuildArmroryAddInven_UI, Slider_GuildArmory_Exe,
                 Text_GuildArmory_Name, Text_GuildArmory_Exe_Title, Text_GuildArmory_Before_Exe_Percent,
                 Text_GuildArmory_After_Exe_Percent, Text_GuildArmory_CoinCostTitle, Text_GuildArmory_CoinCostTotal),
          ACTIONS(ClickSubTab, OnGuildArmoryOpenConfirmButtonClick, CloseOpening,
                  OnButtonBack_GuildArmroryAddInven_Click))

static const bool refreshes =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::Power, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        // The clan window can be there without its armory part.
        if (window.GuildArmoryCon) window.GuildArmoryCon->UpdateContentsPower();
    });

void GuildArmoryCon::Open() {
    UICon::Open();
    ShowPart(Obj_GuildArmoryStat, false);
    ShowPart(Obj_GuildArmroryAddInven_UI, false);
    ShowPart(Obj_GuildArmory_Open, false);
    Obj_GuildArmoryBenefit_Open->Close();
    Obj_GuildArmoryContribution_Open->Close();
    // Comes last, since choosing the tab draws the rows and also starts the requests.
    ClickSubTab(ToInt(GuildArmoryTab::ArmoryList));
}

void GuildArmoryCon::ClickSubTab(int tab) {
    // RoomOfSum is kept free on the right for the sum of all benefits. RoomOfArmory is the width
    // of one armory in the scrolled row, so 8 armories make it 3680 wide.
    constexpr float RoomOfSum = 530, RoomOfArmory = 460;
    PaintTabs(Text_SubTab, Obj_SubTabSelected, tab);
    Text_SubTab[ToInt(GuildArmoryTab::ArmoryList)]->SetText(Words("UI.MUNPA.GuildArmory.List"));
    Text_SubTab[ToInt(GuildArmoryTab::ArmoryBenefit)]->SetText(Words("UI.MUNPA.GuildArmory.Benefit"));
    // Set before the rows are filled, because they and UpdateContentsPower draw themselves
    // according to this tab.
    eCurGuildArmoryTab = GuildArmoryTab{tab};
    const bool showsBenefit = eCurGuildArmoryTab == GuildArmoryTab::ArmoryBenefit;

    RectTransform& view = *ScrollRect_GuildArmory->Object().Rectangle();
    // A negative X draws the right edge inwards and makes the view narrower; 0 gives it the full
    // width again. Y is passed back unchanged.
    view.SetOffsetMax({showsBenefit ? -RoomOfSum : 0, view.OffsetMax().Y});
    const int armories = TextDataHolder::GetTextData_GuildArmory().m_dicGuildArmoryMapping.Count();
    ScrollRect_GuildArmory->Content->SetWidth(RoomOfArmory * static_cast<float>(armories));
    SetGuildArmoryTabArmoryTab();
    // The layout is brought up to date before the scroll position is set, so that the position is
    // measured against the new widths.
    view.RebuildNow();
    ScrollRect_GuildArmory->SetHorizontalPosition(0);
    StartSendGuildArmoryRepeat();
}

void GuildArmoryCon::SetGuildArmoryTabArmoryTab() {
    // Remembers the rank that the rows are drawn for; FollowRank compares it with the present one.
    iMunpaInfoClass = Game().munpa_Class();
    for (int i = 0; i < ListItem_GuildArmorys.Count(); ++i) {
        ListItem_GuildArmorys[i]->SetGuildArmoryList(eCurGuildArmoryTab, i);
        // There may be more rows than armories: a row whose index has no levels in the table is
        // hidden.
        ShowPart(ListItem_GuildArmorys[i], Armories::LevelsOf(i) != nullptr);
    }
    UpdateContentsPower();
}

void GuildArmoryCon::FollowRank() {
    // Redraws the rows only if the rank differs from the one they were drawn for, so it can be
    // called often at little cost.
    if (iMunpaInfoClass != Game().munpa_Class()) SetGuildArmoryTabArmoryTab();
}

void GuildArmoryCon::UpdateContentsPower() {
    ShowContentsPower(Text_GuildArmoryPower, PowerOf::Armories);
    Text_GuildArmoryState_Title->SetText(Words("UI.MUNPA.GuildArmory.AllState"));
    std::string text;
    // Each benefit becomes a line of its own. Without any the text stays empty, and the words for
    // none are shown instead.
    for (const auto& [stat, value] : TextData_GuildArmory::GetSortCritical(Armories::SumUp()))
        text += TextData_ItemInfo::GetStatData(stat, value) + "\n";
    Text_GuildArmoryStat->SetText(text.empty() ? Words("UI.Tap.Buff.None") : text);
    ShowPart(Obj_GuildArmoryStat, eCurGuildArmoryTab == GuildArmoryTab::ArmoryBenefit);
}

// --- News from the server

Routine GuildArmoryCon::CoSendGuildArmoryRepeat() {
    // Asks first and waits afterwards, so a start brings news at once. The loop has no end of its
    // own; the handle asking is what stops it.
    while (true) {
        Game().networkMain->SendGuildArmory(CP_GUILD_ARMORY::Tell, 0);
        co_await Seconds(1);
    }
}
void GuildArmoryCon::StartSendGuildArmoryRepeat() {
    // Without this, each change of tab would add another loop, and three changes would mean three
    // more requests a second.
    Stop(asking);
    Start(asking, CoSendGuildArmoryRepeat());
}
void GuildArmoryCon::ReceiveGuildArmoryRegistUpdate() {
    // Starting the loop again asks right now instead of waiting for the rest of the second.
    StartSendGuildArmoryRepeat();
}

void GuildArmoryCon::OpeningRefused() {
    // The popup was closed when the request was sent, so it is brought back. It has to be visible
    // before FollowClanMoney, which does nothing for a hidden one.
    ShowPart(Obj_GuildArmory_Open, true);
    FollowClanMoney();
}

void GuildArmoryCon::ReceiveGuildArmoryUpdate(const List<int>& given) {
    // Stays true during the wait in CoGuildArmoryUpdate, which clears it just before the rows are
    // drawn again.
    bIsGuildArmoryDataUpdated = true;
    // Whether the chosen group is among those given is settled now, so choosing another one during
    // the wait doesn't change the answer.
    Start(CoGuildArmoryUpdate(given.Contains(iGuildArmoryGroupIndex)));
}
Routine GuildArmoryCon::CoGuildArmoryUpdate(bool bIsGuildArmoryCurGroupAlermStart) {
    co_await Seconds(0.1f);
    bIsGuildArmoryDataUpdated = false;
    SetGuildArmoryTabArmoryTab();
    // The rows are always redrawn, but the panel for adding to an armory just while it is open.
    if (IsShown(Obj_GuildArmroryAddInven_UI)) FollowChange(bIsGuildArmoryCurGroupAlermStart);
}

// --- Opening an armory

void GuildArmoryCon::OnGuildArmoryRockOpen_ButtonClick(int iGuildArmory_GroupIndex) {
    // Must be set before the popup is drawn, which looks up the price by it. The confirm button
    // later sends the same group.
    iGuildArmoryGroupIndex = iGuildArmory_GroupIndex;
    SetGuildArmoryOpenUI();
    ShowPart(Obj_GuildArmory_Open, true);
}
void GuildArmoryCon::CloseOpening() {
    ShowPart(Obj_GuildArmory_Open, false);
}
void GuildArmoryCon::FollowClanMoney() {
    // A hidden popup needs no redrawing, since opening it works out the price again.
    if (IsShown(Obj_GuildArmory_Open)) SetGuildArmoryOpenUI();
}

void GuildArmoryCon::SetGuildArmoryOpenUI() {
    Text_GuildArmory_OpenMainTitle->SetText(Words("UI.MUNPA.GuildArmory.OpenStart"));
    Text_GuildArmoryOpen_NeedContent->SetText(Words("UI.MUNPA.GuildArmory.NeedCoin"));
    Text_GuildArmoryOpen_MyContent->SetText(Words("UI.MUNPA.GuildArmory.MyCoin"));
    const _TextData_GuildArmory* row = Armories::RowOf(iGuildArmoryGroupIndex);
    // Without a row the popup falls back to coins and a price of 0, so nothing counts as missing.
    // Item can come from a row alone, which is why the row is used below without a check.
    const enum_CoinType type{row ? row->iGuildArmoryCostType : ToInt(enum_CoinType::Coin)};
    const bool isPaidInItems = type == enum_CoinType::Item;
    // PriceInMoney is read for these two types alone; any other type that isn't Item shows a price
    // of 0.
    const bool isMoney = type == enum_CoinType::Coin || type == enum_CoinType::Pay_Dia;
    if (isPaidInItems)
        ShowPriceInItems(row->PriceInItems());
    else
        ShowPriceInMoney(ClanCurrency(ToInt(type)), row && isMoney ? row->PriceInMoney() : 0);
    ShowPart(Obj_GuildArmoryOpen_NeedItem_Root, isPaidInItems);
    ShowPart(Obj_GuildArmoryOpen_MyItem_Root, isPaidInItems);
    ShowPart(Obj_GuildArmoryOpen_NeedCoin_Root, !isPaidInItems);
    ShowPart(Obj_GuildArmoryOpen_MyNeedCoin_Root, !isPaidInItems);
}
void GuildArmoryCon::ShowPriceInMoney(enum_CostType currency, int64_t needed) {
    const int64_t held = HeldByClan(currency);
    const auto picture = UIManager::instance->GetSprite_Goods(currency);
    Image_GuildArmoryOpen_NeedCoin->SetSprite(picture);
    Image_GuildArmoryOpen_MyCoin->SetSprite(picture);
    Text_GuildArmoryOpen_NeedCoinCount->SetText(PriceLook::CostText(needed, currency));
    PriceLook::ShowPrice(Text_GuildArmoryOpen_MyCoin, PriceLook::HeldText(held, currency), held >= needed);
    // Holding exactly the price is enough. With 500 needed, 300 held leaves a text for the confirm
    // button to show, and 500 held leaves it empty.
    shortage = held >= needed ? "" : ClanShortageText(currency, needed, "SYSTEM.ERROR.NotEnoughGoods");
}
void GuildArmoryCon::ShowPriceInItems(int64_t needed) {
    constexpr int PaidItem = KnownItem::ArmoryToken;
    // The tokens are counted through Game().CountToSpend, whereas a price in money is compared
    // with what the clan holds.
    const int64_t held = Game().CountToSpend(PaidItem);
    for (const Ref<ItemIcon_New>& icon : {ItemIconNew_GuildArmoryOpen_Item, ItemIconNew_GuildArmoryOpen_MyItem})
        icon->SetItemIcon(PaidItem);
    Text_GuildArmoryOpen_NeedItemCount->SetText(PiecesInText(needed));
    PriceLook::ShowPrice(Text_GuildArmoryOpen_MyItemCount, PiecesInText(held), held >= needed);
    shortage = held >= needed ? ""
                              : ShortageText(TextDataHolder::GetTextData_ItemInfo().NameInText(PaidItem), needed, held,
                                             "SYSTEM.ERROR.NotEnoughGoods");
}

void GuildArmoryCon::OnGuildArmoryOpenConfirmButtonClick() {
    // The text dates from the last drawing of the popup, so it is right only if the popup is
    // redrawn when the money changes.
    if (!bIsGuildArmoryOpenValid()) return GameScreen::Toast(shortage);
    Game().networkMain->SendGuildArmory(CP_GUILD_ARMORY::Open, static_cast<uint32_t>(iGuildArmoryGroupIndex));
    // Closes without waiting for the answer. The chosen group is kept, so OpeningRefused can show
    // the same armory again.
    CloseOpening();
}

// --- The popups of an armory

void GuildArmoryCon::SetGuildArmoryBenefitOpenUI(int iGuildArmory_GroupIndex, int iGuildArmory_Level) {
    Obj_GuildArmoryBenefit_Open->Open(iGuildArmory_GroupIndex, iGuildArmory_Level);
}
// Unlike the popup for benefits, this one is given neither a group nor a level.
void GuildArmoryCon::SetGuildArmoryContributionOpenUI() {
    Obj_GuildArmoryContribution_Open->Open();
}
