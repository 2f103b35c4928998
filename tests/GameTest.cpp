#include "GameTest.h"

#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

void GameTest::SetUp() {
    EngineTest::SetUp();
    TextDataHolder::GetTextData_Define() = {}; // it switches features on and off, also those of the next test
    SceneObject::Create("GameMain")->AddComponent<GameMain>();
}
