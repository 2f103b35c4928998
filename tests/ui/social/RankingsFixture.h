// The base of tests of rankings and of the books of fights.
#pragma once

#include "ui/social/SocialFixture.h"

#include "game/player/PlayData.h"
#include "net/DEFINE_URL.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"

class RankingsFixture : public SocialFixture {
protected:
    static constexpr uint32_t OwnUnique = 70;
    static constexpr uint32_t HasKilled = FightDetail::HasKilled.Of(1);

    void SetUp() override {
        SocialFixture::SetUp();
        Game()._PlayData->CharUnique = OwnUnique;
    }
    void TearDown() override {
        DEFINE_URL::strWebURL.clear();
        SocialFixture::TearDown();
    }
    // Opens this window; Sent() has only what it asks for.
    template <typename Window>
    Window& OpenAsking(enum_UICon kind) {
        Sent().Clear();
        App::RunFrames(2, 0.1);
        manager->UIOpen(kind);
        App::RunFrames(5);
        return *manager->Find<Window>(kind);
    }
    // A fight with somebody new.
    KillingBookRecord_New Fight(const char* name, uint32_t detail, int points) {
        KillingBookRecord_New record;
        record._ui32TimeStamp = 1'700'000'000;
        record.m_TargetName = name;
        record._ui32DetailInfo = detail;
        record._i32Point = points;
        record._ui32Unique = ++lastOpponent;
        return record;
    }

private:
    uint32_t lastOpponent = 550; // the number of his character
};
