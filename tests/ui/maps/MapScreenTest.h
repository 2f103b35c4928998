// The base of tests of the main screen on a map. It is a small map of a town and its woods, with places to warp to.
#pragma once

#include "ui/WindowFixture.h"

#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "game/records/Social.h"
#include "map/MapManage.h"
#include "map/SmallMap.h"
#include "tables/TextDataHolder.h"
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
        // The columns: place, kind, whether it is shown, (unused), icon, currency, price, whether it is a favourite,
        // map, area, X, Y, level, and its place on the bar of villages.
        TextDataHolder::GetTextData_WarpInfo().ReadTextData("1\t0\t1\t-\tTown\t0\t0\t1\t101\t1\t150\t40\t0\t1\n"
                                                            "2\t1\t1\t-\tShop\t0\t0\t0\t101\t1\t140\t50\t0\t0\n"
                                                            "3\t0\t1\t-\tWoods\t0\t500\t1\t101\t2\t60\t60\t3\t0\n"
                                                            "4\t2\t1\t-\tWolves\t0\t0\t0\t101\t2\t50\t60\t4\t0\n"
                                                            "5\t2\t1\t-\tNowhere\t0\t0\t0\t101\t0\t50\t60\t4\t0\n"
                                                            "6\t0\t1\t-\tFar\t0\t500\t0\t202\t1\t60\t60\t3\t2\n");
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
        minimap->MiniMapUpdate(x, y);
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
