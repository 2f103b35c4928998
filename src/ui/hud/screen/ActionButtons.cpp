/*
 * Runs the action buttons of the main screen: hunting and quests by themselves, attacking,
 * gathering, picking up and player killing. A press on the attack, gathering or pick-up button
 * asks PlayerControl or Gathering for the opposite state, and ShowButtons later makes the toggles
 * follow what the state has become. Toggles are set silently in code, so that this isn't taken for
 * a press. Some activities end others: when the gathering button comes in, attacking and the
 * automatic hunt stop.
 */
#include "ui/hud/screen/ActionButtons.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/Tween.h"
#include "engine/world/ParticleSystem.h"
#include "game/GameOption.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/rules/RideRules.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/LifeWorks.h"
#include "requests/NetworkMain.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/framework/widgets/SimpleSlider_Cool.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Kinds of gathering are told apart by the ItemDetailType of their tool. LifeWorks has those that are used on tiles of
// the field. These are used on trees and the like, and each has a part of its icon's name.
constexpr std::pair<ItemDetailType, std::string_view> otherTools[] = {
    {ItemDetailType::AXE, "Logging"}, {ItemDetailType::LEATHER_KNIFE, "Hunting"}, {ItemDetailType::PICKAXE, "Mining"}};

bool IsTileTool(int type) {
    return FindWork(&LifeWork::Kind, type);
}
// Empty for what is no tool.
std::string_view IconOfTool(int type) {
    // The tools of LifeWorks are looked up first, then those of otherTools.
    if (const LifeWork* work = FindWork(&LifeWork::Kind, type)) return work->Tile;
    for (const auto& [tool, icon] : otherTools)
        if (ToInt(tool) == type) return icon;
    return {};
}

// True, with a message, if the character is riding and so can't fight. `key`: the message, which has a key for each way
// of beginning to hunt.
bool TellIfRiding(const char* key) {
    if (!MustGetOffToFight()) return false;
    ToastWords(key);
    return true;
}
void NameTool(const Ref<Toggle>& button, int kind) {
    if (!button) return;
    // Only the fishing rod has a word of its own; other kinds, and 0 for no tool, are called
    // gathering.
    const bool isFishing = kind == ToInt(ItemDetailType::FISHING_ROD);
    WriteText(button->Object().GetComponentInChildren<Text>(true),
              Words(isFishing ? "UI.PlayerControl.Fish" : "UI.PlayerControl.Gather"));
}
} // namespace

void ActionButtons::ShowSign(const Ref<Text>& sign, bool on) {
    if (!sign) return;
    const Ref<SceneObject> ground = sign->Object().Parent();
    // If the sign lies on a parent with an Image, that ground is shown or hidden along with it;
    // otherwise only the text is.
    ShowPart(ground && ground->GetComponent<Image>() ? ground : Ref<SceneObject>(&sign->Object()), on);
}

// --- Hunting by itself

void ActionButtons::ClickAuto(bool on) {
    // Riding bars only switching on, so a hunt can be switched off at any time.
    if (!Toggle_Auto || (on && TellIfRiding("BaseScreenUI.ClickAuto.1517.60"))) return;
    SetHunt(on);
}
void ActionButtons::AutoChanged() {
    const bool on = Toggle_Auto->IsOn();
    // Here the toggle has already changed, unlike in ClickAuto, and has to be set back.
    if (on && TellIfRiding("BaseScreenUI.ClickAuto.1543.64")) return Toggle_Auto->SetSilently(false);
    SetHunt(on);
}

static void BeginAutoBattle(const ActionButtons& buttons) {
    GameMain& game = Game();
    if (buttons.Image_Icon_Auto) buttons.Image_Icon_Auto->SetColor(Color::White);
    ShowPart(buttons.Image_Bg_Auto, true);
    // While quests run by themselves their own sign is shown instead; ShowAutoQuest brings this
    // one back when they end.
    if (!game.bautoQuest) ActionButtons::ShowSign(buttons.Text_AutoBattle, true);
    ShowPart(buttons.objAutoOnEff, true);
    // The hunt stays near this place.
    if (const Ref<PC> own = OwnCharacter()) game.vecSavePos = own->finaltilexy;
    if (game.autoPlay && !AutoPlay::IsOn()) game.autoPlay->StartAutoPlay();
}

void ActionButtons::SetHunt(bool on) {
    const bool isBarred = on && Game().bInvisibleMode;
    // ClickAuto comes here without having moved the toggle, so it is set here for both ways. If
    // the hunt is barred, it goes back to off, and neither the hunt nor the sound starts.
    Toggle_Auto->SetSilently(on && !isBarred);
    if (isBarred) return ToastWords("BaseScreenUI.ClickAuto.1549.64");
    if (on)
        BeginAutoBattle(*this);
    else
        StopAutoBattle();
    UISoundManager::Play(SoundType::자동사용);
    Game().playerControl->_IsTile = false; // the hunt no longer leads to the tile that the player has touched
}

// Hides only the sign and the effect; the toggle and the hunt stay as they are.
void ActionButtons::HideAutoBattle() {
    ShowSign(Text_AutoBattle, false);
    ShowPart(objAutoOnEff, false);
}

void ActionButtons::StopAutoBattle() {
    // Works whether or not a hunt is running, since callers such as ReleaseAllToggle don't check
    // first.
    if (Toggle_Auto) Toggle_Auto->SetSilently(false);
    ShowPart(Image_Bg_Auto, false);
    HideAutoBattle();
    if (AutoPlay::IsOn()) Game().autoPlay->StopAutoPlay();
}

// --- Quests by themselves

void ActionButtons::ClickAutoQuest() {
    // Stopping takes effect at once, while starting goes through a window first.
    if (Game().bautoQuest)
        Game().StopAutoQuest();
    else
        UIManager::instance->UIOpen_AutoQuest_Notify();
}

void ActionButtons::ShowAutoQuest() {
    // Everything is derived from bautoQuest, so this can be called again after any change of it.
    // The two signs exclude each other: the one for the hunt appears only if quests are off and
    // its toggle is still on.
    const bool on = Game().bautoQuest;
    if (on && QuestIconImg) QuestIconImg->SetColor(Color::White);
    if (!on && QuestAutoGuage) UIManager::instance->CloseAutoQuestGuage(&QuestAutoGuage->Object());
    ShowPart(Image_Bg_AutoQuest, on);
    ShowSign(Text_AutoQuest, on);
    ShowPart(QuestAutoEff, on);
    ShowSign(Text_AutoBattle, !on && Toggle_Auto && Toggle_Auto->IsOn());
}

void ActionButtons::AutoQuestStart() {
    GameMain& game = Game();
    // Without a main quest, index 0 is checked.
    if (!game.CheckAutoQuest(game.mainQuest ? game.mainQuest->iQuestIndex : 0)) return;
    // Set before the news goes out, so that ShowAutoQuest and others who read the flag find the
    // new state.
    game.bautoQuest = true;
    News::Tell(Refresh::AutoQuest);
    if (Screen().questTapCon) Screen().questTapCon->ClickMainQuest();
}

void ActionButtons::StartAutoQuestGuage_BaseScreenUI(std::function<void()> action) {
    UIManager::instance->StartAutoQuestGuage(Game().gameOption->QuestAutoQuestAcceptDelayTime, QuestAutoGuage,
                                             std::move(action));
}

// --- Attacking

void ActionButtons::ClickAttackButton() {
    DoublePress::Switches();
    PlayerControl& control = *Game().playerControl;
    // Only the state is switched here; the toggle and the effect follow in ShowButtons.
    control.AttackToggle_New(!control.AttackButtonStatus());
}

void ActionButtons::ShowButtons() {
    const PlayerControl& control = *Game().playerControl;
    // Tells whether the toggle differed from the state. Effects and icons are thus renewed only on
    // a change, however often ShowButtons is called.
    const auto follows = [](const Ref<Toggle>& button, bool on) {
        if (!button || button->IsOn() == on) return false;
        button->SetSilently(on);
        return true;
    };
    if (follows(Toggle_Attack, control.AttackButtonStatus())) AttackBtnActive(control.AttackButtonStatus());
    if (follows(Button_Type2_PickUp, control.PickUpButtonStatus()) && Image_PickUpToggle)
        Image_PickUpToggle->SetEnabled(control.PickUpButtonStatus());
    if (follows(Toggle_LifeAction, control.LifeActionButtonStatus()))
        ShowTool(LifeActionKind(), control.LifeActionButtonStatus());
    // The hunt has ended by itself, such as by the character's death.
    if (Toggle_Auto && Toggle_Auto->IsOn() && !AutoPlay::IsOn()) StopAutoBattle();
}

void ActionButtons::AttackBtnActive(bool bOn) {
    // All effects go out first, so that at most one is lit even if the class has changed since.
    AllAttackBtnOff();
    const Ref<PC> own = OwnCharacter();
    // Class 1 uses effect 0, class 2 effect 1. Class 0, or no own character, gives -1, which isn't
    // a place in the list.
    const int place = own ? ToInt(own->_Job) - 1 : -1; // a character without a class has no effect
    if (_AttackBtnEff.Has(place)) ShowPart(_AttackBtnEff[place], bOn);
}

void ActionButtons::AllAttackBtnOff() {
    for (const Ref<SceneObject>& effect : _AttackBtnEff) ShowPart(effect, false);
}
void ActionButtons::InvokeAttackBtnOff(float seconds) {
    // Puts out the effects only; the attack state in PlayerControl stays as it is.
    Screen().After("InvokeAttackBtnOff", seconds, [this] { AllAttackBtnOff(); });
}

// --- Gathering. Its button is beyond the edge of the screen while there is nothing to gather. It comes beside water,
// or when the character enters the world with a tool.

int ActionButtons::LifeActionKind() const {
    const int tool = Gathering::Get().CheckEquipedItem();
    // Without a tool in hand, the kind comes from the tile that Gathering has remembered.
    return tool != 0 ? tool : Gathering::Get().iSaveTileIndex;
}

void ActionButtons::FirstLifeActionCheck() {
    const int tool = Gathering::Get().CheckEquipedItem();
    if (tool == 0) return TogglePosChange(false);
    const Int3& tile = Game().playerControl->requestedTile;
    // A tool for tiles is lit only if the requested tile is of its own kind. An axe isn't such a
    // tool, so its icon starts unlit, but ShowTool leaves its button as it was.
    const bool isInPlace = IsTileTool(tool) && Game().GetGridMapName(tile.X, tile.Y) == tool;
    TogglePosChange(true);
    ShowTool(tool, isInPlace);
    NameTool(Toggle_LifeAction, tool);
}
// The variable exists for its initialiser, which hands the check to OnFirstMap; its value isn't
// used here.
static const int gatheringBegins = OnFirstMap([](BaseScreenUI& screen) { screen.FirstLifeActionCheck(); });

void ActionButtons::ClickLifeActionButton() {
    Gathering& gathering = Gathering::Get();
    const bool begins = !Game().playerControl->LifeActionButtonStatus();
    const int tool = gathering.CheckEquipedItem();
    // Without a tool, the button can only have come because of a tile, so this case goes with the
    // tile tools.
    if (tool == 0 || IsTileTool(tool))
        gathering.LifeActionToggle_Tile(begins);
    else
        gathering.LifeActionToggle_Npc(begins);
}

void ActionButtons::TogglePosChange(bool bLifeAction) {
    const Ref<RectTransform> place = Toggle_LifeAction ? Toggle_LifeAction->GetComponent<RectTransform>() : nullptr;
    if (!place) return;
    // The rest runs only when the button changes sides. A repeated call would otherwise release
    // the attack and stop the hunt again.
    if (isLifeActionInside == bLifeAction) return;
    isLifeActionInside = bLifeAction;
    // A movement that is still under way must end first, or two would pull the button to different
    // places.
    Tween::KillOf(place);
    constexpr float Time = 0.25f;
    Tween::MoveTo(place, bLifeAction ? vec_InSide : vec_OutSide, Time).With(Ease::OutCubic);
    // Going out ends gathering and nothing else; coming in ends attacking and the hunt.
    if (!bLifeAction) return Game().playerControl->ReleaseLifeActionButton();
    Game().playerControl->ReleaseButton();
    if (Toggle_Auto && Toggle_Auto->IsOn()) StopAutoBattle();
}

void ActionButtons::AvailableTileCheck(int kind) {
    // The button is offered for the new tile in its unpressed state, though its icon is lit.
    if (Toggle_LifeAction) Toggle_LifeAction->SetSilently(false);
    ShowTool(kind, true);
    NameTool(Toggle_LifeAction, kind);
}

std::string ActionButtons::FindTypeItemIcon(int type, bool bOn) {
    const std::string_view icon = IconOfTool(type);
    // A pickaxe gives Icon_Mining_On or Icon_Mining_Off; what is no tool gives an empty name.
    return icon.empty() ? "" : fmt::format("Icon_{}_{}", icon, bOn ? "On" : "Off");
}

// `on` shows the lit icon. The button for a tool that is used on tiles can be pressed only while `on` is true.
void ActionButtons::ShowTool(int kind, bool on) {
    if (IsTileTool(kind) && Button_LifeAction) Button_LifeAction->SetInteractable(on);
    if (Image_LifeAction)
        Image_LifeAction->SetSprite(
            UIManager::instance->GetSprite(FindTypeItemIcon(kind, on), AtlasType::BundleIconAtlas));
}

// --- Picking up

void ActionButtons::ClickItemPickUp() {
    // Each press is noted, even one that is ignored below; `before` keeps the time of the one
    // preceding it.
    const float before = std::exchange(pickUpPressedAt, Clock::RealTime());
    PlayerControl& control = *Game().playerControl;
    // The second press of a double one doesn't stop him on his way.
    if (control.PickUpButtonStatus() && DoublePress::Began() - before <= DoublePress::Longest) return;
    control.ItemPickUpToggle(!control.PickUpButtonStatus());
}

void ActionButtons::ReleaseAllToggle() {
    // While this window is open, nothing is released, not even the hunt.
    if (UIManager::instance->CheckUIActive(enum_UICon::UICon_Dungeon)) return;
    PlayerControl& control = *Game().playerControl;
    control.ReleaseButton();
    control.ReleasePickUpButton();
    control.ReleaseLifeActionButton();
    StopAutoBattle();
}

// --- Player killing. It can be switched on at any time, and off only after a while.

void ActionButtons::ClickPK() {
    GameMain& game = Game();
    if (IsOnCastleMap()) return ToastWords("BaseScreenUI.ClickPK.2787.60");
    // Only switching off can be refused for time, and the message then tells how much is left.
    if (game.bPkMode() && !CheckPkCool())
        return GameScreen::Toast(Words("BaseScreenUI.ClickPK.2792.60") + PkGrades::FightTimeLeft());
    // Neither the mode nor the look of the button changes here; ClickPKProcess paints it.
    game.networkMain->SavePkSetting();
    UISoundManager::Play(SoundType::자동사용);
}

bool ActionButtons::CheckPkCool() {
    // True when the mode may be switched off, so it is the reverse of IsPKCool.
    return !Game().IsPKCool();
}

void ActionButtons::ClickPKProcess(bool on) {
    ShowPart(objPKOnEff, on);
    ShowPart(Image_PKBg, on);
    constexpr Color LightRed{1, 0.362f, 0.345f, 1};
    if (Image_PK) Image_PK->SetColor(on ? LightRed : Color::White);
}

void ActionButtons::PkCool(uint32_t ms, uint32_t originMs) {
    // The times come in milliseconds. With 90000 left at game time 100, PKrefreshTime becomes 190;
    // originMs is the whole length, against which the slider shows the rest.
    const float left = static_cast<float>(ms) / 1000;
    Game().PKrefreshTime = Clock::GameTime() + left;
    if (simpleSlider_PKCool) simpleSlider_PKCool->ActiveSet(left, static_cast<float>(originMs) / 1000);
    if (Text_PKCoolTime) Text_PKCoolTime->SetPkCool(ms);
}

// --- Camera and touches

void ActionButtons::ClickCameraSmooth() {
    if (Game().basicCameraFollow) Game().basicCameraFollow->ChangeSmooth();
}

Vector2 ActionButtons::ClickedPos() {
    const List<Touch>& touches = Input::Touches();
    // Gives the newest touch in the list, or (0, 0) if there is none.
    return touches.Empty() ? Vector2() : touches.Last().Position;
}

void ActionButtons::ClickEffect_On() {
    // Only touches on the interface get the effect, not those on the field. Without a ClickEffect
    // there is no sound from here either, whereas ShowPress called directly still plays it.
    if (!ClickEffect || Input::Touches().Empty() || !Pointer::IsOverInterface(Input::Touches().Last().Finger)) return;
    ShowPress(ClickedPos());
}
void ActionButtons::ShowPress(Vector2 place) {
    if (ClickEffect) {
        // The depth is kept, because a touch has only X and Y.
        ClickEffect->SetPosition({place.X, place.Y, ClickEffect->Position().Z});
        Restart(ClickEffect); // starts the effect anew
        if (ClickEffect_Particle) {
            // Removes the particles of the previous press, which would otherwise jump along or
            // linger.
            ClickEffect_Particle->Clear();
            ClickEffect_Particle->Play();
        }
    }
    Game().SoundEffect("Sound_UI_Click");
}
