#include "ui/dungeons/DungeonResult.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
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

void DungeonResult::Show(bool isWon, const char* title, const char* explanation) {
    Open();
    Text_Title->SetText(Words(title));
    Text_Expain->SetText(Words(explanation));
    TextColours::SetTextColor(isWon ? enum_TextColor::Green : enum_TextColor::Red, Text_Title);
    for (const Ref<SceneObject>& slot : ItemIcon_Parant) ShowPart(slot, false);
}
void ShowCountedRewards(const RewardThings& things, const List<Ref<SceneObject>>& slots,
                        const List<Ref<ItemIcon_New>>& icons, const List<Ref<Text>>& counts, bool iconCounts) {
    const int shown = ShowRewardItems(icons, things, slots);
    const List<int> order = InShownOrder(things);
    for (int i = 0; i < shown; ++i) {
        counts[i]->SetText(fmt::format("X     {}", things._iQtxArr[order[i]]));
        if (!iconCounts) icons[i]->SetDirectly_Text("");
    }
}

void UICon_Confirm_Daily::Confirm_Daily(int iResult, const RewardThings& things) {
    const bool isWon = iResult == SUCCESS;
    Show(isWon, isWon ? "UI.DAILY.DUNGEON.MSG.1" : "UI.DAILY.DUNGEON.MSG.3",
         isWon ? "UI.DAILY.DUNGEON.MSG.2" : "UI.DAILY.DUNGEON.MSG.4");
    if (isWon) ShowCountedRewards(things, ItemIcon_Parant, ItemIcon_News, Text_Cnts, true);
}
void UICon_Confirm_PartyDungeon::Confirm_PartyDungeon(int iResult, const RewardThings& things) {
    const bool isWon = iResult == SUCCESS;
    Show(isWon, isWon ? "UI.PartyDungeon.JeongBeolSuccess" : "UI.PartyDungeon.JeongBeolFail",
         isWon ? "UI.Dungeon.Success.Expalin" : "UI.PartyDungeon.JeongBeolFail.Explain");
    if (isWon) ShowCountedRewards(things, ItemIcon_Parant, ItemIcon_News, Text_Cnts);
}
