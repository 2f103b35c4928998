// A small field for benchmarks: the player's character among monsters, which messages of the server have put there.
#pragma once

#include "engine/App.h"
#include "engine/ContentPack.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "handlers/NetworkProcess.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "net/CNetworkManager.h"
#include "protocol/Combat.h"
#include "protocol/EnumNames.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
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

struct Fight {
    static constexpr uint32_t Own = 1, First = 100; // the numbers of the character and of the first monster
    _TextData_NPCInfo_New Row;                      // the row of the NPC table that all monsters share
    std::vector<Int3> Homes;                        // the tile of each monster, all in view

    explicit Fight(size_t monsters) {
        App::Reset();
        Log::SetConsole(false);
        SceneObject::Create("GameMain")->AddComponent<GameMain>();
        GameMain& game = Game();
        game.networkProcess = std::make_shared<NetworkProcess>();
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
        SP_NPCAppear monster;
        monster.dwFieldUnique = First;
        monster._NpcIndex = Row.iNPC_Index;
        monster._uHPPer = 100;
        monster._AttackSpeed = 100;
        for (const Int3& home : Homes) {
            monster._position = PackedValues::CombineXY(home.X, home.Y);
            game.networkProcess->ReceiveNPCAppear(monster);
            ++monster.dwFieldUnique;
        }
        App::RunFrames(2);
    }
    ~Fight() {
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Clear();
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts = nullptr;
        App::Reset();
    }
};
