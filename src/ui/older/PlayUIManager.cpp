#include "ui/older/PlayUIManager.h"

#include "engine/ClassInfo.h"
#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OperatorModes.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Settings.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/castles/CastleViews.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/login/LoginDialogs.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/ConfirmManager_Review.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/CastleWarpUIContainer.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/older/death/RestoreUIContainer.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/dungeons/TrainingCaveUI.h"
#include "ui/older/events/AttendUIContainer.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/RestoreEventUIContainer.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/items/ItemsUseContainer.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/maps/WorldMpaUIContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/older/relics/RelicUIContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/settings/SettingUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/BuffListUIContainer.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/social/FriendUIContainer.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/older/social/PartyUIContainer.h"
#include "ui/older/social/RankUIContainer.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/DefineCost.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/settings/BaseScreenKeyGuide.h"
#include "world/Character.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoManager.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

static constexpr const char* OlderScreenKey = "OlderScreen";

COMPONENT(PlayUIManager, Component,
          FIELDS(ConfirmManager_, ConfirmManager2_, SimpleAlarmManager_, NoticeAlarmManager_, MainUIContainer_,
                 SkillUIContainer_, SkillShopUIContainer_, BuffListUIContainer_, MailUIContainer_,
                 KillingBookUIContainer_, RankUIContainer_, CastleWarpUIContainer_, AttendUIContainer_,
                 QuickViewUIContainer_, ExchangeUIContainer_, ItemMakeUIContainer_, ItemMakeAcquireInfo_,
                 EightStoneUIContainer_, RandomResultUIContainer_, EventUIContainer_, RestoreEventUIContainer_,
                 RelicUIContainer_, ItemIconSimpleExplain_, InvenUIContainer_, ItemDetailUIContainer_, ItemUpgradeTry_,
                 EquipStatUIContainer_, ItemsUseContainer_, ConfirmManager_RewardItem_, ConfirmManager_RewardItem2_,
                 ConfirmManager_StatResult_, TopRightUI_InnerMain, CelebrateEffCon, Button_MainUIOn, Image_OlderScreen,
                 SinSuUIContainer_, SinSuQuickUIContainer_, ConfirmManager_Request_, ConfirmManager_Review_,
                 QuestUIContainer_, ChattingUIContainer_, FriendUIContainer_, SettingUIContainer_,
                 QuickSettingUIContainer_, PartyUIContainer_, PartyDungeonConfirm_, RestoreUIContainer_, BadgeManager_,
                 CastleUIContainer_, DungeonUIContainer_, MiniMapContainer_, WorldMpaUIContainer_, LeftTabUIContainer_,
                 NpcShopUIContainer_, CashShopUIContainer_, BuJeogUIContainer_, TutorialUIContainer_),
          ACTIONS(AllUIOff, MenuClick, ClickMainUIOn, Logout, HorseRide, Zoom, SinSuCollectionCheck, ClickOlderScreen,
                  WorldMapOpen, ItemMakeClick, EightStoneUIOpen, SinSuUIOpen, RelicUIOpen, SinSuQuickUIOpen,
                  DangunClick, QuickSettingClick, InvenOpen, Equip_StatOpen, SkillOpen, BuffListOpen, FriendUIOpen,
                  KillingBookOpen, CastleOpen, CastleWarpOpen, DungeonUIOpen, ChatOpen, QuestOpen, MailUIOpen,
                  RankUIOpen, EventUIOpen, SettingUIOpen, AttendUIOpen, GetCashShopInfo, ExchangeUIOpen, NpcShopClick,
                  MunpaUIOpen, DogamUIOpen, BuJeogUIOpen))

// --- The beginning

void PlayUIManager::Started() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    DEFINE_COST::Read(defines);
    for (const Ref<SceneObject>& part : {CelebrateEffCon, Button_MainUIOn}) ShowPart(part, false);
    InnerMainOff();
    for (const auto& [open, key] : {std::pair(&bJinAgSanMapOpen, "bJinAgSanMapOpen"),
                                    {&bCastleSystemOpen, "bCastleSystemOpen"},
                                    {&bKoreaStraitMapOpen, "bKoreaStraitMapOpen"},
                                    {&bIzuharaMapOpen, "bIzuharaMapOpen"},
                                    {&hukuokaMapOpen, "hukuokaMapOpen"}})
        *open = defines.Has(key); // whatever it says
}

void PlayUIManager::LayWindowsInto(const Ref<SceneObject>& layer) {
    windowLayer = layer->AddComponent<CanvasGroup>();
    if (TopRightUI_InnerMain) TopRightUI_InnerMain->SetParent(layer, Keep::Local);
    for (int i = Object().ChildCount() - 1; i >= 0; --i) {
        const Ref<SceneObject> window = Object().Child(i);
        if (MainUIContainer_ && window.Get() == &MainUIContainer_->Object()) continue;
        window->SetParent(layer, Keep::Local);
        window->SetAsFirstSibling();
    }
    // The menu lies over the windows, and below what explains, asks or tells.
    if (TopRightUI_InnerMain && TutorialUIContainer_)
        TopRightUI_InnerMain->SetSiblingIndex(TutorialUIContainer_->Object().SiblingIndex());
}

void PlayUIManager::VeilWindows(bool on) {
    if (!windowLayer) return;
    windowLayer->SetAlpha(on ? 0 : 1);
    windowLayer->SetBlocksTouches(!on);
}

void PlayUIManager::UIInit() {
    Game().networkMain->GetCastleInfo();
    if (MainUIContainer_) MainUIContainer_->StartMainUI();
    if (LeftTabUIContainer_) LeftTabUIContainer_->StartSet();
    NpcTalkUIContainer_ = UIManager::instance->NpcTalkUIContainer_; // both generations talk through it
    Game().isOlderScreen = Preferences().GetInt(OlderScreenKey) != 0;
    ShowOlderScreen();
}
void PlayUIManager::MapEntered() {
    AllUIOff();                            // they would lie over the new place
    ShowPart(PartyDungeonConfirm_, false); // who is elsewhere now goes there no more
    const Ref<TrainingCaveUI> cave = MainUIContainer_ ? MainUIContainer_->trainingCaveUI : nullptr;
    if (cave && !IsOnMap(enum_MapType::TrainingCave)) cave->CaveFloor = 0;
    CancelDelayed("ShowTowers");
    ShowOlderScreen();
    if (IsOnCastleMap()) Repeat("ShowTowers", 1, 1, [this] { ShowTowers(); });
    if (IsInExile()) UIManager::instance->BaseScreenUI_->ReleaseAllToggle();
}

// --- A tap closes small windows

// One of the quick settings: in villages the quick slots go on by themselves only while somebody plays.
static void UseSlotsInVillage() {
    GameMain& game = Game();
    const bool isWanted = IsInVillage() && game.AutoManager_ && !game.uSettings.Empty() &&
                          OlderSettings::ValueOf(QuickSetting_Option::BUFF) == OlderSettings::BuffsWhilePlaying;
    if (!isWanted) return;
    game.bvillagebuff = true;
    game.AutoManager_->BujeogAndQuickSlotAuto();
    game.bvillagebuff = false;
}
void PlayUIManager::Step() {
    const auto& touches = Input::Presses();
    if (touches.Empty() || touches[0].Phase != TouchPhase::Ended) return;
    UseSlotsInVillage();
    CloseTapWindows();
}

void PlayUIManager::CloseTapWindows() {
    if (IsShown(AttendUIContainer_)) AttendUIContainer_->SimpleExplainOff();
    if (ItemIconSimpleExplain_) ItemIconSimpleExplain_->SimpleExplainOff();
    if (IsShown(SkillShopUIContainer_)) SkillShopUIContainer_->SimpleExplainOff();
    if (std::exchange(bChatNameClickedCon, false)) ChattingUIContainer_->ChatNameClickedConClose();
    if (std::exchange(bBlockNameClickedCon, false)) ChattingUIContainer_->BlockNameClickedConClose();
    if (std::exchange(bFriendClickedCon, false)) FriendUIContainer_->FriendClickedConClose();
    if (std::exchange(bSendSelectContainer, false)) ChattingUIContainer_->SendSelectClose();
    if (std::exchange(bQuickViewUIContainer, false)) QuickViewUIContainer_->Close();
}

// --- The menu

void PlayUIManager::MenuClick() {
    if (IsShown(TopRightUI_InnerMain))
        InnerMainOff();
    else
        InnerMainOn();
}
void PlayUIManager::InnerMainOn() {
    if (const auto screen = MainScreen(); screen && IsShown(screen->MenuCon)) screen->MenuActive(false);
    ShowPart(TopRightUI_InnerMain, true);
    LendTopBar(nullptr); // some windows close without giving it back
    if (MainUIContainer_) {
        MainUIContainer_->FollowStatus(true);
        // Whoever uses it has it at hand until he leaves the game.
        if (MainUIContainer_->Image_Menu) ShowPart(MainUIContainer_->Image_Menu->Object().Parent(), true);
    }
    ShowOlderScreen();
}
void PlayUIManager::InnerMainOff() {
    ShowPart(TopRightUI_InnerMain, false);
    if (MainUIContainer_) MainUIContainer_->FollowStatus(false);
    ShowOlderScreen();
}
void PlayUIManager::WorldMapOpen() {
    if (MiniMapContainer_) MiniMapContainer_->WorldMapOpen();
}

// --- The older look of the main screen

void PlayUIManager::ClickOlderScreen() {
    Game().isOlderScreen = !Game().isOlderScreen;
    Preferences().SetInt(OlderScreenKey, Game().isOlderScreen);
    Preferences().Save();
    ShowOlderScreen();
}
static void Cover(const Ref<SceneObject>& part, bool isCovered) {
    Ref<CanvasGroup> group = part->GetComponent<CanvasGroup>();
    if (!group && isCovered) group = part->AddComponent<CanvasGroup>();
    if (!group) return;
    group->SetAlpha(isCovered ? 0 : 1);
    group->SetBlocksTouches(!isCovered);
}
// What it takes the place of goes on unseen: the older parts show what that knows.
void PlayUIManager::ShowOlderScreen() {
    const bool isInView = Game().isOlderScreen && !IsShown(TopRightUI_InnerMain);
    ShowPart(Image_OlderScreen, Game().isOlderScreen);
    ShowPart(MiniMapContainer_, isInView);
    ShowPart(LeftTabUIContainer_, isInView);
    ShowTowers();
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    if (screen->questTapCon) Cover(&screen->questTapCon->Object(), Game().isOlderScreen);
    if (screen->rect_MiniMapCon) Cover(&screen->rect_MiniMapCon->Object(), Game().isOlderScreen);
    // The buttons below the map go with it.
    if (const Ref<SceneObject> side = screen->Object().FindBelow("MapSide"))
        Cover(side, Game().isOlderScreen && !isInView);
    const Ref<TrainingCaveUI> cave = MainUIContainer_ ? MainUIContainer_->trainingCaveUI : nullptr;
    const bool isInCave = Game().isOlderScreen && cave && cave->CaveFloor != 0;
    if (IsShown(cave) != isInCave) ShowPart(cave, isInCave);
    if (screen->BSUI_DugeonInfo_) Cover(&screen->BSUI_DugeonInfo_->Object(), isInCave);
    if (!screen->KeyGuide) return;
    screen->KeyGuide->OnMinimapActive(!Game().isOlderScreen && screen->bMiniMapActive);
    ShowPart(screen->KeyGuide->Object().FindBelow("QuestKeys"), !Game().isOlderScreen);
}

// All three of the castle that is fought for.
static constexpr int Towers = 3;
static void ShowTowersOf(int castle, CastleTopUICon& bar) {
    // Those of one castle come as its ways stand in their table; from the west they are:
    static constexpr int places[Towers] = {1, 2, 0};
    uint32_t towers[Towers];
    for (int i = 0; i < Towers; ++i) {
        const bool isOfServers = castle == CastleOfServers;
        towers[i] = SP_WorldTower_Info::Life.Of(Game()._iTopHp[isOfServers ? i : places[i]]) |
                    SP_WorldTower_Info::Holder.Of(isOfServers ? i + 1 : 0);
    }
    bar.SetActiveBar(true);
    bar.SetTopMultiBar(towers);
}
namespace {
// What is fought for here, as the older screen shows it: the three towers of a castle, or the building that is nearest.
enum class FoughtFor { Nothing, Towers, Building };
FoughtFor WhatIsFoughtFor() {
    if (!GameMain::Instance || !Game().isOlderScreen) return FoughtFor::Nothing;
    if (Game().iNowCastleIndex != 0) return Game()._iTopHp.Count() >= Towers ? FoughtFor::Towers : FoughtFor::Nothing;
    const bool isAtPoint =
        IsOnCastleMap() && CastleViews::SiegeOf(enum_CastleType::StrongPoint) == enum_CastleState::War;
    return isAtPoint || Game().Base_SiegeState == Siege_State::Ing ? FoughtFor::Building : FoughtFor::Nothing;
}
} // namespace
void PlayUIManager::ShowTowers() {
    const Ref<CastleTopUICon> bar = MainUIContainer_ ? MainUIContainer_->CastleTopUICon_ : nullptr;
    if (!bar) return;
    const FoughtFor fight = WhatIsFoughtFor();
    if (fight == FoughtFor::Building)
        ShowBuilding(*bar);
    else
        ShowPart(bar, fight == FoughtFor::Towers);
    PlaceTowers(*bar, fight == FoughtFor::Building && bar->Object().ActiveSelf());
    if (fight == FoughtFor::Towers) ShowTowersOf(Game().iNowCastleIndex, *bar);
}

// A single building takes the place of the gates in the siege's panel.
void PlayUIManager::PlaceTowers(CastleTopUICon& bar, bool isBuilding) {
    constexpr float UsualEdge = 164, Usual = 15, BesideBeasts = 100, Gap = 12;
    constexpr Vector2 Gates{0, -50}; // of the panel in BaseScreenUI.layout
    const Ref<BaseScreenUI> screen = MainScreen();
    const float siege = UICon_Boss_Hp::BelowSiege();
    const bool isInPanel = isBuilding && siege > 0 && IsShown(screen->Castle_GateTab);
    if (screen && screen->Castle_GateTab) Cover(screen->Castle_GateTab, isInPanel);
    ShowPart(bar.Ground, !isInPanel);
    const Ref<SceneObject> holder = isInPanel ? screen->questTanCon_Child_Castle[0] : &MainUIContainer_->Object();
    if (bar.Object().Parent() != holder) bar.Object().SetParent(holder, Keep::Local);
    bar.Object().Rectangle()->SetAnchoredPosition(
        isInPanel ? Gates : Vector2{siege > 0 ? BesideBeasts : Usual, -std::max(siege + Gap, UsualEdge)});
}

// In a siege, the nearest gate or the signboard. How it fares from then on, the server tells.
void PlayUIManager::ShowBuilding(CastleTopUICon& bar) {
    constexpr int StrongPoint = 2; // all of them are spoken of alike
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    Ref<NPC> nearest;
    int steps = std::numeric_limits<int>::max();
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        const bool isBuilding =
            npc && (SiegeRules::IsBuilding(npc->Index()) || npc->Index() == SiegeRules::TowerOfPoint);
        if (!own || !isBuilding || npc->deadOrAlive != DeadOrAlive::ALIVE) continue;
        const Int3 way = npc->finaltilexy - own->finaltilexy;
        const int far = std::max(std::abs(way.X), std::abs(way.Y));
        if (far < steps) steps = far, nearest = npc;
    }
    const bool isOurs = nearest && SiegeRules::IsOwnSide(*nearest);
    const bool isPoint = nearest && nearest->Index() == SiegeRules::TowerOfPoint;
    const uint32_t end =
        isPoint ? CastleViews::SiegeEndOf(enum_CastleType::StrongPoint) : MainScreen()->SiegeStart_LimitTime;
    if (nearest && bar.Object().ActiveSelf() && bar.Shows(nearest->Index(), isOurs)) return bar.SetEnd(end);
    bar.SetActiveBar(false);
    if (nearest)
        bar.SetTopUI(isPoint ? StrongPoint : MainCastle, nearest->Index(), nearest->GetHPPer(), end, isOurs);
    else
        bar.CastleHPBar(0);
}

void PlayUIManager::ClickMainUIOn() {
    if (!MainUIContainer_ || IsShown(MainUIContainer_)) return;
    auto& flags = Game().bOperator;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    for (const int mode : {OperatorMode::WithoutNames, OperatorMode::WithoutScreen, OperatorMode::WithoutHimself})
        flags[mode] = false;
    if (const auto name = own && own->HudCanvas ? own->HudCanvas->GetComponent<CanvasGroup>() : nullptr)
        name->SetAlpha(1);
    if (own) own->Dress(); // he may have been out of the picture
    ShowPart(MainUIContainer_, true);
    ShowPart(Button_MainUIOn, false);
}

// --- Leaving

void PlayUIManager::Logout() {
    if (Game().IsPKCool()) return OlderToastText(Words("PlayUIManager.Logout.1259.73") + PkGrades::FightTimeLeft());
    InnerMainOff(); // the menu would lie over the question
    OlderQuestion(Words("PlayUIManager.Logout.1265.42"), {this, &PlayUIManager::Logout_ConfirmRecive});
}
void PlayUIManager::Logout_ConfirmRecive(bool bConfirm) {
    Log::Info("Logout_ConfirmRecive : {}", bConfirm);
    if (bConfirm) Game().Logout();
}
void PlayUIManager::GoCharSelect_ConfirmRecive(bool bConfirm) {
    Log::Info("GoCharSelect_ConfirmRecive : {}", bConfirm);
    if (bConfirm) Game().GoCharSelect();
}

// --- Buttons of the older screen

void PlayUIManager::Zoom() {
    if (const auto& camera = Game().basicCameraFollow) camera->Zoom();
}

void PlayUIManager::HorseRide() {
    GameMain& game = Game();
    if (game.playerControl->IsStun() || Clock::RealTime() <= game._PlayData->_RideButtonCool) return;
    if (game._FieldObjectManage->GetMyPC()->IsHorse()) return game.networkMain->SendRide(0);
    if (MiniMapContainer_ && !MiniMapContainer_->ClickRideableCheck()) return;
    game.playerControl->SetActButton(false);
    if (MainUIContainer_) MainUIContainer_->ReleaseAuto();
    game.networkMain->SendRide(1);
}
