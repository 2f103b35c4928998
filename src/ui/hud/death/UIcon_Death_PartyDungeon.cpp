/*
 * Tells the player of his death and makes him wait before he can come back. TellOfDeath leads to
 * Setting, which fills in the texts and ends in WaitFor. That starts a repeated check, which
 * shares uRemainResurrectionTime with it and stops itself once the time is used up. Until then the
 * button can't be used.
 */
#include "ui/hud/death/UIcon_Death_PartyDungeon.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/death/UICon_Death.h"
#include "world/Clickable.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UIcon_Death_PartyDungeon, UICon, FIELDS(Text_Name, Text_RemainSecond, Text_Where, Image_Btn_Resurrection),
          ACTIONS(ClickResurrection, ResurrectionTimeCheck, EscapeFirst))

void UIcon_Death_PartyDungeon::Enabled() {
    if (UIManager::instance) UIManager::instance->UIInvisibleInut(&Object());
}
void UIcon_Death_PartyDungeon::Disabled() {
    // Takes back what Enabled has entered, so the two have to stay a pair.
    if (UIManager::instance) UIManager::instance->UIInvisibleRemove(&Object());
}

void UIcon_Death_PartyDungeon::TellOfDeath(const SP_DeadInfos& death) {
    Setting(death.uKillUnique);
}
void UIcon_Death_PartyDungeon::Setting(uint32_t uKillUnique) {
    if (!Game()._FieldObjectManage->liveFieldDic.Get(uKillUnique)) Log::Info("피살자가 필드에 존재하지 않습니다.");
    Text_Name->SetText(UICon_Death::DefeatedBy(uKillUnique, Words("UI.PartyDungeon.Death.WhoKill"), "<MONSTER>"));
    // Without stored death data the loss is shown as 0.
    const auto& death = Game().Temp_DeadInfo;
    Text_Where->SetText(Words("UI.PartyDungeon.Death.Where") + " " +
                        UICon_Death::LossOf(death ? int{death->iLossExp} : 0));
    WaitFor(Wait);
}

void UIcon_Death_PartyDungeon::WaitFor(uint32_t seconds) {
    uRemainResurrectionTime = seconds;
    // A wait may still be running; a second repetition beside it would take the seconds off too
    // fast.
    CancelDelayed("ResurrectionTimeCheck");
    Repeat("ResurrectionTimeCheck", 0, 1);
}
// With 3 seconds the checks show 3, 2 and 1, and the fourth finds 0 and frees the button.
void UIcon_Death_PartyDungeon::ResurrectionTimeCheck() {
    const bool isOver = uRemainResurrectionTime == 0;
    if (const Ref<Button> button = Image_Btn_Resurrection->GetComponent<Button>()) button->SetInteractable(isOver);
    if (isOver) {
        Text_RemainSecond->SetText(Words("UI.PartyDungeon.Death.CanResurrection"));
        return ResurrcetionTimeOut();
    }
    CountDown::Write(Text_RemainSecond, uRemainResurrectionTime,
                     GameMain::GetTranslationFile("UI.PartyDungeon.Death.ResurrectionRemainTime", "<SECOND>",
                                                  TimeLeftText(uRemainResurrectionTime, TimeForm::InSeconds)));
    // Comes after the text, so that the full time is shown first. At 0 the method has already
    // returned, or the unsigned number would wrap around.
    TimeCheck();
}
void UIcon_Death_PartyDungeon::TimeCheck() {
    --uRemainResurrectionTime;
}
void UIcon_Death_PartyDungeon::ResurrcetionTimeOut() {
    CancelDelayed("ResurrectionTimeCheck");
}

void UIcon_Death_PartyDungeon::ClickResurrection() {
    Game().networkMain->PartyDungeonResurrcetion();
}
