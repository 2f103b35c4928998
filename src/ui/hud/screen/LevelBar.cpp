// The character's level and experience, and the button for offline play beside a training dummy.
#include "ui/hud/screen/LevelBar.h"

#include "engine/Preferences.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/rules/AttackRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/SliderMoveEff.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Gauges

void LevelBar::SetExp() {
    for (const Ref<SliderMoveEff_Stat>& gauge : sliderMoveEff_Stats) gauge->Set(false);
    SetExpObj(true);
}

// All kinds of weapons share one gauge.
void LevelBar::SetExp(StatType2914K statType, bool bFailed) {
    if (statType >= StatType2914K::Sword && statType <= StatType2914K::Claw) statType = StatType2914K::Whepone;
    for (const Ref<SliderMoveEff_Stat>& gauge : sliderMoveEff_Stats) {
        if (gauge->statType != statType) continue;
        if (bFailed)
            gauge->FailedEffect();
        else
            gauge->Set(true);
    }
}

void LevelBar::SetExpObj(bool bMulty) {
    ShowPart(MultyStat, bMulty);
    ShowPart(LevelStat, !bMulty);
    Preferences().SetInt("ExpBarType_Multy", bMulty ? 1 : 0); // only noted: each map begins with all gauges
}
void LevelBar::SetExpObj() {
    SetExpObj(IsShown(LevelStat));
}

void LevelBar::LevelUp() {
    for (const Ref<SliderMoveEff_Stat>& gauge : sliderMoveEff_Stats)
        if (gauge->statType == StatType2914K::Level) gauge->LevelUp();
    if (!UIManager::instance->CheckUIActive(enum_UICon::UICon_Confirm_Reward)) Restart(_Eff_LevelUp);
}

void LevelBar::SetLevel(int level) {
    if (Text_Lv) Text_Lv->SetText(LevelOfPlayerText(level, PlayerLevel::Named));
}

// --- Offline play

bool LevelBar::NeedOfflIneButtonOnOff(const Ref<Clickable>& target) {
    if (!Game().CheckOnTraningTile() || !target || target->myType != CharacterType::NPC) return false;
    const Ref<NPC> npc = target.As<NPC>();
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    const Ref<PC> own = OwnCharacter();
    if (!row || row->Type() != NpcType::TrainingDummy || !own) return false;
    if (npc->Index() == AttackRules::FirstDummy) return false; // beginners practise on this dummy
    const Int3 way = target->finaltilexy - own->finaltilexy;
    return std::abs(way.X) < 2 && std::abs(way.Y) < 2;
}

void LevelBar::OffLineModeOnOff(const Ref<Clickable>& target) {
    SetOfflinemodeBtn(NeedOfflIneButtonOnOff(target));
}
void LevelBar::SetOfflinemodeBtn(bool on) {
    ShowPart(Button_Offlinemode, on);
}
static const int offlineButtonGoes = FieldNews::OwnTileChanged.Add([](const Int3&) {
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->SetOfflinemodeBtn(false);
});

void LevelBar::ClickOfflinemode() {
    if (NeedOfflIneButtonOnOff(Game().playerControl->GetClickedTarget()))
        Game().networkMain->AutoClient(OfflinePlay::AskForTime);
    else
        SetOfflinemodeBtn(false);
}

// The server also sends the time without being asked, on a new map and in the morning. Only a player who stands before
// a training dummy has asked for it.
void LevelBar::GetOfflinemodeRemainSecResult(uint32_t seconds) {
    if (!NeedOfflIneButtonOnOff(Game().playerControl->GetClickedTarget())) return SetOfflinemodeBtn(false);
    UIManager& windows = *UIManager::instance;
    if (seconds == 0)
        return GameScreen::Refuse(Words("UI.OFFLINE.MODE.TIME.ALL.USE"),
                                  {&Screen(), WhateverAnswered([this] { OfflineError_ConfirmRecive(); })});
    windows.ConfirmWin_Type1(enum_BtnType::TwoBtn, {&Screen(), &BaseScreenUI::Offline_ConfirmRecive},
                             Words("SYSTEM.CHANGE.OFFLINEMODE.CONFIRM") + Words("UI.OFFILINE.MODE.REMAIN.TIME") +
                                 TimeLeftText(seconds, TimeForm::InWords) +
                                 "</color>"); // the text before the time has opened a colour tag
}

void LevelBar::Offline_ConfirmRecive(bool confirm) {
    if (!confirm) return;
    ShowPart(UIManager::instance->TransparentScreen, true);
    OfflineTimer = 0;
    Screen().CancelDelayed("OfflineTimeProcess");
    Screen().Repeat("OfflineTimeProcess", 0, 1);
}
void LevelBar::OfflineError_ConfirmRecive() {
    Screen().CancelDelayed("OfflineTimeProcess");
}

static void EndOfflineCount(BaseScreenUI& screen) {
    screen.CancelDelayed("OfflineTimeProcess");
    ShowPart(UIManager::instance->TransparentScreen, false);
}
// Counts down, and then asks the server to take the character into offline play. If that doesn't happen, the player
// gets the screen back.
void LevelBar::OfflineTimeProcess() {
    constexpr int BeginsAt = 5, GivesUpAt = 15;
    const int passed = OfflineTimer++, left = BeginsAt - passed;
    if (left > 0)
        return CountDown::Toast(TimeLeftText(left, TimeForm::InSeconds) +
                                    GameMain::GetAutoTranslate("BaseScreenUI.OfflineTimeProcess.3196.86"),
                                true);
    const bool hasTrainer = Game().playerControl->GetClickedTarget() != nullptr;
    if (!hasTrainer || passed >= GivesUpAt) return EndOfflineCount(Screen());
    if (passed > BeginsAt) return; // the server hasn't answered yet
    Game().networkMain->GoOffline();
}
