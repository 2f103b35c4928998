// Tests of the game in the whole client; tests/Screenless.cpp has the same for the game alone.
#include "GameTest.h"

#include "engine/ui/Text.h"
#include "handlers/NetworkProcess.h"
#include "ui/framework/MessageTurns.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"

void GameTest::BringWhatStandsAbove() {
    Game().networkProcess = std::make_shared<NetworkProcess>();
}

List<std::string> GameTest::Toasts() {
    List<std::string> texts;
    for (const Ref<Text>& text : UIManager::instance->SimpleAlarmManager_->Object().GetComponentsInChildren<Text>())
        texts.Add(text->GetText());
    for (const std::string& text : MessageTurns::Waiting()) texts.Add(text);
    return texts;
}
