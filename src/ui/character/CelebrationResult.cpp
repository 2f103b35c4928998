/*
 * Shows a short notice after a new level and hides it again after a few seconds.
 */
#include "ui/character/CelebrationResult.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"

COMPONENT(CelebrationResult, Component, FIELDS(Text_New), ACTIONS())

void CelebrationResult::Open(int level) {
    constexpr int RoundLevels = 20; // every 20th level has a text of its own
    constexpr float Seconds = 5;
    Text_New->SetText(GameMain::GetAutoTranslate(level % RoundLevels == 0 ? "CelebrationResult.Open.28.33"
                                                                          : "CelebrationResult.Open.30.33"));
    Object().SetActive(true);
    // A second level after 3 seconds would otherwise vanish with the first timer, 2 seconds later.
    CancelDelayed("Close");
    After("Close", Seconds, [this] { Object().SetActive(false); });
}
