/*
 * Shows the ranking of fights with the player's own row apart from it. Open paints what is already
 * known and then asks the web service; when its answer comes, fightsHaveCome calls ShowRanks
 * again. ShowRanks turns the web ranks into rows' data and hands them to RankingReceive, which
 * fills the member ranks, from which SetListItem paints the rows.
 */
#include "ui/social/PVPBookCon_Ranking.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/Combat.h"
#include "requests/WebRankings.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_PVPBook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_KillngBook_Rank, ListItem,
          FIELDS(OwnGround, Text_Rank, Text_Var, Text_Name, Text_Bangpa, Text_KillCount, Text_DeathCount,
                 Text_KillScore, Text_Bouns, Image_Job, Image_Bangpa),
          ACTIONS())
COMPONENT(PVPBookCon_Ranking, UICon,
          FIELDS(InfinitScroll, ListItem_Rank_My, _Obj_ListNone, _Obj_PVPRankEffectExplain, Text_Places,
                 _Text_PVPRankEffectExplain),
          ACTIONS(Click_PVP_Effect, Click_PVP_Effect_Close))

void ListItem_KillngBook_Rank::Set(int rank, const KillingBookRanking_New& player) {
    // The rank counts from 1. It is 0 in the player's own row when he isn't in the ranking.
    PlayerLists::ShowPlace(Text_Rank, rank);
    Text_Var->SetText(PlayerLists::PlacesGained(player._i32Value));
    PlayerLists::ShowJob(Image_Job, player.Job);
    Text_Name->SetText(PlayerText(player.strName));
    const bool hasClan = !player.strBangPaName.empty();
    Text_Bangpa->SetText(PlayerLists::ClanOr(hasClan, player.strBangPaName));
    PlayerLists::PaintSide(Text_Name, player.Side);
    // Without a clan the field holds a substitute text, which is painted neutral instead of in the
    // player's side.
    PlayerLists::PaintSide(Text_Bangpa, hasClan ? player.Side : PCPartisan_2914K::Neutrality);
    PlayerLists::ShowClanMark(Image_Bangpa, player._i32BangPaIcon);
    Text_KillCount->SetText(ScoreText(player._i32KillCount));
    Text_DeathCount->SetText(ScoreText(player._i32DeathCount));
    Text_KillScore->SetText(ScoreText(player._i32KillScore));
    Text_Bouns->SetText(TextManage::PVPRankRecive(rank));
}

void PVPBookCon_Ranking::Open() {
    UICon::Open();
    Click_PVP_Effect_Close();
    // Must not wait for the request below: an earlier answer, or else the player's own numbers,
    // can be shown at once.
    ShowRanks();
    WebRankings::GetRankData_Web(enum_RankingType::PVP, WebRankType::Fights);
}
// Added once at program start, before there is a window. That is why it looks the book up at each
// call and does nothing if the book is missing or this page isn't shown; Open will paint the ranks
// then.
static const int fightsHaveCome = WebRankings::Came.Add([](WebRankType type) {
    if (type != WebRankType::Fights) return;
    const auto book = UIManager::instance->Find<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
    if (book && IsShown(book->pVPBookCon_Ranking)) book->pVPBookCon_Ranking->ShowRanks();
});
static KillingBookRanking_New PlayerOf(const WebRank& rank) {
    return {._ui32CharUniqe = rank.CharUnique,
            ._i32Value = rank.Gained,
            .Job = PCJob{rank.Job},
            .Side = PCPartisan_2914K{rank.Side},
            .strName = rank.Name,
            .strBangPaName = rank.Clan,
            ._i32BangPaIcon = rank.ClanMark,
            ._i32KillCount = rank.Kills,
            ._i32DeathCount = rank.Deaths,
            ._i32KillScore = rank.Score};
}
void PVPBookCon_Ranking::ShowRanks() {
    const WebRanking* known = WebRankings::Known(WebRankType::Fights);
    // Until it has come, the client knows only the player himself, and of him not how often he has died.
    const PlayData& own = *Game()._PlayData;
    // Without an answer Ranks stays empty, so RankingReceive shows the note for an empty list, yet
    // still fills the player's own row with these numbers.
    const WebRanking shown = known ? *known : WebRanking{.Score = own.tendency, .Kills = own.killCnt};
    List<KillingBookRanking_New> players;
    for (const WebRank& rank : shown.Ranks) players.Add(PlayerOf(rank));
    RankingReceive(players, shown.Kills, shown.Deaths, shown.Score);
}

void PVPBookCon_Ranking::RankingReceive(std::span<const KillingBookRanking_New> killings, int iKill, int iDeath,
                                        int iScore) {
    // The player's own row is there even if he isn't among the ranks.
    KillingBookRanking_New own{._i32KillCount = iKill, ._i32DeathCount = iDeath, ._i32KillScore = iScore};
    int ownRank = 0;
    ranks.Clear();
    for (const KillingBookRanking_New& player : killings) {
        // Empty places are left out and don't count. From the ids 7, 0, 9 the list gets two rows,
        // and 9 has rank 2.
        if (player._ui32CharUniqe == 0) continue;
        ranks.Add(player);
        if (player._ui32CharUniqe != Game()._PlayData->CharUnique) continue;
        // Read after the row was added, so it counts from 1 and equals the listArr + 1 that
        // SetListItem shows for the same player.
        ownRank = ranks.Count();
        // The gain in places is known from the ranking alone; without an entry there it stays 0.
        own._i32Value = player._i32Value;
    }
    // Name, job, side and clan come from the character in the world, so they are there without a
    // rank too. If there is no character at the moment, they keep their empty defaults.
    if (const Ref<PC> me = OwnCharacter()) {
        own.Job = me->Job();
        own.Side = me->partisan_2914K;
        own.strName = me->userName;
        if (me->munpaInfo) {
            own.strBangPaName = me->munpaInfo->MunpaName;
            own._i32BangPaIcon = NumberOfMark(me->munpaInfo->MunpaSymbolInfo);
        }
    }
    ListItem_Rank_My->Set(ownRank, own);
    ShowPart(_Obj_ListNone, ranks.Empty());
    // Comes after ranks is complete, since SetListItem looks the rows up there by index.
    InfinitScroll->ScrollListSet(ranks.Count());
}
void PVPBookCon_Ranking::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_KillngBook_Rank>();
    const bool isThere = row && ranks.Has(listArr);
    ShowPart(listItem, isThere);
    if (!isThere) return;
    row->Set(listArr + 1, ranks[listArr]);
    PlayerLists::MarkOwn(row->OwnGround, {.Character = ranks[listArr]._ui32CharUniqe});
}

// The texts are filled at each click, before the explanation becomes visible; Open and Close both
// hide it again.
void PVPBookCon_Ranking::Click_PVP_Effect() {
    PlayerLists::ShowBenefits(Text_Places, _Text_PVPRankEffectExplain);
    ShowPart(_Obj_PVPRankEffectExplain, true);
}
void PVPBookCon_Ranking::Click_PVP_Effect_Close() {
    ShowPart(_Obj_PVPRankEffectExplain, false);
}
void PVPBookCon_Ranking::Close() {
    Click_PVP_Effect_Close();
    UICon::Close();
}
