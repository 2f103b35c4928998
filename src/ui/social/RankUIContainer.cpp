/*
 * Keeps the rankings received for each tab and shows those of the chosen one, with a separate line
 * for the player himself. ClickTab sets rankType, the key under which GetDataResult stores a list
 * and ScrollListSet reads it. Both end in ScrollListSet, so a tab seen before shows its kept list
 * at once.
 */
#include "ui/social/RankUIContainer.h"

#include "game/GameMain.h"
#include "protocol/Events.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/ShowPart.h"
#include "ui/older/OlderWindows.h"
#include "ui/social/PlayerLists.h"
#include "ui/social/UICon_Ranking.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(RankUIContainer, Component,
          FIELDS(TitleContainer, Image_TabActive, Button_Type1_AllRank, ListItem_Rank_My, list_ListItem_Rank),
          ACTIONS(Open, Close, ClickTab))

void RankUIContainer::Open() {
    LendTopBar(TitleContainer);
    ClickTab(0);
}
void RankUIContainer::Close() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}

void RankUIContainer::ClickTab(int job) {
    ShowPart(Button_Type1_AllRank, TextDataHolder::GetTextData_Define().Has("WebURL_AllRank"));
    rankType = job;
    for (int i = 0; i < Image_TabActive.Count(); ++i) ShowPart(Image_TabActive[i], i == job);
    ScrollListSet();
}
// The list doesn't say to which tab it belongs, so it must be passed on while that tab is still
// chosen. It replaces what the tab had.
void RankUIContainer::GetDataResult(const List<stRankingInfo>& list) {
    auto& ranks = dic_Rank.Ensure(rankType);
    ranks.Clear();
    for (const stRankingInfo& rank : list) ranks.Add(std::make_shared<stRankingInfo>(rank));
    ScrollListSet();
}

void RankUIContainer::ScrollListSet() {
    const auto& ranks = dic_Rank.Ensure(rankType);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // Stays "-" unless a row bears the player's name: if he is found in the row with rank 7, his
    // own line says 7 too. Without a character in the field, his name is left empty.
    std::string ownRank = "-";
    ShowRows(list_ListItem_Rank, ranks.Count(), [&](int i, ListItem_Rank& row) {
        const stRankingInfo& rank = *ranks[i];
        row.SetPlain(std::to_string(rank.i32rank), PlayerText(rank._wUserName.Text()),
                     rank.dwGuildunique != 0 ? PlayerText(rank._wGuildName.Text()) : "-");
        if (own && rank._wUserName == own->userName) ownRank = std::to_string(rank.i32rank);
    });
    ListItem_Rank_My->SetPlain(ownRank, own ? PlayerText(own->userName) : "", PlayerLists::OwnClan());
}
