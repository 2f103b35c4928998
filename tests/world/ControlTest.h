// The base of tests of what the player does with his character.
#pragma once

#include "FieldManageTest.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Joystick.h"
#include "game/records/SocialRecords.h"
#include "map/PlainMap.h"
#include "protocol/enums/Maps.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/auto/AutoPlay.h"

// The directions from a tile to its neighbours on the map. The screen shows the map standing on a corner, so north-east
// is up.
namespace Neighbour {
enum { NorthEast, North, NorthWest, West, SouthWest, South, SouthEast, East, None = -1 };
}

// The own character stands on 100, 100 with the main screen open.
class ControlTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        row.iNPC_Type = ToInt(NpcType::Monster);
        Ref<SceneObject> canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        windows = canvas->AddComponent<UIManager>();
        UIManager::instance = windows;
        screen = windows->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", canvas);
        Game().autoPlay = Game().Object().AddComponent<AutoPlay>();
        Game().networkMain->currentOrder = ProcessOrder::regen;
        own = PlayerEnters({100, 100});
        Game().inventoryCnt = 120; // there is room in the bag, and he can carry more
        Game().inventoryLimitWeight = 24000;
        control = Game().playerControl;
        control->joystick = Templates::Make<Joystick>("Joystick", canvas);
        control->Init();
        control->SetMyPC();
        Pass(0.1);
    }
    void TearDown() override {
        FieldManageTest::TearDown();
        UIManager::instance = nullptr;
    }
    // Makes the game show short messages, so that IsTold finds them.
    void ShowMessages() {
        windows->SimpleAlarmManager_ = Templates::Make<SimpleAlarmManager>("SimpleAlarmManager", &windows->Object());
        ShowToasts();
    }
    // A hare, or another player, on that tile. `unique` is the number that it has in the field.
    Ref<NPC> Hare(uint32_t unique, int x, int y) {
        Appears(unique, {x, y});
        return Field().liveFieldDic[unique].As<NPC>();
    }
    Ref<PC> Stranger(uint32_t unique, int x, int y) {
        SP_Appear stranger;
        stranger.dwFieldUnique = unique;
        stranger._position = PackedValues::CombineXY(x, y);
        stranger._AttakSpeed = 100;
        Field().CreatePC_New(stranger);
        return Field().liveFieldDic[unique].As<PC>();
    }
    // Enters a map where players may be fought.
    MapInfo& EnterMap() {
        const std::shared_ptr<MapInfo> map = StandOnMap(1);
        map->InnerMapInfo_[0].PVP = enum_PVP::NormalGround;
        return *map;
    }
    static void JoinParty(const PC& player) {
        auto member = std::make_shared<PartyMember>();
        member->uFieldUnique = player.unique;
        Game().dicPartyMember.Set(player.unique, member);
    }
    static void Wall(const Int3& tile) { Field()._OccupiedManage._OccupiedTile.insert(tile); }
    // Selects a foe and presses the button to attack it. The character doesn't begin yet.
    void ChooseToFight(const Ref<Clickable>& foe) {
        control->SetClickedTarget_New(foe);
        control->SetActButton(true);
    }
    void WalkTo(const Int3& tile) {
        control->ProcessTileClick(tile);
        control->ProcessMouseUp_AfterAct(true);
    }

    Ref<UIManager> windows;
    Ref<BaseScreenUI> screen;
    Ref<PC> own;
    Ref<PlayerControl> control;
};
