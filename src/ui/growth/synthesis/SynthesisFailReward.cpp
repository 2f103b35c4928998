/*
 * Puts the failure counts of one kind of pieces on texts, bars and buttons, and claims the reward
 * for one of the grades. SetBonusInfo has to come first, since a claim sends the kind that was
 * remembered there.
 */
#include "ui/growth/synthesis/SynthesisFailReward.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/GoalBar.h"

COMPONENT(SynthesisFailReward, Component, FIELDS(Text_FailCount, Image_Fill, Btn_Receive, Img_Button),
          ACTIONS(ClickReceiveBonus))

void SynthesisFailReward::SetBonusInfo(const List<int>& fullCount, const List<int>& currentFailCount, RewardType type) {
    _type = type;
    // The shortest list decides; the grades beyond it keep their old look. Image_Fill and
    // Btn_Receive need an entry for each text.
    const int levels = std::min({fullCount.Count(), currentFailCount.Count(), Text_FailCount.Count()});
    for (int i = 0; i < levels; ++i) {
        const int failed = currentFailCount[i], needed = fullCount[i];
        const bool isEarned = failed >= needed;
        // With 12 failures of 10 needed, the text stops at 10.
        Text_FailCount[i]->SetText(CountText(std::min(failed, needed), needed));
        ShowGoalBar(Image_Fill[i], failed, needed, 1);
        Btn_Receive[i]->SetInteractable(isEarned);
        if (Img_Button.Has(i) && Img_Button[i]) SetLit(Img_Button[i], isEarned);
    }
}
void SynthesisFailReward::ClickReceiveBonus(int index) {
    // The reward may come as a draw. Boxes that were being opened before must not go on after it.
    UIManager::instance->EndDraws();
    Game().networkMain->Request_Synthesis_FullStack_Reward(ToInt(_type), index);
}
