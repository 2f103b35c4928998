// Loads a map when the server orders it, and sets the client's clock to server time.
#include "handlers/login/LoginPackets.h"

#include "engine/Numbers.h"
#include "game/ClientInfo.h"
#include "game/SceneOrders.h"
#include "game/records/QuestRecords.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Login.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/framework/widgets/SimpleTimeLimit.h"
#include "ui/hud/PartOfScreen.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// An order can mean another map (GoesElsewhere), another place on this map (MovesHere), or, after a reconnection, the
// map that is already being loaded (IsBeingDone).
enum class MapOrder { GoesElsewhere, MovesHere, IsBeingDone };
static MapOrder MeaningOf(const SP_MapLoad& order) {
    if (order.mapIndex != Game().MyMapIndex) return MapOrder::GoesElsewhere;
    return SceneOrders::IsLoadingMap() ? MapOrder::IsBeingDone : MapOrder::MovesHere;
}

static void HideMove() {
    const Ref<LoadingUIManager> screen = LoadingUIManager::instance;
    screen->Object().SetActive(true);
    screen->SetRandomPrefab(false);
    screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
}
static bool IsOfCastle(int map) {
    const std::shared_ptr<MapInfo> info = map != 0 ? Game().mapManage->GetMapInfo(map) : nullptr;
    return info && info->MapType == enum_MapType::CastleMap;
}
static void GoElsewhere(int map) {
    GameMain& game = Game();
    const bool isCastle = IsOfCastle(game.MyMapIndex) || IsOfCastle(map);
    game.MyMapIndex = map;
    game.StopBGM();
    SceneOrders::GoToMap(map, isCastle);
}

// Updates the main quest's direction arrow, and ends the tutorial when the player has come to its map.
static void FollowQuest(int map) {
    const auto& story = Game().mainQuest;
    const _TextData_QuestInfo_New* quest =
        story ? TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(story->iQuestIndex) : nullptr;
    if (!quest) return;
    if (UIManager::instance) UIManager::instance->DirectionArrowCheck();
    if (quest->iQuest_Tutorial == QuestTutorial::Leads && map == KnownMap::Tutorial) Game()._bTutorialClear = true;
}

void LoginPackets::ReceiveMapLoad(const SP_MapLoad& packet) {
    GameMain& game = Game();
    game.StropVoice();
    EndTalkInDungeon();
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    const MapOrder order = MeaningOf(packet);
    if (order == MapOrder::IsBeingDone) SceneOrders::TellMapReadyAgain();
    if (map && order != MapOrder::IsBeingDone) map->bCheck = false;
    if (game.playerControl) game.playerControl->SetLock(true, "loading a map");
    if (const auto limit = PartOfScreen<Quest_TimeLimit>()) limit->Clear_On_MapLoad();
    if (const auto limit = SimpleTimeLimit::OnMainScreen()) limit->Clear_On_MapLoad();
    if (game.MyMapIndex != 0)
        if (const Ref<PC> me = OwnCharacter()) me->DoFadeOut();
    game.MyPosition = packet.position;
    if (order == MapOrder::MovesHere) HideMove();
    if (order == MapOrder::GoesElsewhere) GoElsewhere(packet.mapIndex);
    FollowQuest(packet.mapIndex);
}

// --- The clock. Server time is the device's clock plus a difference, which each answer of the server sets anew

static void KeepServerTime(int difference) {
    Game().differTimeStamp = difference;
    Game().realTimeSinceGameStart =
        Game().GetTimestampNow_ByServer() - static_cast<uint32_t>(TruncateToInt<int>(Clock::RealTime()));
}

void LoginPackets::ReceiveTimestamp(const SP_Timestamp& packet) {
    KeepServerTime(static_cast<int>(packet.uVarTime - GameMain::GetTimestampNow()));
}
// The server's answer has taken about half of the time since the request. For the time of the request, the client's own
// note is used, because the server may return it in another time zone.
void LoginPackets::ReceiveTimestampRequest(const SP_TIMESTAMP_REQUEST& packet) {
    const uint32_t noted = std::exchange(Game().networkMain->clockAskedAt, 0);
    const uint32_t asked = noted != 0 ? noted : packet.dwTimestamp_client;
    int64_t passed = int64_t(GameMain::GetTimestampNow()) - asked;
    int half = TruncateToInt<int>(static_cast<float>(passed) * 0.5f);
    KeepServerTime(static_cast<int>(packet.dwTimestamp_server - asked - static_cast<uint32_t>(half)));
}

// If the login screen is open, the chosen character plays an animation before the map is loaded.
static void ReceiveMapOrder(const SP_MapLoad& packet) {
    Game().networkMain->currentOrder = ProcessOrder::mapLoad;
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_MapLoad : mapid : {}", packet.mapIndex));
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    if (!login || !login->Object().ActiveSelf()) return Game().networkProcess->ReceiveMapLoad(packet);
    if (login->SelectCharManager_->Object().ActiveInHierarchy())
        login->SelectCharManager_->MapLoadAnimDelay(packet);
    else if (login->CreateCharManager_->Object().ActiveInHierarchy())
        login->CreateCharManager_->MapLoadAnimDelay(packet);
    else // after a reconnection the character goes on where it was
        login->EnterWorld(packet);
}

static const Receives<ReceiveMapOrder, &LoginPackets::ReceiveTimestamp, &LoginPackets::ReceiveTimestampRequest>
    mapLoadMessages;

// Loads the map when the chosen character has left the login screen.
static const int entersWorld =
    LoginUIMnanger::Left.Add([](const SP_MapLoad& order) { Game().networkProcess->ReceiveMapLoad(order); });
