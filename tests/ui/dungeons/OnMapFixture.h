// The player is on a map whose kind the test chooses.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "map/MapInfo.h"
#include "map/MapManage.h"

class OnMapFixture : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        if (!Game().mapManage) Game().mapManage = canvas->AddComponent<MapManage>();
        constexpr int Here = 901, BossGround = 451;
        for (int index : {Here, BossGround}) {
            const auto map = std::make_shared<MapInfo>();
            map->Index = index;
            map->InnerMapInfo_.Add(InnerMapInfo());
            map->InnerMapInfo_[0].i_Group = map->MainGroupNum = 0;
            Game().mapManage->mapInfoDic.Set(index, map);
        }
        Game().MyMapIndex = Here;
    }
};
