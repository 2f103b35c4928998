#include "ui/older/events/WelcomePackageCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Events.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/PackageTables.h"
#include "ui/framework/ButtonLook.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(WelcomePackageCon, Component,
          FIELDS(ListItem_WelcomePackage_, BackgroundImage, Title_Text, Text_EventPeriod, Text_NotBought,
                 ScrollRect_Package),
          ACTIONS(ClickGoShop))

void WelcomePackageCon::SetWelcomePackage(const std::shared_ptr<EventData_1>& _Package_EventData) {
    Package_EventData = _Package_EventData;
    if (!Package_EventData) return OlderEvents().LeavePackage();
    const int package = static_cast<int>(Package_EventData->uEUnique);
    const auto* rows = TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage.Find(package);
    if (rows && !rows->Empty()) {
        Title_Text->SetText(rows->First()->iGrowPackage_Name);
        BackgroundImage->SetSpriteName(rows->First()->iGrowPackage_Background);
    }
    const uint32_t now = Game().GetTImestampNowRealTime();
    if (now < Package_EventData->uStartTime || now > Package_EventData->uEndTime) {
        OlderNotice(Words("WelcomePackageCon.SetWelcomePackage.48.74"));
        return OlderEvents().LeavePackage();
    }
    Text_EventPeriod->SetText("(" + DateText(Package_EventData->uStartTime) +
                              Words("WelcomePackageCon.SetWelcomePackage.64.91") + ")");
    ShowPart(Text_NotBought, Package_EventData->dwProgressInfo == 0);
    ListSteps(package);
}
void WelcomePackageCon::ListSteps(int package) {
    iLastDoneArr = 0;
    int count = 0;
    for (const auto& [key, row] : TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage)
        if (row->iGrowPackage_CashStoreIDX == package && ListItem_WelcomePackage_.Has(count)) SetListItem(count++, key);
    for (int i = count; i < ListItem_WelcomePackage_.Count(); ++i) ShowPart(ListItem_WelcomePackage_[i], false);
    if (count > 0)
        ScrollRect_Package->SetVerticalPosition(1 - static_cast<float>(iLastDoneArr) / static_cast<float>(count));
}

static std::string ShortCount(int amount) {
    constexpr int Many = 10'000;
    if (amount < Many) return Amount(amount);
    return Amount(amount / Many) + Words("WelcomePackageCon.SetListItem.148.135");
}

void WelcomePackageCon::SetListItem(int arr, int key) {
    const _TextData_GrowPackage& reward = *TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage[key];
    ListItem_WelcomePackage& row = *ListItem_WelcomePackage_[arr];
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const bool isBought = Package_EventData->dwProgressInfo != 0;
    ShowPart(row.Image_InActive, !isBought);
    SetPale(row.Button_Type1_Reward, !isBought);
    row.Button_Type1_Reward->TakesTouches = isBought;
    row.iIndex = key;
    row.iArr = arr;
    row.Object().SetActive(true);
    const int level = reward.iGrowPackage_CheckLv;
    row.Text_Title->SetText(level == 0 ? Words("WelcomePackageCon.SetListItem.109.60")
                                       : ToText(level) + Words("WelcomePackageCon.SetListItem.111.100"));
    const bool isClaimed = (Package_EventData->dwRewardInfo >> arr & 1) == 1;
    const bool isReached = own && own->level >= level;
    if (isClaimed || isReached) iLastDoneArr = arr;
    ShowPart(row.Button_Type1_Reward, !isClaimed && isReached);
    ShowPart(row.Text_Progress, isClaimed || !isReached);
    for (const auto& mark : row.Obj_Taken) ShowPart(mark, isClaimed);
    row.Text_Progress->SetText(isClaimed ? Words("WelcomePackageCon.SetListItem.119.63")
                                         : Words("WelcomePackageCon.SetListItem.128.67"));
    constexpr Color Orange{1, 0.5f, 0, 1};
    row.Text_Progress->SetColor(isClaimed ? Color::Green : Orange);

    const auto showMoney = [&row](int slot, int& kept, int amount, const char* sprite) {
        kept = std::max(amount, 0);
        ShowPart(row.RewardItemCon[slot], kept > 0);
        if (kept > 0 && row.ItemIcon[slot]) row.ItemIcon[slot]->SetDirectly(sprite, ShortCount(kept));
    };
    showMoney(0, row.dia, reward.iGrowPackage_Dia, "Goods_01");
    showMoney(1, row.coin, reward.iGrowPackage_Coin, "Goods_00");
    const int job = own ? ToInt(own->Job()) - 1 : -1;
    const int gift = reward.list_RewardItemIDX.Has(job) ? reward.list_RewardItemIDX[job] : 0;
    const bool isKnown = OlderItems::RowOf(gift) != nullptr;
    ShowPart(row.RewardItemCon[2], isKnown);
    row.itemID.Clear();
    row.itemVar.Clear();
    if (!isKnown) return;
    row.itemID.Add(gift);
    row.itemVar.Add(reward.iGrowPackage_Var);
    ShowItemIcon(row.ItemIcon[2], gift, reward.iGrowPackage_Var);
}

void WelcomePackageCon::ClickReward(const Ref<ListItem_WelcomePackage>& listItem) {
    if (!Package_EventData || Package_EventData->dwProgressInfo == 0) return;
    if (!Requests::IsAwaited(CP_Event::ProtocolId)) tempListItem = listItem; // the next answer is for the last claim
    Game().networkMain->EventReward(EventAnswer::Package, listItem->iIndex, Package_EventData->uEUnique);
}
void WelcomePackageCon::RewardResult() {
    if (!tempListItem || !Package_EventData) return;
    ConfirmManager_RewardItem2& dialog = *Game().PlayUIManager_->ConfirmManager_RewardItem2_;
    dialog.Object().SetActive(true);
    dialog.SetConfirm_QuestReward2(Words("WelcomePackageCon.RewardResult.221.92"), 0, tempListItem->coin,
                                   tempListItem->dia, tempListItem->itemID, tempListItem->itemVar);
    Package_EventData->dwRewardInfo =
        GameMain::SetSettingVar_InBits(Package_EventData->dwRewardInfo, 1, tempListItem->iArr, 1);
    SetListItem(tempListItem->iArr, tempListItem->iIndex);
}
void WelcomePackageCon::ClickGoShop() {
    Game().PlayUIManager_->GetCashShopInfo(OlderShopTab::Packages);
}
