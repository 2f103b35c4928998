// What the main screen shows anew when values, the player's character or his control have changed.
#include "ui/hud/BaseScreenUI.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/state/GuideWeeks.h"
#include "game/state/OwnState.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/Hud.h"
#include "ui/buffs/BuffInfoManager.h"
#include "ui/framework/widgets/LevelUpUIEffect.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/hud/HuntHere.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/items/PresetUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/tutorial/QuestLessons.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Ties the main screen to the news of the game: changed values, entered maps, the player's
// character and his control. The static arrays register their handlers while the program's statics
// are initialized, when no screen can be counted on, so the handlers look it up with MainScreen()
// each time they run. Follows does this for one kind of Refresh and drops the news while there is
// no screen. OnFirstMap offers the same to the other parts of the screen, but just for the first
// map of a character.
static bool Follows(Refresh what, void (*refresh)(BaseScreenUI& screen)) {
    return News::Hears(what, [refresh] {
        if (const Ref<BaseScreenUI> screen = MainScreen()) refresh(*screen);
    });
}
// Refresh::Goals skips the check for special quests and just updates the list; new quests and new
// levels need both.
static void ShowQuests(BaseScreenUI& screen) {
    if (!screen.questTapCon) return;
    screen.questTapCon->CheckSpecialQuest();
    screen.questTapCon->Update_QuestCon();
}
// Reads the level from the player's character, who has to exist when Refresh::Level is sent.
static void ShowNewLevel(BaseScreenUI& screen) {
    const int level = OwnCharacter()->level;
    screen.SetLevel(level);
    screen.SetExp(StatType2914K::Level, false);
    if (screen._LevelUpUIEffect) screen._LevelUpUIEffect->EffectStart(level);
    ShowQuests(screen); // a new level may have opened another quest
}
// The values in this array aren't read; it exists so that its initializers run and register the
// handlers, in the order written.
static const bool screenRefreshes[] = {
    Follows(Refresh::Items,
            [](BaseScreenUI& screen) {
                screen.UpdateBaseScreenUI();
                screen.SetMainPotionCnt();
                screen.InvenWeight_DisPlay();
            }),
    Follows(Refresh::Stats,
            [](BaseScreenUI& screen) {
                screen.SimpleStatUpdate();
                if (screen.BuffInfoManager_) screen.BuffInfoManager_->SetBuffIcon();
            }),
    Follows(Refresh::Life,
            [](BaseScreenUI& screen) {
                if (!screen.simpleStatInfo) return;
                screen.simpleStatInfo->SetHp();
                screen.simpleStatInfo->SetMp();
            }),
    Follows(Refresh::Effects,
            [](BaseScreenUI& screen) {
                if (screen.BuffInfoManager_) screen.BuffInfoManager_->SetBuffIcon();
                // ClickSoulFireButton just sends a request, so the button's picture changes here,
                // from what PlayData holds by then.
                screen.SoulFireOnOff(Game()._PlayData->_SoulFireOn);
            }),
    Follows(Refresh::Exp, [](BaseScreenUI& screen) { screen.SetExp(StatType2914K::Level, false); }),
    Follows(Refresh::PkMode, [](BaseScreenUI& screen) { screen.ClickPKProcess(Game().bPkMode()); }),
    Follows(Refresh::Settings,
            [](BaseScreenUI& screen) {
                screen.InitAutoBattleRangeUI();
                screen.ShowPotionAuto();
            }),
    Follows(Refresh::Presets,
            [](BaseScreenUI& screen) {
                if (screen.QuickSlotUIContainer_) screen.QuickSlotUIContainer_->SetSlot();
                if (const auto strip = screen.Object().GetComponentInChildren<PresetUI>(true)) strip->UpdatePreset();
            }),
    Follows(Refresh::Weight, [](BaseScreenUI& screen) { screen.InvenWeight_DisPlay(); }),
    Follows(Refresh::Coins,
            [](BaseScreenUI& screen) {
                screen.SetCoin();
                // The count of soul fires is refreshed along with the coins, while whether the
                // fire burns follows Refresh::Effects.
                screen.UpdateSoulFire();
            }),
    Follows(Refresh::Wanted,
            [](BaseScreenUI& screen) {
                if (screen.Queste_TimeLimit) screen.Queste_TimeLimit->ActiveQuestHelp();
            }),
    Follows(Refresh::Losses, [](BaseScreenUI& screen) { screen.InitRestoreBtn(); }),
    Follows(Refresh::MoveType, [](BaseScreenUI& screen) { screen.SetUI_PCMoveType(); }),
    Follows(Refresh::StoneBoard, [](BaseScreenUI& screen) { screen.InitEightstoneSet(); }),
    Follows(Refresh::AutoQuest, [](BaseScreenUI& screen) { screen.ShowAutoQuest(); }),
    Follows(Refresh::Guide,
            [](BaseScreenUI& screen) { ShowPart(screen.Obj_GuideQuestButton, OwnState<GuideWeeks>().IsOn); }),
    Follows(Refresh::Quests, ShowQuests),
    Follows(Refresh::Goals,
            [](BaseScreenUI& screen) {
                if (screen.questTapCon) screen.questTapCon->Update_QuestCon();
            }),
    Follows(Refresh::Level, ShowNewLevel),
};

// Keeps begin and calls it when a map is entered as the first one. If there is no main screen at
// that moment, the call is dropped and not made up for on the next map. Callers register from
// static initializers in several files, whose order among each other isn't fixed.
int OnFirstMap(void (*begin)(BaseScreenUI& screen)) {
    return GameMain::MapEntered.Add([begin](bool isFirst) {
        const Ref<BaseScreenUI> screen = isFirst ? MainScreen() : nullptr;
        if (screen) begin(*screen);
    });
}
static const int screenEntersMaps[] = {
    GameMain::MapEntered.Add([](bool isFirst) {
        const Ref<BaseScreenUI> screen = MainScreen();
        // Automatic play starts again on each map, but not while the main screen is hidden.
        if (screen && Game().AutoManager_ && screen->Object().ActiveInHierarchy()) Game().AutoManager_->AutoStart();
        if (isFirst && screen) screen->UIInit_FirstTimeOnly();
        const Ref<PlayUIManager> older = Game().PlayUIManager_;
        if (!older) return;
        // The older screen is set up before it hears of its first map; on later maps it gets
        // MapEntered alone.
        if (isFirst) older->UIInit();
        older->MapEntered();
    }),
    // A player who hunted automatically in a dungeon goes on hunting when he has left it, but not in a village.
    GameMain::MapIsReady.Add([] {
        const InnerMapInfo* place = CurrentInnerMap();
        // The wish is read and cleared in one step, even if it isn't followed. Someone who leaves
        // a dungeon into a village and then walks to a field therefore doesn't start hunting
        // there.
        const bool huntsOn = std::exchange(Game()._bDungeonOutAutoPlay, false);
        // ClickAuto applies the same refusals as a press, so a rider or an invisible player
        // doesn't start.
        if (huntsOn && place && !place->bVillage) MainScreen()->ClickAuto(true);
    }),
};

static const int characterIsSeen[] = {
    FieldNews::OwnCharacterCame.Add([](uint32_t) {
        const Ref<BaseScreenUI> screen = MainScreen();
        if (!screen) return;
        screen->SetLevel(OwnCharacter()->level);
        screen->SoulFireOnOff(Game()._PlayData->_SoulFireOn);
        screen->ShowNextSiege();
    }),
    FieldNews::OwnCharacterAppears.Add([] { ShowPart(MainScreen(), true); }),
    // In this order: Init hides the gauge with which a hunt for a quest begins, and a lesson asks whether he hunts.
    FieldNews::OwnCharacterStands.Add([] {
        const Ref<BaseScreenUI> screen = MainScreen();
        const Ref<PC> own = OwnCharacter();
        // Both are needed: HuntHere takes the screen and the character by reference, and the tile
        // is read from him.
        if (!screen || !own) return;
        const Int3& tile = own->finaltilexy;
        screen->Init(Vector2(static_cast<float>(tile.X), static_cast<float>(tile.Y)));
        screen->ClickPKProcess(Game().bPkMode());
        HuntHere(*screen, *own);
        QuestLessons::EnteredMap();
    }),
};
static const int screenNamesPlaces = FieldNews::PlaceEntered.Add([](const InnerMapInfo& place) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    // ShowMapName leaves out a name that was shown last, so entering the same place twice in a row
    // shows it once.
    screen->ShowMapName(place.GetMapName(CurrentMap()->Index, Game().MyMapNum));
    if (screen->Queste_TimeLimit) screen->Queste_TimeLimit->ActiveQuestHelp();
});
static const int buttonsFollow[] = {
    PlayerControl::ButtonsChanged.Add([] {
        if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowButtons();
    }),
    Gathering::NoLifeAction.Add([] {
        if (const Ref<BaseScreenUI> screen = MainScreen()) screen->TogglePosChange(false);
    }),
    Gathering::ByWater.Add([] {
        const Ref<BaseScreenUI> screen = MainScreen();
        if (!screen) return;
        // Bringing the switch in also releases the attack switch and stops automatic hunting, so
        // standing by water ends both.
        screen->TogglePosChange(true);
        // While he is already gathering, the saved tile isn't checked again.
        if (!Game().playerControl->LifeActionButtonStatus())
            screen->AvailableTileCheck(Gathering::Get().iSaveTileIndex);
    }),
    PlayerControl::Pressed.Add([] {
        if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ClickEffect_On();
    }),
    PlayerControl::TargetChanged.Add([] {
        // With a target still chosen the screen is taken as null and nothing happens; just losing
        // the target reaches OffLineModeOnOff.
        const Ref<BaseScreenUI> screen = Game().playerControl->GetClickedTarget() ? nullptr : MainScreen();
        if (screen) screen->OffLineModeOnOff(nullptr);
    }),
};
static const int blindSeeNothing =
    FieldNews::StateChanged.Add([](Character& who, e_StateModifiers state, bool isBlind) {
        // States of other characters arrive here too, and so do other states of his own; neither
        // may darken the screen.
        if (who.myType != CharacterType::YOU || state != e_StateModifiers::Blind) return;
        const Ref<Image> dark = OnScreen(&BaseScreenUI::Image_Blind);
        // The darkness lies below the buttons of the older screen, too, so that they can be pressed.
        if (const auto& older = Game().PlayUIManager_; dark && isBlind && older && older->Object().Parent()) {
            // Moved when blindness begins, and left there when it ends; the end just hides it.
            // Being the first sibling puts it below the older screen, which has the same parent.
            dark->Object().SetParent(older->Object().Parent(), Keep::Local);
            dark->Object().SetAsFirstSibling();
        }
        ShowPart(dark, isBlind);
    });
