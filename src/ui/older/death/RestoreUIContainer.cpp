/*
 * Runs the window in which a loss is chosen and bought back. Opening, changing the currency and
 * news about losses all lead to ClickTabBtn, which drops the choice, empties the rows and fills
 * them from the records in Game(). A pressed row comes back through ListItemClick, which keeps its
 * key. ClickRestore finds the loss by that key and asks the player, and Restore_ConfirmRecive
 * sends the request. shownTab, bRuby and ClickedKey carry the state between these steps.
 */
#include "ui/older/death/RestoreUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/death/UICon_Restore.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/death/ListItem_Restore.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(RestoreUIContainer, Component,
          FIELDS(TitleContainer, Image_Selected, ListItem_Restore, Image_CostCon, Text_Cost, Button_Type1_CChange,
                 Button_Restore, Text_Restore, Text_ForCoins, Image_Tab),
          ACTIONS(Open, Close, CallUIAllOff, ClickTabBtn, ClickCostChange, ClickRestore))

namespace {
PlayUIManager& Older() {
    return *Game().PlayUIManager_;
}
} // namespace

// Free restores count only while the window is set to diamonds. After a change to coins the coin
// price applies, even if free ones are left.
bool RestoreUIContainer::IsFree() const {
    return bRuby && HasFreeRestore();
}

// --- Opening and closing

void RestoreUIContainer::Open() {
    LendTopBar(TitleContainer);
    // Has to come before ClickTabBtn, which hands the currency to each row it fills.
    if (!Game().dicRestoreExp.Empty()) bRuby = true;
    // The items open first only when there is no lost experience. With both lists filled, or both
    // empty, the tab of experience opens.
    const bool hasOnlyItems = Game().dicRestoreExp.Empty() && !Game().dicRestoreItem.Empty();
    ClickTabBtn(hasOnlyItems ? RestoreType_New::ITEM : RestoreType_New::EXP);
}
// Initialising this constant registers the listener, whether or not the window exists yet. So the
// window is looked up anew each time the news comes.
static const bool olderListFollowsLosses = News::Hears(Refresh::Losses, [] {
    if (const auto window = OpenedOlder(&PlayUIManager::RestoreUIContainer_)) window->ListHasChanged();
});
void RestoreUIContainer::ListHasChanged() {
    const bool isOfItems = shownTab == RestoreType_New::ITEM;
    const bool isEmpty = isOfItems ? Game().dicRestoreItem.Empty() : Game().dicRestoreExp.Empty();
    // With nothing listed so far, or nothing left on this tab, Open picks the tab afresh. If the
    // last item is gone while experience remains, the window changes to experience.
    if (rowsInUse == 0 || isEmpty) return Open();
    // ClickTabBtn sets ClickedKey to 0, so the key is saved here and chosen again if its row is
    // still there. Hidden rows keep the key of their last loss, which is why the loop also asks
    // whether a row is shown.
    const uint64_t chosen = ClickedKey;
    ClickTabBtn(shownTab);
    for (const Ref<::ListItem_Restore>& row : ListItem_Restore)
        if (IsShown(row) && row->uUnique == chosen) return ListItemClick(row);
}
void RestoreUIContainer::Close() {
    if (const auto badges = OlderBadges()) badges->Look();
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
// Unlike Close, this leaves the top bar and the badges alone.
void RestoreUIContainer::CallUIAllOff() {
    UICon::GoOutOfView(Object());
}

// --- The list

void RestoreUIContainer::ClickTabBtn(RestoreType_New tab) {
    shownTab = tab;
    // Must be settled before the rows and the price are filled, as both depend on bRuby.
    if (tab == RestoreType_New::ITEM) bRuby = false; // items cost coins only
    Set_Image_Selected(nullptr);
    ClickedKey = 0;
    PaintTabs(Image_Tab, ToInt(tab));
    // Empties all rows, not only those the new list will use. This also ends their countdowns.
    for (const Ref<::ListItem_Restore>& row : ListItem_Restore) row->NoneListItem();
    rowsInUse = 0;
    const bool isExp = tab == RestoreType_New::EXP;
    Button_Type1_CChange->SetSprite(
        Older().GetSprite(isExp ? ButtonPicture::OlderGolden : ButtonPicture::OlderDark, AtlasType::SprietAtlas));
    Button_Type1_CChange->TakesTouches = isExp;
    ShowPart(Text_ForCoins, isExp);
    if (isExp)
        ListExp();
    else
        ListItems();
    // The choice was cleared above, so this writes NoneText and makes the button for restoring
    // unusable until a row is pressed.
    SetCost();
}
// A template, because the two dictionaries hold different kinds of losses; only the key is used
// here. Losses beyond the last row are left out: with 8 rows and 10 losses, 2 aren't listed. A row
// that hides itself because its loss has run out still counts in rowsInUse.
template <typename Losses>
void RestoreUIContainer::FillRows(const Losses& losses) {
    for (const auto& [key, lost] : losses)
        if (ListItem_Restore.Has(rowsInUse)) ListItem_Restore[rowsInUse++]->SetListItem(shownTab, key, bRuby);
}
void RestoreUIContainer::ListExp() {
    Text_Restore->SetText( // this text ends with an opening bracket
        IsFree() ? Words("RestoreUIContainer.ClickTabBtn.89.37") + TimesLeftText(FreeRestores()) + ")"
                 : Words("RestoreUIContainer.ClickTabBtn.92.37"));
    FillRows(Game().dicRestoreExp);
}
void RestoreUIContainer::ListItems() {
    Text_Restore->SetText(Words("RestoreUIContainer.ClickTabBtn.104.33"));
    FillRows(Game().dicRestoreItem);
}

void RestoreUIContainer::SetCost() {
    const std::string money = PlayUIManager::GetCostIconStr(bRuby ? CostType::Dia : CostType::Coin);
    Image_CostCon->SetSprite(Older().GetSprite(money, AtlasType::SprietAtlas));
    // Key 0 is ruled out first, because a row that was never filled has uUnique 0 and would match.
    const auto chosen = std::ranges::find_if(ListItem_Restore, [this](const Ref<::ListItem_Restore>& row) {
        return ClickedKey != 0 && row->uUnique == ClickedKey;
    });
    Text_Cost->SetText(chosen != ListItem_Restore.end() ? (*chosen)->GetCost() : NoneText);
    SetUsable(Button_Restore, ClickedKey != 0);
}
void RestoreUIContainer::ClickCostChange() {
    if (shownTab == RestoreType_New::ITEM) return;
    // Each row holds the price of one currency, so the whole list is filled again, and the choice
    // is lost with it.
    bRuby = !bRuby;
    ClickTabBtn(RestoreType_New::EXP);
}

void RestoreUIContainer::ListItemClick(const Ref<::ListItem_Restore>& row) {
    ClickedKey = row->uUnique;
    Set_Image_Selected(&row->Object());
    SetCost();
}
void RestoreUIContainer::Set_Image_Selected(const Ref<SceneObject>& row) {
    MoveMark(Image_Selected, row, &Object());
}

// --- Buying back

void RestoreUIContainer::ClickRestore() {
    if (shownTab == RestoreType_New::ITEM)
        AskForItem();
    else
        AskForExp();
}
void RestoreUIContainer::AskForItem() {
    // Looked up again, since the loss may have gone after it was chosen. Then no question appears.
    const auto lost = Game().dicRestoreItem.Get(ClickedKey);
    if (!lost) return;
    OlderDialog().SetConfirm_Cost(
        {.Kind = CostType::Coin, .strCostT = Words("RestoreUIContainer.ClickRestore.190.79"), .cost = lost->iCoinCost},
        {this, &RestoreUIContainer::Restore_ConfirmRecive},
        NamedText(Words("RestoreUIContainer.ClickRestore.190.195"), OlderItems::NameInText(*lost->LiveData)));
}
void RestoreUIContainer::AskForExp() {
    const auto lost = Game().dicRestoreExp.Get(static_cast<uint32_t>(ClickedKey));
    if (!lost) return;
    const Delegate_ConfirmReceive answer{this, &RestoreUIContainer::Restore_ConfirmRecive};
    // The free case is asked about first: bRuby is true there too, so the second branch would
    // otherwise ask for diamonds. Only the question about coins gets a note made from the lost
    // experience.
    if (IsFree())
        OlderDialog().SetConfirm(enum_BtnType::TwoBtn, Words("RestoreUIContainer.ClickRestore.202.82"), answer,
                                 Words("RestoreUIContainer.ClickRestore.202.125"));
    else if (bRuby)
        OlderDialog().SetConfirm_Cost({.Kind = CostType::Dia,
                                       .strCostT = Words("RestoreUIContainer.ClickRestore.207.87"),
                                       .cost = lost->iCashCost,
                                       .strMyCoin = Words("RestoreUIContainer.ClickRestore.207.219")},
                                      answer, Words("RestoreUIContainer.ClickRestore.207.209"));
    else {
        OlderDialog().SetConfirm_Cost({.Kind = CostType::Coin,
                                       .strCostT = Words("RestoreUIContainer.ClickRestore.213.83"),
                                       .cost = lost->iCoinCost},
                                      answer, Words("RestoreUIContainer.ClickRestore.213.204"));
        OlderDialog().AddCostNote(WhatCoinsBringBack(lost->iLossExp));
    }
}
void RestoreUIContainer::Restore_ConfirmRecive(bool bConfirm) {
    if (!bConfirm || ClickedKey == 0) return; // a loss may have run out meanwhile, and then none is chosen any more
    // Tab, key and currency are taken as they stand when the answer comes. They fit together
    // because each change of tab or currency in this class goes through ClickTabBtn, which clears
    // the key.
    if (shownTab == RestoreType_New::ITEM)
        Game().networkMain->RestoreItem(ClickedKey, bRuby);
    else
        Game().networkMain->RestoreExp(static_cast<uint32_t>(ClickedKey), bRuby);
}
