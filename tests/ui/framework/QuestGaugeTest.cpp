// The gauge that fills up before a quest goes on by itself.
#include "net/ConnectedTest.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "ui/framework/UIManager.h"

using QuestGaugeTest = ConnectedTest;

// What AutuQuestCoroutineCheck gets to do waits until no gauge is running.
TEST_F(QuestGaugeTest, TheNewerGaugeTakesThePlaceOfTheOlder) {
    std::string ran;
    auto gauge = RectTransform::Create("gauge")->Object().AddComponent<Slider>();
    UIManager::instance->StartAutoQuestGuage(1, gauge, [&] { ran += "a"; });
    App::RunFrame(0.5);
    UIManager::instance->StartAutoQuestGuage(1, gauge, [&] { ran += "b"; });
    UIManager::instance->Start(UIManager::instance->AutuQuestCoroutineCheck([&] { ran += "c"; }));
    App::RunFrames(90);
    EXPECT_EQ(ran, "bc");
    EXPECT_FALSE(gauge->Object().ActiveSelf());
    UIManager::instance->StartAutoQuestGuage(1, gauge, [&] { ran += "d"; });
    UIManager::instance->CloseAutoQuestGuage(&gauge->Object());
    App::RunFrames(90);
    EXPECT_EQ(ran, "bc");
    UIManager::instance->StartAutoQuestGuage(1, gauge, [&] { ran += "e"; });
    App::RunFrame(0.1);
    UIManager::instance->Object().SetActive(false); // as when the player signs out
    App::RunFrame(0.1);
    UIManager::instance->Object().SetActive(true);
    UIManager::instance->Start(UIManager::instance->AutuQuestCoroutineCheck([&] { ran += "f"; }));
    App::RunFrames(10);
    EXPECT_EQ(ran, "bcf") << "a gauge that was cut off holds nothing up";
}
