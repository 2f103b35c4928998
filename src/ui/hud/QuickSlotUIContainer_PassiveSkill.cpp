/*
 * Shows the passive skill pairs as the game state holds them. News about skills leads to SetSlot,
 * which shows or hides the bar, writes the number of the set and refreshes each pair's label.
 */
#include "ui/hud/QuickSlotUIContainer_PassiveSkill.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "ui/hud/PartOfScreen.h"

COMPONENT(QuickSlotBtn_PassiveSkill, Component, FIELDS(Text_PassiveSkillOption), ACTIONS())
COMPONENT(QuickSlotUIContainer_PassiveSkill, Component, FIELDS(Text_Set), ACTIONS())

static void RefreshPassiveBar() {
    if (const auto bar = PartOfScreen<QuickSlotUIContainer_PassiveSkill>()) bar->SetSlot();
}
static const bool passiveBarFollows[] = {News::Hears(Refresh::Skills, RefreshPassiveBar),
                                         News::Hears(Refresh::SkillList, RefreshPassiveBar)};

void QuickSlotUIContainer_PassiveSkill::Created() {
    // The position in this list is the pair number that SetEachSlot passes to GivenByPair.
    QuickSlotBtn = Object().GetComponentsInChildren<QuickSlotBtn_PassiveSkill>(true);
}

void QuickSlotUIContainer_PassiveSkill::SetSlot() {
    const auto& places = Game().quickSlotPassiveSkill;
    // A place with 0 is empty, so one other number is enough to show the bar. The labels are
    // written even while it is hidden.
    Object().SetActive(std::ranges::any_of(places.Values(), [](int skill) { return skill != 0; }));
    WriteText(Text_Set, PageNumberText(Game().selectedQuickSlot_PassiveSkill));
    for (int pair = 0; pair < QuickSlotBtn.Count(); ++pair) SetEachSlot(pair);
}
void QuickSlotUIContainer_PassiveSkill::SetEachSlot(int pair) {
    WriteText(QuickSlotBtn[pair]->Text_PassiveSkillOption, HeldSkills::GivenByPair(pair));
}
