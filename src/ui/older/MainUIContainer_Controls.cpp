// Switches and buttons of the older main screen.
#include "ui/older/MainUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/widgets/SimpleVerticalCool.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/TopQuickMenuCon.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int ExileMap = 103;
// Both switches lie in word 2 of uSettings. The mask 15 covers four bits, so the fields that begin
// at bits 24 and 28 don't overlap.
constexpr int PkWord = 2, PkShift = 28, GroundTouchShift = 24;

bool IsPk() {
    return GameMain::GetOut_InBits(Game().uSettings[PkWord], 15, PkShift) == 1;
}
void Draw(const Ref<Image>& image, const char* sprite) {
    if (image) image->SetSprite(Game().PlayUIManager_->GetSprite(sprite, AtlasType::SprietAtlas));
}
// Does nothing if the picture is missing or has no SimpleVerticalCool.
void Cool(const Ref<Image>& fill, float seconds) {
    if (const auto cool = fill ? fill->GetComponent<SimpleVerticalCool>() : nullptr) cool->ActiveSet(seconds);
}
// An unknown map gives the enum's zero value instead of failing.
enum_MapType TypeOfMap() {
    const auto map = Game().mapManage->GetMapInfo(Game().MyMapIndex);
    return map ? map->MapType : enum_MapType{};
}
} // namespace

// --- Fighting other players

bool MainUIContainer::CheckPkCool() {
    // The picture itself is the clock: a fill above 0 means that the cooldown still runs. Without
    // a picture nothing holds the player back.
    if (!Image_Pk_Cool || Image_Pk_Cool->FillAmount() <= 0) return true;
    OlderToast("MainUIContainer.CheckPkCool.218.73", "PK모드를 해제할수 없습니다.");
    return false;
}
// Only switching off has to wait for the cooldown. The new value goes into the settings word and
// is sent off with SaveSetting; the button isn't redrawn here but in SetPkModeBtn, which
// SetSettingResult calls.
void MainUIContainer::ClickPkMode() {
    const bool isOn = IsPk();
    if (isOn && !CheckPkCool()) return;
    uint32_t& word = Game().uSettings[PkWord];
    // Replaces the field at bit 28 and stores the whole word again, so the result must be assigned
    // back.
    word = GameMain::SetSettingVar_InBits(word, isOn ? 0 : 1, PkShift, 15);
    Game().networkMain->SaveSetting();
}
void MainUIContainer::PkCool() {
    constexpr float Length = 180;
    if (!Image_Pk_Cool || !Image_Pk_Cool->Object().ActiveInHierarchy()) return;
    // Starts the 180 seconds anew, except on a castle map or a "PVP" tile, where fighting sets off
    // no cooldown.
    if (TypeOfMap() != enum_MapType::CastleMap && Game().GetCurrentTileType() != "PVP") Cool(Image_Pk_Cool, Length);
}
void MainUIContainer::SetPkModeBtn(bool bStart) {
    const bool isOn = IsPk();
    Draw(Button_PkMode ? Button_PkMode->GetComponent<Image>() : nullptr, isOn ? "Icon_Circle_on_01" : "Icon_small_00");
    Draw(Image_PkMode, isOn ? "Icon_PK_on" : "Icon_PK_off");
    ShowPart(Image_PkModeActive, isOn);
    // Emptying the fill also ends the cooldown for CheckPkCool. If the mode is on and this isn't
    // the start, a running cooldown must survive the redraw.
    if (Image_Pk_Cool && (bStart || !isOn)) Image_Pk_Cool->SetFillAmount(0);
}
// Carries the settings word over to the player control and the button. Call it after uSettings has
// changed, as both are read from there.
void MainUIContainer::SetSettingResult(bool bStart) {
    Game().playerControl->groundTouch = GameMain::GetOut_InBits(Game().uSettings[PkWord], 15, GroundTouchShift) == 1;
    SetPkModeBtn(bStart);
}

// --- The mount

void MainUIContainer::SetHorseRideBtnSprite() {
    Draw(Image_Horse, OwnPlayer().standType == PCStandType::Horse ? "Icon_ride_on_01" : "Icon_ride_01");
}
void MainUIContainer::SetHorse(uint32_t unique) {
    // The number can belong to another character or to nobody; only the player's own mount changes
    // this button.
    if (Game()._FieldObjectManage->liveFieldDic.Get(unique).Get() != &OwnPlayer()) return;
    SetHorseRideBtnSprite();
    HorseCool();
}
void MainUIContainer::HorseCool() {
    const auto item = Game().inventoryItems_New.Get(Game().PlayUIManager_->GetMapeUID());
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    // The table counts in milliseconds. The cast comes before the division to keep fractions: 1500
    // gives 1.5 seconds, not 1.
    if (row) Cool(Image_Horse_Cool, static_cast<float>(row->iItem_ReuseTime) / 1000);
}

// --- Fighting by itself

void MainUIContainer::SetJobIcon(bool isAttacking) {
    const char* weapon = nullptr;
    switch (OwnPlayer().job) {
    case PCJob::SwordsMan: weapon = "sword"; break;
    case PCJob::Archer: weapon = "archer"; break;
    case PCJob::Magician: weapon = "sorcerer"; break;
    case PCJob::Monk: weapon = "monk"; break;
    default: return;
    }
    Draw(Image_Job, fmt::format("Icon_{}_attack_0{}", weapon, isAttacking ? 2 : 1).c_str());
}
void MainUIContainer::ClickAttack() {
    const bool isOn = Button_Type2_Attack && Button_Type2_Attack->IsOn();
    ShowPart(Image_AttackToggle, isOn);
    SetJobIcon(isOn);
}
// bRel is the state wanted, so true switches attacking on and the default switches it off.
// ClickAttack runs even if the switch already stood right, which brings the pictures in line with
// it.
void MainUIContainer::ReleaseButton(bool bRel) {
    if (Button_Type2_Attack && Button_Type2_Attack->IsOn() != bRel) Button_Type2_Attack->Set(bRel);
    ClickAttack();
}

void MainUIContainer::ClickAuto() {
    // Both refusals apply only to switching on; switching off works on the exile map and on
    // horseback.
    if (Button_Type2_Auto->IsOn() && Game().MyMapIndex == ExileMap) {
        OlderToast("MainUIContainer.ClickAuto.774.73", "유배지에서 사용할수 없습니다.");
        Button_Type2_Auto->SetSilently(false);
    } else if (Button_Type2_Auto->IsOn() && OwnPlayer().standType == PCStandType::Horse) {
        OlderToast("MainUIContainer.ClickAuto.789.73", "말을 타고 자동사냥을 할 수 없습니다.");
        Button_Type2_Auto->SetSilently(false);
    }
    // Read again, since a refusal above may have put the switch back.
    const bool isOn = Button_Type2_Auto->IsOn();
    Draw(Image_Auto, isOn ? "Icon_Auto_on" : "Icon_Auto");
    ShowPart(Image_ActiveToggle, isOn);
}
void MainUIContainer::ReleaseAuto() {
    if (!Button_Type2_Auto) return;
    Button_Type2_Auto->SetSilently(false);
    Draw(Image_Auto, "Icon_Auto");
    ShowPart(Image_ActiveToggle, false);
}

void MainUIContainer::ClickItemPickUp() {
    if (Game().MyMapIndex == ExileMap)
        return OlderToast("MainUIContainer.ClickItemPickUp.825.73", "유배지에서 사용할수 없습니다.");
    // Asks the player control for the opposite of what the switch shows. The switch itself is set
    // in ReleasePickUpButton.
    Game().playerControl->ItemPickUpToggle(!Button_Type2_PickUp->IsOn());
}
void MainUIContainer::ReleasePickUpButton(bool bRel) {
    if (Button_Type2_PickUp) Button_Type2_PickUp->SetSilently(bRel);
}
void MainUIContainer::ReleaseAllToggle() {
    ReleaseButton();
    ReleaseAuto();
    ReleasePickUpButton();
}
// The switches go off before they are hidden, so none stays on out of sight. Called with false, it
// shows them again but leaves them off. The attack switch is released too, yet stays visible.
void MainUIContainer::SetButton_ExileMap(bool bExile) {
    if (bExile) ReleaseAllToggle();
    ShowPart(Button_Type2_Auto, !bExile);
    ShowPart(Button_Type2_PickUp, !bExile);
}

// --- Potions

void MainUIContainer::SetMainPotion() {
    const auto& items = TextDataHolder::GetTextData_ItemInfo();
    // An index that isn't in the table hides the picture, so no old potion stays on show.
    const auto show = [&](const Ref<Image>& picture, int item) {
        const auto* row = items.Find(item);
        ShowPart(picture, row != nullptr);
        if (row) Draw(picture, row->strItem_Sprite.c_str());
    };
    show(Image_Portion_HP, Game().mainHpIndex);
    show(Image_Portion_MP, Game().mainMpIndex);
    SetMainPotionCnt();
}
// Writes only the numbers, so it can be called alone when potions are used up or gained.
void MainUIContainer::SetMainPotionCnt() {
    Text_PortionCnt_Hp->SetText(std::to_string(Game().GetInvenItemCount(Game().mainHpIndex)));
    Text_PortionCnt_Mp->SetText(std::to_string(Game().GetInvenItemCount(Game().mainMpIndex)));
}
void MainUIContainer::OpenQuickSettings(const char* key) {
    constexpr int FirstQuest = 12;
    const auto& story = Game().mainQuest;
    // Quest 12 must at least be in progress: 11 is refused, 12 without bProgress too, while 12
    // with it and 13 pass.
    if (!story || story->iQuestIndex < FirstQuest || (story->iQuestIndex == FirstQuest && !story->bProgress))
        return OlderToast(key, "아직 열수없습니다.");
    Game().PlayUIManager_->QuickSettingClick();
}
void MainUIContainer::ClickTopHp() {
    OpenQuickSettings("MainUIContainer.ClickTopHp.335.73");
}
void MainUIContainer::ClickTopMp() {
    OpenQuickSettings("MainUIContainer.ClickTopMp.366.73");
}

// --- What was lost by dying

void MainUIContainer::SetRestoreBtn() {
    ShowPart(Button_Restore, Game().restore);
}
void MainUIContainer::ClickRestoreBtn() {
    // A true answer means that the function is closed for maintenance, and nothing is requested.
    if (!Game().PlayUIManager_->ServerControl_Under_Maintenance(ServerControl::Restore))
        Game().networkMain->GetRestoreData();
}

void MainUIContainer::OpenRestoreUI() {
    PlayUIManager& root = *Game().PlayUIManager_;
    // The other windows go off first, so that this one is opened onto a cleared screen.
    root.AllUIOff(false);
    root.ShowWindow("RestoreUIContainer_", "Open");
    Game().networkMain->GetRestoreData(); // the answer fills the open window anew
}

// --- The menu on another player

void MainUIContainer::SetTopQuickMenuCon(const Ref<PC>& target) {
    const bool isThere = target && TopQuickMenuCon_;
    // On a castle map a target with a team counts as a friend if it is on the player's side,
    // whatever the PK mode. Elsewhere, or without a team, everybody is a friend while the PK mode
    // is off.
    const bool isFriend =
        isThere &&
        (TypeOfMap() == enum_MapType::CastleMap && target->castleTeamUnique != 0 ? target->isOurSide : !IsPk());
    // Done before the check below, so the bar also returns to 0 when there is no menu.
    if (CoinCashCon) CoinCashCon->SetAnchoredPosition({84, isFriend ? 150.f : 0.f});
    if (!TopQuickMenuCon_) return;
    if (isFriend) TopQuickMenuCon_->SetTopQuickMenu(target);
    // The menu is never deactivated here, only moved: to 0 for a friend, to 500 otherwise.
    TopQuickMenuCon_->Object().Rectangle()->SetAnchoredPosition({0, isFriend ? 0.f : 500.f});
}
