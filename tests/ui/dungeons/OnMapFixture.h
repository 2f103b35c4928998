// The base of tests of dungeons from inside. The player is on a map whose kind a test chooses: CurrentMap()->MapType.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "map/MapInfo.h"
#include "map/PlainMap.h"

class OnMapFixture : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        constexpr int Here = 901, BossGround = 451; // BossGround: the other map, to which some dungeons lead
        for (int index : {BossGround, Here}) {      // he stays on the last one
            const auto map = StandOnMap(index);
            map->InnerMapInfo_[0].i_Group = map->MainGroupNum = 0;
        }
    }
};
