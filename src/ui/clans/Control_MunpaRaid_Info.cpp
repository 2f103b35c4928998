/*
 * Shows one difficulty of a clan raid, or the raid's dungeon, in the same labels and with the same
 * button. Choosing a tab marks it and sends a request; the texts change when SetLVData or
 * ClickDungeonResult is called with what is known by then. The field data holds the raid row and
 * stays set while the dungeon is shown, whereas munpaDungeonData is null for a raid and thereby
 * decides which of the two is open. State() hides that difference from the button: it reads the
 * dungeon's state from iState and the raid's from the stored clan states. Open has to succeed
 * first, because most other methods use data without a check.
 */
#include "ui/clans/Control_MunpaRaid_Info.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/dungeons/DungeonDetail.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(ListItem_MunpaRaid_Ranking, ListItem, FIELDS(OwnGround, Text_Rank, Text_MunpaName, Text_EarnScore), ACTIONS())
COMPONENT(Control_RaidRanking, Component, FIELDS(MyRanking, List_Ranking), ACTIONS(Close))
COMPONENT(Control_MunpaRaid_Info, UICon,
          FIELDS(List_LevelTab, Tab_MunpaDungeon, Text_BossName, Text_BossNameWithLV, Text_MunpaNeedLevelTitle,
                 Text_MunpaNeedLevel, Text_Goal, Text_Rewards, List_Rewards, Text_NeedContribution, Text_TimeLimitTitle,
                 Text_TimeLimit, Text_SummonCntTitle, Text_SummonCnt, Text_CurPoint, Obj_SummonCost, Text_Diamond,
                 Text_Money, Img_Btn, Text_Btn, GoalObj, ScoreObj, ContributionObj, RewardObj, RewardBtn, RankingCon,
                 Text_RankingBtnText),
          ACTIONS(ClickEnterOrSummon, ClickRewardList, ClickmunpaRanking, ClickRankingSwap))

namespace {
using namespace ClanRaidState;

// The level becomes the last part of the key, so level 2 reads the text UI.MUMPARAID.DIFFICULTY.2.
// A new difficulty in the table needs a text of its own.
std::string Difficulty(int level) {
    return Words("UI.MUMPARAID.DIFFICULTY." + ToText(level));
}
// Null if the table has no such raid. The keys of the result are the difficulties.
const Dictionary<int, _TextData_MunpaRaid*>* LevelsOf(int raid) {
    return TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.Find(raid);
}
const _TextData_MunpaDungeon* FindDungeon(int index) {
    return TextDataHolder::GetTextData_MunpaDungeonInfo().m_dicTextData_MunpaDungeon.Get(index);
}
// Whether the player's rank in the clan is high enough to summon the boss. lowestRank: a MunpaMemberClass
bool MayCall(int lowestRank) {
    // Compares the heights of the ranks, not the numbers of the enum, so the order of ranks is
    // decided by RankHeight alone. A rank equal to the lowest one is enough.
    return RankHeight(MunpaMemberClass{Game().munpa_Class()}) >= RankHeight(MunpaMemberClass{lowestRank});
}
// Puts the ranks that are allowed into the text for the key. For a lowest rank of 3 that isn't
// Member, <RANKS> becomes the text UI.MUNPARAID.RANKS.3; for Member it is just removed.
std::string OnlyRanks(const char* key, int lowestRank) {
    const bool isForAll = MunpaMemberClass{lowestRank} == MunpaMemberClass::Member; // then no ranks need to be named
    return ReplaceAll(Words(key), "<RANKS>", isForAll ? "" : Words(fmt::format("UI.MUNPARAID.RANKS.{}", lowestRank)));
}
std::string WhyNotCalled(const _TextData_MunpaRaid& raid) {
    // The reasons are tried in a fixed order, and the first that holds is named: the clan's grade,
    // then the player's rank, then the count. A clan of level 3 facing an iSpawnRank of 5 reads
    // about grade 5, even if the player's rank is too low as well.
    if (Game().munpa_Level < raid.iSpawnRank)
        return ReplaceAll(Words("UI.MUNPARAID.WHY.GRADE"), "<GRADE>", ClanGradeInText(raid.iSpawnRank));
    return MayCall(raid.iSpawnType) ? Words("UI.MUNPARAID.WHY.COUNT")
                                    : OnlyRanks("UI.MUNPARAID.WHY.CALL", raid.iSpawnType);
}
// isOpen: otherwise somebody has to open it first
std::string WhyNotEntered(const _TextData_MunpaDungeon& dungeon, bool isOpen) {
    return isOpen ? ReplaceAll(Words("UI.MUNPARAID.WHY.CONTRIBUTION"), "<COUNT>", ScoreText(dungeon.iMinContribution))
                  : OnlyRanks("UI.MUNPARAID.WHY.OPEN", dungeon.iSpawnType);
}
} // namespace

// What the same labels say of a difficulty of the raid and of the dungeon.
struct Control_MunpaRaid_Info::Description {
    std::string Name, FullName;
    std::string NeededTitle, Needed; // what the clan, or the player, needs for it
    std::string CountTitle, Count;   // how often it can still be done
    std::string TimeTitle, Time;     // how long it lasts
    std::string Rewards;             // the title over them
};
void Control_MunpaRaid_Info::Describe(const Description& what) {
    Text_BossName->SetText(what.Name);
    Text_BossNameWithLV->SetText(what.FullName);
    Text_MunpaNeedLevelTitle->SetText(what.NeededTitle);
    Text_MunpaNeedLevel->SetText(what.Needed);
    Text_SummonCntTitle->SetText(what.CountTitle);
    // The caller gives Count without its ending; the same ending is added here for raid and
    // dungeon.
    Text_SummonCnt->SetText(what.Count + Words("Control_MunpaRaid_Info.SetData.148.60"));
    Text_TimeLimitTitle->SetText(what.TimeTitle);
    Text_TimeLimit->SetText(what.Time);
    Text_Rewards->SetText(what.Rewards);
}

void Control_MunpaRaid_Info::Open(int iRaidID) {
    const auto* levels = LevelsOf(iRaidID);
    // An unknown raid, or one without difficulties, leaves the window as it is. The check also
    // covers the steps below, which take the first entry and use the result of LevelsOf unchecked.
    if (!levels || levels->Empty()) return;
    UICon::Open();
    // Must come before SetFloor, which takes the raid's index from data. The first value goes with
    // the first tab, since SetTab names the tabs in the order of the same dictionary's keys.
    data = levels->Values()[0];
    SetTab(iRaidID);
    SetFloor(List_LevelTab[0]);
    // Draws the window with the state stored so far, so that it isn't blank while the request from
    // SetFloor is under way.
    SetData(*data);
}
void Control_MunpaRaid_Info::Disabled() {
    // The ranking is a part with its own visibility and Open doesn't hide it, so it would still
    // stand there when the window opens the next time.
    RankingCon->Close();
}

// --- Tabs

void Control_MunpaRaid_Info::SetTab(int index) {
    // The raid has to exist, which Open has checked before.
    const List<int> difficulties = LevelsOf(index)->Keys();
    ShowRows(List_LevelTab, difficulties.Count(), [&](int i, DungeonSubTab& tab) {
        tab.iFloor = difficulties[i];
        tab.Text_SubTab->SetText(Difficulty(difficulties[i]));
        // Captures just this, because the list of difficulties ends with this method. The tab
        // itself carries its difficulty in iFloor.
        tab.OnClick = [this](const Ref<DungeonSubTab>& clicked) { SetFloor(clicked); };
    });
    Tab_MunpaDungeon->OnClick = [this](auto&&) { ClickMunpaDungeon(); };
}
void Control_MunpaRaid_Info::Choose(const Ref<DungeonSubTab>& tab) {
    // The dungeon's tab isn't in this list, so choosing it turns off all the tabs of difficulties,
    // and choosing one of those turns off the dungeon's.
    for (const Ref<DungeonSubTab>& each : List_LevelTab) each->SetActive(each == tab);
    Tab_MunpaDungeon->SetActive(Tab_MunpaDungeon == tab);
}
void Control_MunpaRaid_Info::SetFloor(const Ref<DungeonSubTab>& tab) {
    Choose(tab);
    // data isn't changed yet: its iIndex names the raid, while the difficulty comes from the tab.
    // Until SetLVData is called, the labels and the button still belong to what was open before.
    Game().networkMain->BangPa_BossInfo_Request(data->iIndex, tab->iFloor);
}

void Control_MunpaRaid_Info::AskAgain() {
    // Repeats the request for what is drawn now. For a raid the difficulty comes from data and not
    // from the marked tab, which may already be ahead of it.
    if (munpaDungeonData)
        ClickMunpaDungeon();
    else
        Game().networkMain->BangPa_BossInfo_Request(data->iIndex, data->iLevel);
}

// --- A difficulty of the raid

void Control_MunpaRaid_Info::SetLVData(int index, int diff) {
    const auto* levels = LevelsOf(index);
    // If the raid or the difficulty has no row, the window keeps what it shows.
    if (const _TextData_MunpaRaid* raid = levels ? levels->Get(diff) : nullptr) SetData(*raid);
}

StateOfRaid Control_MunpaRaid_Info::Told() const {
    // Looked up anew on each call and not kept, so a change in the stored states counts from the
    // next call on. The key comes from data, which must therefore be set first.
    return OwnState<ClanRaidStates>().Of(data->iIndex, data->iLevel);
}
void Control_MunpaRaid_Info::SetData(const _TextData_MunpaRaid& raid) {
    // Both fields come before everything else, because Told() and State() below read them. With
    // munpaDungeonData still set, the button would follow the dungeon's state.
    data = &raid;
    munpaDungeonData = nullptr;
    // DurationText is given seconds, as the dungeon's _ui32DungeonTimeSec shows, so iSpawnTime is
    // multiplied: 30 becomes 1800.
    Describe({.Name = raid.strDungeon_BossName,
              .FullName = raid.strDungeon_BossName + " " + Difficulty(raid.iLevel),
              .NeededTitle = Words("Control_MunpaRaid_Info.SetData.144.41"),
              .Needed = ClanGradeText(raid.iSpawnRank),
              .CountTitle = Words("UI.MUNPA.RAID.SUMMON_TITLE"),
              .Count = TimesLeftText(Told().iRemainCnt),
              .TimeTitle = Words("UI.MUNPA.RAID.TIME_RESTRICTION"),
              .Time = DurationText(raid.iSpawnTime * 60),
              .Rewards = Words("Control_MunpaRaid_Info.SetData.145.29")});
    Text_Goal->SetText(raid.strExplain);
    Text_NeedContribution->SetText(Words("Control_MunpaRaid_Info.SetData.142.38") + ScoreText(raid.iNeedContribution) +
                                   Words("Control_MunpaRaid_Info.SetData.142.95"));
    Text_CurPoint->SetText(ScoreText(Told().iCurrentPoint, "Control_MunpaRaid_Info.SetData.149.56"));
    // ShowClanPrice also writes the label, so both calls have to run. That is why the diamonds are
    // settled first and the second call stands on the left of &&; the other way round, a lack of
    // diamonds would leave Text_Money unwritten.
    const bool hasDiamonds = ShowClanPrice(Text_Diamond, raid.Diamonds(), enum_CostType::Gold);
    const bool canPay = ShowClanPrice(Text_Money, raid.Coins(), enum_CostType::Coin) && hasDiamonds;
    ShowButton({"Control_MunpaRaid_Info.SetData.171.33", "Control_MunpaRaid_Info.SetData.174.33",
                "Control_MunpaRaid_Info.SetData.179.33"},
               State() == CanEnter || (State() == CanBegin && canPay), WhyNotCalled(raid));
    ShowRewards(raid);
    SetObjActive();
}
void Control_MunpaRaid_Info::FollowClanMoney() {
    // Skipped while the dungeon is open, because SetData would clear munpaDungeonData and switch
    // the window back to the raid.
    if (data && !munpaDungeonData) SetData(*data);
}
// Initialising this constant is what registers the window for changes of the clan's coins; its
// value isn't read here.
static const bool raidFollowsClanMoney =
    WindowKinds::RefreshesWith<Control_MunpaRaid_Info>(Refresh::ClanCoins, enum_UICon::UICon_Confirm_MunpaRaid,
                                                       [](Control_MunpaRaid_Info& raid) { raid.FollowClanMoney(); });
void Control_MunpaRaid_Info::ShowRewards(const _TextData_MunpaRaid& raid) {
    RewardThings things;
    // The item, its amount and its binding stand at the same index of three lists. If the third
    // entry isn't a known item, two rewards are shown, even if a fourth would be known.
    for (int i = 0; i < raid.iRewardItem.Count(); ++i) {
        if (!TextDataHolder::GetTextData_ItemInfo().Find(raid.iRewardItem[i])) break; // this ends the list of rewards
        things.Add(raid.iRewardItem[i], raid.iRewardItemValue[i], raid.bRewardItemBoundType[i]);
    }
    ShowRewardItems(List_Rewards, things);
}

// --- What the raid and the dungeon have in common

int Control_MunpaRaid_Info::State() const {
    // For the dungeon it is the state from the last answer, which stays until the next one; for a
    // raid it is read from the stored states each time.
    return munpaDungeonData ? iState : Told().iCurrentState;
}
void Control_MunpaRaid_Info::ShowButton(const ButtonWords& says, bool isLit, const std::string& whyNot) {
    // Neither covers every state other than CanBegin and CanEnter. State() has to be up to date
    // already, so callers set data, munpaDungeonData and iState first.
    Text_Btn->SetText(Words(State() == CanBegin ? says.Begin : State() == CanEnter ? says.Enter : says.Neither));
    SetLit(Img_Btn, isLit);
    // Of a raid that he can't pay, or of which nothing is told, the server's answer to a press says why not.
    Img_Btn->TakesTouches = State() != Nothing;
    if (State() == Nothing) SetWhyDead(Img_Btn, whyNot);
}
void Control_MunpaRaid_Info::SetObjActive() {
    const bool isDungeon = munpaDungeonData != nullptr;
    const bool SummonCostPermission = MayCall(data->iSpawnType);
    for (const Ref<SceneObject>& part : {GoalObj, ContributionObj, ScoreObj, RewardObj}) ShowPart(part, !isDungeon);
    // The price is hidden from players whose rank may not summon the boss. The rank is taken from
    // the raid's row even for the dungeon, where it then has no effect.
    ShowPart(Obj_SummonCost, !isDungeon && SummonCostPermission);
    ShowPart(RewardBtn, isDungeon);
    ShowPart(Text_Rewards, !isDungeon); // for the dungeon, the button RewardBtn says it
}

// --- The dungeon

void Control_MunpaRaid_Info::ClickMunpaDungeon() {
    // The row is needed just to know that this raid leads to a dungeon. The request names the
    // raid, and the tab isn't marked until the answer arrives.
    if (FindDungeon(data->iDungeonIdx)) return Game().networkMain->GetMunpaDungeon(data->iIndex);
    ToastWords("Control_MunpaRaid_Info.ClickMunpaDungeon.210.60");
}
void Control_MunpaRaid_Info::ClickDungeonResult(const SP_MUNPA_RAID_DUNGEON_INFO& info) {
    const _TextData_MunpaDungeon* dungeon = FindDungeon(info._i3RaidIndex);
    // Returns before anything is changed, so the window goes on showing what was open.
    if (!dungeon) return ToastWords("Control_MunpaRaid_Info.ClickDungeonResult.222.60");
    munpaDungeonData = dungeon;
    // Together with munpaDungeonData this is what State() returns from here on, so both must be
    // set before ShowButton.
    iState = info._i32ButtonType;
    Choose(Tab_MunpaDungeon);
    Describe({.Name = Tab_MunpaDungeon->Text_SubTab->GetText(),
              .FullName = dungeon->strDungeonName,
              .NeededTitle = Words("Control_MunpaRaid_Info.ClickDungeonResult.235.41"),
              .Needed = ScoreText(dungeon->iMinContribution),
              .CountTitle = Words("UI.MUNPA.RAID.ENTER_TITLE"),
              .Count = TimesLeftText(info._i32OpenCount),
              .TimeTitle = Words("UI.MUNPA.RAID.TIME_RESTRICTION_DUNGEON"),
              .Time = DurationText(uint32_t{info._ui32DungeonTimeSec}),
              .Rewards = Words("Control_MunpaRaid_Info.ClickDungeonResult.239.29")});
    // With a count of 0 the dungeon has been opened and a dead button names the contribution
    // needed; with 1 it is still closed, and the button names the ranks that may open it.
    const bool isOpen = info._i32OpenCount == 0; // a clan opens it once, for the whole day
    ShowButton({"Control_MunpaRaid_Info.ClickDungeonResult.248.33", "Control_MunpaRaid_Info.ClickDungeonResult.251.33",
                "Control_MunpaRaid_Info.ClickDungeonResult.256.33"},
               State() == CanBegin || State() == CanEnter, WhyNotEntered(*dungeon, isOpen));
    SetObjActive();
}
void Control_MunpaRaid_Info::ClickRewardList() {
    // Needs an open dungeon, since munpaDungeonData is null for a raid. SetObjActive shows
    // RewardBtn for the dungeon alone.
    UIManager::instance->Confirm_DropItem(munpaDungeonData->iRewardIdx);
}

// --- Summoning the boss, opening the dungeon, and entering them

void Control_MunpaRaid_Info::ClickEnterOrSummon() {
    NetworkMain& server = *Game().networkMain;
    // The dungeon's requests go out at once. Summoning a boss is asked about first, because it
    // costs the clan diamonds and coins, and the question states both prices.
    if (munpaDungeonData) {
        if (State() == CanBegin) server.MunpaDungeonOpen(munpaDungeonData->iIndex);
        if (State() == CanEnter) server.MunpaDungeonEnter(munpaDungeonData->iIndex);
    } else if (State() == CanBegin) {
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::TwoBtn, {this, OnYes([this] { MunpaRaidEntryConfirm(); })},
            {.Content = data->strDungeon_BossName + Words("Control_MunpaRaid_Info.ClickEnterOrSummon.342.124"),
             .Notes = GameMain::GetTranslationFile("UI.MUNPARAID.COST", {"<DIAMOND>", "<COIN>"},
                                                   {PriceLook::CostText(data->Diamonds(), enum_CostType::Gold),
                                                    PriceLook::CostText(data->Coins(), enum_CostType::Coin)})});
    } else if (State() != Nothing) {
        MunpaRaidEntryConfirm();
    }
}
void Control_MunpaRaid_Info::MunpaRaidEntryConfirm() {
    // The state is read when the request is sent, not when the question opened. If it has changed
    // while the question stood there, the newer state goes out.
    Game().networkMain->MunpaRaidEntry(data->iIndex, data->iLevel, Told().iCurrentState); // a RaidProcess_Type, too
}
