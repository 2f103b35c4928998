// Switches and buttons of the older main screen.
#include "ui/older/screen/MainUIContainer.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/SimpleVerticalCool.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/HuntHere.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/death/RestoreUIContainer.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/screen/ScheduleAndPushCon.h"
#include "ui/older/social/TopQuickMenuCon.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

namespace {
// A null picture is skipped, so a caller may pass a lookup that found nothing, as SetPkModeBtn
// does when there is no Button_PkMode.
void Draw(const Ref<Image>& image, const char* sprite) {
    if (image) image->SetSpriteName(sprite);
}
// Takes the seconds that are left, not the moment at which the wait ends. With nothing left, or on
// a picture without SimpleVerticalCool, the fill goes straight to 0.
void Cool(const Ref<Image>& fill, float seconds) {
    if (!fill) return;
    if (const auto cool = fill->GetComponent<SimpleVerticalCool>(); cool && seconds > 0)
        cool->ActiveSet(seconds);
    else
        fill->SetFillAmount(0);
}
} // namespace

// --- Fighting other players

bool MainUIContainer::CheckPkCool() {
    if (!Game().IsPKCool()) return true;
    OlderToastText(Words("MainUIContainer.CheckPkCool.218.73") + PkGrades::FightTimeLeft());
    return false;
}
void MainUIContainer::ClickPkMode() {
    // Only leaving the mode has to wait. While it is off, the first half of the condition already
    // fails, so CheckPkCool isn't asked and no toast appears.
    if (Game().bPkMode() && !CheckPkCool()) return;
    if (const auto screen = MainScreen()) screen->ClickPK();
}
void MainUIContainer::SetPkModeBtn() {
    const bool isOn = Game().bPkMode();
    Draw(Button_PkMode ? Button_PkMode->GetComponent<Image>() : nullptr, isOn ? "Icon_Circle_on_01" : "Icon_small_00");
    Draw(Image_PkMode, isOn ? "Icon_PK_on" : "Icon_PK_off");
    ShowPart(Image_PkModeActive, isOn);
    ShowPart(Button_PkMode, !IsOnCastleMap());
    ShowPart(Button_Cash, Game().MyMapIndex != KnownMap::CastleWithoutShop);
    const float end = Game().PKrefreshTime;
    // ShowStatus comes by again and again, so an end that was already handed to the picture must
    // return here, or the cool-down would be started anew each time. While pkCool is empty it
    // equals no number, and the picture is set in any case.
    if (end == pkCool) return;
    pkCool = end;
    // PKrefreshTime is a moment of game time: an end of 130 at game time 100 gives the picture 30
    // seconds. An end of 90 gives -10, and Cool empties it.
    Cool(Image_Pk_Cool, end - Clock::GameTime());
}

// --- The mount

void MainUIContainer::SetHorseRideBtnSprite() {
    Draw(Image_Horse, OwnCharacter()->IsHorse() ? "Icon_ride_on_01" : "Icon_ride_01");
}
void MainUIContainer::HorseCool() {
    const float end = Game()._PlayData->_RideButtonCool;
    if (end == rideCool) return;
    rideCool = end;
    // This end is a moment of real time, unlike the one in SetPkModeBtn, which is measured in game
    // time. Each difference must use the clock of its own end, or the remaining seconds come out
    // wrong.
    Cool(Image_Horse_Cool, end - Clock::RealTime());
}

// --- Fighting automatically

void MainUIContainer::ShowSwitches() {
    // The newer screen holds the state of the switches, and this one only copies it. Without that
    // screen there is nothing to copy, and everything stays as it was last drawn.
    const auto screen = MainScreen();
    if (!screen) return;
    const auto show = [](const Ref<Toggle>& button, bool on, const Ref<SceneObject>& mark) {
        if (button) button->SetSilently(on);
        ShowPart(mark, on);
    };
    // A toggle that is missing on the newer screen counts as off.
    const auto isOn = [](const Ref<Toggle>& toggle) { return toggle && toggle->IsOn(); };
    const bool isHunting = isOn(screen->Toggle_Auto), isAttacking = isOn(screen->Toggle_Attack);
    show(Button_Type2_Auto, isHunting, Image_ActiveToggle);
    show(Button_Type2_Attack, isAttacking, Image_AttackToggle);
    show(Button_Type2_PickUp, isOn(screen->Button_Type2_PickUp), nullptr);
    Draw(Image_Auto, isHunting ? "Icon_Auto_on" : "Icon_Auto");
    HideClosedSwitches();
    ShowWeapon(isAttacking);
}
void MainUIContainer::HideClosedSwitches() {
    ShowPart(Button_Type2_Attack, HasCome(OlderStory::AttackSwitch));
    // Two rules meet here: exile takes away hunting and picking up, while the story opens hunting
    // and attacking. So an exile keeps the attack switch if the story has opened it.
    ShowPart(Button_Type2_Auto, !IsInExile() && HasCome(OlderStory::AutoSwitch));
    ShowPart(Button_Type2_PickUp, !IsInExile());
}
void MainUIContainer::ShowWeapon(bool isAttacking) {
    // For a class without an entry in ClassTexts the picture keeps its last sprite.
    if (const ClassTexts* texts = ClassTexts::Of(ToInt(OwnCharacter()->Job())))
        Draw(Image_Job, isAttacking ? texts->OlderAttackOn : texts->OlderAttack);
}
void MainUIContainer::ClickAttack() {
    if (const auto screen = MainScreen()) screen->ClickAttackButton();
    // Runs after the newer screen has dealt with the press, because it reads the result from
    // there. It also runs if nothing was switched, so that the button here ends up showing the
    // real state.
    ShowSwitches();
}
void MainUIContainer::ClickAuto() {
    if (IsInExile())
        OlderToast("MainUIContainer.ClickAuto.774.73");
    else if (const auto screen = MainScreen())
        screen->ClickAuto(!AutoPlay::IsOn());
    // Also needed after the toast for exiles: the press may have changed the look of the button,
    // though hunting hasn't begun.
    ShowSwitches();
}
void MainUIContainer::ReleaseAuto() {
    StopHunting();
}
void MainUIContainer::ClickItemPickUp() {
    if (IsInExile())
        OlderToast("MainUIContainer.ClickItemPickUp.825.73");
    else if (const auto screen = MainScreen())
        screen->ClickItemPickUp();
    ShowSwitches();
}

// --- Potions

void MainUIContainer::SetMainPotion() {
    // An item number without a row in the table hides the picture. The counts are refreshed
    // afterwards for both potions, whether or not their pictures are shown.
    const auto show = [](const Ref<Image>& picture, int item) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
        ShowPart(picture, row != nullptr);
        if (row) Draw(picture, row->strItem_Sprite.c_str());
    };
    show(Image_Portion_HP, Game().mainHpIndex);
    show(Image_Portion_MP, Game().mainMpIndex);
    SetMainPotionCnt();
}
void MainUIContainer::SetMainPotionCnt() {
    OlderItems::ShowPotionCounts(Text_PortionCnt_Hp, Text_PortionCnt_Mp);
}
void MainUIContainer::OpenQuickSettings(const char* key) {
    // Both potion buttons end here and differ only in the key that they pass on. The settings open
    // only once HasCome agrees.
    if (HasCome(OlderStory::QuickSettings, key)) Game().PlayUIManager_->QuickSettingClick();
}
void MainUIContainer::ClickTopHp() {
    OpenQuickSettings("MainUIContainer.ClickTopHp.335.73");
}
void MainUIContainer::ClickTopMp() {
    OpenQuickSettings("MainUIContainer.ClickTopMp.366.73");
}

// --- Other windows that its buttons open

void MainUIContainer::ClickMenuNotice() {
    ScheduleAndPushCon::Open();
}
void MainUIContainer::SetRestoreBtn() {
    ShowPart(Button_Restore, Game().restore);
}
void MainUIContainer::ClickRestoreBtn() {
    if (!PlayUIManager::ServerControl_Under_Maintenance(ServerControl::Restore)) OpenRestoreUI();
}
void MainUIContainer::OpenRestoreUI() {
    PlayUIManager& root = *Game().PlayUIManager_;
    // Must come before Show, since it would otherwise close the window that was just opened.
    root.AllUIOff();
    root.Show(root.RestoreUIContainer_);
    Game().networkMain->GetRestoreData(); // the answer fills the open window anew
}

// --- The menu on another player

// Shows the menu for the player who was pressed, unless he is an enemy.
static void ShowMenuOf(const Ref<PC>& player) {
    // The news below can arrive while the older screen isn't in use or its windows don't exist, so
    // each step is checked on every call.
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (Game().isOlderScreen && root && root->MainUIContainer_) root->MainUIContainer_->SetTopQuickMenuCon(player);
}
// Filling this array is what subscribes to the news, while the program starts. Its numbers aren't
// read here; the array only gives the two calls a place to run.
static const int menuFollowsChoice[] = {
    FieldNews::PlayerChosen.Add([](PC& player) { ShowMenuOf(&player); }),
    FieldNews::PlayerLetGo.Add([] { ShowMenuOf(nullptr); }),
};
void MainUIContainer::SetTopQuickMenuCon(const Ref<PC>& target) {
    if (!TopQuickMenuCon_) return;
    // Sides count only on a castle map and for a player with a team. Anyone else, also a player
    // with team 0 on such a map, is judged by the player's own mode.
    const bool hasSides = target && IsOnCastleMap() && target->castleTeamUnique != 0;
    // For a player with team 3 on a castle map, isOurSide alone decides, even if the mode for
    // fighting is on. On other maps the menu shows as long as that mode is off. Without a target
    // it is false, so the menu below is never filled from null.
    const bool isShown = target && (hasSides ? target->isOurSide : !Game().bPkMode());
    ShowPart(TopQuickMenuCon_, isShown);
    if (isShown) TopQuickMenuCon_->SetTopQuickMenu(target);
}
