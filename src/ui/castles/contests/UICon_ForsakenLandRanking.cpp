/*
 * Shows a ranking of players or of servers, both turned into the same kind of row. A tab rebuilds
 * ranks from the lists that the game object already holds, without asking the server, and
 * ShowRanks then gives the scroll its count and fills the separate row for the player's own place.
 * The scroll's rows are read from ranks by index through SetListItem, so ranks has to be complete
 * before ShowRanks runs.
 */
#include "ui/castles/contests/UICon_ForsakenLandRanking.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_ForsakenLandRanking, ListItem, FIELDS(Text_Rank, Text_Name, Text_Score, GO_BossKill, GO_IsMine),
          ACTIONS())
COMPONENT(UICon_ForsakenLandRanking, UICon,
          FIELDS(GO_MainTab_Select, Texts_MainTab_Text, InfinitScroll_RankCon, Text_TitleName, Text_RankCon_NullData,
                 MyForsakenLandRankingView, TF_ListCon, GO_MyRankingInfoCon),
          ACTIONS(Click_MainTab))

namespace {
// The forsaken land is shared by several servers.
constexpr const char* WorldKey = "UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.World.Text";

// Empty while there is no own character.
std::string OwnName() {
    const Ref<PC> own = OwnCharacter();
    return own ? own->userName : "";
}
} // namespace

void UICon_ForsakenLandRanking::Open() {
    Open(LandRanking::Inside);
}
void UICon_ForsakenLandRanking::Open(int iUnionDungeonRankingType) {
    // How far above the lower edge the list ends, with the player's own rank below it and without.
    constexpr float AboveOwnPlace = 125, AboveFrame = 10;
    const bool showsOwn = iUnionDungeonRankingType == LandRanking::Inside;
    // Fills the list for players before the window opens, so each opening starts on that tab.
    Click_MainTab(Member);
    // Moves only the lower edge and keeps the left one. The list ends at 125 to leave room for the
    // player's own row, or at 10 when that row is hidden.
    TF_ListCon->SetOffsetMin({TF_ListCon->OffsetMin().X, showsOwn ? AboveOwnPlace : AboveFrame});
    ShowPart(GO_MyRankingInfoCon, showsOwn);
    UICon::Open();
}

// An index other than the two tabs repaints the marks but leaves the ranking as it was.
void UICon_ForsakenLandRanking::Click_MainTab(int iCurMainTabIndex) {
    PaintTabs(Texts_MainTab_Text, GO_MainTab_Select, iCurMainTabIndex);
    if (iCurMainTabIndex == Server) SetForsakenLand_ServerRanking();
    if (iCurMainTabIndex == Member) SetForsakenLand_MemberRanking();
}

void UICon_ForsakenLandRanking::SetForsakenLand_MemberRanking() {
    const TextData_ChangeServer& servers = TextDataHolder::GetTextData_ChangeServer();
    Text_TitleName->SetText(Words("UI.RANKING.NAME"));
    ranks.Clear();
    for (const stForsakenLandRankInfo& entry : Game()._ForsakenLand_RankInfoList) {
        const _TextData_ChangeServer* row = servers.GetTextdata(entry.i16Server);
        // A server without a row in the table gets an empty name, so the player appears as "Name
        // ()".
        const std::string name = entry.strNickName, server = row ? row->str_ServerName : "";
        // The name alone isn't enough, since the list holds players of several servers. The server
        // has to match as well.
        ranks.Add({.iRank = entry.i32Rank,
                   .strName = PlayerText(name) + " (" + server + ")",
                   .iTotalScore = entry.i32Score,
                   .IsMine = IsOwnName(name) && server == ServerText(Client().GetCurServer())});
    }
    // Without a score of at least 1 the player's rank is passed as 0, whatever rank is stored. A
    // score of 0 with a stored rank of 7 gives rank 0.
    const int score = Game().iForsakenLandRankInfo_MyScore;
    ShowRanks("Ui.Mail.Individual", {.iRank = score < 1 ? 0 : Game().iForsakenLandRankInfo_MyRank,
                                     .strName = PlayerText(OwnName()),
                                     .iTotalScore = score});
}
void UICon_ForsakenLandRanking::SetForsakenLand_ServerRanking() {
    Text_TitleName->SetText(Words(WorldKey));
    ranks.Clear();
    for (const stForsakenLandServerRankInfo& entry : Game()._ForsakenLandServer_RankInfoList) {
        // Serves both as the shown text and for finding the player's own row, by comparing it with
        // the name of the current world.
        const std::string world = GameNames::GetForsakenWorld(entry.i32Server);
        ranks.Add({.iRank = entry.i32Rank,
                   .strName = world,
                   .bIsBossKill = entry.i32BossKill == 1,
                   .iTotalScore = entry.i32Score,
                   .IsMine = world == ServerText(Client().GetCurWorld())});
    }
    // Points into ranks, so ranks must not change before the copy below is made. If no row is the
    // player's own, the row below gets rank 0, no name and a score of 0.
    const FSL_RankData* mine = ranks.Find([](const FSL_RankData& rank) { return rank.IsMine; });
    // The row below the list needs no marks.
    ShowRanks(WorldKey,
              mine ? FSL_RankData{.iRank = mine->iRank, .strName = mine->strName, .iTotalScore = mine->iTotalScore}
                   : FSL_RankData());
}
// Expects ranks to be filled already. typeKey is a text key, whose words replace <TYPE> in the
// message for an empty list. The own row is filled even while Open has hidden it.
void UICon_ForsakenLandRanking::ShowRanks(const char* typeKey, const FSL_RankData& own) {
    ShowPart(InfinitScroll_RankCon, !ranks.Empty());
    ShowPart(Text_RankCon_NullData, ranks.Empty());
    Text_RankCon_NullData->SetText(
        ReplaceAll(Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.LankingNull.Text"), "<TYPE>", Words(typeKey)));
    InfinitScroll_RankCon->ScrollListSet(ranks.Count());
    MyForsakenLandRankingView->SetListItem_ForsakenLandRanking(own);
}

void UICon_ForsakenLandRanking::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_ForsakenLandRanking>();
    // An index past the end leaves the row untouched.
    if (!row || !ranks.Has(listArr)) return;
    row->ListArr = listArr;
    row->SetListItem_ForsakenLandRanking(ranks[listArr]);
}

// Fills the rows of the list as well as the single row below it, which is why a missing rank or
// score has to be handled here.
void ListItem_ForsakenLandRanking::SetListItem_ForsakenLandRanking(const FSL_RankData& wl_RankData) {
    PlayerLists::ShowPlace(Text_Rank, wl_RankData.iRank, PlaceAs::Words);
    Text_Name->SetText(wl_RankData.strName);
    // A score below 1 is shown as NoneText instead of a number, as in the row of a player who has
    // no points yet.
    Text_Score->SetText(wl_RankData.iTotalScore < 1 ? NoneText : ScoreText(wl_RankData.iTotalScore));
    ShowPart(GO_BossKill, wl_RankData.bIsBossKill);
    PlayerLists::MarkOwn(GO_IsMine, {.IsPlayer = wl_RankData.IsMine});
}
