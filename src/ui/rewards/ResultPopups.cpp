/*
 * Fills two windows that show results: what offline play has brought, and how an enhancement has
 * ended. Both keep a callback in Receive and take it out before they run it, so it runs at most
 * once for each time it is set. The offline window gathers its items in found, from which
 * SetListItem later fills the rows of the scroll list. For the enhancement, SetConfirm first
 * decides whether the item is destroyed, and the title, the visible parts and the stats follow
 * from that.
 */
#include "ui/rewards/ResultPopups.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/hud/dialogs/OfflineDialogs.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_ConfirmWin_OfflineResult, DialogWindow,
          FIELDS(infinitScroll, Text_OfflinePlayTime, Text_ExpTitle, Text_ExpResult, Text_MoneyResult),
          ACTIONS(ClickBg, EscapeClose))
COMPONENT(UICon_ConfirmWin_UpgradeReward, DialogWindow,
          FIELDS(_List_LineImage, _BgImage, _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, Text_Damage,
                 _ItemIcon, _ListItem_ItemStat, _UpgradeStepCon, _UpgradeStatCon, _DistroyTextCon, _SuccessEffs,
                 _FailEffs),
          ACTIONS(ClickConfirm))

// --- Offline play

void UICon_ConfirmWin_OfflineResult::ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele,
                                                              const List<stOfflinePickUpItem>& _Info, int playTime,
                                                              uint64_t expValue, uint32_t moneyValue, int level) {
    Open();
    Text_OfflinePlayTime->SetText(Words("UICon_ConfirmWin_OfflineResult.ConfirmWin_OfflineResult.46.33") +
                                  DurationText(playTime));
    Text_MoneyResult->SetText(Amount(moneyValue));
    // As a part of the experience that this level needs. The next one, which it may have brought, needs more.
    const double part = TextDataHolder::GetTextData_ExpInfo().PartOfLevel(level, static_cast<double>(expValue));
    Text_ExpTitle->SetText(Words("UI.CHARINFO.EXP") + " (" + LevelText(level) + ")");
    Text_ExpResult->SetText(ExpPartText(part, {.Most = 3, .All = true}));

    // Stacks first, each kind summed up, then every piece of equipment separately.
    found = {};
    RewardThings equipment;
    for (const stOfflinePickUpItem& info : _Info) {
        // An index of 0 marks the end of the list; entries behind it aren't read.
        if (info._i32ItemIndex == 0) break;
        const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(info._i32ItemIndex);
        // Items that the table doesn't know are left out. Two entries with 3 and 5 of the same
        // potion become one row with 8.
        if (item) (item->IsEquipment() ? equipment : found).AddUp(info._i32ItemIndex, info._i32ItemCount);
    }
    for (const int piece : equipment._iIndexArr) found.Add(piece, 1);
    // The list must be complete by now, since its count sets the number of rows and SetListItem
    // reads them from it.
    infinitScroll->ScrollListSet(found._iIndexArr.Count());
    Receive = std::move(dele);
}
void UICon_ConfirmWin_OfflineResult::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    UICon::SetListItem(listArr, listItem, bData, type);
    if (!found._iIndexArr.Has(listArr)) return;
    if (Ref<ListItem_OfflineModeResult> row = listItem.As<ListItem_OfflineModeResult>())
        row->SetIcon(found._iIndexArr[listArr], false, found.UpOrCount(listArr));
}
void UICon_ConfirmWin_OfflineResult::ClickBg() {
    // Receive is emptied before the window closes and the callback runs. If the callback opens
    // this window again, the new Receive therefore isn't overwritten.
    const auto receive = std::exchange(Receive, nullptr);
    if (!receive) return; // a second press
    Play_Sound("Sound_UI_Confirm");
    Close();
    Game().networkMain->AutoClient(OfflinePlay::ResultSeen);
    receive();
}

// --- Enhancements

static const char* TitleOf(int result, bool isDestroyed) {
    // Comes before the result code, because an item that is missing counts as destroyed whatever
    // the code says.
    if (isDestroyed) return "UI.UPGRADE.RESULT_DESTROY";
    switch (result) {
    case SUCCESS: return "UI.UPGRADE.RESULT_SUCCESS";
    case ENUM_ALL_ERROR_ENCHANT_DOWN: return "UI.UPGRADE.RESULT_DOWN";
    case ENUM_ALL_ERROR_ENCHANT_RESET: return "UI.UPGRADE.RESULT_RESET";
    case ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY: return "UI.UPGRADE.RESULT_PROTECT";
    case ENUM_ALL_ERROR_ENCHANT_DAMAGE: return "UI.UPGRADE.RESULT_DAMAGE";
    default: return "UI.UPGRADE.RESULT_FAIL";
    }
}

static std::string DamageText(int result, int oldStep) {
    if (result == ENUM_ALL_ERROR_ENCHANT_DAMAGE) return Words("UI.UPGRADE.DAMAGE_WARNING");
    // Tells that an item has come through a failure that put it at risk. If the limit were 7, a
    // failure from step 7 would show the text, while one from step 6, or a success, would show
    // none.
    const bool wasAtRisk = result != SUCCESS && oldStep >= Game().MAX_UPGRADE_PROTECTE_LIMIT();
    return wasAtRisk ? Words("UI.UPGRADE.RESULT_WHOLE") : "";
}
// Only a success and a drop by result code are coloured. After other results, such as a reset, the
// step is shown plain, even if it has changed.
static std::string NewStepText(int result, int step) {
    const std::string text = std::to_string(step);
    if (result == SUCCESS) return TextColours::RichTextColor(TextColours::Risen, text);
    return result == ENUM_ALL_ERROR_ENCHANT_DOWN ? TextColours::RichTextColor(TextColours::Fallen, text) : text;
}

void UICon_ConfirmWin_UpgradeReward::SetConfirm(Delegate_ConfirmReceive_UpgradeReward receive,
                                                const std::shared_ptr<ItemLiveData_New>& ItemData,
                                                const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult) {
    Open();
    Receive = std::move(receive);
    // Either sign is enough: there is no item, or the result says so. From here on, !isDestroyed
    // also guarantees that ItemData isn't null.
    const bool isDestroyed = !ItemData || iResult == ENUM_ALL_ERROR_ENCHANT_DISTROY;
    // A destroyed item may have no data to read a step from, so its name is shown with the step
    // that it had before.
    const int step = isDestroyed ? iOldStep : ItemData->reinforcement;
    ShowPart(_ItemIcon, ItemData != nullptr);
    if (ItemData) _ItemIcon->SetItemIcon(ItemData);
    if (ItemInfo) {
        // Without item data the name is built as for an item that isn't bound.
        _Text_ItemName->SetText(ItemInfo->GetName(ItemData && ItemData->boundType, step, AtZero::Plus0));
        _Text_ItemName->SetColor(TextData_ItemInfo::GetItemColor(ItemInfo->iItem_ItemRank));
    }
    // The steps and stats are shown only for an item that still exists, and the text about its
    // destruction only for one that doesn't.
    ShowPart(_UpgradeStepCon, !isDestroyed);
    ShowPart(_UpgradeStatCon, !isDestroyed);
    ShowPart(_DistroyTextCon, isDestroyed);
    const std::string damage = isDestroyed ? "" : DamageText(iResult, iOldStep);
    Text_Damage->SetText(damage);
    ShowPart(Text_Damage, !damage.empty());
    OutcomeLook::Paint({_List_LineImage, _BgImage, _SuccessEffs, _FailEffs}, !isDestroyed && iResult == SUCCESS);
    _Text_Title->SetText(GameMain::GetTranslationFile(TitleOf(iResult, isDestroyed)));
    if (!isDestroyed) {
        _Text_OldStep->SetText(std::to_string(iOldStep));
        _Text_NewStep->SetText(NewStepText(iResult, step));
    }
    // ShowStats reads the item without a test of its own. Passing no ItemInfo for a destroyed item
    // makes it return before that, so the null pointer is never used.
    ShowStats(isDestroyed ? nullptr : ItemInfo, ItemData.get(), iOldStep);
}
void UICon_ConfirmWin_UpgradeReward::ShowStats(const _TextData_ItemInfo_New* info, const ItemLiveData_New* item,
                                               int oldStep) {
    // All rows are reset first, since this item may have fewer stats than the one shown before, or
    // none to show at all.
    for (const Ref<ListItem_UpgradeStat>& row : _ListItem_ItemStat) row->SetListItem(0, 0, 0, 0);
    if (!info) return;
    int row = 0;
    for (const auto& [stat, values] : info->dicItem_Stats) {
        // The window has a fixed set of rows; stats beyond them aren't shown.
        if (!_ListItem_ItemStat.Has(row)) break;
        // The change is passed as a difference to the old step: from 5 to 6 it is 1, from 5 to 4
        // it is -1, and 0 if the step has stayed.
        _ListItem_ItemStat[row++]->SetListItem(info->iItem_Index, stat, oldStep, item->reinforcement - oldStep,
                                               item->_iQuelity);
    }
}
void UICon_ConfirmWin_UpgradeReward::Close() {
    UICon::Close();
    Game().UIOpenSoundControl(true);
    // The callback runs on closing, not on a certain button, so each way that leads through Close
    // reaches it. As Receive is emptied first, a callback that calls Close again doesn't run
    // twice.
    if (auto receive = std::exchange(Receive, nullptr)) receive();
}
