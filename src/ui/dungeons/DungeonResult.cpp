/*
 * Shows how a dungeon ended: title, explanation and, after a win, the rewards. The derived dialogs
 * only supply the text keys for both endings and pass everything to Show, which picks one by the
 * result code. ShowCountedRewards fills the slots and puts a count beside each icon.
 */
#include "ui/dungeons/DungeonResult.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/ResultCodes.h"
#include "ui/dungeons/UICon_Confirm_Daily.h"
#include "ui/dungeons/UICon_Confirm_PartyDungeon.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(DungeonResult, UICon, FIELDS(Text_Title, Text_Expain, ItemIcon_Parant, ItemIcon_News, Text_Cnts),
          ACTIONS(OnClickBackGround))
COMPONENT(UICon_Confirm_Daily, DungeonResult, FIELDS(), ACTIONS())
COMPONENT(UICon_Confirm_PartyDungeon, DungeonResult, FIELDS(), ACTIONS())

std::string TimesBeside(int64_t count) {
    return TimesOver(count, "X     ");
}
// The three lists run in parallel: slot, icon and count at one index belong together.
void ShowCountedRewards(const RewardThings& things, const List<Ref<SceneObject>>& slots,
                        const List<Ref<ItemIcon_New>>& icons, const List<Ref<Text>>& counts, bool iconCounts) {
    const int shown = ShowRewardItems(icons, things, slots);
    // Icons may stand in another order than the arrays in things. If order is {2, 0, 1}, the first
    // slot shows the quantity at index 2; indexing by i would put counts beside the wrong icons.
    const List<int> order = InShownOrder(things);
    for (int i = 0; i < shown; ++i) {
        counts[i]->SetText(TimesBeside(things._iQtxArr[order[i]]));
        // Has to come after ShowRewardItems, which sets up the icon; this removes the number
        // there, so that only the label tells it.
        if (!iconCounts) icons[i]->SetDirectly_Text("");
    }
}

void DungeonResult::Show(int result, const Ending& won, const Ending& lost, const RewardThings& things,
                         bool iconCounts) {
    // Every code other than SUCCESS counts as a loss.
    const bool isWon = result == SUCCESS;
    const Ending& ending = isWon ? won : lost;
    Open();
    Text_Title->SetText(Words(ending.Title));
    Text_Expain->SetText(Words(ending.Explanation));
    TextColours::SetTextColor(isWon ? enum_TextColor::Green : enum_TextColor::Red, Text_Title);
    // All slots are hidden first, so a loss shows none, even if the same window showed rewards
    // before.
    for (const Ref<SceneObject>& slot : ItemIcon_Parant) ShowPart(slot, false);
    if (isWon) ShowCountedRewards(things, ItemIcon_Parant, ItemIcon_News, Text_Cnts, iconCounts);
}
void UICon_Confirm_Daily::Confirm_Daily(int iResult, const RewardThings& things) {
    // The last argument keeps the number on the icon as well as in the label; the party dialog
    // leaves it at false.
    Show(iResult, {"UI.DAILY.DUNGEON.MSG.1", "UI.DAILY.DUNGEON.MSG.2"},
         {"UI.DAILY.DUNGEON.MSG.3", "UI.DAILY.DUNGEON.MSG.4"}, things, true);
}
void UICon_Confirm_PartyDungeon::Confirm_PartyDungeon(int iResult, const RewardThings& things) {
    Show(iResult, {"UI.PartyDungeon.JeongBeolSuccess", "UI.Dungeon.Success.Expalin"},
         {"UI.PartyDungeon.JeongBeolFail", "UI.PartyDungeon.JeongBeolFail.Explain"}, things);
}
