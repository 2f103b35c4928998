// The whole way in, as a player goes it.
#include "boot/PlayTest.h"
#include "engine/Assets.h"
#include "engine/Ciphers.h"
#include "engine/Http.h"
#include "engine/Json.h"
#include "engine/Preferences.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "protocol/Login.h"
#include "protocol/enums/LoginAnswers.h"
#include "ui/framework/UIManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SelectServerManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

class SignInFlowTest : public PlayTest {
protected:
    static void StartClient() {
        Scenes::Load("Harvolen_Update");
        App::RunFrame(0);
    }
    // A script that enters the chosen server, when the list of servers opens.
    static constexpr const char* EnterServer = R"(
        wait text "서버 선택"
        wait 0.5
        press "접속하기"
    )";
    // The next client finds nothing that this one has kept. The server goes on.
    void EndClient() {
        TearDown();
        SetUp();
    }
};

TEST_F(SignInFlowTest, LeadsFromTheTitleIntoTheWorld) {
    StartClient();
    Play("scripts/drive/login.drive");
    EXPECT_NE(Game().MyMapIndex, 0);
    ExpectNoFailures();
}

// Whatever goes wrong on the way in, the player is told of it.
TEST_F(SignInFlowTest, TellsWhatStandsInTheWay) {
    const std::string toServers = "play scripts/drive/parts/sign-in.drive\n", intoServer = toServers + EnterServer,
                      toCharacter = intoServer + MakeArcher("활잡이");
    const struct {
        int Server::Faults::*Fault;
        int Value;
        std::string Way;
        const char* Notice;
    } cases[]{
        {&Server::Faults::Token, TokenAnswer::CutOff, toServers, "서버와의 연결이 종료되었습니다."},
        {&Server::Faults::Token, TokenAnswer::IsFull, toServers, "서버가 혼잡하여 접속할 수 없습니다."},
        {&Server::Faults::Choice, ServerAnswer::Closed, intoServer, "점검 중인 서버입니다."},
        {&Server::Faults::Create, CreationAnswer::NameTaken, toCharacter, "이미 사용 중인 이름입니다."},
        {&Server::Faults::CutInside, PROTOCOL::SM_MYCHARACTERINFO, toCharacter, "재접속을 시도합니다."},
    };
    for (const auto& [fault, value, way, notice] : cases) {
        SCOPED_TRACE(notice);
        server.Set([&](Server::Faults& faults) {
            faults = {};
            faults.*fault = value;
        });
        StartClient();
        PlayText(way + "wait text \"" + notice + "\" 60", notice);
        EndClient();
    }
}

// Lines that only tell a version have nothing to say while they are read. A pack that the client doesn't know is never
// fetched, so nobody is asked whether he wants that large download.
TEST_F(SignInFlowTest, PackListMayHaveOtherLines) {
    const std::string path = folder.Path() + "/packs/assetbundle_list";
    const auto list = ContentPack::Open(path)->Load<TextAsset>("assetbundle_list");
    PackWriter marked;
    marked.Add("assetbundle_list", TextAsset::PackType,
               "audio_version\t3\t0\t\t\r\nunheard\t3\t500\t\t\r\n" + std::string(list->Text()));
    Files::Write(path, marked.Bytes());
    StartClient();
    PlayText("wait scene Harvolen_Login 60", "list");
    EXPECT_EQ(Preferences().GetInt("audio_version"), 3);
    ExpectNoFailures();
}

// Packs of earlier versions that no list has any more go from the disk.
TEST_F(SignInFlowTest, OldPacksOfMapsAreDeleted) {
    PackCache::SetFolder(folder.Path() + "/held");
    const auto hold = [this](const char* name) {
        Files::Write(folder.Path() + "/held/" + Ciphers::ToHex(Ciphers::Sha256(name)) + "-1", "old");
        EXPECT_TRUE(PackCache::Holds(name, 1));
    };
    for (const char* name : {"model", "map_prefab_0101", "map_prefab_9999", "hat"}) hold(name);
    StartClient();
    PlayText("wait scene Harvolen_Login 60", "old packs");
    for (const char* name : {"model", "map_prefab_0101", "map_prefab_9999"}) EXPECT_FALSE(PackCache::Holds(name, 1));
    EXPECT_TRUE(PackCache::Holds("hat", 1));
}

// A client may end before it has noted which packs it has written to the disk.
TEST_F(SignInFlowTest, PacksOnTheDiskAreNotFetchedAgain) {
    const std::string packs = folder.Path() + "/packs", served = folder.Path() + "/served";
    std::filesystem::copy(packs, served, std::filesystem::copy_options::recursive);
    Server::StandIn web({.Packs = served});
    const auto start = [&](const char* name) {
        StartOptions::Current().Web = web.WebAddress();
        PackCache::SetFolder(folder.Path() + "/held");
        Http::StandIn = nullptr;
        StartClient();
        PlayText("wait text \"동의하고 시작\" 60", name);
    };
    start("first start");
    EndClient();
    std::filesystem::remove(served + "/npc_model"); // now only the client has it
    start("second start");
}

TEST_F(SignInFlowTest, StartsWithoutPacks) {
    StartOptions::Current().Resources = true;
    StartClient();
    PlayText("wait scene Harvolen_Login 60\nwait text \"동의하고 시작\" 60", "resources");
    EXPECT_TRUE(DataHolder::Instance().m_dicHold_AudioClip.Contains("Sound_UI_Confirm"));
    EXPECT_FALSE(DataHolder::Instance().AssetBundle_Image);
    ExpectNoFailures();
}

TEST_F(SignInFlowTest, TablesThatCantBeOpenedAreFetchedAnew) {
    const std::string packs = folder.Path() + "/packs";
    const Json settings = Json::Parse(*Files::Read("content/connection.json"));
    const auto tellKeys = [&](const std::string& key, const std::string& vector) {
        Files::Write(packs + "/version.json",
                     Json::Object({{"bundleVer", 1}, {"gainedKey", key}, {"gainedIv", vector}}).Write());
    };
    Server::StandIn web({.Packs = packs});
    StartOptions::Current().Web = web.WebAddress();
    PackCache::SetFolder(folder.Path() + "/held");
    Http::StandIn = nullptr;
    tellKeys("00", "00");
    StartClient();
    PlayText("wait text \"모두 지우고\" 60", "damaged");
    tellKeys(settings["tableKey"].Text(), settings["tableVector"].Text());
    PlayText("press \"확인\"\nwait text \"동의하고 시작\" 60", "anew");
}

TEST_F(SignInFlowTest, ComesBackAfterALossInTheField) {
    StartClient();
    Play("scripts/drive/login.drive");
    server.CloseConnections();
    PlayText("wait text \"재접속을 시도합니다.\"\npress \"확인\"\nwait gone \"재접속을 시도합니다.\" 30\nwait 10",
             "loss");
    EXPECT_NE(Game().MyMapIndex, 0);
    EXPECT_TRUE(OwnCharacter());
    ExpectNoFailures();
}

// Whoever signs in after somebody else finds nothing of the other.
TEST_F(SignInFlowTest, TheNextAccountBeginsAnew) {
    const auto traces = [] {
        GameMain& game = Game();
        return fmt::format(
            "level {}, {} experience, {} coins, {} items, {} in quick slots, quest {}, {} others, {} chat "
            "lines, {} party members, {} friends",
            OwnCharacter()->level, game._PlayData->_Stat._expPoint, game.money, game.inventoryItems_New.Count(),
            game.quickSlotItem.Count(), game.mainQuest ? game.mainQuest->iQuestIndex : 0,
            game.dic_RegistSubQuestData.Count(), UIManager::instance->list_ChatID.Count(), game.dicPartyMember.Count(),
            game.dic_Friend_New.Count());
    };
    StartClient();
    Play("scripts/drive/login.drive");
    const std::string fresh = traces();
    PlayText(HuntInTheField, "hunt");
    Live(90);
    EXPECT_NE(traces(), fresh);
    UIManager::instance->Logout_ConfirmRecive(true);
    // The same way as the first time. The box for the account's name still holds "test7", which is deleted.
    const std::string signIn = R"(
        wait object ConfirmManager_Request
        wait 2
        press InputBg
        repeat 1 lines 5 times
        key Backspace
        play scripts/drive/parts/enter-test-account.drive "test8"
        press "접속"
    )";
    const char* enter = R"(
        wait gone LoginUI 20
        wait scene Map_Scene_Game 20
        play scripts/drive/parts/skip-greeting.drive
        wait 1
    )";
    PlayText(signIn + EnterServer + MakeArcher("새사람") + enter, "second");
    EXPECT_EQ(traces(), fresh);
    ExpectNoFailures();
}

TEST_F(SignInFlowTest, TheSameCharacterEntersAgain) {
    StartClient();
    Play("scripts/drive/login.drive");
    UIManager::instance->GoCharSelect_ConfirmRecive(true);
    PlayText("wait text \"캐릭터 삭제\" 60\nwait 2\npress \"게임 시작\"\nwait gone LoginUI 30\nwait scene "
             "Map_Scene_Game 30\n"
             "wait text \"퀘스트\" 30\nwait 3",
             "again");
    EXPECT_TRUE(OwnCharacter());

    // The list of servers is asked for now and then. Were it to come after the choice, it would lead back.
    Game().GoServerSelect();
    PlayText("wait text \"접속할 서버\" 60\nwait 2\npress \"접속\"\nwait text \"화면을 터치해 주세요.\" 30\nwait 1",
             "servers");
    const auto delay = [&](int milliseconds) {
        CNetEngineService::SharesClock = milliseconds == 0; // else the client would wait for the answer
        server.Set([&](Server::Faults& faults) { faults.DelayMs = milliseconds; });
    };
    delay(500);
    PlayText("press SelectServerManager_", "choice");
    LoginUIMnanger::instance->SelectServerManager_->UpdateServerState();
    delay(0);
    PlayText("wait text \"캐릭터 삭제\" 60\nwait 5\nexpect text \"캐릭터 삭제\"\nexpect gone \"서버 변경\"", "late");
    ExpectNoFailures();
}
