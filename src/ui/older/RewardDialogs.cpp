#include "ui/older/RewardDialogs.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/WaveTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/Words.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/OlderItems.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ConfirmManager_RewardItem, Component,
          FIELDS(Text_ConfirmTitle, Text_RewardCoin, Text_Exp, VerticalLayoutGroup, Image_RewardCoinCon,
                 Image_RewardExpCon, Image_IconBg, ItemIcon, Text_Cnt),
          ACTIONS(ClickConfirm, Close))
COMPONENT(ConfirmManager_RewardItem2, Component,
          FIELDS(Text_ConfirmTitle, Text_RewardCoin, Text_RewardDia, Text_Exp, VerticalLayoutGroup, Image_RewardCoinCon,
                 Image_RewardDiaCon, Image_RewardExpCon, Image_IconBg, ItemIcon, Text_Cnt),
          ACTIONS(ClickConfirm, Close))
COMPONENT(ConfirmManager_StatResult, Component,
          FIELDS(Text_StatTitle, Text_Stat, Text_StatExplain, RectTransform, ScrollRect), ACTIONS(ClickConfirm, Close))

// A copy, as the answer may fill the dialog anew.
template <typename Callback>
static void Answer(SceneObject& dialog, const Callback& receive) {
    const Callback answer = receive;
    if (answer) answer();
    dialog.SetActive(false);
}
static void ShowLine(const Ref<SceneObject>& line, const Ref<Text>& label, int amount, const std::string& text) {
    ShowPart(line, amount != 0);
    if (amount != 0) WriteText(label, text);
}

// --- Of a quest, or of the training cave

void ConfirmManager_RewardItem::ShowMoney(int coin, int exp) {
    ShowPart(VerticalLayoutGroup, coin != 0 || exp != 0);
    ShowLine(Image_RewardCoinCon, Text_RewardCoin, coin, Amount(coin));
    ShowLine(Image_RewardExpCon, Text_Exp, exp, Amount(exp));
    for (const auto& place : Image_IconBg) ShowPart(place, false);
    for (const auto& count : Text_Cnt) WriteText(count, "");
    arr = 0;
}
void ConfirmManager_RewardItem::AddItem(int item, int count) {
    if (!OlderItems::RowOf(item) || !Image_IconBg.Has(arr)) return;
    ShowPart(Image_IconBg[arr], true);
    ItemIcon[arr++]->SetItemIcon(item, count, true);
}

void ConfirmManager_RewardItem::SetConfirm_QuestReward(int qidx, Delegate_ConfirmReceive_QuestReward dele, bool) {
    constexpr int WithTalismans = 1013;
    bActiveOn = true;
    Receive = std::move(dele);
    const auto& quests = TextDataHolder::GetTextData_QuestInfo();
    const auto* quest = quests.Find(qidx);
    if (!quest) return ClickConfirm();
    Text_ConfirmTitle->SetText(quest->strQuest_Name + GameMain::GetTranslationFile("UI.BASIC.REWARD.ITEM"));
    ShowMoney(quest->iQuest_RewardCoin, quest->iQuest_RewardExp);
    if (qidx == WithTalismans) {
        ShowPart(Image_IconBg[0], true);
        ItemIcon[0]->SetDirectly("BUJEOG0006", "");
        return Text_Cnt[0]->SetText("4");
    }
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    const auto* items = me ? quest->dicQuest_RewardItem.Find(static_cast<JOB_TYPE>(me->job)) : nullptr;
    if (items)
        for (const QuestReward& reward : *items) AddItem(reward.ItemIndex, reward.ItemValue);
}

void ConfirmManager_RewardItem::SetTraningReward(int qidx, Delegate_ConfirmReceive_QuestReward dele, bool) {
    const auto words = [](const char* place, const char* source) {
        return GameMain::GetAutoTranslate(std::string("ConfirmManager_RewardItem.SetTraningReward.") + place, source);
    };
    bActiveOn = true;
    Receive = std::move(dele);
    const auto* floor = TextDataHolder::GetTextData_TraningCaveInfo().m_dicTextData_TraningCaveInfo.Get(qidx);
    if (!floor) return ClickConfirm();
    Text_ConfirmTitle->SetText(words("217.24", "수련 동굴 지하") + ToText(floor->iFloor) +
                               words("219.24", "층 보상 아이템"));
    ShowMoney(0, floor->iRewardEXP);
    for (int i = 0; i < floor->iRewardItem.Count() && i < floor->iRewardCount.Count(); ++i)
        AddItem(floor->iRewardItem[i], floor->iRewardCount[i]);
}

void ConfirmManager_RewardItem::ClickConfirm() {
    Answer(Object(), Receive);
    bActiveOn = false;
}

// --- Of a package

static std::string ShortAmount(int value) {
    constexpr int TenThousand = 10'000;
    return value < TenThousand ? Amount(value)
                               : Amount(value / TenThousand) + GameMain::GetTranslationFile("SYSTEM.BASIC.TenThousand");
}
void ConfirmManager_RewardItem2::SetConfirm_QuestReward2(const std::string& strTitle, int exp, int coin, int dia,
                                                         const List<int>& itemID, const List<int>& itemVar,
                                                         Delegate_ConfirmReceive_QuestReward2 dele) {
    constexpr int Places = 4;
    if (itemID.Count() > Places || itemVar.Count() != itemID.Count()) return;
    Receive = std::move(dele);
    Text_ConfirmTitle->SetText(strTitle);
    ShowPart(VerticalLayoutGroup, exp != 0 || coin != 0 || dia != 0);
    ShowLine(Image_RewardExpCon, Text_Exp, exp, Amount(exp));
    ShowLine(Image_RewardCoinCon, Text_RewardCoin, coin, ShortAmount(coin));
    ShowLine(Image_RewardDiaCon, Text_RewardDia, dia, ShortAmount(dia));
    for (const auto& place : Image_IconBg) ShowPart(place, false);
    for (int i = 0; i < itemID.Count(); ++i) {
        if (!OlderItems::RowOf(itemID[i])) continue;
        ShowPart(Image_IconBg[i], true);
        ItemIcon[i]->SetItemIcon(itemID[i], itemVar[i], true);
    }
}
void ConfirmManager_RewardItem2::ClickConfirm() {
    Answer(Object(), Receive);
}

// --- Of stats

void ConfirmManager_StatResult::SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele,
                                                       const std::string& title,
                                                       const List<std::string>& list_RegistList,
                                                       const std::string& explain) {
    constexpr float Width = 750, Line = 40, First = 100, Highest = 300;
    Receive = std::move(dele);
    Text_StatTitle->SetText(title);
    const float lines = static_cast<float>(list_RegistList.Count() - 1);
    RectTransform->SetSize({Width, std::min(lines * Line + First, Highest)});
    Text_Stat->SetColor({0, 0.83f, 1, 1});
    Text_Stat->SetText(Join(list_RegistList, "\n"));
    RectTransform->RebuildNow();
    const bool isLong = ScrollRect->Content->Height() > ScrollRect->Viewport->Height();
    ScrollRect->SetVerticalPosition(isLong ? 0 : 1); // few lines stay at the top
    ShowPart(Text_StatExplain, !explain.empty());
    WriteText(Text_StatExplain, explain);
}
void ConfirmManager_StatResult::ClickConfirm() {
    Answer(Object(), Receive);
}
