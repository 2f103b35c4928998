#include "GameTest.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/records/Skills.h"
#include "handlers/NetworkProcess.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"

void GameTest::SetUp() {
    EngineTest::SetUp();
    TextDataHolder::GetTextData_Define() = {}; // it switches features on and off, also those of the next test
    Client() = {};
    SceneObject::Create("GameMain")->AddComponent<GameMain>();
    Game().networkProcess = std::make_shared<NetworkProcess>();
}

std::shared_ptr<SkillData> GameTest::Learn(int skill, int level) {
    auto held = std::make_shared<SkillData>();
    held->iSkillIndex = skill;
    held->iSkillLevel = level;
    Game().holdSkill.Set(skill, held);
    return held;
}

List<std::string> GameTest::Toasts() {
    List<std::string> texts;
    for (const Ref<Text>& text : UIManager::instance->SimpleAlarmManager_->Object().GetComponentsInChildren<Text>())
        texts.Add(text->GetText());
    return texts;
}

bool GameTest::IsTold(const std::string& words) {
    EXPECT_FALSE(words.empty()) << "every message has them";
    for (const std::string& text : Toasts())
        if (Contains(text, words)) return true;
    return false;
}
