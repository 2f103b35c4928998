/*
 * Shows one ranking of the server for each main tab, with the player's own place in a separate
 * row. ClickMainTab sets rankType, draws what ServerRankings already knows and then asks for the
 * ranking; when it comes, the handler on Came draws again if that tab is still open. A row gets
 * its type and entry from outside, so that another window can use it as well.
 */
#include "ui/social/UICon_Ranking.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Events.h"
#include "requests/ServerRankings.h"
#include "requests/WebRankings.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_RankRewardInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_Confirm_RankingReward.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Rank, ListItem,
          FIELDS(_MyRankObject, _Btn_RewardButton, _Contetns1, _Contetns2, Text_Rank, Text_Rank_Sub, Text_Munpa,
                 Image_Munpa, Text_Job, Text_Name, Text_Value, Text_Value_Sub, Text_Job2, Text_Name2, Text_Value2,
                 Text_Value_Sub2, Text_Previus_Value2),
          ACTIONS(RewardButtonClick))
COMPONENT(UICon_Ranking, UICon,
          FIELDS(Text_MainTab, Img_selected, FieldName, _InfinitScroll, ListItem_Rank_My, _UICon_Confirm_RankingReward),
          ACTIONS(ClickMainTab, OpenRankingReward))

using Type = enum_RankingType;

// Indexed by the number of the tab, so the order must match Text_MainTab, Img_selected and
// FieldName: tab 2 is Season.
static constexpr std::array rankingsOfTabs{Type::Power, Type::PVP, Type::Season, Type::Level};

// --- A row

void ListItem_Rank::Arrange(Type type) {
    // Season has a layout of its own. SetData writes the names and values into the labels of both,
    // so choosing which one is seen is all that is needed here.
    ShowPart(_Contetns1, type != Type::Season);
    ShowPart(_Contetns2, type == Type::Season);
    ShowPart(Image_Munpa, false);
    // The older window has the same rows, but tells no rewards.
    const bool canTell = Object().GetComponentInParent<UICon_Ranking>() != nullptr;
    const auto& rewards = TextDataHolder::GetTextData_RankRewardInfo().m_dicMapping_RankRewardInfo;
    ShowPart(_Btn_RewardButton, canTell && rewards.Contains(ToInt(type)));
}
void ListItem_Rank::SetWho(const std::string& name, int job, const std::string& clan) {
    for (const Ref<Text>& label : {Text_Name, Text_Name2}) label->SetText(PlayerText(name));
    for (const Ref<Text>& label : {Text_Job, Text_Job2}) label->SetText(Game().GetJobString(job));
    Text_Munpa->SetText(clan);
}

void ListItem_Rank::SetData(Type type, const stRankingInfo& rank) {
    Arrange(type);
    PlayerLists::MarkOwn(_MyRankObject, {.Character = rank.dwcharunique});
    SetWho(rank._wUserName, rank.m_byJob, PlayerLists::ClanOr(rank.dwGuildunique != 0, rank._wGuildName));
    PlayerLists::ShowPlace(Text_Rank, rank.i32rank);
    // A change of place is told only if both places are known, that is, not 0. It is the last
    // minus the present one, since a smaller number is better: from 8 to 5 gives 3, from 5 to 8
    // gives -3.
    const bool isCompared = rank.i32rank != 0 && rank._i32lastrank != 0;
    PlayerLists::ShowChange(Text_Rank_Sub, isCompared ? int64_t{rank._i32lastrank} - rank.i32rank : 0, "");
    const auto written = [type](int64_t score) {
        switch (type) {
        case Type::Power: return CombatPowerText(score);
        case Type::Level: return LevelOfPlayerText(score, PlayerLevel::Named); // the heading says what it is
        default: return ScoreText(score);
        }
    };
    for (const Ref<Text>& label : {Text_Value, Text_Value2}) label->SetText(written(rank._i32score));
    // Scores count the other way round, the present minus the last: 1200 after 1000 gives 200.
    // Widening to 64 bits before subtracting keeps the difference from overflowing.
    for (const Ref<Text>& label : {Text_Value_Sub, Text_Value_Sub2})
        PlayerLists::ShowChange(label, int64_t{rank._i32score} - rank._i32lastscore, "");
    Text_Previus_Value2->SetText(written(rank._i32lastscore));
}

// Fills the row from a web ranking instead of the server's. The value goes only into the first
// layout, because Arrange hides the second one for Level.
void ListItem_Rank::SetLevel(const WebRank& rank) {
    Arrange(Type::Level);
    PlayerLists::MarkOwn(_MyRankObject, {.Character = rank.CharUnique});
    SetWho(rank.Name, rank.Job, PlayerLists::ClanOr(!rank.Clan.empty(), rank.Clan));
    PlayerLists::ShowPlace(Text_Rank, rank.Place);
    Text_Value->SetText(LevelOfPlayerText(rank.Score));
    for (const Ref<Text>& label : {Text_Rank_Sub, Text_Value_Sub}) label->SetText(""); // nobody tells the last ones
}

// Stands in when the ranking has no entry for the player: who he is comes from his own character,
// and the numbers are shown as none. Without a character the names stay as they were.
void ListItem_Rank::SetMyData(Type type) {
    Arrange(type);
    PlayerLists::MarkOwn(_MyRankObject, {.IsPlayer = true});
    if (const Ref<PC> own = OwnCharacter()) SetWho(own->userName, ToInt(own->Job()), PlayerLists::OwnClan());
    for (const Ref<Text>& label : {Text_Rank, Text_Value, Text_Value2, Text_Previus_Value2}) label->SetText(NoneText);
    for (const Ref<Text>& label : {Text_Rank_Sub, Text_Value_Sub, Text_Value_Sub2}) label->SetText("");
}

void ListItem_Rank::RewardButtonClick() {
    // In a window of another kind no such parent is found, and the click does nothing.
    if (const auto window = Object().GetComponentInParent<UICon_Ranking>()) window->OpenRankingReward();
}

// --- The window

void UICon_Ranking::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Ranking)) return;
    UICon::Open();
    ShowPart(_UICon_Confirm_RankingReward, false);
    ClickMainTab(0);
}

void UICon_Ranking::ClickMainTab(int tab) {
    PaintTabs(Text_MainTab, Img_selected, tab);
    for (int i = 0; i < FieldName.Count(); ++i) ShowPart(FieldName[i], i == tab);
    // at() throws for a tab outside 0 to 3. rankType has to be set before ScrollListSet, which
    // reads it.
    rankType = rankingsOfTabs.at(static_cast<size_t>(tab));
    // Draws what is known already, so the rows of the last tab do not stay while the answer is on
    // its way.
    ScrollListSet();
    OwnState<ServerRankings>().Ask(rankType);
}
static const int rankingsHaveCome = ServerRankings::Came.Add([](Type type) {
    const auto window = UIManager::instance->Find<UICon_Ranking>(enum_UICon::UICon_Ranking);
    // The answer may come after the player has changed the tab. One for another type is not drawn
    // now; ClickMainTab looks it up when its tab is opened.
    if (IsShown(window) && window->rankType == type) window->ScrollListSet();
});

void UICon_Ranking::ScrollListSet() {
    // Null as long as nothing is known of this type; the list then gets 0 rows. The own entry
    // counts only if its character id is not 0, otherwise SetMyData fills the row.
    const ServerRankings::Ranking* ranking = OwnState<ServerRankings>().Known(rankType);
    _InfinitScroll->ScrollListSet(ranking ? ranking->Ranks.Count() : 0);
    if (ranking && ranking->Own->dwcharunique != 0)
        ListItem_Rank_My->SetData(rankType, *ranking->Own);
    else
        ListItem_Rank_My->SetMyData(rankType);
}
void UICon_Ranking::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Rank>();
    // Looked up anew for each row, since the ranking may have changed after the count was given. A
    // row without an entry is hidden.
    const ServerRankings::Ranking* ranking = OwnState<ServerRankings>().Known(rankType);
    const bool isThere = row && ranking && ranking->Ranks.Has(listArr);
    ShowPart(listItem, isThere);
    if (isThere) row->SetData(rankType, *ranking->Ranks[listArr]);
}

// The button in a row ends here too, so the rewards are those of the open tab, whichever row was
// pressed.
void UICon_Ranking::OpenRankingReward() {
    _UICon_Confirm_RankingReward->Open(rankType);
}
