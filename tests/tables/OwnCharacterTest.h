// The base of tests of tables that ask for the player's own character, such as for its level or its class.
#pragma once

#include "GameTest.h"

#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

class OwnCharacterTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        own = SceneObject::Create("Own")->AddComponent<PC>();
        Game()._FieldObjectManage->myPC = own;
    }
    Ref<PC> own;
};
