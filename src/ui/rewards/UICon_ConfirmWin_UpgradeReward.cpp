/*
 * Shows how an enhancement has ended. SetConfirm turns the result code into an AttemptEnd, from
 * which the title, the warning and the colours follow; an item that still exists also gets its old
 * and new step and its stats, a destroyed one a text in their place. Close, which ClickConfirm
 * calls too, hands control back to the receiver.
 */
#include "ui/rewards/UICon_ConfirmWin_UpgradeReward.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Enhancement.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/AttemptEnd.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/framework/RowPool.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_ConfirmWin_UpgradeReward, DialogWindow,
          FIELDS(_List_LineImage, _BgImage, _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, Text_Damage,
                 _ItemIcon, _ListItem_ItemStat, _UpgradeStepCon, _UpgradeStatCon, _DistroyTextCon, _SuccessEffs,
                 _FailEffs),
          ACTIONS(ClickConfirm))

// Of an item that still exists.
static std::string DamageText(const AttemptEnd& end, int oldStep) {
    // A loss has its own warning. The other text is for a failure without loss that began at the
    // protection limit or above: if the limit were 7, a failure from 7 gets it, one from 6
    // doesn't, and a success never does.
    if (end.IsLoss) return Words("UI.UPGRADE.DAMAGE_WARNING");
    const bool wasAtRisk = end.Result != SUCCESS && oldStep >= Game().MAX_UPGRADE_PROTECTE_LIMIT();
    return wasAtRisk ? Words("UI.UPGRADE.RESULT_WHOLE") : "";
}

void UICon_ConfirmWin_UpgradeReward::SetConfirm(Delegate_ConfirmReceive_UpgradeReward receive,
                                                const std::shared_ptr<ItemLiveData_New>& ItemData,
                                                const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult) {
    Open();
    Receive = std::move(receive);
    // Missing ItemData means that the item is gone, whatever iResult says.
    const AttemptEnd end = AttemptEnd::Of(ItemData ? iResult : int{ENUM_ALL_ERROR_ENCHANT_DISTROY});
    const bool isDestroyed = end.Played == ResultType::Destroy;
    // The item already carries its new step, while a destroyed one is named with its old step.
    // ItemData may be null, and only isDestroyed keeps it from being read here, so AttemptEnd::Of
    // has to play ENUM_ALL_ERROR_ENCHANT_DISTROY as Destroy.
    const int step = isDestroyed ? iOldStep : ItemData->reinforcement;
    ShowPart(_ItemIcon, ItemData != nullptr);
    if (ItemData) _ItemIcon->SetItemIcon(ItemData);
    if (ItemInfo) {
        _Text_ItemName->SetText(ItemInfo->GetName(ItemData && ItemData->boundType, step, AtZero::Plus0));
        PaintInGrade(_Text_ItemName, ItemInfo->iItem_ItemRank);
    }
    ShowPart(_UpgradeStepCon, !isDestroyed);
    ShowPart(_UpgradeStatCon, !isDestroyed);
    ShowPart(_DistroyTextCon, isDestroyed);
    const std::string damage = isDestroyed ? "" : DamageText(end, iOldStep);
    Text_Damage->SetText(damage);
    ShowPart(Text_Damage, !damage.empty());
    OutcomeLook::Paint({_List_LineImage, _BgImage, _SuccessEffs, _FailEffs}, end.Result == SUCCESS);
    _Text_Title->SetText(Words(end.Title));
    if (!isDestroyed) {
        _Text_OldStep->SetText(StepInText(iOldStep));
        const std::string now = StepInText(step);
        _Text_NewStep->SetText(end.StepColour ? TextColours::RichTextColor(end.StepColour, now) : now);
    }
    // Without info there are no stats, so no row is filled and the item, which may be null, isn't
    // touched.
    ShowStats(isDestroyed ? nullptr : ItemInfo, ItemData.get(), iOldStep);
}
void UICon_ConfirmWin_UpgradeReward::ShowStats(const _TextData_ItemInfo_New* info, const ItemLiveData_New* item,
                                               int oldStep) {
    const List<int> stats = info ? info->dicItem_Stats.Keys() : List<int>();
    ShowRows(_ListItem_ItemStat, stats.Count(), [&](int i, ListItem_UpgradeStat& row) {
        // The difference is the change in steps: from 5 to 6 it is 1, from 5 to 4 it is -1, and 0
        // if the step has stayed.
        row.SetListItem(info->iItem_Index, stats[i], oldStep, item->reinforcement - oldStep, item->_iQuelity);
    });
}
void UICon_ConfirmWin_UpgradeReward::Close() {
    UICon::Close();
    Game().UIOpenSoundControl(true);
    // Receive is emptied before the call, so closing twice calls the receiver once, and it may
    // open this window again with a new one.
    if (auto receive = std::exchange(Receive, nullptr)) receive();
}
