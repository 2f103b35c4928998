/*
 * Shows what a character gained while hunting without its player: the time, the coins, the
 * experience and a list of things. ConfirmWin_OfflineResult writes the texts and gathers the
 * things in found, from which SetListItem later fills each row by its position. Every way of
 * closing by the player leads to ClickBg, which tells the server and then calls the receiver.
 */
#include "ui/rewards/UICon_ConfirmWin_OfflineResult.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/hud/dialogs/OfflineDialogs.h"

COMPONENT(UICon_ConfirmWin_OfflineResult, DialogWindow,
          FIELDS(infinitScroll, Text_OfflinePlayTime, Text_ExpTitle, Text_ExpResult, Text_MoneyResult),
          ACTIONS(ClickBg, EscapeClose))

void UICon_ConfirmWin_OfflineResult::ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele,
                                                              const List<stOfflinePickUpItem>& _Info, int playTime,
                                                              uint64_t expValue, uint32_t moneyValue, int level) {
    // ClosesByItself stays false for this window, so no countdown starts and it waits for the
    // player.
    Open();
    Text_OfflinePlayTime->SetText(Words("UICon_ConfirmWin_OfflineResult.ConfirmWin_OfflineResult.46.33") +
                                  DurationText(playTime));
    Text_MoneyResult->SetText(MoneyText(moneyValue, enum_CostType::Coin));
    // As a part of the experience that this level needs. The next one, which it may have brought, needs more.
    const double part = TextDataHolder::GetTextData_ExpInfo().PartOfLevel(level, static_cast<double>(expValue));
    Text_ExpTitle->SetText(Words("UI.CHARINFO.EXP") + " (" + LevelOfPlayerText(level) + ")");
    Text_ExpResult->SetText(ExpPartText(part, {.Most = 3, .All = true}));

    // Stacks first, each kind summed up, then every piece of equipment separately.
    found = {};
    RewardThings equipment;
    for (const stOfflinePickUpItem& info : _Info) {
        if (info._i32ItemIndex == 0) break;
        const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(info._i32ItemIndex);
        // An index that the item table doesn't know is skipped, and the entries after it still
        // count.
        if (item) (item->IsEquipment() ? equipment : found).AddUp(info._i32ItemIndex, info._i32ItemCount);
    }
    for (const int piece : equipment._iIndexArr) found.Add(piece, 1);
    // The list gets its length from found, so found has to be complete by now.
    infinitScroll->ScrollListSet(found._iIndexArr.Count());
    Receive = std::move(dele);
}
void UICon_ConfirmWin_OfflineResult::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    UICon::SetListItem(listArr, listItem, bData, type);
    // A position outside found leaves the row without an icon from here.
    if (!found._iIndexArr.Has(listArr)) return;
    if (Ref<ListItem_OfflineModeResult> row = listItem.As<ListItem_OfflineModeResult>())
        row->SetIcon(found._iIndexArr[listArr], false, found.UpOrCount(listArr));
}
void UICon_ConfirmWin_OfflineResult::ClickBg() {
    // Emptying Receive first makes a second press return below, before it could report to the
    // server or call the receiver again. For the same reason dele must not be empty: the window
    // would take the first press for a second one.
    const auto receive = std::exchange(Receive, nullptr);
    if (!receive) return; // a second press
    Play_Sound("Sound_UI_Confirm");
    Close();
    Game().networkMain->AutoClient(OfflinePlay::ResultSeen);
    // Called last and from the local copy, so the receiver may open this window again and set a
    // new Receive without losing it.
    receive();
}
