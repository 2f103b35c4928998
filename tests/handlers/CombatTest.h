// The base of tests of fights: the own character stands on 100, 100 and a hare three tiles beside it.
#pragma once

#include "world/FieldManageTest.h"

class CombatTest : public FieldManageTest {
protected:
    static constexpr uint32_t Hare = 8, Stranger = 99; // the last one isn't in the field

    void SetUp() override {
        FieldManageTest::SetUp();
        row.iNPC_MoveSpeed = 100;
        row.iNPC_FastMoveSpeed = 50;
        own = PlayerEnters({100, 100});
        own->SetAtkSpeed(1);
        process = Game().networkProcess.get();
        Appears(Hare, {103, 100});
        hare = Field().liveFieldDic[Hare].As<NPC>();
    }

    Ref<PC> own;
    Ref<NPC> hare;
    NetworkProcess* process = nullptr;
};
