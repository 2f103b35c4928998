// The ranking of the older book of fights.
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Events.h"
#include "ui/framework/RowPool.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/older/social/RankUIContainer.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_Ranking.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(KillingRankContainer, Component,
          FIELDS(ListItem_Rank_Kill_My, list_ListItem_Rank_Kill, Text_Rank, Text_Name, Text_Munpa, Text_Point,
                 Text_InfoBenefit, Text_Benefit),
          ACTIONS())

static std::string RankText(int rank) {
    return rank < 1 ? "-" : std::to_string(rank);
}

void KillingRankContainer::Show() {
    const auto rankings = Rankings();
    const UICon_Ranking::Ranking* known = rankings ? rankings->Known(enum_RankingType::PVP) : nullptr;
    ShowRows(list_ListItem_Rank_Kill, known ? known->Ranks.Count() : 0, [&](int i, ListItem_Rank& row) {
        const stRankingInfo& rank = *known->Ranks[i];
        row.SetPlain(RankText(rank.i32rank), PlayerText(rank._wUserName.Text()), Amount(rank._i32score));
    });
    const int place = known ? int{known->Own->i32rank} : 0, points = known ? int{known->Own->_i32score} : 0;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const std::string name = own ? PlayerText(own->userName) : "", score = place > 0 ? Amount(points) : "-";
    ListItem_Rank_Kill_My->SetPlain(RankText(place), name, score);
    Text_Rank->SetText(RankText(place));
    Text_Name->SetText(name);
    Text_Munpa->SetText(PlayerLists::OwnClan());
    Text_Point->SetText(score);
    Text_InfoBenefit->SetText(BenefitOf(place));
}

std::string KillingRankContainer::BenefitOf(int rank) const {
    static constexpr int last[] = {1, 2, 3, 10, 30, 50};
    for (int i = 0; rank >= 1 && i < Text_Benefit.Count() && i < static_cast<int>(std::size(last)); ++i)
        if (rank <= last[i]) return Text_Benefit[i]->GetText();
    return "-";
}
