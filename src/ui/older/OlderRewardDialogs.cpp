/*
 * Fills and opens three dialogs: one for quests and cave floors, one with a title and sums given
 * by the caller, and one for lines of stats. The first and the last keep a callback in Receive
 * until the player confirms, while the second has none. Both kinds of reward dialog share
 * ShowThings, which matches things to frames. In the first and the last, Begin must run before the
 * content is set, as it opens the dialog and resets what an earlier use left behind.
 */
#include "ui/older/OlderRewardDialogs.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TrainingCaveTable.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UICon.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/RewardIcons.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/tutorial/TutorialUIContainer.h"

COMPONENT(ConfirmManager_RewardItem, Component,
          FIELDS(Text_ConfirmTitle, Text_RewardCoin, Text_Exp, Image_RewardCoinCon, Image_RewardExpCon, Image_IconBg,
                 ItemIcon),
          ACTIONS(ClickConfirm))
COMPONENT(ConfirmManager_RewardItem2, Component,
          FIELDS(Text_ConfirmTitle, Text_RewardCoin, Text_RewardDia, Text_Exp, Image_RewardCoinCon, Image_RewardDiaCon,
                 Image_RewardExpCon, Image_IconBg, ItemIcon),
          ACTIONS(ClickConfirm))
COMPONENT(ConfirmManager_StatResult, Component,
          FIELDS(Frame, Text_StatTitle, Text_Stat, Text_SinSuSuJib, Text_StatExplain, RectTransform, ScrollRect),
          ACTIONS(ClickConfirm, Close))

void ConfirmManager_RewardItem::Begin() {
    UICon::ComeIntoView(Object());
    EndDialogFade(Object());
    // A callback still waiting from an earlier opening is dropped without being called. The cave's
    // reward sets none, so confirming it merely closes the dialog.
    Receive = nullptr;
    if (const auto& tutorial = Game().PlayUIManager_->TutorialUIContainer_) tutorial->CloseOpened();
}
void ConfirmManager_RewardItem::SetConfirm_QuestReward(int qidx, Delegate_ConfirmReceive_QuestReward dele) {
    constexpr int WithTalismans = 1013; // its reward is no item of the table
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(qidx);
    Begin();
    // Must follow Begin, which clears Receive. Without a row of the quest, ClickConfirm then
    // closes the dialog again and calls `dele` at once.
    Receive = std::move(dele);
    if (!quest) return ClickConfirm();
    Text_ConfirmTitle->SetText(quest->GetName() + Words("UI.BASIC.REWARD.ITEM"));
    // For this quest no things are passed, so ShowReward hides all frames, but experience and
    // coins still come from its row.
    const bool hasTalismans = qidx == WithTalismans;
    ShowReward(hasTalismans ? RewardThings() : QuestRewardThings(qidx), quest->iQuest_RewardExp,
               quest->iQuest_RewardCoin);
    if (!hasTalismans) return;
    // Has to come after ShowReward, which has just hidden this frame. The icon is set directly,
    // with no item index.
    ShowPart(Image_IconBg[0], true);
    ItemIcon[0]->SetDirectly("BUJEOG0006", "4");
}
void ConfirmManager_RewardItem::SetTraningReward(int TrainingCaveIndex) {
    const auto* floor =
        TextDataHolder::GetTextData_TraningCaveInfo().m_dicTextData_TraningCaveInfo.Get(TrainingCaveIndex);
    // Returns before Begin, so that without a row no dialog opens and an open one stays as it is.
    if (!floor) return;
    Begin();
    Text_ConfirmTitle->SetText(Words("ConfirmManager_RewardItem.SetTraningReward.217.24") + FloorInText(floor->iFloor) +
                               Words("ConfirmManager_RewardItem.SetTraningReward.219.24"));
    ShowReward(RewardThings::Of(floor->iRewardItem, floor->iRewardCount), floor->iRewardEXP);
}
// As ShowRewardItems does it for the newer icons.
static void ShowThings(const List<Ref<ItemIcon>>& icons, const RewardThings& things,
                       const List<Ref<SceneObject>>& slots) {
    const List<int>&itemID = things._iIndexArr, &itemVar = things._iQtxArr; // which items, and how many of each
    // Holds places in the two lists above, in the order in which they are shown. With {1, 0} the
    // first frame shows the second thing. If there are 5 frames, the last three are hidden; things
    // beyond the last frame aren't shown.
    const List<int> order = InShownOrder(things);
    for (int i = 0; i < slots.Count(); ++i) {
        ShowPart(slots[i], order.Has(i));
        if (order.Has(i)) icons[i]->SetItemIcon(itemID[order[i]], itemVar[order[i]], true);
    }
}
void ConfirmManager_RewardItem::ShowReward(const RewardThings& things, int64_t exp, int64_t coins) {
    // Takes the coins before the experience, the reverse of this method's own parameters.
    ShowPaidSums(coins, exp, {Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon, Text_Exp});
    ShowThings(ItemIcon, things, Image_IconBg);
}
void ConfirmManager_RewardItem::ClickConfirm() {
    UICon::GoOutOfView(Object());
    // The exchange empties Receive before the call. So a second press calls nothing, and a new
    // callback that the answer stores by opening the dialog again isn't wiped out.
    if (const auto answer = std::exchange(Receive, nullptr)) answer(); // last, since it may open the dialog again
}
static constexpr float RewardFadeTime = 0.25f;
void ConfirmManager_RewardItem::AlphaProcessOn(float fStart, float fEnd) {
    FadeDialogIn(Object(), fStart, fEnd, RewardFadeTime);
}
void ConfirmManager_RewardItem::AlphaProcessOff(float fStart, float fEnd) {
    // The object is switched off by the callback given to the fade, not at once, or the player
    // wouldn't see it vanish.
    FadeDialogOut(Object(), fStart, fEnd, RewardFadeTime, [this] { Object().SetActive(false); });
}

static void ShowSum(const Ref<SceneObject>& line, const Ref<Text>& label, int amount, const std::string& text) {
    // A sum of 0 hides its whole line; the text is written all the same.
    ShowPart(line, amount != 0);
    WriteText(label, text);
}
// Without `sums` all three amounts are 0, so only the title and the things are seen.
void ConfirmManager_RewardItem2::SetConfirm_QuestReward2(const std::string& strTitle, const RewardThings& things,
                                                         const RewardSums& sums) {
    UICon::ComeIntoView(Object());
    Text_ConfirmTitle->SetText(strTitle);
    ShowSum(Image_RewardExpCon, Text_Exp, sums.Exp, ExpText(sums.Exp));
    ShowSum(Image_RewardCoinCon, Text_RewardCoin, sums.Coins, MoneyText(sums.Coins, enum_CostType::Coin));
    ShowSum(Image_RewardDiaCon, Text_RewardDia, sums.Diamonds, MoneyText(sums.Diamonds, enum_CostType::Gold));
    ShowThings(ItemIcon, things, Image_IconBg);
}
void ConfirmManager_RewardItem2::ClickConfirm() {
    UICon::GoOutOfView(Object());
}

void ConfirmManager_StatResult::Begin(Delegate_ConfirmReceive_StatResult dele, const std::string& title, float height,
                                      const std::string& explain) {
    constexpr float Width = 750, Around = 240, Explained = 40;
    UICon::ComeIntoView(Object());
    Receive = std::move(dele);
    Text_StatTitle->SetText(title);
    RectTransform->SetMeasuredSize({Width, height});
    // The frame adds room around the lines, and more if there is an explanation: a height of 180
    // gives 420 without one and 460 with one.
    Frame->SetHeight(height + Around + (explain.empty() ? 0 : Explained));
    ShowPart(Text_StatExplain, !explain.empty());
    WriteText(Text_StatExplain, explain);
}
void ConfirmManager_StatResult::SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele,
                                                       const std::string& title,
                                                       const List<std::string>& list_RegistList,
                                                       const std::string& explain) {
    constexpr float Line = 40, First = 100, Highest = 300;
    constexpr Color Gained{0, 0.83f, 1, 1};
    const float lines = static_cast<float>(list_RegistList.Count() - 1);
    // The first line takes 100 and each further one 40, up to 300: one line gives 100, four give
    // 220, six give exactly 300, and seven would need 340 but are held at 300 and scroll. An empty
    // list gives 60.
    Begin(std::move(dele), title, std::min(lines * Line + First, Highest), explain);
    // Both ways of opening share these labels, so each sets the visibility of this one and the
    // colour of Text_Stat anew; otherwise the look of the other would remain.
    ShowPart(Text_SinSuSuJib, false);
    Text_Stat->SetColor(Gained);
    Text_Stat->SetText(Join(list_RegistList, "\n"));
    // The layout must be rebuilt before the heights are compared, or the content would still have
    // the height of the former text.
    RectTransform->RebuildNow();
    const bool isLong = ScrollRect->Content->Height() > ScrollRect->Viewport->Height();
    // A long list begins with its last lines: there the last part of a relic tells what the whole relic gives.
    ScrollRect->SetVerticalPosition(isLong ? 0 : 1);
}
void ConfirmManager_StatResult::SetConfirm_SinSuSuJib(Delegate_ConfirmReceive_StatResult dele, const std::string& title,
                                                      const std::string& sinsuCollection,
                                                      const std::string& sinsuStat) {
    constexpr float Height = 135;
    // The height is fixed here: with no explanation the frame becomes 135 + 240 = 375 high.
    Begin(std::move(dele), title, Height, "");
    ShowPart(Text_SinSuSuJib, true);
    WriteText(Text_SinSuSuJib, sinsuCollection);
    Text_Stat->SetColor(Color::White);
    Text_Stat->SetText(sinsuStat);
    // Back to the top, since a long list shown earlier may have left the view at its end.
    ScrollRect->SetVerticalPosition(1);
}
void ConfirmManager_StatResult::ClickConfirm() {
    UICon::GoOutOfView(Object());
    // Close ends here, too, so either way calls `dele` once. Receive is already empty by then and
    // can take the callback of a new opening.
    if (const auto answer = std::exchange(Receive, nullptr)) answer(); // last, since it may open the dialog again
}
