// The base of tests that need the game state: a fresh GameMain for each test, reached through Game().
#pragma once

#include "EngineTest.h"
#include "game/GameMain.h"

class GameTest : public EngineTest {
protected:
    void SetUp() override;
};
