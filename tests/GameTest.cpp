#include "GameTest.h"

#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/records/Skills.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

void GameTest::SetUp() {
    EngineTest::SetUp();
    TextDataHolder::GetTextData_Define() = {}; // it switches features on and off, also those of the next test
    Client() = {};
    SceneObject::Create("GameMain")->AddComponent<GameMain>();
    BringWhatStandsAbove();
}

std::shared_ptr<SkillData> GameTest::Learn(int skill, int level) {
    auto held = std::make_shared<SkillData>();
    held->iSkillIndex = skill;
    held->iSkillLevel = level;
    Game().holdSkill.Set(skill, held);
    return held;
}

bool GameTest::IsTold(const std::string& words) {
    EXPECT_FALSE(words.empty()) << "every message has them";
    for (const std::string& text : Toasts())
        if (Contains(text, words)) return true;
    return false;
}
