#include "world/control/EarlyPress.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/Words.h"
#include "world/control/PlayerControl.h"

bool EarlyPress::CastWhenReady(int skill) {
    constexpr const char* Name = "CastWhenReady";
    constexpr float Moment = 1, Frame = 0.02f; // seconds: one skill blocks the others for as long
    const float left = HeldSkills::ReadyAt(skill) - Clock::RealTime();
    if (!HeldSkills::Find(skill) || left > Moment) return false;
    PlayerControl& control = *Game().playerControl;
    control.CancelDelayed(Name); // the last key counts
    control.After(Name, std::max(left, 0.f) + Frame, [skill] {
        if (Game().SkillCoolCheck(skill)) Game().playerControl->CastFromBar(skill);
    });
    return true;
}

void EarlyPress::TellOfCoolDown(int skill) {
    static Dictionary<int, float> told; // by skill: when its last known cool-down ends
    const float ready = HeldSkills::ReadyAt(skill);
    if (told.Ensure(skill) == ready) return;
    told.Set(skill, ready);
    ToastWords("UI.QUICK.SLOT.ERROR.MSG.3");
}
