/*
 * Lists what can be bought back, in one tab for experience and one for items, and requests the
 * chosen loss. Open asks the server for the losses, and news of Refresh::Losses leads to
 * ReceiveRestoreList. That goes through ClickTabBtn, which rebuilds rows, choice and texts from
 * restoreType_, the currency and ClickedKey. ClickRestore puts a question to the player, and his
 * yes reaches Restore_ConfirmRecive, which sends the request, if the choice is still the same.
 */
#include "ui/hud/death/UICon_Restore.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/death/ListItem_Restore_New.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Restore, UICon,
          FIELDS(Text_Restore, Text_ExpCnt, Text_ItemCnt, Text_ForCoins, Text_FreeOnly, list_RestoreEXP,
                 list_RestoreITEM, list_tabSelected, _Obj_NoneList, Toggle_Goods, Toggle_Silver, Text_FreeRestoreCnt,
                 Button_Restore, Image_Select),
          ACTIONS(ClickTabBtn, ClickRestore, Toggle_CostChange))

namespace {
// A template because the two dictionaries hold different kinds of losses under keys of different
// width.
template <typename Losses>
void Fill(const List<Ref<ListItem_Restore_New>>& rows, const Losses& losses, RestoreType_New tab, bool inDiamonds) {
    int place = 0;
    for (const auto& [key, lost] : losses) {
        // Losses beyond the last row aren't shown: with 10 rows and 12 losses, the last two wait
        // until others are gone.
        if (!rows.Has(place)) return;
        // Shown first, since SetListItem hides the row again if its loss is unknown or its time is
        // over. The other way round, an empty row would appear.
        ShowPart(rows[place], true);
        rows[place++]->SetListItem(tab, key, inDiamonds);
    }
}
bool AnyShown(const List<Ref<ListItem_Restore_New>>& rows) {
    return std::any_of(rows.begin(), rows.end(), [](const auto& row) { return IsShown(row); });
}
} // namespace

int FreeRestores() {
    // The free ones of the day and the bought ones count together.
    return Game().freeRestoreExpCnt + Game().chargeFreeRestoreExpCnt;
}
bool HasFreeRestore() {
    return FreeRestores() > 0;
}
void ForgetLoss(RestoreType_New kind, uint64_t key) {
    if (kind == RestoreType_New::EXP)
        Game().dicRestoreExp.Remove(static_cast<uint32_t>(key));
    else
        Game().dicRestoreItem.Remove(key);
    // Told after the removal, so that whoever listens reads the losses without this one.
    News::Tell(Refresh::Losses);
}

std::string WhatCoinsBringBack(int64_t exp) {
    // Uses the same ForCoins as ReturningExp, so that the question and the row name the same
    // amount.
    return ReplaceAll(Words("UI.RESTORE.COINS"), "<EXP>", ExpText(CP_Restore::ForCoins(exp)));
}

// --- Its life

void UICon_Restore::Created() {
    ShowCurrency();
}
void UICon_Restore::Open() {
    UICon::Open();
    UIManager::instance->CloseOthersAtLeft(enum_UICon::UICon_Restore);
    // No row is filled here; that waits for the news of the losses.
    Game().networkMain->GetRestoreData();
}
void UICon_Restore::Close() {
    // Also clears ClickedKey. A question that is still open then finds another choice than the one
    // it was asked for, and its yes does nothing.
    Set_Image_Selected(nullptr);
    UICon::Close();
}

static const bool listFollowsLosses = News::Hears(Refresh::Losses, [] {
    // The listener lives as long as the program, so it first has to find out whether the window is
    // open.
    if (const auto window = Opened<UICon_Restore>(enum_UICon::UICon_Restore)) window->ReceiveRestoreList();
});
void UICon_Restore::ReceiveRestoreList() {
    const bool hasExp = !Game().dicRestoreExp.Empty(), hasItems = !Game().dicRestoreItem.Empty();
    // Copied now, because ClickTabBtn below moves the choice to the first row.
    const std::optional<uint64_t> chosen = ClickedKey;
    using enum RestoreType_New;
    // With losses of both kinds the tab stays; with items alone it is ITEM, and with experience
    // alone or nothing at all EXP.
    ClickTabBtn(hasExp && hasItems ? restoreType_ : hasItems ? ITEM : EXP); // one without losses gives way to the other
    // Goes back to the loss chosen before, wherever its row is now. If it is gone, the first row
    // stays chosen; an empty choice equals no key.
    for (const Ref<ListItem_Restore_New>& row : RowsOfTab())
        if (IsShown(row) && row->uUnique == chosen) return ListItemClick(row);
}

void UICon_Restore::ClickTabBtn(RestoreType_New tab) {
    // Set before all else, since the steps below read the tab from here.
    restoreType_ = tab;
    PaintTabs({Text_ExpCnt, Text_ItemCnt}, list_tabSelected, ToInt(tab));
    const bool isItems = restoreType_ == RestoreType_New::ITEM;
    ShowCurrency();
    for (const Ref<Toggle>& toggle : {Toggle_Goods, Toggle_Silver}) ShowPart(toggle, !IsFree());
    ShowPart(Text_ForCoins, !isItems && !IsFree());
    // The order matters: the choice is made among the rows just filled, and UpdateUI reads both
    // the choice and which rows are shown.
    Setting();
    FirstListItemClick();
    UpdateUI();
}

// --- The rows

const List<Ref<ListItem_Restore_New>>& UICon_Restore::RowsOfTab() const {
    return restoreType_ == RestoreType_New::ITEM ? list_RestoreITEM : list_RestoreEXP;
}
void UICon_Restore::ListReset() {
    // Clears the rows of both tabs, so that those of the tab just left don't stay on the screen.
    for (const auto* rows : {&list_RestoreEXP, &list_RestoreITEM})
        for (const Ref<ListItem_Restore_New>& row : *rows) ShowPart(row, false);
}
void UICon_Restore::Setting() {
    ListReset();
    if (restoreType_ == RestoreType_New::ITEM)
        Fill(list_RestoreITEM, Game().dicRestoreItem, restoreType_, PaysInDiamonds());
    else
        Fill(list_RestoreEXP, Game().dicRestoreExp, restoreType_, PaysInDiamonds());
}

void UICon_Restore::FirstListItemClick() {
    // If the tab has no row to show, the choice stays empty and UpdateUI disables the button.
    Set_Image_Selected(nullptr);
    for (const Ref<ListItem_Restore_New>& row : RowsOfTab())
        if (IsShown(row)) return ListItemClick(row);
}
void UICon_Restore::ListItemClick(const Ref<ListItem_Restore_New>& row) {
    // The key is kept and not the row, because the next filling may put another loss into the same
    // row.
    ClickedKey = row->uUnique;
    Set_Image_Selected(&row->Object());
}
void UICon_Restore::Set_Image_Selected(const Ref<SceneObject>& row) {
    // An empty row means that nothing is chosen: the frame is hidden and the key dropped.
    if (row) return LayFrame(Image_Select->Object(), *row, {0, 0});
    ClickedKey.reset();
    ShowPart(Image_Select, false);
}

static std::string FreeRestoresLeft() {
    const int today = Game().freeRestoreExpCnt, bought = Game().chargeFreeRestoreExpCnt;
    const std::string left =
        Words("UI.RESTORE.FreeRestore.MSG_1") + TimesLeftText(today) + Words("UI.RESTORE.FreeRestore.MSG_4");
    if (bought < 1) return left;
    return left + ReplaceAll(Words("UI.RESTORE.FreeRestore.MSG_5"), "N", TimesLeftText(bought));
}
void UICon_Restore::UpdateUI() {
    GameMain& game = Game();
    Button_Restore->SetInteractable(ClickedKey.has_value());
    // The number of rows serves as the number of places, so 3 losses in 10 rows are counted as 3
    // of 10.
    auto counted = [](const char* key, int count, int rows) { return Words(key) + " " + PlacesText(count, rows); };
    Text_ExpCnt->SetText(counted("UI.CHARINFO.EXP", game.dicRestoreExp.Count(), list_RestoreEXP.Count()));
    Text_ItemCnt->SetText(counted("SYSTEM.BASIC.Item", game.dicRestoreItem.Count(), list_RestoreITEM.Count()));
    const bool isExp = restoreType_ == RestoreType_New::EXP;
    const int free = FreeRestores();
    // Shown when the free restores don't reach for all: with 5 losses and 2 free ones it appears,
    // with 2 and 2 it doesn't.
    ShowPart(Text_FreeOnly, isExp && free > 0 && game.dicRestoreExp.Count() > free);
    Text_FreeOnly->SetText(ReplaceAll(Words("UI.RESTORE.FREE_ONLY"), "<COUNT>", TimesLeftText(free)));
    Text_FreeRestoreCnt->SetText(isExp ? FreeRestoresLeft() : "");
    Text_Restore->SetText(Words(IsFree() ? "UI.RESTORE.FreeRestore.MSG_2" : "UI.RESTORE.FreeRestore.MSG_3"));
    // ListReset has hidden the rows of the other tab, so both lists without a row means that this
    // tab is empty.
    ShowPart(_Obj_NoneList, !AnyShown(list_RestoreEXP) && !AnyShown(list_RestoreITEM));
}

// --- The currency

void UICon_Restore::ShowCurrency() {
    // Set silently, since a reported change would lead through Toggle_CostChange and ClickTabBtn
    // back to here.
    Toggle_Silver->SetSilently(PaysInDiamonds()); // stays on if the player presses it again
    Toggle_Goods->SetSilently(!PaysInDiamonds());
}
void UICon_Restore::Toggle_CostChange(Currency chosen) {
    currency = chosen;
    // This also moves the choice to the first row.
    ClickTabBtn(restoreType_); // the rows show other prices now
}

// --- Buying back

void UICon_Restore::ClickRestore() {
    if (!ClickedKey) return ToastWords("UI.RESTORE.ERROR.MSG.1");
    if (restoreType_ == RestoreType_New::ITEM)
        AskForItem();
    else
        AskForExp();
}

// While he is asked, the loss may run out, and then another one is chosen: to that he hasn't agreed.
static Delegate_ConfirmReceive AnswerForChosen(UICon_Restore& window) {
    // Tab and key are copied when the question opens. If it was about key 7 and the list has since
    // moved on to 9, a yes does nothing.
    return {&window, OnYes([&window, tab = window.restoreType_, key = window.ClickedKey] {
                if (window.restoreType_ == tab && window.ClickedKey == key) window.Restore_ConfirmRecive(true);
            })};
}
void UICon_Restore::AskPrice(const Offer& forDiamonds, const Offer& forCoins) {
    const bool inDiamonds = PaysInDiamonds();
    // Callers hand over both offers, and the currency chosen at this moment picks the one that is
    // shown.
    const Offer& offer = inDiamonds ? forDiamonds : forCoins;
    UIManager::instance->ConfirmWin_Cost(
        {.Label = offer.Label,
         .Cost = offer.Price,
         .HeldLabel =
             inDiamonds ? GameMain::GetAutoTranslate("UICon_Restore.ClickRestore.541.124") : Words("UI.BASIC.CURCOIN"),
         .Currency = inDiamonds ? enum_CostType::TotalDia : enum_CostType::Coin,
         .Explanation = offer.Explanation},
        AnswerForChosen(*this), offer.Title);
}

void UICon_Restore::AskForItem() {
    const auto lost = Game().dicRestoreItem.Get(*ClickedKey);
    if (!lost) return;
    // Checked before the price is asked, as the item needs a free place to come back to.
    if (!Game().HasFreePlace()) return ToastWords("UI.Mail.System.Lacklist");
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(lost->LiveData->index);
    const std::string name = row ? row->NameInText(false, lost->LiveData->reinforcement) : "";
    AskPrice({.Title = NamedText(GameMain::GetAutoTranslate("UICon_Restore.ClickRestore.541.183"), name),
              .Label = GameMain::GetAutoTranslate("UICon_Restore.ClickRestore.541.56"),
              .Price = lost->iCashCost},
             {.Title = NamedText(Words("UI.RESTORE.Restore.Item"), name),
              .Label = Words("UI.RESTORE.FreeRestore.Item.Cost"),
              .Price = lost->iCoinCost});
}

void UICon_Restore::AskForExp() {
    const auto lost = Game().dicRestoreExp.Get(static_cast<uint32_t>(*ClickedKey));
    if (!lost) return;
    const std::string title = Words("UI.RESTORE.Restore.Exp"), label = Words("UI.RESTORE.FreeRestore.Exp.Cost");
    // Just the offer for coins explains how much comes back, because for diamonds it is the whole.
    if (!IsFree())
        return AskPrice({.Title = title, .Label = label, .Price = lost->iCashCost},
                        {.Title = title,
                         .Label = label,
                         .Price = lost->iCoinCost,
                         .Explanation = WhatCoinsBringBack(lost->iLossExp)});
    // A free restore has no price to show, so a plain question with two buttons is enough; it
    // names the whole loss.
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, AnswerForChosen(*this),
                                          {.Content = Words("UI.RESTORE.CHECK_MSG.2") + "\n" +
                                                      NamedText(NameOfLost(*lost, true), ExpText(lost->iLossExp)),
                                           .Title = title});
}

void UICon_Restore::Restore_ConfirmRecive(bool bConfirm) {
    // The key may have been dropped since the question was asked, and without it there is nothing
    // to request.
    if (!bConfirm || !ClickedKey) return;
    if (restoreType_ == RestoreType_New::EXP) // what is free is requested as if it were paid with diamonds
        Game().networkMain->RestoreExp(static_cast<uint32_t>(*ClickedKey), PaysInDiamonds() || IsFree());
    else
        Game().networkMain->RestoreItem(*ClickedKey, PaysInDiamonds());
}
