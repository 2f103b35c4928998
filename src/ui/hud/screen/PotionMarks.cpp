/*
 * Paints two marks for a potion button, looking again at most every quarter of a second: that the
 * chosen potion isn't drunk automatically, and that a stronger one was found. A press on the
 * second asks the server to register the stronger one.
 */
#include "ui/hud/screen/PotionMarks.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
#include "requests/NetworkMain.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(PotionMarks, Component, FIELDS(IsMp, Off, Better), ACTIONS(ClickBetter))

void PotionMarks::Step() {
    constexpr double Pause = 0.25;
    const double now = Clock::ExactRealTime();
    const Ref<PC> own = OwnCharacter();
    if (!own || now < nextLook) return;
    nextLook = now + Pause;
    const int potion = IsMp ? Game().mainMpIndex : Game().mainHpIndex;
    const SettingField& drinks = IsMp ? Settings::Convenience_MpPotionAutoUse : Settings::Convenience_HpPotionAutoUse;
    better = AutoManager::StrongerThan(potion);
    ShowPart(Off, potion != 0 && !drinks.IsOn());
    ShowPart(Better, better != 0);
}

void PotionMarks::ClickBetter() {
    // Takes what the last look in Step found, without searching again.
    Game().networkMain->MainPotionRegist(better);
}
