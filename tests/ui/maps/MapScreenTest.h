// The base of tests of the main screen on a map. It is a small map of a town and its woods, with places to warp to.
#pragma once

#include "ui/WindowFixture.h"

#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "game/records/SocialRecords.h"
#include "map/MapManage.h"
#include "map/SmallMap.h"
#include "tables/TextDataHolder.h"
#include "tables/WarpRow.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/UICon_Minimap.h"

class MapScreenTest : public WindowFixture {
protected:
    static constexpr int Here = 101, OtherMap = 202;
    enum Place { Town = 1, Shop, Woods, Wolves, WithoutArea, Far }; // places to warp to

    void SetUp() override {
        WindowFixture::SetUp();
        GameMain& game = Game();
        game.mainQuest = std::make_shared<QuestData_Main>();
        game._PlayData->CharUnique = 1;
        game.mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
        game.mapManage->mapInfoDic.Set(Here, MakeSmallMap("{}"));
        game.MyMapIndex = Here;
        me->finaltilexy = {150, 40, 0};
        using enum enum_WarpType;
        TextDataHolder::GetTextData_WarpInfo().ReadTextData(WarpRow::Table({
            {.Index = Town, .Icon = "Town", .X = "150", .Y = "40", .PlaceOnBar = 1},
            {.Index = Shop, .Type = Npc, .Icon = "Shop", .X = "140", .Y = "50"},
            {.Index = Woods, .Icon = "Woods", .Price = 500, .Area = 2, .X = "60", .Y = "60", .Level = "3"},
            {.Index = Wolves, .Type = Monster, .Icon = "Wolves", .Area = 2, .X = "50", .Y = "60", .Level = "4"},
            {.Index = WithoutArea, .Type = Monster, .Icon = "Nowhere", .Area = 0, .X = "50", .Y = "60", .Level = "4"},
            {.Index = Far,
             .Icon = "Far",
             .Price = 500,
             .Map = OtherMap,
             .X = "60",
             .Y = "60",
             .Level = "3",
             .PlaceOnBar = 2},
        }));
        for (auto& [id, warp] : TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo)
            warp->strWarp_Name = warp->strWarp_Icon;
        screen = BringMainScreen();
        minimap = screen->_UICon_Minimap;
        App::RunFrame(0);
        Sent().Clear();
    }
    // The own character has moved to this tile.
    void GoTo(int x, int y) {
        NoteOwnPlace({x, y});
        TellOwnTile({x, y});
    }
    // Adds a member to the party, with his number in it and the tile where he stands.
    std::shared_ptr<PartyMember> Join(uint32_t unique, int number, int x, int y) {
        auto member = std::make_shared<PartyMember>();
        member->MemberNum = number;
        member->name = "<b>동무";
        member->MapID = Here;
        member->PosX = x;
        member->PosY = y;
        Game().dicPartyMember.Set(unique, member);
        return member;
    }

    Ref<BaseScreenUI> screen;
    Ref<UICon_Minimap> minimap;
};
