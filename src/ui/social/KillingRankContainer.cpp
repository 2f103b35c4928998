// The ranking of the older book of fights.
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/ShowPart.h"
#include "ui/social/KillingBookUIContainer.h"
#include "ui/social/UICon_Ranking.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The player's place comes from the ranking list, while his score, kills and deaths come from
// dic_myinfo.
COMPONENT(KillingRankContainer, Component,
          FIELDS(ListItem_Rank_Kill_My, list_ListItem_Rank_Kill, Text_RankDecisionTime, Text_Rank, Text_Name,
                 Text_Munpa, Text_Point, Text_Kill, Text_Death, Text_InfoBenefit, Text_Benefit),
          ACTIONS())

static int NumberIn(const KillingRankContainer::Row& row, const char* name) {
    // A value that can't be read as a number counts as 0, which further down means "no place" or
    // "no points".
    return ParseNumberOr<int>(row.Get(name), 0);
}
static std::string RankText(int rank) {
    // Places start at 1, so 0 stands for a player without one.
    return rank < 1 ? "-" : std::to_string(rank);
}
static void Show(ListItem_Rank& row, int rank, const std::string& name, int score) {
    row.SetPlain(RankText(rank), PlayerText(name), FormatNumber(score, "#,##0"));
}

// rankType must be set before this call, because it decides which date is shown. A player who
// isn't in list_rank keeps ownRank 0: he gets "-" as his place and as his benefit, even if
// dic_myinfo gives him points.
void KillingRankContainer::GetDataResult(const Row& dic_myinfo, const List<Row>& list_rank, uint32_t rankinit) {
    constexpr uint32_t Week = 7 * 24 * 3600;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const std::string ownName = own ? own->userName : "";
    int ownRank = 0;
    for (const Row& row : list_rank)
        if (row.Get("cname") == ownName) ownRank = NumberIn(row, "rank");
    ShowRows(list_ListItem_Rank_Kill, list_rank.Count(), [&](int i, ListItem_Rank& row) {
        Show(row, NumberIn(list_rank[i], "rank"), list_rank[i].Get("cname"), NumberIn(list_rank[i], "score"));
    });
    const int points = NumberIn(dic_myinfo, "score");
    Show(*ListItem_Rank_Kill_My, ownRank, ownName, points);

    // For last week's ranking the date is one week before rankinit: 1,000,000 becomes 1,000,000 -
    // 604,800 = 395,200.
    const uint32_t decided = rankType == LastWeek ? rankinit - Week : rankinit;
    Text_RankDecisionTime->SetText(
        GameMain::GetTranslationFile("UI.KILLING_RANKING.RANKING_LIST") +
        FormatText(GameMain::GetTranslationFile("SYSTEM.TIME.Month.Day.Hour"), GameMain::GetDateTime_ByLocal(decided)));
    Text_Rank->SetText(RankText(ownRank));
    Text_Name->SetText(PlayerText(ownName));
    // munpaInfo can be null, and a MunpaUnique of 0 also means no clan, so the name is read only
    // after these checks.
    const bool hasClan = own && own->munpaInfo && own->munpaInfo->MunpaUnique != 0;
    ShowPart(Text_Munpa, hasClan);
    if (hasClan) Text_Munpa->SetText(PlayerText(own->munpaInfo->MunpaName));
    // No points appear as "-" here, but as "0" in the player's row above.
    Text_Point->SetText(points < 1 ? "-" : FormatNumber(points, "#,##0"));
    Text_Kill->SetText(FormatNumber(NumberIn(dic_myinfo, "kill"), "#,##0"));
    Text_Death->SetText(FormatNumber(NumberIn(dic_myinfo, "death"), "#,##0"));
    Text_InfoBenefit->SetText(BenefitOf(ownRank));
}

std::string KillingRankContainer::BenefitOf(int rank) const {
    // The last place of each group of benefits, in the order of Text_Benefit. Place 7 is past 1, 2
    // and 3 but within 10, so it gets Text_Benefit[3]; place 51 gets "-". The text is read from
    // the label itself, so the labels must be filled beforehand.
    static constexpr int last[] = {1, 2, 3, 10, 30, 50};
    for (int i = 0; rank >= 1 && i < Text_Benefit.Count() && i < static_cast<int>(std::size(last)); ++i)
        if (rank <= last[i]) return Text_Benefit[i]->GetText();
    return "-";
}
