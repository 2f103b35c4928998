/*
 * Shows a ranking by damage from data that GameMain holds. Open takes the list and gives its
 * length to the scroll list, and SetListItem then fills one row by its place. The player's own row
 * is filled separately by MySetList, and both kinds of rows share Show for the name, damage and
 * clan.
 */
#include "ui/dungeons/UICon_Control_Coop_FieldBoss.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_Coop_FieldBoss, ListItem,
          FIELDS(OwnGround, Text_Rank, Text_name, Text_Contribute, Munpa_Object, Image_MunpaMark, Image_MunpaMarkBg),
          ACTIONS())
COMPONENT(UICon_Control_Coop_FieldBoss, UICon, FIELDS(InfinitScroll, Obj_None, my_Coop_FieldBoss), ACTIONS())

void UICon_Control_Coop_FieldBoss::Open() {
    UICon::Open();
    const GameMain& game = Game();
    // The window shares the list instead of copying it, which keeps it alive as long as it is
    // shown. Without any data an empty list takes its place, so the lines below need no null
    // check.
    CoopRankList = game.stCoopRankingInfos ? game.stCoopRankingInfos : std::make_shared<List<stCoopBossRank>>();
    ShowPart(Obj_None, CoopRankList->Empty());
    InfinitScroll->ScrollListSet(CoopRankList->Count());
    my_Coop_FieldBoss->MySetList(game.myCoopRankingInfo ? *game.myCoopRankingInfo : stCoopBossRank(), *CoopRankList);
}
void UICon_Control_Coop_FieldBoss::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Coop_FieldBoss>();
    // A place outside the list, or a call before Open has set the list, leaves the row as it was.
    if (!row || !CoopRankList || !CoopRankList->Has(listArr)) return;
    row->SetList(listArr, (*CoopRankList)[listArr]);
    ShowPart(row, true);
}

void ListItem_Coop_FieldBoss::SetList(int rank, const stCoopBossRank& player) {
    PlayerLists::ShowPlace(Text_Rank, rank + 1, PlaceAs::Words);
    PlayerLists::MarkOwn(OwnGround, {.Name = player._strNic.Text()});
    Show(player);
}
void ListItem_Coop_FieldBoss::MySetList(const stCoopBossRank& mine, const List<stCoopBossRank>& all) {
    ShowPart(Ref(this), true);
    const std::string name = mine._strNic;
    int place = 0;
    while (place < all.Count() && std::string(all[place]._strNic) != name) ++place;
    // A name found at index 4 gives place 5. If the search runs to the end, as it does with an
    // empty list, a fixed text stands in for the place.
    if (place < all.Count())
        PlayerLists::ShowPlace(Text_Rank, place + 1, PlaceAs::Words);
    else
        WriteText(Text_Rank, Words("ListItem_Coop_FieldBoss.MySetList.52.30"));
    Show(mine);
}
void ListItem_Coop_FieldBoss::Show(const stCoopBossRank& player) {
    WriteText(Text_name, PlayerText(std::string(player._strNic)));
    WriteText(Text_Contribute, DamageAmount(static_cast<int64_t>(player._ui64Damage)));
    // A clan number of 0 means that the player has no clan.
    const bool hasClan = player._i32MunpaUnique != 0;
    ShowPart(Munpa_Object, hasClan);
    PlayerLists::ShowClanMark(hasClan, player._stMunpaSimbol, Image_MunpaMark, Image_MunpaMarkBg);
}
