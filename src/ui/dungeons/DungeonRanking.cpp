/*
 * Fetches a ranking from the server and shows it as a scrolling list, with the player's own place
 * in a separate row. Opening a window, or clicking a class tab, leads to Ask, which notes the type
 * and sends the request. The answer comes back later through ServerRankings::Came, and SetRanking
 * takes it only if it matches the type last asked for. SetListItem then fills rows from the sorted
 * entries, so these must be complete before the scroll list learns their number.
 */
#include "ui/dungeons/DungeonRanking.h"

#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClassKinds.h"
#include "protocol/Events.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "requests/ServerRankings.h"
#include "ui/dungeons/UICon_Confirm_DPSDungeonRankingList.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonRanking.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(DungeonRankRow, ListItem, FIELDS(OwnGround, _Text_Rank, _Text_NickName), ACTIONS())
COMPONENT(ListItem_DPSRankList, DungeonRankRow, FIELDS(_Text_Score), ACTIONS())
COMPONENT(ListItem_WaveDungeonRanking, DungeonRankRow, FIELDS(_Text_Round, _Text_Time, _Text_Difficulty), ACTIONS())
COMPONENT(DungeonRanking, UICon, FIELDS(infiniteScroll), ACTIONS())
COMPONENT(UICon_Confirm_DPSDungeonRankingList, DungeonRanking, FIELDS(_MainTab, Listitem_myDPSRankList),
          ACTIONS(ClickMainTab))
COMPONENT(UICon_Confirm_WaveDungeonRanking, DungeonRanking, FIELDS(Listitem_myRankList), ACTIONS())

// --- The list

void DungeonRanking::Ask(enum_RankingType type) {
    // Noted before sending. After a quick change of tabs, the answer for the earlier tab no longer
    // matches and is dropped by SetRanking.
    asked = type;
    Game().networkMain->SendRequestRanking(ToInt(type));
}
// The variable exists only so that its initializer registers the listener when the program starts.
static const int dungeonRanksHaveCome = ServerRankings::Came.Add([](enum_RankingType type) {
    // Both windows are offered the ranking; one that asked for another type ignores it.
    for (const enum_UICon kind :
         {enum_UICon::UICon_Confirm_DPSDungeonRankList, enum_UICon::UICon_Confirm_WaveDungeonRanking})
        if (const auto window = UIManager::instance->Find<DungeonRanking>(kind)) window->SetRanking(type);
});
void DungeonRanking::SetRanking(enum_RankingType type) {
    // Before the first Ask the optional is empty and equals no type, so nothing is shown.
    if (asked != type) return;
    // The ranking has to be stored before Came announces it, because the result is dereferenced at
    // once, as is Own below.
    const ServerRankings::Ranking& rankingData = *OwnState<ServerRankings>().Known(type);
    // Asking again for the same type would otherwise add its rows a second time.
    entries.Clear();
    for (const auto& rank : rankingData.Ranks) entries.Add({rank->i32rank, rank->_wUserName, rank->_i32score});
    entries.Sort([](const Entry& a, const Entry& b) { return a.Rank < b.Rank; });
    // Has to follow the sorting: a row's number in the list is used as the index into entries.
    infiniteScroll->ScrollListSet(entries.Count());
    OwnRow().SetList(rankingData.Own->i32rank, rankingData.Own->_wUserName, rankingData.Own->_i32score);
}
void DungeonRanking::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<DungeonRankRow>();
    if (!row || !entries.Has(listArr)) return;
    const Entry& entry = entries[listArr];
    row->SetList(entry.Rank, entry.Name, entry.Score);
    // An Entry carries no identity but the name, so the player's own row is recognised by that.
    PlayerLists::MarkOwn(row->OwnGround, {.Name = entry.Name});
}

// Both arguments are evaluated first, so the text is built even when the dash is shown; the
// formatters therefore also receive a score of 0.
static std::string OrDash(bool isKnown, const std::string& text) {
    return isKnown ? text : NoneText;
}
// Shows what both rankings share and leaves the score to the overrides, which call this first.
void DungeonRankRow::SetList(int rank, const std::string& name, int) {
    PlayerLists::ShowPlace(_Text_Rank, rank);
    _Text_NickName->SetText(PlayerText(name));
}
void ListItem_DPSRankList::SetList(int rank, const std::string& name, int score) {
    DungeonRankRow::SetList(rank, name, score);
    _Text_Score->SetText(OrDash(score >= 1, ScoreText(score)));
}
void ListItem_WaveDungeonRanking::SetList(int rank, const std::string& name, int score) {
    DungeonRankRow::SetList(rank, name, score);
    // Unpacked even for a score of 0; the parts then only go into texts that OrDash discards.
    const auto [difficulty, wave, seconds] = WaveScore::Unpack(score);
    const bool isKnown = score >= 1;
    _Text_Round->SetText(OrDash(isKnown, std::to_string(wave) + Words("UI.DUNGEON.WAVE.RANKING_TAB.4")));
    _Text_Time->SetText(OrDash(isKnown, DurationText(seconds)));
    _Text_Difficulty->SetText(OrDash(isKnown, Words("UI.DUNGEON.WAVE.DIFFICULTY." + std::to_string(difficulty))));
}

// --- The damage contest, with a ranking for each class

void UICon_Confirm_DPSDungeonRankingList::Open() {
    UICon::Open();
    const Ref<PC> me = OwnCharacter();
    // Jobs count from 1 and tabs from 0, so job 3 opens tab 2. Without a character no tab is
    // chosen and nothing is requested.
    if (me) ClickMainTab(ToInt(me->Job()) - 1);
}
void UICon_Confirm_DPSDungeonRankingList::ClickMainTab(int tab) {
    for (int i = 0; i < _MainTab.Count(); ++i) _MainTab[i]->SetActive(i == tab);
    // Without a class for the tab no request is sent: the tab is already marked, but the previous
    // ranking stays in the list.
    if (const ClassKind* kind = KindOfClass(PCJob{tab + 1})) // there is a tab for each class, in their order
        Ask(kind->DamageRanking);
}

// --- The wave dungeon

void UICon_Confirm_WaveDungeonRanking::Open() {
    UICon::Open();
    Ask(enum_RankingType::WaveDungeon);
}
