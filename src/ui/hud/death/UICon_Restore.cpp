#include "ui/hud/death/UICon_Restore.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Social.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/death/ListItem_Restore_New.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_Restore, UICon,
          FIELDS(Text_Restore, Text_ExpCnt, Text_ItemCnt, Text_ForCoins, Text_FreeOnly, list_RestoreEXP,
                 list_RestoreITEM, list_tabSelected, _Obj_NoneList, Toggle_Goods, Toggle_Silver, Text_FreeRestoreCnt,
                 Button_Restore, Image_Select),
          ACTIONS(ClickTabBtn, ClickRestore, Toggle_CostChange))

namespace {
using Kind = enum_UICon;

void ShowFirst(const List<Ref<ListItem_Restore_New>>& rows, int count) {
    for (int i = 0; i < rows.Count() && i < count; ++i) {
        ShowPart(rows[i], true);
        rows[i]->SetTime(); // this hides the row again if its time is over
    }
}
template <typename Losses>
void Fill(const List<Ref<ListItem_Restore_New>>& rows, const Losses& losses, int tab, bool inDiamonds) {
    int place = 0;
    for (const auto& [key, lost] : losses) {
        if (!rows.Has(place)) return;
        ShowPart(rows[place], true);
        rows[place++]->SetListItem(tab, key, inDiamonds);
    }
}
bool AnyShown(const List<Ref<ListItem_Restore_New>>& rows) {
    return std::any_of(rows.begin(), rows.end(), [](const auto& row) { return IsShown(row); });
}
} // namespace

void ForgetRestore() {
    Game().restore = false;
    if (Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_) screen->SetRestoreBtn();
}

bool HasFreeRestore() {
    return Game().freeRestoreExpCnt > 0 || Game().chargeFreeRestoreExpCnt > 0;
}

std::string WhatCoinsBringBack(int64_t exp) {
    return ReplaceAll(Words("UI.RESTORE.COINS"), "<EXP>", Amount(CP_Restore::ForCoins(exp)));
}

bool NothingLost() {
    return Game().dicRestoreExp.Empty() && Game().dicRestoreItem.Empty();
}

// --- Its life

void UICon_Restore::Created() {
    PayIn(InDiamonds);
}
void UICon_Restore::Open() {
    UICon::Open();
    UIManager& manager = *UIManager::instance;
    for (Kind covered : {Kind::UICon_EquipMent, Kind::UICon_Chat, Kind::UICon_Friend, Kind::UICon_Buff})
        if (manager.CheckUIActive(covered)) manager.UIClose(covered);
    Game().networkMain->GetRestoreData();
    Set_Image_Selected(&list_RestoreEXP[0]->Object()); // only until the server has sent the list
}
void UICon_Restore::Close() {
    if (NothingLost()) ForgetRestore();
    ClickedKey = Nothing;
    ShowPart(Image_Select, false);
    UICon::Close();
}

static const bool listFollowsLosses = News::Hears(Refresh::Losses, [] {
    if (const auto window = Opened<UICon_Restore>(enum_UICon::UICon_Restore)) window->ReceiveRestoreList();
});
void UICon_Restore::ReceiveRestoreList() {
    Setting();
    const bool hasExp = !Game().dicRestoreExp.Empty(), hasItems = !Game().dicRestoreItem.Empty();
    if (!hasExp && !hasItems) ForgetRestore();
    ClickTabBtn(hasExp && hasItems ? bRestoreType : hasItems ? ItemTab : ExpTab);
}

// --- The rows

void UICon_Restore::ListReset() {
    for (const auto* rows : {&list_RestoreEXP, &list_RestoreITEM})
        for (const Ref<ListItem_Restore_New>& row : *rows) ShowPart(row, false);
}
void UICon_Restore::Setting() {
    ListReset();
    iSaveRestoreExpCnt = Game().dicRestoreExp.Count();
    iSaveRestoreItemCnt = Game().dicRestoreItem.Count();
    bToggle = true;
    Fill(list_RestoreEXP, Game().dicRestoreExp, ExpTab, bRuby);
    Fill(list_RestoreITEM, Game().dicRestoreItem, ItemTab, bRuby);
}
bool UICon_Restore::ShowsWhatIsLost() const {
    return bToggle && iSaveRestoreExpCnt == Game().dicRestoreExp.Count() &&
           iSaveRestoreItemCnt == Game().dicRestoreItem.Count();
}

void UICon_Restore::ClickTabBtn(int restoreType_New) {
    const bool isOther = restoreType_New != ToInt(restoreType_);
    restoreType_ = static_cast<RestoreType_New>(restoreType_New);
    if (isOther) PayIn(currencies.at(static_cast<size_t>(restoreType_New)));
    Set_Image_Selected(nullptr);
    if (!ShowsWhatIsLost()) Setting();
    ShowOnlyTab();
    const bool isItems = restoreType_ == RestoreType_New::ITEM;
    for (const Ref<Toggle>& toggle : {Toggle_Goods, Toggle_Silver}) ShowPart(toggle, isItems || !HasFreeRestore());
    ShowPart(Text_ForCoins, !isItems && !HasFreeRestore());
    FirstListItemClick(restoreType_);
    UpdateUI();
}
void UICon_Restore::ShowOnlyTab() {
    PaintTabs({Text_ExpCnt, Text_ItemCnt}, list_tabSelected, ToInt(restoreType_));
    ListReset();
    if (restoreType_ == RestoreType_New::ITEM)
        ShowFirst(list_RestoreITEM, Game().dicRestoreItem.Count());
    else
        ShowFirst(list_RestoreEXP, Game().dicRestoreExp.Count());
}

void UICon_Restore::FirstListItemClick(RestoreType_New type) {
    for (const Ref<ListItem_Restore_New>& row : type == RestoreType_New::ITEM ? list_RestoreITEM : list_RestoreEXP)
        if (IsShown(row)) return ListItemClick(row);
}
void UICon_Restore::ListItemClick(const Ref<ListItem_Restore_New>& row) {
    ClickedKey = row->uUnique;
    Set_Image_Selected(&row->Object());
}
void UICon_Restore::Set_Image_Selected(const Ref<SceneObject>& row) {
    if (!row) ClickedKey = Nothing;
    ShowPart(Image_Select, row != nullptr);
    if (!row) return;
    Image_Select->Object().SetParent(row, Keep::Local);
    Image_Select->Object().Rectangle()->Stretch();
    Image_Select->Object().SetLocalScale(Vector3::One);
}

static std::string FreeRestoresLeft() {
    const int today = Game().freeRestoreExpCnt, bought = Game().chargeFreeRestoreExpCnt;
    const std::string first = Words("UI.RESTORE.FreeRestore.MSG_1"),
                      last = ToText(today) + Words("UI.RESTORE.FreeRestore.MSG_4");
    if (bought < 1) return first + last;
    return first + " " + last + ReplaceAll(Words("UI.RESTORE.FreeRestore.MSG_5"), "N", ToText(bought));
}
void UICon_Restore::UpdateUI() {
    GameMain& game = Game();
    Button_Restore->SetInteractable(ClickedKey != Nothing);
    auto counted = [](const char* key, int count, int rows) {
        return fmt::format("{} {} / {}", Words(key), count, rows);
    };
    Text_ExpCnt->SetText(counted("UI.CHARINFO.EXP", game.dicRestoreExp.Count(), list_RestoreEXP.Count()));
    Text_ItemCnt->SetText(counted("SYSTEM.BASIC.Item", game.dicRestoreItem.Count(), list_RestoreITEM.Count()));
    game.freeRestoreExpCnt = std::max(game.freeRestoreExpCnt, 0);
    game.chargeFreeRestoreExpCnt = std::max(game.chargeFreeRestoreExpCnt, 0);
    const bool isExp = restoreType_ == RestoreType_New::EXP;
    const int free = game.freeRestoreExpCnt + game.chargeFreeRestoreExpCnt;
    ShowPart(Text_FreeOnly, isExp && free > 0 && game.dicRestoreExp.Count() > free);
    Text_FreeOnly->SetText(ReplaceAll(Words("UI.RESTORE.FREE_ONLY"), "<COUNT>", ToText(free)));
    Text_FreeRestoreCnt->SetText(isExp ? FreeRestoresLeft() : "");
    Text_Restore->SetText(
        Words(isExp && HasFreeRestore() ? "UI.RESTORE.FreeRestore.MSG_2" : "UI.RESTORE.FreeRestore.MSG_3"));
    ShowPart(_Obj_NoneList, !AnyShown(list_RestoreEXP) && !AnyShown(list_RestoreITEM));
}

// --- The currency

void UICon_Restore::PayIn(Currency currency) {
    currencies.at(static_cast<size_t>(restoreType_)) = currency;
    bRuby = currency == InDiamonds;
    bToggle = false;
    Toggle_Silver->SetSilently(bRuby); // stays on if the player presses it again
    Toggle_Goods->SetSilently(!bRuby);
}
void UICon_Restore::Toggle_CostChange(Currency chosen) {
    PayIn(chosen);
    ClickTabBtn(ToInt(restoreType_));
}

// --- Buying back

void UICon_Restore::ClickRestore() {
    if (ClickedKey == Nothing) return ToastWords("UI.RESTORE.ERROR.MSG.1");
    if (restoreType_ == RestoreType_New::ITEM)
        AskForItem();
    else
        AskForExp();
}

void UICon_Restore::AskPrice(const std::string& cost, int64_t price, const std::string& title) {
    const Delegate_ConfirmReceive_Cost answer{this, &UICon_Restore::Restore_ConfirmRecive};
    UIManager& manager = *UIManager::instance;
    if (bRuby)
        manager.ConfirmWin_Cost_ByHand({.Label = cost,
                                        .Cost = price,
                                        .HeldLabel = GameMain::GetAutoTranslate("UICon_Restore.ClickRestore.541.124"),
                                        .Held = Game().TotalDia(),
                                        .Currency = enum_CostType::Gold},
                                       answer, title);
    else
        manager.ConfirmWin_Cost({.Label = cost,
                                 .Cost = price,
                                 .HeldLabel = Words("UI.BASIC.CURCOIN"),
                                 .Held = Game().money,
                                 .Currency = enum_CostType::Coin},
                                answer, title);
}

void UICon_Restore::AskForItem() {
    const auto lost = Game().dicRestoreItem.Get(ClickedKey);
    if (!lost) return;
    if (Game().inventoryItems_New.Count() >= Game().inventoryCnt) return ToastWords("UI.Mail.System.Lacklist");
    if (bRuby)
        AskPrice(GameMain::GetAutoTranslate("UICon_Restore.ClickRestore.541.56"), lost->iCashCost,
                 GameMain::GetAutoTranslate("UICon_Restore.ClickRestore.541.183"));
    else
        AskPrice(Words("UI.RESTORE.FreeRestore.Item.Cost"), lost->iCoinCost, Words("UI.RESTORE.Restore.Item"));
    bRestoreType = ItemTab;
}

void UICon_Restore::AskForExp() {
    const auto lost = Game().dicRestoreExp.Get(static_cast<uint32_t>(ClickedKey));
    if (!lost) return;
    bRestoreType = ExpTab;
    const std::string title = Words("UI.RESTORE.Restore.Exp"), price = Words("UI.RESTORE.FreeRestore.Exp.Cost");
    if (HasFreeRestore())
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &UICon_Restore::Restore_ConfirmRecive},
                                              {.Content = Words("UI.RESTORE.CHECK_MSG.2") + "\n" +
                                                          NamedText(Words("UI.CHARINFO.EXP"), Amount(lost->iLossExp)),
                                               .Title = title});
    else if (bRuby)
        AskPrice(price, lost->iCashCost, title);
    else
        UIManager::instance->ConfirmWin_Cost_Ex({.Label = price,
                                                 .Cost = lost->iCoinCost,
                                                 .HeldLabel = Words("UI.BASIC.CURCOIN"),
                                                 .Held = Game().money,
                                                 .Currency = enum_CostType::Coin},
                                                {this, &UICon_Restore::Restore_ConfirmRecive}, title,
                                                WhatCoinsBringBack(lost->iLossExp), "");
}

void UICon_Restore::Restore_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    if (restoreType_ == RestoreType_New::EXP) // what is free is requested as if it were paid with diamonds
        Game().networkMain->RestoreExp(ExpTab, static_cast<uint32_t>(ClickedKey), bRuby || HasFreeRestore());
    else
        Game().networkMain->RestoreItem(ItemTab, ClickedKey, bRuby);
}
