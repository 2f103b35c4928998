// The base of tests of everything in the field. It has the field's pools and templates, a kind of NPC and an item, but
// no server and no interface.
#pragma once

#include "FieldTest.h"
#include "engine/ContentPack.h"
#include "engine/template/Templates.h"
#include "engine/world/AnimationTable.h"
#include "handlers/NetworkProcess.h"
#include "net/RecordingNetwork.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/FieldTemplates.h"
#include "world/field/GOPoolManager.h"
#include "world/field/NPCManage.h"
#include "world/field/PCManage.h"

// Keeps what is sent, but says that there is no connection. So no request waits for an answer.
class UnansweredNetwork : public RecordingNetwork {
public:
    bool send(const SIOCPPacket& msg, size_t length) override {
        RecordingNetwork::send(msg, length);
        return CNetworkManager::send(msg, length);
    }
};

class FieldManageTest : public FieldTest {
protected:
    void SetUp() override {
        FieldTest::SetUp();
        AnimationTable::ReadFolder();
        Templates::ReadFolder("content/layout");
        GameMain& game = Game();
        SceneObject& manager = game.Object();
        for (Ref<GOPoolManager>* pool :
             {&game.PCPoolManager, &game.NPCPoolManager, &game.FieldItemPoolManager, &game.PetPoolManager,
              &game.ModelPoolManager, &game.ModelAfterimagePoolManager})
            *pool = SceneObject::Create("Pool", &manager)->AddComponent<GOPoolManager>();
        game.playerControl = manager.AddComponent<PlayerControl>();
        network = manager.AddComponent<UnansweredNetwork>();
        game.networkMain = manager.AddComponent<NetworkMain>();
        game.npcManage = manager.AddComponent<NPCManage>();
        game.pcManage = manager.AddComponent<PCManage>();
        FieldTemplates::Fill(game);

        PackWriter writer;
        writer.Add("*", NPCInfo::PackType, R"({"Index": 9, "TileSize": 1})");
        writer.Add("*", PCInfo::PackType, "{}");
        writer.Add("hat_1", PCPart::PackType, "{}");
        writer.Add("odd", PCPart::PackType, R"({"Controller": "shield_2"})");
        pack = ContentPack::OpenBytes(writer.Bytes());
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts = pack;
        row.iNPC_Index = HareKind;
        row.strNPC_NPCInfoName = row.strNPC_NPCModelName = "Hare";
        TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Set(HareKind, &row);
        item.iItem_Index = Thing;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Thing, &item);
    }
    void TearDown() override {
        DataHolder::Instance().AssetBundle_NPCInfo = DataHolder::Instance().AssetBundle_PCParts = nullptr;
        AnimationTable::Clear();
        FieldTest::TearDown();
    }
    static FieldObjectManage& Field() { return *Game()._FieldObjectManage; }
    static constexpr int HareKind = 2001, Thing = 5; // the kind of NPC, and the kind of item
    static constexpr uint32_t Own = 70;              // the player's character, once its record has come
    // An NPC comes into sight; an item drops.
    static void Appears(uint32_t unique, const Int3& tile, int kind = HareKind, uint32_t detail = 0) {
        SP_NPCAppear packet;
        packet.dwFieldUnique = unique;
        packet._NpcIndex = kind;
        packet._position = PackedValues::CombineXY(tile.X, tile.Y);
        packet._detail = detail;
        packet._uHPPer = 100;
        packet._AttackSpeed = 100;
        Game().networkProcess->ReceiveNPCAppear(packet);
    }
    static void Drops(uint32_t unique, const Int3& tile, int index = Thing) {
        Game().networkProcess->CreateFieldItem(unique, 0, tile.X, tile.Y, index);
    }
    // What the server tells of the player's character when he signs in.
    static std::unique_ptr<SP_MyCharacterInfo_New> Record(uint32_t unique) {
        auto record = std::make_unique<SP_MyCharacterInfo_New>();
        record->dwFieldUnique = unique;
        record->_PC_Info.name = "홍길동";
        return record;
    }
    // The player's character comes into the field and stands on that tile.
    static Ref<PC> PlayerEnters(const Int3& tile) {
        Field().CreateMyCharacter_New(*Record(Own));
        const Ref<PC> own = Field().GetMyPC();
        own->Object().SetActive(true);
        own->Init({.Tile = tile, ._fieldUnique = Own, .Kind = CharacterType::YOU});
        return own;
    }

    Ref<RecordingNetwork> network;
    std::shared_ptr<ContentPack> pack;
    _TextData_NPCInfo_New row;
    _TextData_ItemInfo_New item;
};
