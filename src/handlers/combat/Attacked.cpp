#include "handlers/combat/Attacked.h"

#include "engine/Clock.h"
#include "engine/ui/WindowsInSight.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Settings.h"
#include "game/rules/Danger.h"
#include "game/rules/RideRules.h"
#include "game/state/OwnState.h"
#include "handlers/combat/Shared.h"
#include "map/MapManage.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/World.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/FrontWindow.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Whether the fight is dangerous: the monster is a boss, or the player has little life left.
bool IsGrave(const Character& monster) {
    const auto* npc = dynamic_cast<const NPC*>(&monster);
    const bool isBoss = npc && npc->Row() && npc->Row()->IsBossType();
    return isBoss || IsInDanger();
}
// Grave attacks that follow each other are one fight.
struct GraveFight {
    static constexpr float Pause = 20; // after so many seconds, the next grave attack begins another fight
    float LastAttack = -Pause;         // in real time

    bool NoteGraveAttack() { // returns whether another fight begins with it
        const float now = Clock::RealTime(), before = std::exchange(LastAttack, now);
        return now - before >= Pause;
    }
};

// Whether the fight is over for the player, though monsters may still strike: he lies on the ground, or reads how his
// try at the training cave has ended.
bool HasStoppedFighting() {
    return OwnCharacter()->deadOrAlive == DeadOrAlive::DEAD ||
           GameScreen::IsShown(enum_UICon::UICon_Confirm_InfinityTower);
}

void WarnOf(Character& monster) {
    UIManager& windows = *UIManager::instance;
    // Not the pause that the player has set: monsters strike all the time, and would silence the alarm about players.
    if (!windows.TakeHitAlarm(Settings::ShortestHitAlarmPause)) return;
    GameScreen::Toast(GameMain::GetTranslationFile("UI.HIT.ALARM.MONSTER", "<NAME>", monster.GetName()));
    if (Settings::HitAlarmSounds()) windows.AlramMessage("Narration_Attacked_02", Settings::Alarm_Hit, true);
}
// Closes the windows, so that the player can see the fight. Questions stay open.
void EndReading() {
    const Ref<UICon> front = FrontWindow();
    const bool isQuestion = front && front->SLayer == enum_SortingLayer::UIHighOver;
    if (!Game().SaveModeCheck && !isQuestion) GameScreen::CloseAll();
}
// The character strikes back, unless it already does something else.
void StrikeBack() {
    PlayerControl& control = *Game().playerControl;
    const bool isBusy = AutoPlay::IsOn() || !control.CanAct() || control.HaveWeActTarget() != PlayerControl::NoTarget ||
                        MustGetOffToFight();
    if (!isBusy) control.AttackToggle_New(true);
}
} // namespace

void AnswerMonster(Character& monster) {
    if (!UIManager::instance) return;
    const bool beginsGraveFight = IsGrave(monster) && OwnState<GraveFight>().NoteGraveAttack();
    if (!WindowsInSight::IsWindowOpen() || HasStoppedFighting()) return;
    WarnOf(monster);
    if (beginsGraveFight) EndReading(); // later in the fight he opens a window on purpose
    StrikeBack();
}

void AnswerPlayerKiller() {
    if (!Settings::AutoPK_On.IsOn()) return;
    const Ref<PC> own = OwnCharacter();
    const enum_PVP ground = CurrentGround();
    const bool canFight = ground == enum_PVP::DangerGround || (ground != enum_PVP::SafeGround && IsInArena());
    if (const Ref<BaseScreenUI> screen = MainScreen(); screen && !own->IsPkOn && canFight) screen->ClickPK();
    HoldInDungeon();
}
