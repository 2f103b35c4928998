// Into a map: the server's order, the client's report, and the clock of both.
#include "handlers/login/LoginPackets.h"

#include "engine/Numbers.h"
#include "game/ClientInfo.h"
#include "game/SceneOrders.h"
#include "game/records/Quests.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "map/MapContainer.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/QuestTutorial.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/framework/widgets/SimpleTimeLimit.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/login/CreateCharManager.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectCharManager.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

void LoginPackets::ReceiveMapLoad(const SP_MapLoad& packet) {
    GameMain& game = Game();
    bool isOther = packet.mapIndex != game.MyMapIndex;
    game.StropVoice();
    Ref<MapInfoControl> map = game._MapContainer ? game._MapContainer->_MapInfoControl : nullptr;
    const bool isLoading = !isOther && SceneOrders::TakesMapOrder();
    if (map && !isLoading) map->bCheck = false;
    if (game.playerControl) game.playerControl->SetLock(true);
    if (Ref<BaseScreenUI> screen = MainScreen())
        if (auto limit = screen->Object().GetComponentInChildren<Quest_TimeLimit>(true)) limit->Clear_On_MapLoad();
    if (const auto limit = SimpleTimeLimit::OnMainScreen()) limit->Clear_On_MapLoad();
    if (game.MyMapIndex != 0 && game._FieldObjectManage)
        if (Ref<PC> me = game._FieldObjectManage->GetMyPC()) me->DoFadeOut();
    game.MyPosition = packet.position;

    if (!isOther && !isLoading) {
        Ref<LoadingUIManager> screen = LoadingUIManager::instance;
        screen->Object().SetActive(true);
        screen->SetRandomPrefab(false);
        screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
        game.networkMain->_dic_TempValue_Save.Set(NetworkMain_Temp_Value::Warp_FadeType, 0);
    } else if (isOther) {
        auto isCastle = [&](int index) {
            std::shared_ptr<MapInfo> info = index != 0 ? game.mapManage->GetMapInfo(index) : nullptr;
            return info && info->MapType == enum_MapType::CastleMap;
        };
        bool castle = isCastle(game.MyMapIndex) || isCastle(packet.mapIndex);
        game.MyMapIndex = packet.mapIndex;
        game.StopBGM();
        SceneOrders::GoToMap(packet.mapIndex, castle);
    }

    const auto& quests = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
    auto* const* quest = game.mainQuest ? quests.Find(game.mainQuest->iQuestIndex) : nullptr;
    if (!quest) return;
    if ((*quest)->iQuest_WarpIndex != 0 && UIManager::instance) UIManager::instance->DirectionArrowCheck();
    if ((*quest)->iQuest_Tutorial == QuestTutorial::Leads && packet.mapIndex == KnownMap::Tutorial)
        game._bTutorialClear = true;
}

// --- The clock. Server time is the device's clock and a difference, which each answer sets anew.

static void KeepServerTime(int difference) {
    Game().differTimeStamp = difference;
    Game().realTimeSinceGameStart =
        Game().GetTimestampNow_ByServer() - static_cast<uint32_t>(TruncateToInt<int>(Clock::RealTime()));
}

void LoginPackets::ReceiveTimestamp(const SP_Timestamp& packet) {
    KeepServerTime(static_cast<int>(packet.uVarTime - GameMain::GetTimestampNow()));
}
// The answer was on its way for half of the time that has passed. That time is the device's; what the server returns
// may be in its own.
void LoginPackets::ReceiveTimestampRequest(const SP_TIMESTAMP_REQUEST& packet) {
    uint32_t asked = Game().networkMain->clockAskedAt != 0 ? std::exchange(Game().networkMain->clockAskedAt, 0)
                                                           : packet.dwTimestamp_client;
    int64_t passed = int64_t(GameMain::GetTimestampNow()) - asked;
    int half = TruncateToInt<int>(static_cast<float>(passed) * 0.5f);
    KeepServerTime(static_cast<int>(packet.dwTimestamp_server - asked - static_cast<uint32_t>(half)));
}

// On the login screen the chosen character first plays its start animation.
static void ReceiveMapOrder(const SP_MapLoad& packet) {
    Game().networkMain->currentOrder = ProcessOrder::mapLoad;
    ClientInfo::SetLog(fmt::format("NetworkMain/SP_MapLoad : mapid : {}", packet.mapIndex));
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    if (!login || !login->Object().ActiveSelf()) return Game().networkProcess->ReceiveMapLoad(packet);
    if (login->SelectCharManager_->Object().ActiveInHierarchy())
        login->SelectCharManager_->MapLoadAnimDelay(packet);
    else if (login->CreateCharManager_->Object().ActiveInHierarchy())
        login->CreateCharManager_->MapLoadAnimDelay(packet);
    else // connected again, the server lets the character go on where it was
        login->EnterWorld(packet);
}

static const Receives<ReceiveMapOrder, &LoginPackets::ReceiveTimestamp, &LoginPackets::ReceiveTimestampRequest>
    mapLoadMessages;

// The chosen character has left the login screen.
static const int entersWorld =
    LoginUIMnanger::Left.Add([](const SP_MapLoad& order) { Game().networkProcess->ReceiveMapLoad(order); });
