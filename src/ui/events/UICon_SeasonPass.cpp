/*
 * Shows the season passes that run now, each on a tab, and marks which rewards of their steps the
 * player can take. SetMainTab ties the tabs to pass categories; choosing a tab sets iPassIdx and
 * asks the server, and SetPassInfo fills the page from that answer and the tables. The level, the
 * owned grades and the taken rewards are kept in the window, and StateOf derives each reward's
 * state from them, so they must be set before the steps are drawn. Later answers about taken
 * rewards change only the steps concerned, and the page is asked for again if its dot is due to go
 * out.
 */
#include "ui/events/UICon_SeasonPass.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/Waiting.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/PassSeason.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/events/Control_PassMissionList.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/MenuDot.h"
#include "world/FieldNews.h"

COMPONENT(UICon_SeasonPass, UICon,
          FIELDS(_control_Missions, _control_Rewards, Obj_MainTabs, Obj_MainTabSelected, Obj_MainTabBadge,
                 Text_MainTabs, Text_PassName, Text_PassLevel, Text_PassExp, Text_SeasonPassPeriod, Text_RewardPeriod,
                 Img_PassExp, List_PassSteps, List_PassItems, List_PassRewardItems, List_PassRewardItemsImg,
                 Text_RowNames, _contents),
          ACTIONS(ClickMainTab, ClickPassRewardList, ClickMissionList, ClickAllRewardReceive, Close))

static TextData_SeasonPass& Passes() {
    return TextDataHolder::GetTextData_SeasonPassInfo();
}
static std::string NameOf(const _TextData_SeasonPass& pass) {
    return Words("UI.EVENT." + pass._strTitleKey);
}
static bool IsOnNow(const _TextData_SeasonPass& pass) {
    return UICon_SeasonPass::SetPeriod(pass.Season());
}
// The passes with a reward that the player can take are noted in Waiting, by their category.
static constexpr enum_UICon PassWindow = enum_UICon::UICon_SeasonPass;
// Also checks the season, so a note left from a pass that is over doesn't light the dot in the
// menu.
static bool CheckSeasonPassBadge() {
    for (const auto& [category, pass] : Passes().dic_SeasonPass)
        if (Waiting::Has(PassWindow, category) && IsOnNow(*pass)) return true;
    return false;
}
static const MenuDot passDot{
    {.Places = {&BadgeManager_New::_obj_Badge_SeasonPass}, .Window = PassWindow, .IsLit = CheckSeasonPassBadge}};
static const bool passesHaveNews = WindowKinds::RefreshesWith<UICon_SeasonPass>(
    Refresh::Badges, PassWindow, [](UICon_SeasonPass& window) { window.ShowDots(); });
// The player may have changed his character. The server will report the passes of the new one.
static const int passesBegin = FieldNews::OwnCharacterCame.Add([](uint32_t) {
    for (const auto& [category, pass] : Passes().dic_SeasonPass) Waiting::Set(PassWindow, category, false);
});
// What opens this grade; null if the pass doesn't have the grade, or the shop no longer has the goods.
static const _TextData_CashShop* GoodsOf(const _TextData_SeasonPass& pass, int grade) {
    return TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(pass._iCashShopId[grade]);
}
static uint32_t BitOf(int step) { // here steps count from 0
    // The protocol counts steps from 1, so the first element of the list, step 0, has the bit of
    // step 1.
    return stSeasonPassSendInfo::BitOf(step + 1);
}
static bool HasBit(uint32_t bits, int step) {
    return (bits & BitOf(step)) != 0;
}

void UICon_SeasonPass::Open() {
    UICon::Open();
    SetMainTab();
    // SetMainTab fills the tabs from 0 without gaps, so a missing tab 0 means that no pass runs
    // now.
    if (dic_MatchMainTabPassIdx.Contains(0)) return ClickMainTab(0);
    ToastWords("SYSTEM.ERROR.NotEventPeriod");
    Close();
}
void UICon_SeasonPass::Close() {
    UICon::Close();
    // Both lists are hidden too, so neither is still open when the window is shown again.
    ShowPart(_control_Missions, false);
    ShowPart(_control_Rewards, false);
}

// --- Tabs

bool UICon_SeasonPass::SetPeriod(const PassSeason& season) {
    // Sets nothing, in spite of the name: it only tells whether the season is on at this moment.
    return season.IsOn(Game().GetTImestampNowRealTime());
}

void UICon_SeasonPass::SetMainTab() {
    dic_MatchMainTabPassIdx.Clear();
    int arrIndex = 0;
    for (const auto& tab : Obj_MainTabs) ShowPart(tab, false);
    for (const auto& [category, pass] : Passes().dic_SeasonPass) {
        // A pass that isn't on uses up no tab. With categories 1, 2 and 3, of which 2 is over, tab
        // 0 gets 1 and tab 1 gets 3. Passes beyond the last tab of the layout are left out.
        if (!IsOnNow(*pass) || !Obj_MainTabs.Has(arrIndex)) continue;
        ShowPart(Obj_MainTabs[arrIndex], true);
        Text_MainTabs[arrIndex]->SetText(NameOf(*pass));
        dic_MatchMainTabPassIdx.Add(arrIndex, category);
        ++arrIndex;
    }
}
void UICon_SeasonPass::ShowDots() {
    for (const auto& [tab, category] : dic_MatchMainTabPassIdx)
        ShowPart(Obj_MainTabBadge[tab], Waiting::Has(PassWindow, category));
}

void UICon_SeasonPass::ClickMainTab(int index) {
    PaintTabs(Text_MainTabs, Obj_MainTabSelected, index);
    // The index must be one that SetMainTab has filled. From here on, iPassIdx decides which
    // answers about rewards are accepted.
    iPassIdx = dic_MatchMainTabPassIdx[index];
    AskForPage();
}
void UICon_SeasonPass::AskForPage() {
    // ShowNews asks only while this note is set, so clearing it first keeps the window from
    // repeating the request until the note is set anew.
    Waiting::Set(PassWindow, iPassIdx, false);
    ShowDots();
    Game().networkMain->GetSeasonPassInfo(iPassIdx);
}

// --- The page of a pass

void UICon_SeasonPass::SetPassInfo(const stSeasonPassSendInfo& info) {
    const Levels* steps = TextDataHolder::GetTextData_SeasonPass_RewardInfo().dic_SeasonPassRewardInfo.Find(iPassIdx);
    // Without reward rows for this pass the page keeps what it showed before.
    if (!steps) return;
    iPassLevel = info._i32Level;
    // In this window, sold out means that the player owns the grade. These fields must be filled
    // before SetBasicPassInfo, which draws prices and rewards from them.
    for (int grade = 0; grade < PassGrades; ++grade) isPassSoldOut[grade] = info._bGradeActive[grade];
    taken = info._bReward;
    SetBasicPassInfo(*steps);
    ShowLevel(info, *steps);
}

void UICon_SeasonPass::ShowLevel(const stSeasonPassSendInfo& info, const Levels& steps) {
    Text_PassLevel->SetText(PassStageText(iPassLevel, "UICon_SeasonPass.SetPassInfo.218.63"));
    const auto show = [this](int exp, int need, float part) {
        Img_PassExp->SetFillAmount(part);
        Text_PassExp->SetText(ExpText(exp, need));
    };
    if (iPassLevel >= steps.Count()) { // at the highest level, the bar is full
        // Uses the need of the last entry for both numbers: with 31 entries, a level of 31 or more
        // shows entry 30, so a need of 1000 reads as 1000 of 1000.
        const int need = steps[std::max(steps.Count() - 1, 1)]->_i32NeedEXP;
        return show(need, need, 1);
    }
    const int exp = info._i32Exp, need = steps[iPassLevel]->_i32NeedEXP;
    // 150 of 600 fills a quarter of the bar. The casts matter, since whole numbers would give 0,
    // and a need of 0 leaves the bar empty instead of dividing by it.
    show(exp, need, need > 0 ? static_cast<float>(exp) / static_cast<float>(need) : 0);
}

void UICon_SeasonPass::ShowPeriods(const _TextData_SeasonPass& pass) {
    // The first period ends with the sale of the goods and the second with the season, though both
    // begin together. Without goods the end is passed as 0.
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().dic_SeasonPass.Get(pass._i32PassCategory);
    const PassSeason season = pass.Season();
    Text_SeasonPassPeriod->SetText(Words("UICon_SeasonPass.SetBasicPassInfo.137.38") +
                                   PeriodText(season.Start, goods ? goods->SaleTimes().EndsAt() : 0, true));
    Text_RewardPeriod->SetText(Words("UICon_SeasonPass.SetBasicPassInfo.138.34") +
                               PeriodText(season.Start, season.End, true));
}

void UICon_SeasonPass::SetBasicPassInfo(const Levels& steps) {
    const _TextData_SeasonPass& pass = *Passes().dic_SeasonPass[iPassIdx];
    Text_PassName->SetText(NameOf(pass));
    ShowPeriods(pass);
    // Must run before ShowSteps, which reads isPassExist to choose the height and the rewards to
    // draw.
    ShowGrades(pass);
    ShowSteps(steps);
}

// Shows the price of each grade, and the name of its goods beside its rewards.
void UICon_SeasonPass::ShowGrades(const _TextData_SeasonPass& pass) {
    const _TextData_CashShop* next = nullptr; // what the player buys next; null if he owns all grades
    bool canBuy = false;
    for (int grade = 0; grade < PassGrades; ++grade) {
        const _TextData_CashShop* goods = GoodsOf(pass, grade);
        // Depends on the pass and not on the shop: if the goods are gone from the shop, the price
        // is hidden but the grade's rewards stay.
        isPassExist[grade] = pass._iCashShopId[grade] != 0;
        ShowPart(List_PassItems[grade], goods != nullptr);
        ShowPart(List_PassRewardItems[grade], isPassExist[grade]);
        ShowPart(Text_RowNames[grade], isPassExist[grade]);
        WriteText(Text_RowNames[grade], goods ? goods->strCashShop_Name : "");
        if (!goods) continue;
        if (List_PassRewardItemsImg.Has(grade))
            List_PassRewardItemsImg[grade]->SetSprite(UIManager::instance->GetSprite(
                "SeasonPass_" + ToText(goods->iCashShop_Index), AtlasType::BundleIconAtlas));
        List_PassItems[grade]->SetPassCost(*goods, isPassSoldOut[grade]);
        if (isPassSoldOut[grade]) continue;
        // Keeps the first grade that is for sale and not owned: if grade 0 is owned and grade 1
        // isn't, next is grade 1.
        if (!next) next = goods;
        // True as soon as the player can pay for one of the missing grades, which needn't be next.
        canBuy |= ListItem_PassCostInfo::CanPay(*goods);
    }
    // The first item carries the buy button for all grades, so this waits until the loop has seen
    // each of them.
    List_PassItems[0]->SetButtonState(next, canBuy);
}

void UICon_SeasonPass::ShowSteps(const Levels& steps) {
    constexpr float HeightOfTwo = 481, HeightOfOne = 340; // the list is as wide as its steps need
    if (_contents) _contents->SetHeight(isPassExist[PassGrades - 1] ? HeightOfTwo : HeightOfOne);
    UIManager::CheckAndCreateTab(List_PassSteps, steps.Count() - 1);
    for (int i = 0; i < List_PassSteps.Count(); ++i) {
        // Element 0 shows row 1, as row 0 isn't a step. Elements past the last row, for instance
        // after a longer pass was shown, are hidden, and CanTake relies on that.
        const _TextData_SeasonPass_Reward* row = steps.Get(i + 1);
        ShowPart(List_PassSteps[i], row != nullptr);
        if (!row) continue;
        List_PassSteps[i]->SetStepRewards(isPassExist, *row);
        for (int grade = 0; grade < PassGrades; ++grade)
            if (isPassExist[grade]) ShowReward(i, grade);
    }
}
UICon_SeasonPass::RewardState UICon_SeasonPass::StateOf(int step, int grade) const {
    // The order decides: a taken reward counts as taken whatever else is true, and a grade that
    // isn't owned is reported before a level that isn't reached.
    if (HasBit(taken[grade], step)) return RewardState::Taken;
    if (!isPassSoldOut[grade]) return RewardState::NotOwned;
    // At level 3, steps 0 to 2 are open and step 3 isn't reached yet.
    return step < iPassLevel ? RewardState::Open : RewardState::NotReached;
}
bool UICon_SeasonPass::CanTake(int step, int grade) const {
    // A hidden element belongs to no step of this pass, so its bits mustn't count.
    return IsShown(List_PassSteps[step]) && isPassExist[grade] && StateOf(step, grade) == RewardState::Open;
}
bool UICon_SeasonPass::CanTakeAny() const {
    for (int step = 0; step < List_PassSteps.Count(); ++step)
        for (int grade = 0; grade < PassGrades; ++grade)
            if (CanTake(step, grade)) return true;
    return false;
}

void UICon_SeasonPass::ShowReward(int step, int grade) {
    SeasonPassStepReward& reward = List_PassSteps[step]->RewardOf(grade);
    const RewardState state = StateOf(step, grade);
    // StateOf gives one state only, so isReached is also true for a grade that isn't owned,
    // however low the level. The texts below therefore ask for ownership first.
    const bool isOwned = state != RewardState::NotOwned, isReached = state != RewardState::NotReached;
    reward.SetStepState(state == RewardState::Taken, !isOwned || !isReached);
    // The button of an open reward isn't dead before the reward is taken.
    const char* why = !isOwned     ? "UI.SEASONPASS.NOT_OWNED"
                      : !isReached ? "UI.SEASONPASS.NOT_REACHED"
                                   : "UI.Event.NpcContributionEventCon.GetRewardState";
    SetWhyDead(reward.Img_Btn, Words(why));
}

// --- Taking rewards

void UICon_SeasonPass::SetStepRewardInfo(int passIndex, int step, int rewardGrade) {
    // The player may have changed tabs before the answer came. Marking it here would put the
    // reward on the wrong pass, so it is logged and dropped.
    if (passIndex != iPassIdx) {
        Log::Error("보상 요청한 패스와 다른 패스가 답장으로 옴. 요청한 패스 인덱스: {0}, 답장으로 받은 패스 인덱스 {1}",
                   iPassIdx, passIndex);
        return;
    }
    // The server counts steps from 1 and the list from 0.
    Take(step - 1, rewardGrade);
    ShowNews();
}
void UICon_SeasonPass::Take(int step, int grade) {
    ShowTaken(List_PassSteps[step]->RewardOf(grade));
    // Keeps the bits in step with the picture; without it CanTakeAny would still find this reward
    // open.
    taken[grade] |= BitOf(step);
}
void UICon_SeasonPass::ShowTaken(SeasonPassStepReward& reward) {
    reward.Take();
}
void UICon_SeasonPass::ShowNews() {
    // When nothing on the page can be taken any more but the note is still set, asking again
    // clears the note with its dot and fetches the present state.
    if (Waiting::Has(PassWindow, iPassIdx) && !CanTakeAny()) AskForPage();
}
void UICon_SeasonPass::CheckStepState(const SP_SEASONPASS_ALL_REWARD& rewards) {
    if (rewards._i32SeasonPassIndex != iPassIdx) return;
    // Takes only what is new: if steps 1 and 2 were taken and the answer holds 1 to 3, only step 3
    // changes, so a reward isn't marked twice.
    for (int step = 0; step < List_PassSteps.Count(); ++step)
        for (int grade = 0; grade < PassGrades; ++grade)
            if (HasBit(rewards._bReward[grade], step) && !HasBit(taken[grade], step)) Take(step, grade);
    ShowNews();
}

void UICon_SeasonPass::ClickPassRewardList(int passGradeIdx) {
    const _TextData_CashShop* goods = GoodsOf(*Passes().dic_SeasonPass[iPassIdx], passGradeIdx);
    List<PassReward> rewards;
    // Each row holds the rewards of all grades for one level; passGradeIdx picks the same place
    // from its three arrays. The pass name is left blank below if the shop no longer has the
    // goods.
    for (const auto& [level, row] : TextDataHolder::GetTextData_SeasonPass_RewardInfo().GetPassCategoryDic(iPassIdx))
        rewards.Add(
            {level, row->_i32Rewards[passGradeIdx], row->_bBoundType[passGradeIdx], row->_i32RewardsCnt[passGradeIdx]});
    _control_Rewards->Text_PassName->SetText(goods ? goods->strCashShop_Name : "");
    _control_Rewards->SetEachGradeRewards(rewards);
}
void UICon_SeasonPass::ClickMissionList() {
    // The list of missions opens only once the answer is there; if the request ends in another
    // way, it stays closed.
    Requests::Ask(
        *this, [this] { Game().networkMain->GetSeasonPassQuestInfo(iPassIdx); },
        [this](RequestEnd how) {
            if (how == RequestEnd::Answered) _control_Missions->Open();
        });
}
void UICon_SeasonPass::ClickAllRewardReceive() {
    // Changes nothing on the page itself: the steps are marked when CheckStepState gets the
    // answer, and only if the same pass is still chosen.
    Game().networkMain->GetSeasonPassReceiveAllReward(iPassIdx);
}
