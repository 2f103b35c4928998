// The base of tests that play in a siege: the player stands in it, and the window with its map is open.
#pragma once

#include "ui/ScreenTest.h"

#include "engine/ui/Text.h"
#include "game/rules/SiegeRules.h"
#include "map/MapInfo.h"
#include "map/PlainMap.h"
#include "protocol/Castles.h"
#include "protocol/enums/Maps.h"
#include "ui/castles/PackedLives.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Uicon_Siege.h"

class SiegeMapFixture : public ScreenTest {
protected:
    static constexpr int Castle = 901; // the map
    // Places of the white tiger and the blue dragon in all lists.
    static constexpr int FirstObject = 0, SecondObject = 1;
    using MapState = SP_CASTLE_WORLDMAPINFO;
    static constexpr int Defends = MapState::Defends, Attacks = MapState::Attacks, Watches = MapState::LooksOn;

    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        here = StandOnMap(Castle);
        here->MapType = enum_MapType::CastleMap;
        here->MapSize = enum_MapSize::Small_128;
        here->MainGroupNum = 0;
        here->InnerMapInfo_[0].i_Group = 0;
        me->finaltilexy = {10, 20, 0};
        window = Open<Uicon_Siege>(enum_UICon::UICon_Siege);
        map = window->control_SiegeMove->Castle_WorldMap;
        window->TabClick(SiegeTab::Ways);
        Forget();
    }
    void Forget() {
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    }
    struct State {
        int Side = Attacks;
        std::array<uint32_t, 3> Gates{50, 50, 50}; // percent
        uint32_t Objects = AllWhole;
        uint32_t Wait = 0;  // seconds until the player may go there again
        std::string Holder; // who has the power of the second object
    };
    void Tell(const State& state) {
        SP_CASTLE_WORLDMAPINFO message;
        message.iMapIndex = Castle;
        message.ui32CastleGate = message.Side.Of(state.Side);
        for (int bit = message.FirstGate; const uint32_t gate : state.Gates) {
            message.ui32CastleGate |= gate << bit;
            bit += 8;
        }
        message.ui32CastleSinmul = state.Objects;
        message._ui32WarpLimitTick = state.Wait;
        message.SinmulBuffInfos[SecondObject].name = state.Holder;
        Arrives(message);
        App::RunFrames(2);
    }
    std::string Button() const { return map->Text_Warp_RemainTime->GetText(); }

    std::shared_ptr<MapInfo> here;
    Ref<Uicon_Siege> window;
    Ref<Castle_WorldMap> map;
};
