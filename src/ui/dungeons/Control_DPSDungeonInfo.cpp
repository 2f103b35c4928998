/*
 * Shows the damage contest as pages: information, two lists of rewards and the ranking. The chosen
 * tab's place decides the page, and the two reward pages share one list whose contents depend on
 * iRewardType. Scores and received rewards are read from the game's state each time a page is
 * drawn, so Renew has to run for new values to appear. The list asks for its rows through
 * SetListItem, which relies on list_RewardID having been filled first.
 */
#include "ui/dungeons/Control_DPSDungeonInfo.h"

#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_DPSDungeonInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(Control_DPSDungeonInfo, DungeonDetail,
          FIELDS(Obj_InfoCon, Obj_RewardCon, Text_MaxScore, Text_AccumulationScore, Text_GoalScore, Text_RemainCount,
                 Text_AccumulationScore_RewardCon, Img_ReceiveReward, infinitScroll),
          ACTIONS(Click_ReceiveReward))
// This window has no lines for times and levels, as only the score counts here.
OPTIONAL(Control_DPSDungeonInfo, Text_BaseTimeT, Text_BaseTime, Text_ChargeTimeT, Text_ChargeTime,
         Text_NeedMyongHoTitle, Text_NowMyongHoTitle, _Obj_DropList)
COMPONENT(ListItem_DPSReward, ListItem, FIELDS(Text_GoalScore, itemIcon_News, Img_Complete, _eff_Complete), ACTIONS())

// The tabs of this window are pages, as the dungeon has one floor and one difficulty.
enum Page { Info, OwnRewards, ServerRewards, Ranking };
static constexpr int OnlyFloor = 1, OnlyDifficulty = 0;

void Control_DPSDungeonInfo::Open(int id, int iType) {
    // Checked before iDungeonType is changed, so the field never takes a type without a matching
    // floor from here.
    if (!FloorOf(iType, id, OnlyFloor)) return Close();
    iDungeonType = iType;
    const auto* dungeon = FloorWith(iType, id, OnlyDifficulty);
    OpenWith(id, dungeon ? dungeon->strDungeon_MapName : "");
    // The callback is empty on purpose: the tabs need no floor number, as ClickFloor goes by their
    // place.
    ShowTabs(DungeonSubTab.Count(), [](int, ::DungeonSubTab&) {}); // the layout names the pages
    ChooseFirstTab();
}

// --- Pages

void Control_DPSDungeonInfo::ClickFloor(const Ref<::DungeonSubTab>& tab) {
    const auto* row = FloorOf(iDungeonType, OpenDID, OnlyFloor);
    if (!row) return Close();
    DropListID = row->iDungeon_DropListID;
    MarkTab(tab);
    // The place in DungeonSubTab is read as a Page, so the tabs in the layout must stand in the
    // order of that enum.
    switch (DungeonSubTab.IndexOf(tab)) {
    case Info: return ShowInfo(*row);
    case OwnRewards: return ShowRewards(DamageReward::Own);
    case ServerRewards: return ShowRewards(DamageReward::Server);
    // The ranking opens as a window of its own, so the containers behind it keep showing the page
    // chosen before.
    case Ranking: return ClickRewardList();
    default: return;
    }
}
void Control_DPSDungeonInfo::Renew() {
    const auto* row = FloorOf(iDungeonType, OpenDID, OnlyFloor);
    // Goes by the visible container and not by the marked tab, so after a look at the ranking the
    // page behind it is renewed.
    if (IsShown(Obj_RewardCon))
        ShowRewards(iRewardType);
    else if (row)
        ShowInfo(*row);
}
// Sets each part that ShowRewards switches the other way, so the pages can follow each other in
// either order.
void Control_DPSDungeonInfo::ShowInfo(const _TextData_SpecialDungeonInfo& row) {
    const GameMain& game = Game();
    ShowPart(Obj_InfoCon, true);
    ShowPart(Obj_RewardCon, false);
    ShowPart(Button_Go, true);
    ShowPart(Img_ReceiveReward, false);
    Text_DungeonTitle_Floor->SetText(row.strDungeon_MapName);
    Text_NeedMyongHo->SetText(LevelOfPlaceText(row.iDungeon_LimitLevel));
    ShowDrops(row.iDungeon_MainDropListID, row.iDungeon_DropListID, ItemIcon_New);
    Text_MaxScore->SetText(ScoreText(game.DPSDungeonHighScore));
    Text_AccumulationScore->SetText(ScoreText(game.DPSDungeonMyTotalScore));
    Text_GoalScore->SetText(PercentText(game.DPSDungeonServerScorePercent));
    // The entries left decide the look of the line as well as its number: at 0 it is shown as used
    // up.
    const auto [left, ofAll] = EntriesInto(DungeonUITab::DPS, OpenDID);
    ShowEntriesLeft(Text_RemainCount,
                    TimesLeftText(left, ofAll, "{0}" + Words("Control_DPSDungeonInfo.Click_SubTab.157.100")), left > 0);
    ShowConditions({.Level = row.iDungeon_LimitLevel, .CostType = row.iDungeon_CostType, .Cost = CostNow(row)});
}
void Control_DPSDungeonInfo::ShowRewards(DamageReward kind) {
    // Must be set first, as Score and SetRewardList below read it, and so does the button that
    // claims everything.
    iRewardType = kind;
    ShowPart(Obj_InfoCon, false);
    ShowPart(Obj_RewardCon, true);
    ShowPart(Button_Go, false);
    ShowPart(Img_ReceiveReward, true);
    Text_AccumulationScore_RewardCon->SetText(ScoreText(Score()));
    SetRewardList();
}

void Control_DPSDungeonInfo::ClickRewardList() {
    UIManager::instance->Confirm_DPSDungeonRankList();
}
void Control_DPSDungeonInfo::Click_ReceiveReward() {
    // With DamageClaim::All no single reward is meant, so the key is 0. A single row sends its own
    // key with DamageClaim::One.
    Game().networkMain->SendDPSDungeonReward(ToInt(iRewardType), 0, DamageClaim::All);
}
void Control_DPSDungeonInfo::Enter() {
    Game().networkMain->DungeonStart(OpenDID, OnlyFloor);
}

// --- Rewards

void Control_DPSDungeonInfo::SetRewardList() {
    list_RewardID.Clear();
    const int server = Game()._iBoostingServer;
    // Keeps the rewards of this page's kind that belong to the kind of server the player is on.
    // The order in which they are added matters, since a reward's place here also selects its bit
    // in IsReceived.
    for (const auto& [id, row] : TextDataHolder::GetTextData_DPSDungeonRewardInfo().m_dicTextData_DPSDungeonReward)
        if (row->iType == ToInt(iRewardType) && row->iBoosting_Server == server) list_RewardID.Add(row->iIndex);
    // The list is refreshed after list_RewardID is complete, because the rows look up their keys
    // in it.
    infinitScroll->RefreshListItem(list_RewardID.Count(), true);
    bool isAnyReady = false;
    for (int i = 0; i < list_RewardID.Count(); ++i) {
        const auto* reward =
            TextDataHolder::GetTextData_DPSDungeonRewardInfo().m_dicTextData_DPSDungeonReward.Get(list_RewardID[i]);
        // One reward that is reached and not yet received is enough. With a score of 500 and
        // rewards at 100, 300 and 1000, of which the first is received, the one at 300 lights the
        // button.
        isAnyReady |= reward && !IsReceived(i) && Score() >= reward->iScore;
    }
    SetLit(Img_ReceiveReward, isAnyReady);
}
namespace {
// Pairs a score with the rewards received for it, so that both are taken from the same side, the
// player's or the server's.
struct DamageStanding {
    int64_t Score = 0;
    int Received = 0; // a bit for each reward
};
DamageStanding StandingFor(DamageReward kind) {
    const GameMain& game = Game();
    switch (kind) {
    case DamageReward::Own: return {game.DPSDungeonMyTotalScore, game.DPSDungeonPersonalReward};
    case DamageReward::Server: return {game.DPSDungeonServerTotalScore, game.DPSDungeonServerReward};
    // An unknown kind has no score and nothing received, so no reward with a positive score can be
    // claimed for it.
    default: return {};
    }
}
} // namespace
bool Control_DPSDungeonInfo::IsReceived(int place) const {
    // The bit belongs to the place in list_RewardID, not to the key in the table. Sorting or
    // filtering the list differently would mark the wrong rewards.
    return (StandingFor(iRewardType).Received & SP_Dungeon_Info::BitOfReward(place)) != 0;
}
int64_t Control_DPSDungeonInfo::Score() const {
    return StandingFor(iRewardType).Score;
}
void Control_DPSDungeonInfo::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_DPSReward>();
    // The list may ask for a place that no longer exists after list_RewardID was filled anew.
    if (!row || !list_RewardID.Has(listArr)) return;
    row->ListArr = listArr;
    row->DataKey = list_RewardID[listArr];
    row->iType = ToInt(iRewardType);
    const auto* reward =
        TextDataHolder::GetTextData_DPSDungeonRewardInfo().m_dicTextData_DPSDungeonReward.Get(row->DataKey);
    if (reward) row->Set_RewardData(reward->iScore, reward->rewardDicList);
    // Comes after Set_RewardData because it compares with the row's Score and looks at which icons
    // are shown.
    row->SetRewardComplete(IsReceived(listArr), Score());
}

void ListItem_DPSReward::Set_RewardData(int iScore, const List<std::pair<int, int>>& items) {
    Score = iScore;
    Text_GoalScore->SetText(ScoreText(iScore, "ListItem_DPSReward.Set_RewardData.16.55"));
    ShowRewardItems(itemIcon_News, RewardThings::OfPairs(items));
}
void ListItem_DPSReward::SetRewardComplete(bool isComplete, int64_t totalScore) {
    // Each mark belongs to the icon at the same place, so there must be at least as many icons as
    // marks. Unused icons get none.
    for (int i = 0; i < Img_Complete.Count(); ++i) ShowPart(Img_Complete[i], isComplete && IsShown(itemIcon_News[i]));
    // A row without a positive score never glows. With Score at 300 and a total of 500, the effect
    // shows until the reward is received.
    ShowPart(_eff_Complete, Score >= 1 && !isComplete && totalScore >= Score);
}
void ListItem_DPSReward::ClickListItem() {
    Game().networkMain->SendDPSDungeonReward(iType, DataKey, DamageClaim::One);
}
