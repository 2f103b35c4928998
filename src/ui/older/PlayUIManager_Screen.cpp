// The older look of the main screen: its minimap, its panels, and the state of what is fought for in a siege. The newer
// parts that they replace are only hidden: they go on working, since the older ones show their data.
#include "ui/older/PlayUIManager.h"

#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "map/MapManage.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/older/dungeons/TrainingCaveUI.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "world/NPC.h"

void PlayUIManager::ClickOlderScreen() {
    Game().isOlderScreen = !Game().isOlderScreen;
    Preferences().SetInt(OlderScreenKey, Game().isOlderScreen);
    ShowOlderScreen();
}

namespace {
// Hides a part so that it can't be pressed either, but lets it go on working.
void Cover(SceneObject& part, bool isCovered) {
    Ref<CanvasGroup> group = part.GetComponent<CanvasGroup>();
    if (!group && isCovered) group = part.AddComponent<CanvasGroup>();
    if (!group) return;
    group->SetAlpha(isCovered ? 0 : 1);
    group->SetTakesTouches(!isCovered);
}

void CoverMapAndQuests(BaseScreenUI& screen, bool isCovered) {
    if (const Ref<QuestTapCon>& tracker = screen.questTapCon) {
        Cover(tracker->Object(), isCovered);
        if (isCovered && !IsShown(tracker->QuestCon)) tracker->ShowTab(QuestTapCon::QuestTab);
    }
    if (screen.rect_MiniMapCon) Cover(screen.rect_MiniMapCon->Object(), isCovered);
}
void ShowKeysOfMapAndQuests(const BaseScreenUI& screen, bool isShown) {
    if (!screen.KeyGuide) return;
    screen.KeyGuide->OnMinimapActive(isShown && screen.bMiniMapActive);
    ShowPart(screen.KeyGuide->Object().FindBelow("QuestKeys"), isShown);
}
} // namespace

void PlayUIManager::ShowOlderScreen() {
    const bool isOlder = Game().isOlderScreen;
    const Ref<BaseScreenUI> screen = MainScreen();
    // The menus stand where the older parts are. The newer one and the list of money only stand where the map is.
    const bool isMenuOpen = IsShown(TopRightUI_InnerMain);
    const bool isMapCovered = isMenuOpen || (screen && (IsShown(screen->MenuCon) || IsShown(screen->objETCGoldCon)));
    ShowPart(Image_OlderScreen, isOlder);
    // The menu's button belongs to the older screen. On the newer one it comes with the first use, and then stays until
    // the player leaves the game.
    if (MainUIContainer_ && MainUIContainer_->Image_Menu && (isOlder || isMenuOpen))
        ShowPart(MainUIContainer_->Image_Menu->Object().Parent(), true);
    ShowPart(MiniMapContainer_, isOlder && !isMapCovered);
    if (MainUIContainer_ && !IsShown(MiniMapContainer_)) ShowPart(MainUIContainer_->Text_PKMap, false);
    ShowPart(LeftTabUIContainer_, isOlder && !isMenuOpen);
    ShowWhatIsFoughtFor();
    if (!screen) return;
    CoverMapAndQuests(*screen, isOlder);
    if (const Ref<SceneObject> buttonsBelowMap = screen->Object().FindBelow("MapSide"))
        Cover(*buttonsBelowMap, isOlder && isMenuOpen);
    ShowCave(*screen);
    ShowKeysOfMapAndQuests(*screen, !isOlder);
}
// On the older screen the training cave has its own panel.
void PlayUIManager::ShowCave(const BaseScreenUI& screen) {
    const Ref<TrainingCaveUI> cave = TrainingCaveUI::OfScreen();
    const bool isInCave = Game().isOlderScreen && cave && cave->CaveFloor != 0;
    if (IsShown(cave) != isInCave) ShowPart(cave, isInCave);
    if (screen.BSUI_DugeonInfo_) Cover(screen.BSUI_DugeonInfo_->Object(), isInCave);
}

// --- What is fought for on this map: the three towers of a castle, or the nearest building

namespace {
constexpr int Towers = 3;

enum class FoughtFor { Nothing, Towers, Building };
FoughtFor WhatIsFoughtFor() {
    if (!GameMain::Instance || !Game().isOlderScreen) return FoughtFor::Nothing;
    const bool isInBattle = IsOnCastleMap() && Game().iNowCastleIndex != 0;
    if (isInBattle) return Game()._iTopHp.Count() >= Towers ? FoughtFor::Towers : FoughtFor::Nothing;
    const bool isFought = IsInFightForPoint() || Game().Base_SiegeState == Siege_State::Ing;
    return isFought ? FoughtFor::Building : FoughtFor::Nothing;
}

// At the castle of all servers each server has its own tower, and they are shown in the order of the list. At other
// castles they are shown from west to east, and the list has another order.
void ShowTowersOf(bool isOfServers, CastleTopUICon& bar) {
    static constexpr int fromWest[Towers] = {1, 2, 0};
    const List<int>& life = Game()._iTopHp;
    List<CastleTopUICon::Tower> towers;
    for (int i = 0; i < Towers; ++i)
        if (isOfServers)
            towers.Add({.Holder = i + 1, .Life = life[i]});
        else
            towers.Add({.Holder = 0, .Life = life[fromWest[i]]});
    bar.ShowTowers(towers);
}

void Lay(CastleTopUICon& bar, const Ref<SceneObject>& holder, Vector2 place) {
    if (bar.Object().Parent() != holder) bar.Object().SetParent(holder, Keep::Local);
    bar.Object().Rectangle()->SetAnchoredPosition(place);
}
} // namespace

void PlayUIManager::ShowWhatIsFoughtFor() {
    const Ref<CastleTopUICon> bar = MainUIContainer_ ? MainUIContainer_->CastleTopUICon_ : nullptr;
    if (!bar) return;
    const FoughtFor what = WhatIsFoughtFor();
    switch (what) {
    case FoughtFor::Nothing: ShowPart(bar, false); break;
    case FoughtFor::Towers: ShowTowersOf(Game().iNowCastleIndex == CastleOfServers, *bar); break;
    case FoughtFor::Building: ShowBuilding(*bar); break;
    }
    const bool showsBuilding = what == FoughtFor::Building && bar->Object().ActiveSelf();
    const Ref<BaseScreenUI> screen = MainScreen();
    const bool areGatesShown = screen && screen->IsSiegeShown() && IsShown(screen->Castle_GateTab);
    LayBar(*bar, showsBuilding && areGatesShown);
}

// A single building takes the place of the gates in the siege's panel. Otherwise the bar stands at the upper edge of
// the screen, or below that panel if it is shown.
void PlayUIManager::LayBar(CastleTopUICon& bar, bool inPlaceOfGates) {
    constexpr Vector2 Gates{0, -50}; // where they are in that panel, see BaseScreenUI.layout
    constexpr Vector2 Usual{15, -164};
    constexpr float BesideObjects = 100, Gap = 20;
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->Castle_GateTab) Cover(*screen->Castle_GateTab, inPlaceOfGates);
    ShowPart(bar.Ground, !inPlaceOfGates);
    if (inPlaceOfGates) return Lay(bar, screen->PanelOfSiege(), Gates);
    const bool isInSiege = screen && screen->IsSiegeShown();
    Lay(bar, &MainUIContainer_->Object(),
        isInSiege ? Vector2(BesideObjects, std::min(-screen->EndOfAll() - Gap, Usual.Y)) : Usual);
}

// Shows the state of the nearest building, or hides the bar if there is none. Later changes come from the server. Here
// castles have their older numbers, see CastleNumbers.h.
void PlayUIManager::ShowBuilding(CastleTopUICon& bar) {
    constexpr int AnyStrongPoint = 2; // the bar has one text for all strong points, that of number 2
    const Ref<NPC> nearest = NearestNpc([](const NPC& npc) {
        return npc.deadOrAlive == DeadOrAlive::ALIVE &&
               (SiegeRules::IsBuilding(npc.Index()) || npc.Index() == SiegeRules::TowerOfPoint);
    });
    if (!nearest) return bar.Hide();
    const bool isPoint = nearest->Index() == SiegeRules::TowerOfPoint, isOurs = nearest->IsOnOwnSide();
    const uint32_t end = isPoint ? SiegeEndOf(enum_CastleType::StrongPoint) : MainScreen()->SiegeStart_LimitTime.End;
    if (bar.Object().ActiveSelf() && bar.Shows(nearest->Index(), isOurs)) return bar.SetEnd(end);
    bar.SetTopUI(isPoint ? AnyStrongPoint : OlderCastle::Main, nearest->Index(), nearest->GetHPPer(), end, isOurs);
}
