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

// Builds the game's global objects, then fills the field by handing messages to NetworkProcess,
// the same way in which StepOf and Walk later move the monsters. As that state is global and both
// the start and the end reset the app, only one Fight may live at a time. It also has to stay
// where it was made, because the table of monsters points into it.
class Fight {
public:
    // Monster i has the number First + i, and i is also its place in homes; so number 105 belongs
    // to homes[5].
    static constexpr uint32_t Own = 1, First = 100; // the numbers of the character and of the first monster
    static constexpr int Middle = 100;              // the character's tile, in both directions

    explicit Fight(size_t monsters) {
        App::Reset();
        Log::SetConsole(false);
        // Has to come before everything that calls Game(), which the next line and most of the
        // helpers do.
        SceneObject::Create("GameMain")->AddComponent<GameMain>();
        Game().networkProcess = std::make_shared<NetworkProcess>();
        MakeMap();
        AnimationTable::ReadFolder();
        Templates::ReadFolder("content/layout");
        MakeManagers();
        PrepareLooks();
        MakeCharacter();
        MakeMonsters(monsters);
        // Two frames pass before a benchmark gets the field, so its first measured frame is not
        // the first after everything was created.
        App::RunFrames(2);
    }
    ~Fight() {
        // The table holds the address of row, which dies with this object, so the entry has to go
        // first.
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Clear();
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts = nullptr;
        App::Reset();
    }

    // What the server says when a monster goes to its home, or to the tile beside it.
    SP_NPCMove StepOf(size_t who, bool isAside) const {
        // The caller must pass a who below the number of homes, as it is not checked. The flag
        // counts as 0 or 1 in X, so a monster at home on (100, 84) is sent to (101, 84) or back to
        // (100, 84).
        SP_NPCMove step;
        step.dwFieldUnique = First + static_cast<uint32_t>(who);
        step._position = PackedValues::CombineXY(homes[who].X + isAside, homes[who].Y);
        return step;
    }
    // Called for each frame, it keeps all monsters walking to and fro. A step takes them ten frames, so a tenth of them
    // begins one now.
    void Walk(int64_t frame) const {
        // In frame 13 the monsters 3, 13, 23 and so on go aside, and in frame 23 the same ones go
        // home. With 500 monsters that makes 50 messages a frame. The frame must not be negative,
        // since it gives the first index.
        constexpr int FramesOfStep = 10;
        const bool isAside = frame / FramesOfStep % 2 != 0;
        for (size_t who = static_cast<size_t>(frame % FramesOfStep); who < homes.size(); who += FramesOfStep)
            Game().networkProcess->ReceiveNPCMove(StepOf(who, isAside));
    }

private:
    static void MakeMap() {
        const auto container = SceneObject::Create("MapContainer")->AddComponent<MapContainer>();
        container->_MapInfoControl = SceneObject::Create("MapInfoControl")->AddComponent<MapInfoControl>();
        const Ref<SceneObject> map = SceneObject::Create("Map");
        // The grid sits on the same object as MapObject, which gets a reference to it below. The
        // container is handed to the game last, when its parts are joined.
        const auto grid = map->AddComponent<TileGrid>();
        container->_MapInfoControl->_ObjectContainer = map->AddComponent<MapObject>();
        container->_MapInfoControl->_ObjectContainer->_Grid = grid;
        Game()._MapContainer = container;
    }
    static void MakeManagers() {
        GameMain& game = Game();
        SceneObject& manager = game.Object();
        // Goes through the addresses of the game's six pool fields, so that each gets a pool of
        // its own, on a child of the game's object.
        for (Ref<GOPoolManager>* pool :
             {&game.PCPoolManager, &game.NPCPoolManager, &game.FieldItemPoolManager, &game.PetPoolManager,
              &game.ModelPoolManager, &game.ModelAfterimagePoolManager})
            *pool = SceneObject::Create("Pool", &manager)->AddComponent<GOPoolManager>();
        game.playerControl = manager.AddComponent<PlayerControl>();
        manager.AddComponent<CNetworkManager>();
        game.networkMain = manager.AddComponent<NetworkMain>();
        game.npcManage = manager.AddComponent<NPCManage>();
        game.pcManage = manager.AddComponent<PCManage>();
    }
    // Everybody has a template, and no model of his own.
    static void PrepareLooks() {
        FieldTemplates::Fill(Game());
        PackWriter writer;
        // Both entries have the same name and differ in their type. One pack in memory thus serves
        // the monsters' and the players' infos, and both holders share it until the destructor
        // lets go of it.
        writer.Add("*", NPCInfo::PackType, "{}");
        writer.Add("*", PCInfo::PackType, "{}");
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts =
            ContentPack::OpenBytes(writer.Bytes());
    }
    static void MakeCharacter() {
        FieldObjectManage& field = *Game()._FieldObjectManage;
        auto record = std::make_unique<SP_MyCharacterInfo_New>();
        // The same number is given again to Init below, and blows in the benchmarks name it as
        // their target.
        record->dwFieldUnique = Own;
        field.CreateMyCharacter_New(*record);
        // Can only be asked for after the character has been created in the line above.
        const Ref<PC> own = field.GetMyPC();
        own->Object().SetActive(true);
        own->Init({.Tile = {Middle, Middle}, ._fieldUnique = Own, .Kind = CharacterType::YOU});
    }
    void MakeMonsters(size_t count) {
        // The messages below carry this index too, which ties each monster to this one row. The
        // row is entered by its address, before the first monster appears.
        row.iNPC_Index = 2001;
        row.strNPC_NPCInfoName = row.strNPC_NPCModelName = "Hare";
        row.iNPC_MoveSpeed = 100;
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(row.iNPC_Index, &row);

        // The homes fill a diamond around the character, whose own tile is left out. It has 544
        // tiles, so a larger count still gives only 544 monsters. They are taken from the lowest Y
        // upwards: the first home is (100, 84), the next two are (99, 85) and (100, 85).
        constexpr int View = 16;
        for (int y = -View; y <= View; ++y)
            for (int x = -View; x <= View; ++x)
                if (std::abs(x) + std::abs(y) <= View && (x || y) && homes.size() < count)
                    homes.emplace_back(Middle + x, Middle + y);
        SP_NPCAppear monster;
        monster.dwFieldUnique = First;
        monster._NpcIndex = row.iNPC_Index;
        monster._uHPPer = 100;
        monster._AttackSpeed = 100;
        // One message is used again for all, with only the tile and the number changed. The number
        // rises along with the place in homes, which is what StepOf relies on.
        for (const Int3& home : homes) {
            monster._position = PackedValues::CombineXY(home.X, home.Y);
            Game().networkProcess->ReceiveNPCAppear(monster);
            ++monster.dwFieldUnique;
        }
    }

    _TextData_NPCInfo_New row; // of the table of monsters; all share it
    std::vector<Int3> homes;   // the tile of each monster, all in view
};
