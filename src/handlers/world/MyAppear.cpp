// The own character enters a map: the field is emptied, and he is put into his place. What else depends on the place,
// such as the main screen, hears of it by FieldNews::OwnCharacterAppears and OwnCharacterStands.
#include "engine/SceneObject.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/rules/RideRules.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "map/ObjectManage.h"
#include "map/PostProcessManage.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/control/DevMarks.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/ShutGates.h"

namespace {
void EnterMap(const Int3& tile) {
    NoteOwnPlace(tile);
    const Ref<MapInfoControl> control = MapInfoControl::Loaded();
    if (control && control->_ObjectContainer) control->EnterMap(tile);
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
} // namespace

// The character only goes on riding if its tablet is good enough for this map.
static void RideOn(PC& own) {
    const InnerMapInfo* place = CurrentInnerMap();
    const _TextData_MapaeInfo* tablet = MountTabletRow();
    if (place && tablet)
        own.SetRide(place->AllowsRidingWith(tablet->iMapae_Rank) ? Character::Rides : Character::OnFoot, 0);
}

void WorldPackets::ReceiveMyAppear(const SP_MyAppear& packet) {
    GameMain& game = Game();
    NetworkMain& connection = *game.networkMain;
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_MyAppear : mapid : {}", packet._mapIndex));
    connection.currentOrder = ProcessOrder::regen; // first: the loading screen waits for it, whatever fails below

    const Ref<PC> own = OwnCharacter();
    if (own) FieldNews::OwnCharacterAppears.Fire(); // before SetMyAppear lets the player control him
    game._FieldObjectManage->SetMyAppear();
    game._PlayData->exConvictCnt = packet.exConvictCnt;
    const Int3 tile = PackedValues::TileOf(packet._position);
    MyAppear_New(tile.X, tile.Y, packet._worldTeam);
    if (std::exchange(connection.bQuestWarp, false)) QuestTracker().ArriveForMainQuest();
    connection.bDungeonReady = false; // the party may have left for a dungeon without him
    if (own) own->Castle_TeamCheck();
    FieldNews::OwnCharacterStands.Fire();
    if (game._ObjectManage) game._ObjectManage->CheckUpdate();
    const bool rides = packet._i32Detail3 != 0;
    if (own && rides) RideOn(*own); // last: on horseback, the hunt that goes on here would be refused
}

void WorldPackets::MyAppear_New(int x, int y, int worldTeam) {
    GameMain& game = Game();
    PlayerControl& control = *game.playerControl;
    const Ref<PC> own = OwnCharacter();
    EnterMap({x, y}); // first: the steps below ask in which part of the map he is
    game.SetWorldTeam(worldTeam);
    if (own) own->SetWorldTeam(worldTeam);
    ForgetField({x, y});
    if (!own) return;

    Place(*own, {x, y}); // takes marks and pose from him, so all that he shows comes after it, in any order

    constexpr int LooksAtFirst = 4; // the direction that a new character faces, out of eight
    own->ForceDirection(LooksAtFirst);
    control.requestedTile = own->finaltilexy;
    GameScreen::CloseWindowsOfDeath(); // the other windows were closed when he left the last map
    own->SetMunpaMark();
    own->SetPartyMark();
    if (own->showSinsu) ShowMyGuardians(*own);
    game.ShowWeather();
    ShutGates::Forget(); // before the next step, which counts the ground of shut gates as taken
    game._FieldObjectManage->RefreshOccupiedBlocks();
    own->HandleAniLayers();
    Gathering::Get().LifeActionCheckTileItem();
    if (std::exchange(game._bCastlePKOff, false)) game.networkMain->AskPkMode(false);
    if (std::exchange(_bFirstAccess, false)) Greet();
}

void WorldPackets::ShowMyGuardians(PC& own) {
    own.Appear_Summon(own.Arr_SummonSinSu[0].iSinSuID);
}

static const Receives<&WorldPackets::ReceiveMyAppear> myAppearMessages;
