/*
 * Fills a panel with the beaten boss's name, the difficulty and the clearing rewards, then counts
 * the remaining seconds down on it. Show looks up the dungeon's row, fills the panel and starts a
 * timer for NextSecond, which hides the panel at the end.
 */
#include "ui/dungeons/UICon_Confirm_PartyDungeon_Reward.h"

#include "engine/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(UICon_Confirm_PartyDungeon_Reward, Component,
          FIELDS(Text_BossName, Text_Difficulty, Text_RemainTime, Image_IconBg, ItemIcon), ACTIONS(NextSecond))

void UICon_Confirm_PartyDungeon_Reward::Show(int dungeon, int difficulty, int seconds) {
    const auto* row = TextDataHolder::GetTextData_PartyDungeon().Find(dungeon, difficulty);
    if (!row) return;
    Object().SetActive(true);
    // Closes the bar with the boss's life, as this panel shows its name, too.
    if (const auto bar = Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp)) bar->Close();
    Text_BossName->SetText(row->strBoss_Name);
    Text_Difficulty->SetText(UICon_Confirm_ReadyMessage::GetTextDifficulty(difficulty));
    ShowRewardItems(ItemIcon, RewardThings::ForClearing(row->Rewards()), Image_IconBg);
    left = seconds;
    // Ends a countdown left from an earlier Show, so that a single timer lowers "left".
    CancelDelayed("NextSecond");
    Repeat("NextSecond", 0, 1);
}
void UICon_Confirm_PartyDungeon_Reward::NextSecond() {
    CountDown::Write(Text_RemainTime, left, TimeLeftText(left, TimeForm::InWords));
    // The value is tested first and lowered afterwards: with 2 seconds the runs see 2, 1 and 0,
    // and the one that sees 0 hides the panel.
    if (left-- > 0) return;
    CancelDelayed("NextSecond");
    Object().SetActive(false);
}
