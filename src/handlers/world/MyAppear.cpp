// The own character enters a map: the field is emptied, and everything that depends on the place is updated.
#include "engine/Device.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/WayBetweenMaps.h"
#include "game/player/PlayData.h"
#include "game/records/QuestCounts.h"
#include "game/records/Quests.h"
#include "game/rules/PlacedStones.h"
#include "game/rules/RideRules.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/social/TellInChat.h"
#include "handlers/world/WorldPackets.h"
#include "map/MapContainer.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "map/ObjectManage.h"
#include "map/PostProcessManage.h"
#include "protocol/Limits.h"
#include "protocol/World.h"
#include "protocol/enums/QuestTutorial.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestingAlone.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/Today.h"
#include "ui/tutorial/Tutorial_Control.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/control/DevMarks.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/ShutGates.h"

namespace {
// Enters the map at this tile and returns the rules of its inner map; null if no map is loaded.
const InnerMapInfo* EnterMap(const Int3& tile) {
    NoteOwnPlace(tile);
    const Ref<MapContainer>& container = Game()._MapContainer;
    const Ref<MapInfoControl> control = container ? container->_MapInfoControl : nullptr;
    if (!control || !control->_ObjectContainer) return nullptr;
    control->EnterMap(tile);
    return CurrentInnerMap();
}

// Removes everything that belonged to the last place.
void ForgetField(const Int3& tile) {
    GameMain& game = Game();
    PlayerControl& control = *game.playerControl;
    game._FieldObjectManage->RemoveAllFieldObject();
    // The characters that these effects are for are gone.
    if (game.networkProcess) game.networkProcess->_List_skillDelayCahsing.Clear();
    DevMarks::Get().ResetFOVDebugPos(tile);
    DevMarks::Get().UpdateFOVDebug(tile);
    control.Init();
    control.ClearAllAction();
    if (game._PostProcessManage) game._PostProcessManage->SetDie(false);
}

void Place(PC& own, const Int3& tile) {
    GameMain& game = Game();
    own.Init({.Tile = tile, ._fieldUnique = own.unique, .Kind = CharacterType::YOU});
    own.SetPlayer(true);
    own.SetPlayerLight(game._PlayerLight);
    own.DoFadeIn();
    if (game.basicCameraFollow) {
        game.basicCameraFollow->followTarget = &own.Object();
        game.basicCameraFollow->ImmediatelyPos();
    }
    if (!own.list_myPet.Empty()) own.PetMoveMyAround(true);
}

// --- Whether the character hunts here by itself

// Whether the quest that has led the player here lets its hunt begin by itself.
bool MayHuntForQuest() {
    const GameMain& game = Game();
    if (game.MyMapIndex == KnownMap::Beginners || UIManager::instance->bTutorialAutoCheck()) return false;
    const _TextData_QuestInfo_New* quest =
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(game.mainQuest->iQuestIndex);
    return quest && quest->iQuest_Tutorial != QuestTutorial::Leads;
}
void GoOnHunting(BaseScreenUI& screen, const PC& own) {
    GameMain& game = Game();
    if (game.MyMapIndex != KnownMap::Beginners) screen.ClickAuto(true); // shows its signs again
    game.vecSavePos = own.finaltilexy;
    game.autoPlay->BeginAgain();
}
// A hunt that was on before goes on here, and a quest that has led the player here can begin one.
void HuntHere(BaseScreenUI& screen, const PC& own) {
    GameMain& game = Game();
    const bool cameToHunt = screen.questTapCon && std::exchange(screen.questTapCon->_bbMapLoadWait, false);
    const bool cameToTalk = std::exchange(game.networkMain->_bQuestWarpAuto, false);
    const bool huntsLater = cameToHunt && game.bautoQuest; // when the gauge of automatic quests is full
    if (huntsLater || cameToTalk || IsInVillage()) {
        if (AutoPlay::IsOn() || IsHuntingAlone()) screen.ClickAuto(false);
    } else if (AutoPlay::IsOn()) {
        GoOnHunting(screen, own);
    } else if (cameToHunt && MayHuntForQuest()) {
        screen.HuntForQuest();
    }
    if (huntsLater)
        screen.StartAutoQuestGuage_BaseScreenUI([] { UIManager::instance->BaseScreenUI_->ClickAuto(true); });
}

void ShowPlayWarning() {
    NetworkProcess& process = *Game().networkProcess;
    for (const std::string& line : Split(GameMain::GetTranslationFile("SYSTEM.PLAY_WANNING.MSG"), "\n"))
        TellInChat(enum_ChatType::System, line);
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    if (define.Has("GalaxyEventPopUp") &&
        Game().GetTImestampNowRealTime() < define.Number<uint32_t>("GalaxyEventPopUp"))
        UIManager::instance->ConfirmWin_ImagePopup(GameMain::GetTranslationFile("UI.GALAXY_STORE.EVENT_POPUP_TITLE"),
                                                   "GalaxyStore_Event_Image",
                                                   [&process] { process.GoGalaxyStoreEvent(); });
}

// If the main quest belongs to the tutorial and isn't completed yet, its explanation starts again.
void GuideThroughQuest() {
    const QuestData_Main& main = *Game().mainQuest;
    const _TextData_QuestInfo_New* quest =
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(main.iQuestIndex);
    if (!quest || quest->iQuest_Tutorial != QuestTutorial::Leads || !main.bProgress || Game().bautoQuest) return;
    if (AreCountsReached(main, *quest)) return;
    if (!Tutorial_Control::IsLearnt(main.iQuestIndex)) UIManager::instance->TutorialStartCall(main.iQuestIndex, 0);
    if (quest->iQuest_WarpIndex != 0) UIManager::instance->SetFindPosArrow_Transform(quest->iQuest_WarpIndex);
}
} // namespace

// --- What depends on the new place

// The character only goes on riding if its tablet is good enough for this map.
static void RideOn(PC& own) {
    const InnerMapInfo* place = CurrentInnerMap();
    const _TextData_MapaeInfo* tablet = MountTabletRow();
    if (place && tablet)
        own.SetRide(place->AllowsRidingWith(tablet->iMapae_Rank) ? Character::Rides : Character::OnFoot, 0);
}

// First the character stands on its new tile (MyAppear_New), then the screen and what he does follow from the place.
void WorldPackets::ReceiveMyAppear(const SP_MyAppear& packet) {
    GameMain& game = Game();
    const Int3 tile = TileOf(packet._position);
    if (game._bCamera_Action) UIManager::instance->StopCameraAction();
    game._FieldObjectManage->SetMyAppear();
    game._PlayData->exConvictCnt = packet.exConvictCnt;
    MyAppear_New(tile.X, tile.Y, packet._worldTeam);

    game.networkMain->bQuestWarp = false;
    game.networkMain->bDungeonReady = false; // the party may have left for a dungeon without him
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    if (own) {
        BaseScreenUI& screen = *MainScreen();
        screen.Init(Vector2(static_cast<float>(tile.X), static_cast<float>(tile.Y)));
        own->Castle_TeamCheck();
        HuntHere(screen, *own);
    }
    if (game._ObjectManage) game._ObjectManage->CheckUpdate();
    const bool rides = packet._i32Detail3 != 0;
    if (own && rides) RideOn(*own);
    GuideThroughQuest();
    PlacedStones::SetAgain();
}

// --- The field around the character

static void Greet() {
    ShowPlayWarning();
    if (const std::string goal = ThisWeeksGoal(); !goal.empty()) GameScreen::Toast(goal, true);
}

void WorldPackets::MyAppear_New(int x, int y, int worldTeam) {
    GameMain& game = Game();
    PlayerControl& control = *game.playerControl;
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    const InnerMapInfo* inner = EnterMap({x, y});
    game.SetWorldTeam(worldTeam);
    if (own) own->SetWorldTeam(worldTeam);
    ForgetField({x, y});
    if (!own) return;

    Place(*own, {x, y});
    constexpr int LooksAtFirst = 4; // the direction that a new character faces, out of eight
    own->ForceDirection(LooksAtFirst);
    control.requestedTile = own->finaltilexy;
    WayBetweenMaps::CloseWindowsOfDeath(); // the other windows were closed when he left the last map
    own->SetMunpaMark();
    own->SetPartyMark();
    if (own->showSinsu) ShowMyGuardians(*own);
    if (inner) game.Set_WeatherEff(inner->Weather, own);
    ShutGates::Forget();
    game._FieldObjectManage->RefreshOccupiedBlocks();
    own->HandleAniLayers();
    Gathering::Get().LifeActionCheckTileItem();
    MainScreen()->ClickPKProcess(game.bPkMode());
    own->SetNameColor();
    if (std::exchange(game._bCastlePKOff, false)) game.networkMain->AskPkMode(false);
    if (std::exchange(_bFirstAccess, false)) Greet();
}

void WorldPackets::ShowMyGuardians(PC& own) {
    own.Appear_Summon(own.Arr_SummonSinSu[0].iSinSuID);
}

void WorldPackets::GoGalaxyStoreEvent() {
    const std::string& address = TextDataHolder::GetTextData_Define().Value("GalaxyEventURL");
    if (address.starts_with("https://") || address.starts_with("http://")) Device().OpenAddress(address);
}

static void ReceiveOwnAppearance(const SP_MyAppear& packet) {
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_MyAppear : mapid : {}", packet._mapIndex));
    Game().networkMain->currentOrder = ProcessOrder::regen;
    Game().networkProcess->ReceiveMyAppear(packet);
}

static const Receives<ReceiveOwnAppearance> myAppearMessages;
