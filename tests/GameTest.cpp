#include "GameTest.h"

void GameTest::SetUp() {
    EngineTest::SetUp();
    SceneObject::Create("GameMain")->AddComponent<GameMain>();
}
