// What GameTest needs in tests of the whole client. Tests of the game without a screen link tests/Screenless.cpp
// instead.
#include "GameTest.h"

#include "engine/ui/Text.h"
#include "handlers/NetworkProcess.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"

// Builds by hand the small part of the client's interface that these tests read.
// BringWhatStandsAbove gives the game a new NetworkProcess, and BringScreen makes a UIManager with
// its alarms, loading cover and reconnecting text. Toasts and ReconnectingText go through
// UIManager::instance, so BringScreen has to come before them.
void GameTest::BringWhatStandsAbove() {
    Game().networkProcess = std::make_shared<NetworkProcess>();
}

List<std::string> GameTest::Toasts() {
    List<std::string> texts;
    for (const Ref<Text>& text : UIManager::instance->SimpleAlarmManager_->Object().GetComponentsInChildren<Text>())
        texts.Add(text->GetText());
    return texts;
}

void GameTest::BringScreen() {
    const Ref<UIManager> manager = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    // The static instance and the game's own reference must name the same manager, or a toast
    // raised through one would be missed through the other.
    UIManager::instance = Game().UIManager_ = manager;
    manager->SimpleAlarmManager_ = SceneObject::Create("Alarms")->AddComponent<SimpleAlarmManager>();
    const auto cover = SceneObject::Create("Loading")->AddComponent<UILoadingControler>();
    cover->Image_LoadingSpriteAnim = SceneObject::Create("Image_LoadingSpriteAnim");
    cover->Text_Lock = SceneObject::Create("Text_Lock")->AddComponent<Text>();
    manager->UILoadingControler_ = cover;
    manager->ReConnectLoading = SceneObject::Create("ReConnectLoading");
    manager->Text_ReconnectLoading = manager->ReConnectLoading->AddComponent<Text>();
    // ReconnectingText returns the text only while this object is active, so it starts switched
    // off.
    manager->ReConnectLoading->SetActive(false);
}

std::string GameTest::ReconnectingText() {
    const UIManager& manager = *UIManager::instance;
    return manager.ReConnectLoading->ActiveSelf() ? manager.Text_ReconnectLoading->GetText() : "";
}
