// A crowded fight: 300 monsters around the own character, of which the server tells 5,000 steps and blows a second.
#include "Allocations.h"
#include "engine/App.h"
#include "engine/ContentPack.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/TileGrid.h"
#include "game/EnumNames.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "net/CNetworkManager.h"
#include "net/NetworkMain.h"
#include "protocol/Combat.h"
#include "protocol/Login.h"
#include "protocol/World.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/FieldTemplates.h"
#include "world/field/GOPoolManager.h"
#include "world/field/NPCManage.h"
#include "world/field/PCManage.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {
constexpr int PacketsInFrame = 100;
constexpr uint32_t Own = 1, First = 100;

struct Fight {
    _TextData_NPCInfo_New Row;
    std::vector<Int3> Homes;

    explicit Fight(size_t monsters) {
        App::Reset();
        Log::SetConsole(false);
        SceneObject::Create("GameMain")->AddComponent<GameMain>();
        GameMain& game = Game();
        SceneObject& manager = game.Object();
        const auto container = SceneObject::Create("MapContainer")->AddComponent<MapContainer>();
        container->_MapInfoControl = SceneObject::Create("MapInfoControl")->AddComponent<MapInfoControl>();
        const Ref<SceneObject> map = SceneObject::Create("Map");
        const auto grid = map->AddComponent<TileGrid>();
        container->_MapInfoControl->_ObjectContainer = map->AddComponent<MapObject>();
        container->_MapInfoControl->_ObjectContainer->_Grid = grid;
        game._MapContainer = container;
        AnimationTable::ReadFolder();
        Templates::ReadFolder("content/layout");
        for (Ref<GOPoolManager>* pool :
             {&game.PCPoolManager, &game.NPCPoolManager, &game.FieldItemPoolManager, &game.PetPoolManager,
              &game.ModelPoolManager, &game.ModelAfterimagePoolManager})
            *pool = SceneObject::Create("Pool", &manager)->AddComponent<GOPoolManager>();
        game.playerControl = manager.AddComponent<PlayerControl>();
        manager.AddComponent<CNetworkManager>();
        game.networkMain = manager.AddComponent<NetworkMain>();
        game.npcManage = manager.AddComponent<NPCManage>();
        game.pcManage = manager.AddComponent<PCManage>();
        FieldTemplates::Fill(game);
        PackWriter writer;
        writer.Add("*", NPCInfo::PackType, "{}");
        writer.Add("*", PCInfo::PackType, "{}");
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts =
            ContentPack::OpenBytes(writer.Bytes());
        Row.iNPC_Index = 2001;
        Row.strNPC_NPCInfoName = Row.strNPC_NPCModelName = "Hare";
        Row.iNPC_MoveSpeed = 100;
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(2001, &Row);

        auto record = std::make_unique<SP_MyCharacterInfo_New>();
        record->dwFieldUnique = Own;
        game._FieldObjectManage->CreateMyCharacter_New(*record);
        const Ref<PC> own = game._FieldObjectManage->GetMyPC();
        own->Object().SetActive(true);
        own->Init(100, 100, Own, CharacterType::YOU, DeadOrAlive::ALIVE, 0, false);
        constexpr int View = 16;
        for (int y = -View; y <= View; ++y)
            for (int x = -View; x <= View; ++x)
                if (std::abs(x) + std::abs(y) <= View && (x || y) && Homes.size() < monsters)
                    Homes.emplace_back(100 + x, 100 + y);
        for (size_t i = 0; i < Homes.size(); ++i)
            game.networkProcess->CreateNPC(First + static_cast<uint32_t>(i), Homes[i].X, Homes[i].Y, 2001, 0, 0, 100,
                                           100);
        App::RunFrames(2);
    }
    ~Fight() {
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Clear();
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts = nullptr;
        App::Reset();
    }
};

// Of two messages one is a step, to and fro, and one a blow at the own character. Frames pass between the bursts, and
// only the handlers count.
void ReceiveCrowdedFight(benchmark::State& state) {
    constexpr int Monsters = 300;
    const Fight fight(Monsters);
    NetworkProcess& process = *Game().networkProcess;
    int64_t packets = 0, allocations = 0;
    for (auto _ : state) {
        const int64_t before = CountAllocations();
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < PacketsInFrame; ++i, ++packets) {
            const int64_t number = packets / 2;
            const size_t who = static_cast<size_t>(number % Monsters);
            if (packets % 2 == 0) {
                SP_NPCMove step;
                step.dwFieldUnique = First + static_cast<uint32_t>(who);
                const Int3& home = fight.Homes[who];
                step._position = NetworkProcess::CombineXY(home.X + static_cast<int>(number / Monsters % 2), home.Y);
                process.ReceiveNPCMove(step);
            } else {
                SP_Attack blow;
                blow.dwFieldUnique = First + static_cast<uint32_t>(who);
                blow.dwFieldUnique_Target = Own;
                blow._position = NetworkProcess::CombineXY(100, 100);
                blow._result = 90 << 4;
                blow._ui32Damage[0] = 12;
                process.ReceiveAttack(blow);
            }
        }
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        allocations += CountAllocations() - before;
        App::RunFrame(0.02);
    }
    state.SetItemsProcessed(packets);
    state.counters["allocations"] = static_cast<double>(allocations) / static_cast<double>(packets);
}
BENCHMARK(ReceiveCrowdedFight)->UseManualTime();

// 500 monsters in view that are always on their way; the time of a frame for each.
void CrowdWalks(benchmark::State& state) {
    constexpr size_t Monsters = 500;
    const Fight fight(Monsters);
    int64_t frames = 0;
    for (auto _ : state) {
        state.PauseTiming();
        for (size_t who = static_cast<size_t>(frames % 10); who < Monsters; who += 10) { // a step takes ten frames
            SP_NPCMove step;
            step.dwFieldUnique = First + static_cast<uint32_t>(who);
            const Int3& home = fight.Homes[who];
            step._position = NetworkProcess::CombineXY(home.X + static_cast<int>(frames / 10 % 2), home.Y);
            Game().networkProcess->ReceiveNPCMove(step);
        }
        ++frames;
        state.ResumeTiming();
        App::RunFrame(1 / 30.0);
    }
    state.SetItemsProcessed(frames * static_cast<int64_t>(Monsters));
}
BENCHMARK(CrowdWalks)->Unit(benchmark::kMicrosecond);

// What every step of a way asks.
void AskForTiles(benchmark::State& state) {
    const Fight fight(1);
    int at = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(Game().IsTileBlock({50 + at % 100, 60 + at / 100 % 80, 0}));
        ++at;
    }
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(AskForTiles);

void AskForTexts(benchmark::State& state) {
    const Fight fight(1);
    const std::string keys[]{"SYSTEM.PK.SAFETILE", "UI.CLONE.SLOT_ADD", "UI.SELECT.PARTISAN.SAPA"};
    size_t at = 0;
    for (auto _ : state) benchmark::DoNotOptimize(GameMain::GetTranslationFile(keys[at++ % std::size(keys)]));
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(AskForTexts);
} // namespace
