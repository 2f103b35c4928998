#include "GameTest.h"

#include "engine/Files.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/records/Skills.h"
#include "tables/DataHolder.h"
#include "tables/TableReader.h"

#include <filesystem>

// Tables are kept as long as the program runs. Each test finds them empty, whatever another has read.
static void EmptyTables() {
    for (std::string_view name : TableResource::Names()) TableResource::Read(name, "");
}
static void ClosePacks() { // they are kept as long, too
    for (const auto& [name, place] : DataHolder::PackPlaces()) DataHolder::Instance().*place = nullptr;
}
class TableCleaner : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { EmptyTables(); }
};
[[maybe_unused]] static const bool cleansTables =
    (testing::UnitTest::GetInstance()->listeners().Append(new TableCleaner), true);

void GameTest::SetUp() {
    EngineTest::SetUp();
    Client() = {};
    SceneObject::Create("GameMain")->AddComponent<GameMain>();
    BringWhatStandsAbove();
}

void GameTest::TearDown() {
    EmptyTables(); // their rows may be the test's own, and windows that close look into them
    EngineTest::TearDown();
    ClosePacks();
}

void GameTest::ReadTables(std::initializer_list<const char*> names) {
    for (const std::string name : names)
        TableResource::Read("Harvolen_" + name, *Files::Read("content/tables/Harvolen_" + name + ".txt"));
}
void GameTest::ReadAllTables() {
    for (const auto& file : std::filesystem::directory_iterator("content/tables"))
        if (file.path().extension() == ".txt")
            TableResource::Read(file.path().stem().string(), *Files::Read(file.path().string()));
}

void GameTest::SettingsArrive() {
    constexpr int Words = 8; // as many as the server sends
    Game().uSettings = List<uint32_t>::Sized(Words);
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
