// The monster book: answers from the server, and the red dots.
#include "ui/books/UICon_Book_NPC.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/MonsterKills.h"
#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "ui/books/MonsterCollectInfoCon.h"
#include "ui/books/MonsterGroupInfoCon.h"
#include "ui/books/MonsterRewards.h"
#include "ui/books/NpcBookCon.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/rewards/GainedStats.h"

// --- Answers

void UICon_Book_NPC::CollectResult(const SP_MONSTER_DOGAM_INPUT& answer) {
    Game().SoundEffect_Deley("Sound_Twelve_Equip", 0.2f);
    ShowAgain(answer.i32DogamIndex);
    ShowPart(_CollectEff, true);
}
// Reads the line of the list before ClickSubTab and puts it back afterwards, so the player keeps
// the place whatever the click does to the scroll position.
void UICon_Book_NPC::ListAgain() {
    const int line = InfinitScroll->SaveLine();
    ClickSubTab(currentSubTab);
    InfinitScroll->SetLine(line);
}
void UICon_Book_NPC::ShowAgain(int monster) {
    ListAgain();
    const auto& book = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo;
    // The player may have moved to another tab before the answer came. CurrentTabMonsters is read
    // after ListAgain, so it tells what is listed now; if the monster is not in it, the panel is
    // left alone.
    if (ShowsSeason() || !CurrentTabMonsters.Contains(book[monster])) return;
    ShowMonster(monster);
    InfinitScroll->RefreshListItem(true); // puts the frame around its row, which may be another one now
}

// What the dialog with a reward says: keys of texts.
struct RewardTexts {
    const char *Title, *Sentence;
};
static RewardTexts TextsOf(int rewardOf, bool isCoins) {
    if (rewardOf == RewardOf::OneMonster)
        return isCoins ? RewardTexts{"UICon_Book_NPC.ReceiveResult.592.62", "UICon_Book_NPC.ReceiveResult.592.74"}
                       : RewardTexts{"UICon_Book_NPC.ReceiveResult.596.62", "UICon_Book_NPC.ReceiveResult.596.74"};
    return isCoins ? RewardTexts{"UICon_Book_NPC.ReceiveResult.620.62", "UICon_Book_NPC.ReceiveResult.620.74"}
                   : RewardTexts{"UICon_Book_NPC.ReceiveResult.624.62", "UICon_Book_NPC.ReceiveResult.624.74"};
}
static void TellReward(int rewardOf, int kind, int item, int count, const std::string& whose) {
    // For a stat, item is the stat and count its amount. It has a dialog of its own, so the texts
    // below are not needed.
    if (kind == TableReward::Stat)
        return UIManager::instance->Confirm_Win_StatReward({enum_StatRewardType::ItemDogam, {{item, count}}});
    const std::optional<enum_CostType> money = MoneyOf(kind);
    // MoneyOf gives nothing for a kind that is not money. An empty optional is unequal to Coin, so
    // things and money other than coins share the second pair of texts.
    const RewardTexts texts = TextsOf(rewardOf, money == enum_CostType::Coin);
    const std::string done = GameMain::GetAutoTranslate(texts.Sentence);
    RewardDelayData reward{._strMainTitle = GameMain::GetAutoTranslate(texts.Title),
                           ._strSubTitle = whose.empty() ? done : whose + " " + done};
    if (money)
        reward._Dic_Cost.Add(*money, static_cast<uint32_t>(count));
    else
        reward.Things.Add(item, count);
    UIManager::instance->ConfirmWin_Reward(std::move(reward));
}

// The type decides what i32DogamIndex means: the index of a monster, or that of a group for any
// other type.
void UICon_Book_NPC::ReceiveResult(const SP_MONSTER_DOGAM_REWARD& answer) {
    if (answer.i32Type == RewardOf::OneMonster)
        ShowRewardOfMonster(answer.i32DogamIndex);
    else
        ShowRewardOfGroup(answer.i32DogamIndex);
}
void UICon_Book_NPC::ShowRewardOfMonster(int index) {
    ListAgain();
    const _TextData_MonsterDogamInfo& monster =
        *TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo[index];
    // A line break in the name becomes a space, so the subtitle reads on in one line.
    TellReward(RewardOf::OneMonster, monster.iReward_ItemType, monster.iReward_ItemIndex, monster.iReward_Count,
               ReplaceAll(monster.strMonster_Name, "\n", " "));
}
void UICon_Book_NPC::ShowRewardOfGroup(int index) {
    // The stats open for the group on show, while the reward is that of the group in the answer.
    // If the player has moved on, the two differ, and the subtitle goes without a name because
    // Text_Area holds that of the present group.
    Go_StatCon->Open(iSubTab);
    // The table repeats the reward of the group in the row of each monster.
    const auto group = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(index);
    if (!group.Empty()) {
        const _TextData_MonsterDogamInfo& any = *group.First();
        TellReward(RewardOf::WholeGroup, any.iComplete_RewardType, any.iComplete_Reward, any.iComplete_RewardCount,
                   iSubTab == index ? Text_Area[currentSubTab]->GetText() : "");
    }
    Go_StatCon->ShineOnce();
}

void UICon_Book_NPC::SeasonMonsterUpdateRecieve(bool curRankup) {
    _SeasonDogam->SeasonMonsterUpdateRecieve(curRankup);
    // The season part has its news by now. The names and rows here change only with a rise in
    // rank, and only while the season is on show.
    if (!curRankup || !ShowsSeason()) return;
    SubtabNameSet();
    InfinitScroll->RefreshListItem(true); // it may show one of the groups that have risen
}

void UICon_Book_NPC::ShowPower() {
    ShowContentsPower(Text_Power, PowerOf::MonsterBook);
}

// --- Dots

void UICon_Book_NPC::ShowWhatIsDue() {
    // Comes first because it renews bNeedBadge of the monsters before their rows are drawn again.
    MonsterBook_BadgeCheck();
    if (ShowsSeason()) return; // the bag changes nothing there
    InfinitScroll->RefreshListItem(true);
    if (IsShown(Go_InfoCon)) Go_InfoCon->SetButtonInfo();
}
void UICon_Book_NPC::MonsterBook_BadgeCheck() {
    // Dots are cleared first and afterwards only switched on, so one due monster is enough to
    // light a tab and the others there cannot put it out again.
    for (const Ref<SceneObject>& badge : MainTab_Badge) ShowPart(badge, false);
    for (const Ref<SceneObject>& badge : SubTab_Badge) ShowPart(badge, false);
    RefreshSeasonBadge();
    ShowPart(Badge_KillBook, !MonsterKills::NewLevels.Empty());
    if (IsShown(KillBook)) KillBook->ShowAgain();
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    const std::set<int> held = MonsterBookDues::HeldThings();
    for (const auto& [index, monster] : book.m_dicTextData_MonsterInfo) {
        const bool isDue = MonsterBookDues::IsDue(*monster, held);
        // Stored when false as well, so a mark from an earlier check goes away.
        Game().monsterProgress.Ensure(index).bNeedBadge = isDue;
        if (isDue) ShowBadges(monster->iMainTab, monster->iSubTab);
    }
    for (const auto& [group, isTaken] : Game().monsterDogamGroupInfo) {
        const auto monsters = book.GetEachMonstersFromSubTab(group);
        // The first monster stands for the whole group, which therefore has to lie on one main
        // tab. First() needs a monster, so IsGroupDue has to be false for an empty group.
        if (MonsterBookDues::IsGroupDue(monsters, isTaken)) ShowBadges(monsters.First()->iMainTab, group);
    }
}
void UICon_Book_NPC::RefreshSeasonBadge() {
    if (!Control_SeasonMonsterDogam::HasBadge()) return;
    if (MainTab_Badge.Has(_CurSeasonMaintabIdx)) ShowPart(MainTab_Badge[_CurSeasonMaintabIdx], true);
    // The dot of the main tab shows from anywhere, but the sub tabs share one row of dots, which
    // belongs to the season only while it is on show.
    if (!ShowsSeason()) return;
    for (int place : _SeasonDogam->SubTabsWithNews())
        if (SubTab_Badge.Has(place)) ShowPart(SubTab_Badge[place], true);
}
void UICon_Book_NPC::ShowBadges(int mainTab, int group) {
    if (MainTab_Badge.Has(mainTab)) ShowPart(MainTab_Badge[mainTab], true);
    // A group on another main tab gets place -1, which is no place in SubTab_Badge, so only its
    // main tab is lit. The third group of the open tab gets place 2 and lights both.
    const int place = mainTab == iMainTab ? Groups().IndexOf(group) : -1;
    if (SubTab_Badge.Has(place)) ShowPart(SubTab_Badge[place], true);
}
